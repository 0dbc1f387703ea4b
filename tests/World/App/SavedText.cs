using Client.App;

namespace Tests.App;

/// <summary>The simplest settings: one text.</summary>
sealed class SavedText(string text = "default") : _AKVBasicSettingInfo("saved")
{
    public string Text { get; private set; } = text;

    /// <summary>Long enough to be written in pieces, and to show if it is a mixture.</summary>
    public static string Sample(int number) => new((char)('a' + number % 26), 100_000);

    protected override string _makeSettingStr() => Text;
    protected override void _initSettingStr(string text) => Text = text;
}
