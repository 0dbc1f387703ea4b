/*
 * Lists the properties of two levels side by side, as a preview or as a gain that counts up.
 * setInfo makes a row for each property of the target level, Show writes both values, and the loop
 * started in Listen then animates the second one for gained rows.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

public sealed class GGUIMonoPlayerLevelUpContainer : _TKVCNVMonoContainerWnd<GGUIMonoPlayerLevelUpContainerItem>;

public sealed class GGUIMonoPlayerLevelUpContainerItem : _TKVCNVMonoGridItem
{
    public Label texName, texCurNum, texNextNum;
}

/// <summary>A property at two levels.</summary>
/// <param name="IsGained">The second level has just been reached, so the value counts up to it.</param>
public sealed record PlayerLevelUpType(EPlayerPropertyType Type, long Old, long New, bool IsGained)
{
    /// <summary>
    /// Also decides whether a gained row appears: setInfo compares the written texts, so a change
    /// that doesn't show in the text is left out.
    /// </summary>
    public string Write(long value) => Type == EPlayerPropertyType.LEVY_LEVY_LIMIT_SEC ? TimeUtil.SecondsToTime_One(value) : $"{value}";
}

/// <summary>
/// The target level's list leads, so a property found only at the old level gets no row. An old
/// value below zero counts as 0.
/// </summary>
public sealed class GGUIWndPlayerLevelUpContainer(GGUIMonoPlayerLevelUpContainer rows)
    : Container<PlayerLevelUpType, GGUIWndPlayerLevelUpContainerItem>(rows)
{
    /// <param name="isGained">Leaves out what has stayed the same.</param>
    public void setInfo(PlayerLevelRefObj from, PlayerLevelRefObj to, bool isGained) => Show(to.player_property.propertyObjList
        .Select(one => new PlayerLevelUpType(one.type, Math.Max(0, from.player_property.getPropertyValue(one.type)), one.value, isGained))
        .Where(static row => !row.IsGained || row.Write(row.Old) != row.Write(row.New)));
}

[Window]
public sealed partial class GGUIWndPlayerLevelUpContainerItem : ListCell<PlayerLevelUpType, GGUIMonoPlayerLevelUpContainerItem>
{
    const double Pause = 0.5, CountTime = 1;

    protected override void Show(PlayerLevelUpType row)
    {
        wnd.texName.Text = Text(Refdata.playerPropertyRefCore.getRef((long)row.Type)?.desc ?? "");
        wnd.texCurNum.Text = row.Write(row.Old);
        wnd.texNextNum.Text = row.Write(row.New);
    }

    protected override void Listen()
    {
        // During the pause the clamped share is 0, so the second label shows the old value. From
        // 100 to 200, a quarter of the count time later, it shows 125.
        var start = Time.Real + Pause;
        // A cell without data keeps waiting. A preview passes 1 at once and so ends on its first
        // count.
        scope.Run(() => scope.Until(() => Data != null && Count(Data.IsGained ? Math.Clamp((Time.Real - start) / CountTime, 0, 1) : 1)));
    }

    bool Count(double way)
    {
        // The cast drops the fraction: from 10 to 13, halfway gives 10 + 1 = 11. At 1 the whole
        // difference is added, so it ends on the new value.
        wnd.texNextNum.Text = Data.Write(Data.Old + (long)((Data.New - Data.Old) * way));
        return way >= 1;
    }
}
