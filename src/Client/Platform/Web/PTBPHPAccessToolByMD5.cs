using System.Security.Cryptography;
using System.Text;

namespace Client.Platform;

/// <summary>Makes the checksums by which web services see that a request was not changed on its way.</summary>
public static class PTBPHPAccessToolByMD5
{
    /// <summary>32 upper-case digits.</summary>
    public static string getMD5(string input) => Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(input)));
}
