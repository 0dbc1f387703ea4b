/*
 * Turns a text of medal and level pairs into a short, sorted strip of icons. setData splits the
 * text at semicolons, and Read resolves each pair to its table row, or logs an error and drops it.
 * The rows that remain go to the container, whose cells draw nothing but the icon.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

public sealed class GGUIMonoPlayerGearGrid : _TKVCNVMonoContainerWnd<GGUIMonoPlayerGearGridItem>;

public sealed class GGUIMonoPlayerGearGridItem : _TKVCNVMonoGridItem
{
    public Image imgIcon;
}

/// <summary>The medals beside a name in a ranking.</summary>
public sealed class GGUIWndPlayerGrearGrid(GGUIMonoPlayerGearGrid strip) : Container<PlayerGearRefObj, GGUIWndPlayerGrearGridItem>(strip)
{
    /// <summary>
    /// The cut comes before the sort: of eight good medals the first six in the text are kept, and
    /// only those are ordered by quality, level and id.
    /// </summary>
    const int Most = 6;

    /// <param name="text">As in "101:2;205:1": each title with its level.</param>
    public void setData(string? text) =>
        Show([.. (string.IsNullOrEmpty(text) ? [] : text.Split(';')).Select(Read).OfType<PlayerGearRefObj>().ToList().Take(Most)
            .OrderBy(static row => row.quality).ThenBy(static row => row.level).ThenBy(static row => row.id)]);

    static PlayerGearRefObj? Read(string medal)
    {
        // Parts after the second are ignored, so "101:2:9" reads as 101 and 2. The empty piece
        // after a trailing semicolon has one part and is logged.
        if (medal.Split(':') is not [var first, var second, ..])
            Log.Error("服务器下发的荣誉勋章数据错误，未全部包含id和level ");
        else if (!int.TryParse(first, out var gear) || !int.TryParse(second, out var level))
            Log.Error($"The medal '{medal}' is not two numbers");
        else if (Refdata.getPlayerGearRefObj(gear, level) is { } row)
            return row;
        else
            Log.Error($"服务器下发的荣誉勋章数据错误， 找不到gearId：{gear} level:{level}");
        return null;
    }
}

[Window]
public sealed partial class GGUIWndPlayerGrearGridItem : ListCell<PlayerGearRefObj, GGUIMonoPlayerGearGridItem>
{
    protected override void Show(PlayerGearRefObj row) => wnd.imgIcon.Show(row.icon);
}
