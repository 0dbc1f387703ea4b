using System.Globalization;

namespace Client.Player;

/// <summary>The last level of which this device has told a player.</summary>
sealed class LevelSetting(long cid) : _AKVBasicSettingInfo($"{cid}_told_level")
{
    /// <summary>0 where nothing is known of the player.</summary>
    public int Told { get; private set; }

    public void Tell(int level)
    {
        if (level == Told)
            return;
        Told = level;
        saveSetting();
    }

    protected override string _makeSettingStr() => Told.ToString(CultureInfo.InvariantCulture);

    protected override void _initSettingStr(string text)
    {
        if (int.TryParse(text, CultureInfo.InvariantCulture, out var level))
            Told = level;
    }
}
