using System.Runtime.InteropServices;
using System.Text;

namespace Client.Core;

/// <summary>The user's keychain on macOS.</summary>
sealed unsafe partial class MacKeychain : ISecretStore
{
    const string
        Security = "/System/Library/Frameworks/Security.framework/Security",
        CoreFoundation = "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation";

    const int NotFound = -25300;

    static readonly byte[] s_service = "Palaces and Clans"u8.ToArray();

    public string? Find(string name)
    {
        var account = Account(name);
        uint length;
        byte* secret;
        if (!Check(FindPassword(0, (uint)s_service.Length, s_service, (uint)account.Length, account, &length, &secret, null)))
            return null;
        try
        {
            return Encoding.UTF8.GetString(secret, (int)length);
        }
        finally
        {
            _ = FreeContent(0, secret);
        }
    }

    public void Keep(string name, string secret)
    {
        var account = Account(name);
        var bytes = Encoding.UTF8.GetBytes(secret);
        nint item;
        if (!Check(FindPassword(0, (uint)s_service.Length, s_service, (uint)account.Length, account, null, null, &item)))
        {
            if (secret != "")
                Check(AddPassword(0, (uint)s_service.Length, s_service, (uint)account.Length, account, (uint)bytes.Length, bytes, 0));
            return;
        }
        try
        {
            Check(secret == "" ? Delete(item) : Modify(item, 0, (uint)bytes.Length, bytes));
        }
        finally
        {
            Release(item);
        }
    }

    static byte[] Account(string name) => Encoding.UTF8.GetBytes($"{name} ({Folders.Data})");

    /// <returns>False where there is no such secret.</returns>
    static bool Check(int status) => status switch
    {
        0 => true,
        NotFound => false,
        _ => throw new IOException($"the keychain answers {status}"),
    };

    [LibraryImport(Security, EntryPoint = "SecKeychainFindGenericPassword")]
    private static partial int FindPassword(
        nint keychain, uint serviceLength, byte[] service, uint accountLength, byte[] account, uint* length, byte** secret, nint* item);

    [LibraryImport(Security, EntryPoint = "SecKeychainAddGenericPassword")]
    private static partial int AddPassword(
        nint keychain, uint serviceLength, byte[] service, uint accountLength, byte[] account, uint length, byte[] secret, nint item);

    [LibraryImport(Security, EntryPoint = "SecKeychainItemModifyAttributesAndData")]
    private static partial int Modify(nint item, nint attributes, uint length, byte[] secret);

    [LibraryImport(Security, EntryPoint = "SecKeychainItemDelete")]
    private static partial int Delete(nint item);

    [LibraryImport(Security, EntryPoint = "SecKeychainItemFreeContent")]
    private static partial int FreeContent(nint attributes, void* secret);

    [LibraryImport(CoreFoundation, EntryPoint = "CFRelease")]
    private static partial void Release(nint item);
}
