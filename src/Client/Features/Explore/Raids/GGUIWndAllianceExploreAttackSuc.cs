/*
 * Holds two windows for raids: one asks before the raid, the other tells what came of it. Both
 * hand most of their behaviour to a base class and supply it with texts, parts and a callback. The
 * result window also fills a grid with the rewards.
 */
using Client.Features.Alliance;

namespace Client.Features.Explore;

[Binding("gui/game_gui.qpk", "win_alliance_explore_attack_success")]
public sealed class GGUIMonoAllianceAttackSuc : GGUIMonoAllianceNews
{
    public Label txtContent;
    public GGUIMonoGetItemGrid monoRewardGrid;
}

/// <summary>The clash, and what it has brought.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceExploreAttackSuc : AllianceNewsWnd<GGUIMonoAllianceAttackSuc>
{
    [Part] GGUIWndGetItemGrid monoRewardGrid;

    [Node("GQueueAllianceAttackSuc", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(Common_AllianceAttackResult allianceAttackResult, Action? closeAction)
    {
        // Left to the base class as the follow-up. It may be null, as it is when the result is
        // opened from the pass.
        Then = closeAction;
        wnd.txtContent.Text = allianceAttackResult.Sentence();
        // Ordinary and extra rewards go into one grid, the ordinary ones first. Concat doesn't
        // merge, so an item found in both lists is passed on twice.
        monoRewardGrid.showItemList(allianceAttackResult.rewardList.Concat(allianceAttackResult.extraRewardList));
    }
}

[Binding("gui/game_gui.qpk", "win_alliance_explore_attack_confirm")]
public sealed class GGUIMonoAllianceExploreAttackConfirm : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnUse;
    public Label textContent;
    public GGUIMonoCommonTab monoNotTip;
}

/// <summary>A question before a raid, which the player may ask to be spared.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceExploreAttackConfirm : ToggleDialog<GGUIMonoAllianceExploreAttackConfirm>
{
    /// <summary>
    /// Tells the base class which of this window's parts play the text, the confirm button and the
    /// tick.
    /// </summary>
    protected override (Label Text, SceneObject Confirm, GGUIMonoCommonTab Toggle) Parts => (wnd.textContent, wnd.btnUse, wnd.monoNotTip);

    /// <summary>
    /// The tick starts off every time, so being spared the question takes a deliberate choice.
    /// </summary>
    [Node("GQueueAllianceExploreAttackConfirm", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(string tipMessage, Action<bool>? onClickUse) => Ask(tipMessage, isTicked: false, onClickUse);
}
