using System.Text;

namespace Realm.Hosting;

/// <summary>Reads lines from somebody who may never end one.</summary>
sealed class CommandLines(Stream stream)
{
    const int Longest = 16 << 10;

    readonly byte[] _buffer = new byte[Longest];
    int _filled;

    /// <returns>Null at the end of the stream, and for a line that is too long.</returns>
    public async Task<string?> Read()
    {
        int end;
        while ((end = Array.IndexOf(_buffer, (byte)'\n', 0, _filled)) < 0)
        {
            if (_filled == Longest || await stream.ReadAsync(_buffer.AsMemory(_filled)) is not (> 0 and var count))
                return null;
            _filled += count;
        }
        var line = Encoding.UTF8.GetString(_buffer, 0, end).TrimEnd('\r');
        _filled -= end + 1;
        Array.Copy(_buffer, end + 1, _buffer, 0, _filled);
        return line;
    }
}
