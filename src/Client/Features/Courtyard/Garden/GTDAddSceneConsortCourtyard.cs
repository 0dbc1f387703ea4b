/*
 * Holds the garden view and switches its buildings as windows ask for it. It listens to messages
 * only while it is in sight: entering registers the listeners and quitting removes them. Since
 * messages sent in between are missed, entering first sets each building from the player's places.
 */
namespace Client.Features.Courtyard;

/// <summary>The garden, in which only the built places stand.</summary>
[View(ETDSceneType.CONSORT_COURTYARD)]
public sealed partial class GTDAddSceneConsortCourtyard : _A_CmnLoadAdditionMainTDScene
{
    /// <summary>Told each time it comes into sight.</summary>
    public Action? enterSceneDelegate { get; set; }

    static IEnumerable<ConsortCourtyardPosMono> Buildings => ConsortCourtyardPosMgr.instance.posDic.Values;

    (WinMsgType Message, Action<object?[]> Listener)[] Listeners =>
        [
            (WinMsgType.ON_CONSORT_YARD_SHOW_ALL_BUILDING, refreshAllBuilding),
            (WinMsgType.ON_CONSORT_YARD_SHOW_BUILDING, _refreshBuildingShow),
            (WinMsgType.ON_CONSORT_YARD_SITE_BUILD, _refreshBuiding),
        ];

    /// <summary>
    /// The delegate comes last, when the buildings are already set and the view is listening.
    /// </summary>
    protected override void onSwitchEnterScene()
    {
        _refreshBuildingShow();
        foreach (var (message, listener) in Listeners)
            WinMsg.RegisterMsg(message, listener);
        enterSceneDelegate?.Invoke();
    }

    /// <summary>
    /// Listeners builds a new array on each call, but delegates to the same static method are
    /// equal, so they match those registered.
    /// </summary>
    protected override void onSwitchQuitScene()
    {
        foreach (var (message, listener) in Listeners)
            WinMsg.UnregisterMsg(message, listener);
    }

    static void refreshAllBuilding(params object?[] _)
    {
        foreach (var building in Buildings)
            building.setBuildingBodyEnable();
    }

    static void _refreshBuildingShow(params object?[] _)
    {
        foreach (var building in Buildings)
            if (PlayerConsortCourtyardComponent.instance.isBuildedPlace(building.buildingType))
                building.setBuildingBodyEnable();
            else
                building.setBuildingBodyDisable();
    }

    /// <summary>
    /// The pattern matches only a boxed long, so the sender must cast the id; an int would fall
    /// through to place 0.
    /// </summary>
    static void _refreshBuiding(object?[] args) =>
        ConsortCourtyardPosMgr.instance.getObj(args is [long place, ..] ? place : 0)?.onBuildingSuccess();
}
