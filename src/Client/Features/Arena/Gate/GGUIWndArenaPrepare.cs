/*
 * Shows the step before a ranked fight, with the player on one side and a given opponent on the
 * other. The queue node hands the opponent and the hero's id to setShowData, which may happen
 * before the window is shown or while it is open. Hiding the window plays the camera's way back
 * unless showPlayAnim was cleared.
 */
using Client.Features.City;
using Client.Features.Heroes;

namespace Client.Features.Arena;

[Page(EMainUIView.ARENA_PREPARE, typeof(GGUIWndArenaPrepare), typeof(GGUIWndResBar), View = ETDSceneType.ARENA_ENTER)]
public sealed partial class GUIAddSceneArenaPrepare : _A_AdditionMainUIScene
{
    [Node("GQueueMainNodeArenaAttackPrepare", Type = EZRUIQueueNodeType.ADDITION, isOnlyUINode = false)]
    public void setShowParam(ArenaOpponentInfo enemyInfo, long selectId) => GGUIWndArenaPrepare.instance.setShowData(enemyInfo, selectId);
}

partial class GQueueMainNodeArenaAttackPrepare
{
    public override bool canAddWhenLastNodeIsTheSameType => false;
}

[Binding("gui/game_gui.qpk", "win_arena_battle_dispatch")]
public sealed class GGUIMonoArenaPrepare : ArenaPairingMono
{
    public Label txtHeroSay;
    public GGUIMonoCommonBodyTdShow monoTdShow;
}

/// <summary>A step through the gate: the player faces one opponent.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndArenaPrepare : _A_GGUI_Wnd<GGUIMonoArenaPrepare>
{
    public const string Switch_Anim_Name = "scene2_to_scene1";

    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    ArenaOpponentInfo? _opponent;

    /// <summary>The camera steps back through the gate when the window is hidden. Whoever leads the player on sets it to false.</summary>
    public bool showPlayAnim { get; set; }

    public HeroInfo? SelectedHero { get; private set; }

    public void setShowData(ArenaOpponentInfo opponentInfo, long selectedHeroId)
    {
        _opponent = opponentInfo;
        SelectedHero = ZRPlayer.instance.heroComp.getHeroInfo(selectedHeroId);
        // Before the window is shown there is nothing to redraw, and _onShowWndQX will draw the
        // stored data.
        if (!scope.IsEnded)
            Refresh();
    }

    protected override void _onShowWndQX()
    {
        // Set anew at each show, since whoever led the player on last time may have left it false.
        showPlayAnim = true;
        Refresh();
        // Puts the camera on the first frame of the clip that hiding plays, so the way back starts
        // from where it stands.
        ArenaMgr.instance.switchAnimation?.Sample(Switch_Anim_Name, 0);
    }

    protected override void _onHideWndQX()
    {
        if (showPlayAnim)
            ArenaMgr.instance.switchAnimation?.Play(Switch_Anim_Name);
    }

    void Refresh()
    {
        wnd.ShowPlayer();
        if (_opponent != null)
            wnd.ShowOpponent(_opponent, monoTdShow);
    }

    [Click] void btnBack() => ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueMainNodeArenaAttackPrepare));
    [Click] void btnPlay() => Sortie.Ranked();
}
