namespace Engine;

/// <summary>Where this process keeps its files.</summary>
public sealed class Folders : IDisposable
{
    static readonly Static<Folders> s_current = new(() => new Folders());

    readonly bool _passes;

    Folders()
    {
        DataPath = Directory.CreateTempSubdirectory("palace-").FullName;
        _passes = true;
    }

    Folders(string data) => DataPath = Directory.CreateDirectory(Path.GetFullPath(data)).FullName;

    string DataPath { get; }

    /// <summary>Saves, settings and downloads; a new and passing folder unless <see cref="Use"/> was called first.</summary>
    public static string Data => s_current.Value.DataPath;

    public static void Use(string data) => s_current.Use(new Folders(data));

    public void Dispose()
    {
        if (_passes)
            Directory.Delete(DataPath, recursive: true);
    }
}
