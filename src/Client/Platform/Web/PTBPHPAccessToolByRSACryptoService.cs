using System.Security.Cryptography;
using System.Text;

namespace Client.Platform;

/// <summary>Encrypts what only a web service may read, and decrypts what only this client may.</summary>
public sealed class PTBPHPAccessToolByRSACryptoService : IDisposable
{
    readonly RSA? _private, _public;

    /// <summary>Keys are Base64 texts; an empty one leaves out what needs it.</summary>
    /// <exception cref="CryptographicException">The private key can't be read.</exception>
    public PTBPHPAccessToolByRSACryptoService(string _privateKey, string _publicKey)
    {
        if (_privateKey != "")
        {
            _private = RSA.Create();
            _private.ImportRSAPrivateKey(Convert.FromBase64String(_privateKey), out _);
        }
        if (_publicKey != "")
            _public = ReadPublic(Convert.FromBase64String(_publicKey));
    }

    public string encrypt(string _value)
    {
        var key = _public ?? throw new InvalidOperationException("_publicKeyRsaProvider is null");
        return Convert.ToBase64String(key.Encrypt(Encoding.UTF8.GetBytes(_value), RSAEncryptionPadding.Pkcs1));
    }

    public string decrypt(string _rsaValue)
    {
        var key = _private ?? throw new InvalidOperationException("_privateKeyRsaProvider is null");
        return Encoding.UTF8.GetString(key.Decrypt(Convert.FromBase64String(_rsaValue), RSAEncryptionPadding.Pkcs1));
    }

    public void Dispose()
    {
        _private?.Dispose();
        _public?.Dispose();
    }

    /// <summary>Null for a key of another kind.</summary>
    static RSA? ReadPublic(byte[] key)
    {
        var rsa = RSA.Create();
        try
        {
            rsa.ImportSubjectPublicKeyInfo(key, out _);
            return rsa;
        }
        catch (CryptographicException fault)
        {
            Log.Error($"A public key can't be used: {fault.Message}");
            rsa.Dispose();
            return null;
        }
    }
}
