#pragma warning disable RS0030 // the one place that writes files
using System.Text;

namespace Engine;

/// <summary>Files that a crash at any moment leaves in their old or their new state.</summary>
public static class SafeFile
{
    /// <summary>About a second.</summary>
    const int Tries = 50, PauseMs = 20;

    /// <param name="isPrivate">Other users of the machine can't read it.</param>
    public static void Write(string path, string text, bool isPrivate = false) => Write(path, Encoding.UTF8.GetBytes(text), isPrivate);

    public static void Write(string path, ReadOnlySpan<byte> bytes, bool isPrivate = false)
    {
        // Two games may share a folder, and save at once.
        var beside = $"{path}.{Environment.ProcessId}.new";
        var folder = Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, Share = FileShare.None };
        if (isPrivate && !OperatingSystem.IsWindows())
        {
            // What an interrupted run left may be readable, and keeps its mode.
            File.Delete(beside);
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }
        using (var file = new FileStream(beside, options))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }
        Replace(path, beside);
        // Nobody takes an hour to write: who began these was killed.
        foreach (var left in folder.EnumerateFiles($"{Path.GetFileName(path)}.*.new"))
            if (left.LastWriteTimeUtc < DateTime.UtcNow.AddHours(-1))
                left.Delete();
    }

    static void Replace(string path, string by)
    {
        for (var tries = 1; ; tries++)
            try
            {
                File.Move(by, path, overwrite: true);
                return;
            }
            // Windows replaces no file that somebody has open, but readers are soon done.
            catch (Exception fault) when (
                OperatingSystem.IsWindows() && tries < Tries && fault is (IOException or UnauthorizedAccessException))
            {
                Thread.Sleep(PauseMs);
            }
    }

    /// <summary>Moves an unreadable file out of the way, so that it is neither lost nor taken for a first start.</summary>
    public static string KeepAside(string path)
    {
        var aside = path + ".damaged";
        File.Move(path, aside, overwrite: true);
        return aside;
    }
}
