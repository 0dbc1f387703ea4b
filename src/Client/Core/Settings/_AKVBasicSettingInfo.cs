using System.Security.Cryptography;
using System.Text;

namespace Client.Core;

/// <summary>
/// A small file of settings under the data folder, written whole at each change. Its text is encrypted with a new key
/// each time, and the key stands in front of it: that keeps it from being edited by hand, but hides nothing from who may
/// read the file.
/// </summary>
public abstract class _AKVBasicSettingInfo
{
    const int KeyLength = 8;

    bool _isDeleted;

    protected _AKVBasicSettingInfo(string fileName)
    {
        if (Path.GetFileName(fileName) != fileName)
            throw new ArgumentException($"'{fileName}' is no plain file name");
        settingFilePath = Path.Combine(Folders.Data, fileName);
    }

    public string settingFilePath { get; }

    /// <summary>The file has been read, or found missing.</summary>
    public bool isInited { get; private set; }

    /// <summary>The complete state as text.</summary>
    protected abstract string _makeSettingStr();

    /// <summary>Restores the state. Not called without a readable file, so the defaults must do.</summary>
    protected abstract void _initSettingStr(string text);

    /// <summary>Reads the file, once. One that can't be read is kept aside.</summary>
    public virtual void init()
    {
        if (isInited)
            return;
        isInited = true;
        if (Read() is { } text)
            _initSettingStr(text);
    }

    public virtual void saveSetting() => Write(_makeSettingStr());

    /// <returns>What the file holds now; null where there is none, or none that can be read.</returns>
    protected string? Read()
    {
        try
        {
            return File.Exists(settingFilePath) ? Decrypt(Convert.FromHexString(File.ReadAllText(settingFilePath))) : null;
        }
        catch (Exception fault)
        {
            Log.Error($"Init setting: {settingFilePath} err:{fault.Message}");
            Log.Guard(settingFilePath, () => SafeFile.KeepAside(settingFilePath));
            return null;
        }
    }

    protected void Write(string text)
    {
        if (_isDeleted)
            return;
        try
        {
            SafeFile.Write(settingFilePath, Convert.ToHexStringLower(Encrypt(text)), isPrivate: true);
        }
        catch (Exception fault)
        {
            Log.Error($"Save setting: {settingFilePath} err:{fault.Message}");
        }
    }

    /// <summary>Removes the file for good: what changes until the game ends is no longer stored.</summary>
    public virtual void delete()
    {
        _isDeleted = true;
        File.Delete(settingFilePath);
    }

    static byte[] Encrypt(string text)
    {
        using var cipher = DES.Create();
        // Draws another key where the first one is weak.
        cipher.GenerateKey();
        cipher.GenerateIV();
        return [.. cipher.Key, .. cipher.IV, .. cipher.EncryptCbc(Encoding.UTF8.GetBytes(text), cipher.IV)];
    }

    static string Decrypt(byte[] bytes)
    {
        using var cipher = DES.Create();
        cipher.Key = bytes[..KeyLength];
        return Encoding.UTF8.GetString(cipher.DecryptCbc(bytes.AsSpan(2 * KeyLength), bytes.AsSpan(KeyLength, KeyLength)));
    }
}
