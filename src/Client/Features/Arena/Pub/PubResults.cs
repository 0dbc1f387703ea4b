/*
 * Shows the wines a player has just received, either one that flies out or a list that appears in
 * turn. Each window is filled by its node method; the single one then also runs its clip from
 * _onShowWndQX, after a delay.
 */
namespace Client.Features.Arena;

[Binding("gui/game_gui.qpk", "win_arena_pub_buy1_result")]
public sealed class GGUIMonoArenaPubBuy1Result : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoWineItem monoItem;
    public SceneObject goComposeTips;
    /// <summary>
    /// May be missing; the wine is then shown without a flight.
    /// </summary>
    public ClipPlayer? animFly;
    public string animFlyName = "";
    public float animDelay;
}

/// <summary>One wine flies out of the cauldron, bought or combined.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndArenaPubBuy1Result : _A_GGUI_Wnd<GGUIMonoArenaPubBuy1Result>
{
    [Part] GGUIWndWineItem monoItem;

    [Node("GQueueArenaPubBuy1Result", NeedAutoRemove = true, Type = EZRUIQueueNodeType.MAIN)]
    public void setItemId(Common_WineInfo info, bool isCompose)
    {
        monoItem.setItemId(info);
        wnd.goComposeTips.Active = isCompose;
    }

    protected override void _onShowWndQX() => scope.Run(async () =>
    {
        // Puts the clip back to its start before the delay, so that the wine doesn't wait in the
        // pose where the clip last stopped.
        wnd.animFly?.Rewind(wnd.animFlyName);
        await scope.Wait(wnd.animDelay);
        wnd.animFly?.Play(wnd.animFlyName);
    });

    /// <summary>
    /// Keeps the clip from playing on after the window is hidden.
    /// </summary>
    protected override void _onHideWndQX() => wnd.animFly?.Stop();
}

[Binding("gui/game_gui.qpk", "win_arena_pub_buy10_result")]
public sealed class GGUIMonoArenaPubBuy10Result : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public _TKVCNVMonoContainerWnd<GGUIMonoWineItem> monoContainer;
    public float showTime = 0.16f;
}

/// <summary>Ten wines appear one by one.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndArenaPubBuy10Result : _A_GGUI_Wnd<GGUIMonoArenaPubBuy10Result>
{
    [Part] Container<Common_WineInfo, GGUIWndWineItem> monoContainer;

    [Node("GQueueArenaPubBuy10Result", Type = EZRUIQueueNodeType.MAIN)]
    public void setData(List<Common_WineInfo> infoList)
    {
        // Set before Show, which starts the wines appearing at this interval.
        monoContainer.Interval = wnd.showTime;
        monoContainer.Show(infoList);
    }
}
