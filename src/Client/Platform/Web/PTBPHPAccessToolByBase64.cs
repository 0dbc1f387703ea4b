/*
 * Turns a text's UTF-8 bytes into Base64: "abc" becomes "YWJj".
 */
using System.Text;

namespace Client.Platform;

public static class PTBPHPAccessToolByBase64
{
    public static string encode(string _value) => Convert.ToBase64String(Encoding.UTF8.GetBytes(_value));
}
