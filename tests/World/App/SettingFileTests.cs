/*
 * Checks how the settings base class treats its file, with SavedText as the simplest subclass.
 * Read makes a new instance each time, so its text can come only from the file or from the
 * default.
 */
using Engine;

namespace Tests.App;

public sealed class SettingFileTests : WorldTest
{
    static SavedText Read()
    {
        var read = new SavedText();
        read.init();
        return read;
    }

    [Fact]
    public void A_text_comes_back_from_a_file_that_differs_each_time()
    {
        var saved = new SavedText("abc");
        saved.saveSetting();
        var first = File.ReadAllText(saved.settingFilePath);
        // The three letters become 48 hexadecimal digits, or 24 bytes, and saving the same text
        // again gives other digits.
        Assert.Matches("^[0-9a-f]{48}$", first);
        saved.saveSetting();
        Assert.NotEqual(first, File.ReadAllText(saved.settingFilePath));
        Assert.Equal("abc", Read().Text);
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(saved.settingFilePath));
        saved.delete();
        Assert.Equal("default", Read().Text);
    }

    /// <summary>
    /// The second row has 31 digits, which is no whole number of bytes. The last has the length of
    /// a real file for "abc", so its content alone must give it away.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("0123456789abcdef0123456789abcde")]
    [InlineData("not hexadecimal")]
    [InlineData("0123456789abcdef0123456789abcdef0123456789abcdef")]
    public void An_unreadable_file_is_kept_aside(string content)
    {
        var path = Path.Combine(Folders.Data, "saved");
        SafeFile.Write(path, content);
        Assert.Equal("default", Read().Text);
        Assert.False(File.Exists(path));
        Assert.Equal(content, File.ReadAllText(path + ".damaged"));
    }

    /// <summary>
    /// The constructor itself throws, before any path is used.
    /// </summary>
    [Fact]
    public void A_name_can_not_lead_out_of_the_folder() => Assert.Throws<ArgumentException>(static () => new Escaping());

    sealed class Escaping() : _AKVBasicSettingInfo("../saved")
    {
        protected override string _makeSettingStr() => "";
        protected override void _initSettingStr(string text) { }
    }
}
