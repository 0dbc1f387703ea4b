/*
 * Adds up buffer sizes for texts, byte arrays, records and lists of them.
 */
namespace Protocol;

/// <summary>The bytes that values of no fixed size take.</summary>
public static class WireSize
{
    public static int Of(string? text) => KVProtocolCommon.GetStringBufSize(text);
    /// <summary>
    /// Null counts as empty and still takes 4 bytes.
    /// </summary>
    public static int Of(byte[]? bytes) => 4 + (bytes?.Length ?? 0);
    public static int Of(_IKVProtocolStructure record) => 4 + record.GetBufSize();

    /// <summary>
    /// Two bytes, then each element's own size; a null list throws.
    /// </summary>
    public static int Of(List<string> texts) => 2 + texts.Sum(Of);
    public static int Of(List<byte[]> arrays) => 2 + arrays.Sum(Of);
    public static int Of<T>(List<T> records) where T : _IKVProtocolStructure => 2 + records.Sum(static one => Of(one));
}
