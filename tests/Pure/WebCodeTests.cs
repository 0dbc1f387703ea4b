/*
 * Checks the coding of addresses both ways: each text must become the expected form, and that form
 * must give back the text.
 */
using Client.Platform;

namespace Tests;

public sealed class WebCodeTests
{
    [Theory]
    [InlineData("x y&z~", "x+y%26z~")]
    [InlineData("a-b_c.d+é", "a-b_c.d%2B%E9")]
    [InlineData("宫", "%u5BAB")]
    public void Texts_are_written_into_addresses(string text, string expected)
    {
        Assert.Equal(expected, PTBPHPAccessToolByURLCode.encode(text));
        Assert.Equal(text, PTBPHPAccessToolByURLCode.decode(expected));
    }
}
