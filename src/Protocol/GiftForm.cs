using System.Security.Cryptography;
using System.Text;

namespace Protocol;

/// <summary>What client and service agree on about the form in which a gift code is posted.</summary>
public static class GiftForm
{
    public const int Success = 1;

    /// <summary>Of the local realm, which serves one machine; a real service has its own in the login setting.</summary>
    public const string LocalSalt = "LanternsByRiver";

    /// <summary>Over all fields but the signature itself.</summary>
    public static string Sign(IEnumerable<KeyValuePair<string, string?>> form, string salt) =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(string.Concat(
            form.Where(static one => one.Key != "sign")
                .OrderBy(static one => one.Key, StringComparer.Ordinal)
                .Select(static one => $"{one.Key}={one.Value}")) + salt)));
}
