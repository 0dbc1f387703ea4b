using System.ComponentModel;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Client.Core;

/// <summary>The Credential Manager of Windows, which keeps them enciphered for its user.</summary>
sealed unsafe partial class WindowsCredentials : ISecretStore
{
    const uint Generic = 1, OnThisMachine = 2;
    const int NotFound = 1168;

    public string? Find(string name)
    {
        if (!Check(CredRead(Target(name), Generic, 0, out var found)))
            return null;
        try
        {
            return Encoding.UTF8.GetString(found->Secret, (int)found->SecretLength);
        }
        finally
        {
            CredFree(found);
        }
    }

    public void Keep(string name, string secret)
    {
        if (secret == "")
        {
            Check(CredDelete(Target(name), Generic, 0));
            return;
        }
        var bytes = Encoding.UTF8.GetBytes(secret);
        fixed (char* target = Target(name), user = name)
        fixed (byte* data = bytes)
        {
            var credential = new Credential
            {
                Type = Generic, Target = target, User = user, Secret = data, SecretLength = (uint)bytes.Length, Persist = OnThisMachine,
            };
            Check(CredWrite(&credential, 0));
        }
    }

    /// <summary>Windows takes capital and small letters for the same, and accounts don't.</summary>
    static string Target(string name) =>
        "Palaces and Clans/" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{Folders.Data}\n{name}")));

    /// <returns>False where there is no such secret.</returns>
    static bool Check(bool isDone) =>
        isDone || (Marshal.GetLastPInvokeError() is var fault && fault == NotFound ? false : throw new Win32Exception(fault));

    [StructLayout(LayoutKind.Sequential)]
    struct Credential
    {
        public uint Flags, Type;
        public char* Target, Comment;
        public uint WrittenLow, WrittenHigh, SecretLength;
        public byte* Secret;
        public uint Persist, AttributeCount;
        public void* Attributes;
        public char* Alias, User;
    }

    [LibraryImport("advapi32.dll", EntryPoint = "CredReadW", StringMarshalling = StringMarshalling.Utf16, SetLastError = true)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool CredRead(string target, uint type, uint flags, out Credential* credential);

    [LibraryImport("advapi32.dll", EntryPoint = "CredWriteW", SetLastError = true)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool CredWrite(Credential* credential, uint flags);

    [LibraryImport("advapi32.dll", EntryPoint = "CredDeleteW", StringMarshalling = StringMarshalling.Utf16, SetLastError = true)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool CredDelete(string target, uint type, uint flags);

    [LibraryImport("advapi32.dll")]
    private static partial void CredFree(void* credential);
}
