/*
 * Gives the consorts' residence its scene, page and main window, whose buttons open the hall, the
 * courtyard, the manual and the roster. The first courtyard row holds the condition for having a
 * courtyard: the window tests it on showing, to request the unlocking, and again on a click, to
 * open the courtyard or explain the lock.
 */
using Client.Features.City;
using Client.Features.Courtyard;
using Client.Features.Quests;

namespace Client.Features.Consorts;

[View(ETDSceneType.CONSORT)]
public sealed partial class GTDAddSceneConsortMain : _A_CmnLoadAdditionMainTDScene;

/// <summary>The consorts' residence, from which all ways to them lead.</summary>
[Page(EMainUIView.CONSORT_MAIN, typeof(GGUIWndConsortMain), typeof(GGUIWndResBar), typeof(GGUIWndQuestsCues), View = ETDSceneType.CONSORT)]
[Node("GQueueMainNodeConsortMain", View = EZRUIQueueUIViewType.NONE, nodeUIView = ENodeUIView.CONSORT, isOnlyUINode = false)]
[JumpTarget(EMainNodeEffectOp.CONSORT)]
public sealed partial class GUIAddSceneConsortMain : _A_AdditionMainUIScene;

[Binding("gui/game_gui.qpk", "win_consort_main")]
public sealed class GGUIMonoConsortMain : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnCourtyard, btnNewManual, btnList, btnRoster;
}

[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndConsortMain : _A_GGUI_Wnd<GGUIMonoConsortMain>
{
    static ConsortYardRefObj? FirstYard => GRefdataCoreMgr.instance.consortYardRefCore.refList.FirstOrDefault();

    /// <summary>
    /// With no courtyard row the comparison is null == true, which is false, so the courtyard
    /// counts as locked.
    /// </summary>
    static bool MayHaveYard => FirstYard?.upgrade_condition.IsEnable(ZRPlayer.instance.context) == true;

    protected override void _onShowWndQX()
    {
        // Level 0 means not yet unlocked, so the request goes out on a show that finds the
        // condition met, and no longer once the level has risen.
        if (MayHaveYard && PlayerConsortCourtyardComponent.instance is { yardLevel: 0 } yard)
            yard.reqUnlockConsortYard();
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueMainNodeConsortMain));

    [Click]
    static void btnList()
    {
        // With no consorts the click does nothing, as the hall would have no cards.
        if (PlayerConsortComponent.instance.getConsortCount() > 0)
            new GQueueMainNodeConsortPreview().Open();
    }

    [Click]
    static void btnCourtyard()
    {
        if (FirstYard is not { } first)
            return;
        if (!MayHaveYard)
        {
            CenterTip.Show("#1_consort_yard_lock_tips", first.process_max_num.CalculateVariableResult());
            return;
        }
        var yard = PlayerConsortCourtyardComponent.instance;
        new GQueueConsortYard().Open();
        // The steps are chained by callbacks: the profit is requested from the one given to
        // PlayQuarrels, and UpgradeIfDue is handed on to that request.
        yard.PlayQuarrels(() => yard.reqGainConsortProfit(yard.UpgradeIfDue));
    }

    [Click] static void btnNewManual() => new GQueueAddNodeConsortManual().Open();
    [Click] static void btnRoster() => new GQueueConsortList().Open();
}

/// <summary>A consort as a building of the residence, for scenes that show them so.</summary>
[TemplateComponent]
public sealed class GGUIMonoConsortBuildingItem : _A_GGUI_BasicUIWndMono
{
    public Image? consortIcon, consortPosIcon;
    public UIRect? buildingPos;
    public Label? txtIntimacy;
    public SceneObject? btnInterRoom;
}

[TemplateComponent]
public sealed class GGUIMonoConsortBuildingShow : _A_GGUI_BasicUIWndMono;
