using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Protocol;

public enum PackageKind { Module, Patch, Script, Table }

/// <summary>
/// What the publisher says of a file that clients load. It travels beside the file: a line of JSON, and a line with the
/// signature of that one.
/// </summary>
/// <param name="Sequence">Rises with each publication, so that nobody can serve an old one again.</param>
/// <param name="MinClient">The oldest version of the client that it is made for.</param>
public sealed record Seal(PackageKind Kind, string Name, string Version, long Sequence, int MinClient = 0, int MaxClient = int.MaxValue)
{
    public const string Extension = ".sig";

    /// <summary>No seal is longer.</summary>
    public const int MostBytes = 4096;

    /// <summary>The sequence of the oldest that wasn't withdrawn. Those before it never run again.</summary>
    public long Oldest { get; init; }

    public long Length { get; init; }
    public string Sha256 { get; init; } = "";

    public static ECDsa NewKey() => ECDsa.Create(ECCurve.NamedCurves.nistP256);

    /// <summary>As the settings of a client hold it.</summary>
    public static string PublicHalf(ECDsa key) => Convert.ToBase64String(key.ExportSubjectPublicKeyInfo());

    /// <summary>Names become parts of paths and addresses.</summary>
    public static bool IsPlainName(string name) =>
        name is [not '.', ..] and { Length: <= 128 }
        && !name.Contains("..")
        && name.All(static one => char.IsAsciiLetterOrDigit(one) || one is '.' or '_' or '-');

    public byte[] Sign(byte[] content, ECDsa key)
    {
        var said = JsonSerializer.SerializeToUtf8Bytes(this with { Length = content.Length, Sha256 = HashOf(content) });
        return [.. said, (byte)'\n', .. Encoding.ASCII.GetBytes(Convert.ToBase64String(key.SignData(said, HashAlgorithmName.SHA256)))];
    }

    /// <exception cref="InvalidDataException">The key's owner didn't seal these bytes.</exception>
    public static Seal Open(byte[] seal, byte[] content, string publicKey)
    {
        try
        {
            using var key = ECDsa.Create();
            key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(publicKey), out _);
            var end = Array.IndexOf(seal, (byte)'\n');
            if (end < 0
                || !key.VerifyData(
                    seal.AsSpan(0, end),
                    Convert.FromBase64String(Encoding.ASCII.GetString(seal.AsSpan(end + 1))),
                    HashAlgorithmName.SHA256))
                throw new InvalidDataException("it isn't signed with the publisher's key");
            return
                JsonSerializer.Deserialize<Seal>(seal.AsSpan(0, end)) is { } said
                && said.Length == content.Length
                && said.Sha256 == HashOf(content)
                ? said
                : throw new InvalidDataException("it isn't the file that was signed");
        }
        catch (Exception fault) when (fault is FormatException or CryptographicException or JsonException)
        {
            throw new InvalidDataException("its signature or the key can't be read", fault);
        }
    }

    static string HashOf(byte[] content) => Convert.ToHexString(SHA256.HashData(content));
}
