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

    Folders(string data)
    {
        DataPath = Directory.CreateDirectory(Path.GetFullPath(data)).FullName;
        // A folder that can only be read is there all the same.
        new FileStream(
            Path.Combine(DataPath, $"{Environment.ProcessId}.try"),
            FileMode.Create,
            FileAccess.Write,
            FileShare.None,
            1,
            FileOptions.DeleteOnClose).Dispose();
    }

    string DataPath { get; }

    /// <summary>Saves, settings and downloads; a new and passing folder unless <see cref="Use"/> was called first.</summary>
    public static string Data => s_current.Value.DataPath;

    /// <exception cref="ArgumentException">Nothing can be saved there.</exception>
    public static void Use(string data)
    {
        try
        {
            s_current.Use(new Folders(data));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new ArgumentException($"Nothing can be saved in {data}: {fault.Message}");
        }
    }

    public void Dispose()
    {
        if (_passes)
            Directory.Delete(DataPath, recursive: true);
    }
}
