using Microsoft.Data.Sqlite;

namespace Realm.Storage;

/// <summary>The file that holds the world.</summary>
sealed class WorldFile : IDisposable
{
    readonly ValueFile _file;

    public WorldFile(string folder, bool outlastsPower)
    {
        var path = Path.Combine(folder, "realm.db");
        try
        {
            _file = ValueFile.Open(path, outlastsPower);
        }
        catch (SqliteException fault)
        {
            Log.Error($"{path} can't be read and is kept as {SafeFile.KeepAside(path)}", fault);
            _file = ValueFile.Open(path, outlastsPower);
        }
    }

    public T? Read<T>(long owner, string kind, Func<byte[], T?> parse) where T : class =>
        _file.Read(owner, kind) is { } text ? parse(text) ?? throw new InvalidDataException($"{kind} of {owner} can't be read") : null;

    public void Write(List<StoredValue> values) => _file.Write(values);

    public void Dispose() => _file.Dispose();
}
