/*
 * Turns a typed password into a random salt and a PBKDF2 hash through Of, and later tests another
 * against them through Check.
 */
using System.Security.Cryptography;
using System.Text;

namespace Realm.Features.Alliance;

/// <summary>Only a salted hash is kept.</summary>
sealed record AlliancePassword(byte[] Salt, byte[] Hash)
{
    /// <summary>
    /// Not stored with the hash: changing the iterations or the hash size makes every password
    /// already kept fail.
    /// </summary>
    const int Iterations = 210_000, HashSize = 32, SaltSize = 16;

    /// <summary>
    /// Both limits are included, and measure width rather than characters.
    /// </summary>
    public static AlliancePassword Of(string? typed, GeneralRefObj general)
    {
        Refusal.Unless(
            typed != null
                && TypedText.Width(typed) is var width
                && width >= general.alliance_password_min_limit
                && width <= general.alliance_password_max_limit,
            AllianceError.PasswordUnfit);
        var salt = RandomNumberGenerator.GetBytes(SaltSize);
        return new(salt, Derive(typed, salt));
    }

    public static void Check(AlliancePassword? kept, string? typed)
    {
        // No password is kept after a change of leader, and that has an error of its own.
        Refusal.Unless(kept != null, AllianceError.NoPassword);
        Refusal.Unless(CryptographicOperations.FixedTimeEquals(Derive(typed ?? "", kept.Salt), kept.Hash), AllianceError.WrongPassword);
    }

    static byte[] Derive(string typed, byte[] salt) =>
        Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(typed), salt, Iterations, HashAlgorithmName.SHA256, HashSize);
}
