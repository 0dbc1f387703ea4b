/*
 * Shows how an affair has ended: its outcome, rewards, the player's experience and lines from the
 * classes. A NoticeDealer_DecreeResult carries the AffairVerdict to the window through its queue
 * node. setInfo stores and displays it, _onShowWndQX plays the clip that suits it, and _onShowDone
 * starts the two bands of drifting lines.
 */
namespace Client.Features.Tribes;

/// <summary>How an affair has ended.</summary>
/// <param name="Standings">By class.</param>
public sealed record AffairVerdict(List<int> Standings, int Dealt, EAffairFinishType Type, List<Common_ItemInfo> Rewards)
{
    /// <summary>
    /// Decides whether the window names the class that has burst or the tribe.
    /// </summary>
    public bool IsFailure => Type is EAffairFinishType.FAILURE_UPPER_LIMITS or EAffairFinishType.FAILURE_LOWER_LIMITS;

    /// <summary>The first that has left the scale.</summary>
    public EAffairClass burstClass => (EAffairClass)(Standings.Skip(1).ToList().FindIndex(static value => value is < 1 or > 9) + 1);
}

public sealed class NoticeDealer_DecreeResult(AffairVerdict verdict) : NodeNotice(() => new GQueueDecreeResult(verdict));

[Binding("gui/game_gui.qpk", "win_decree_result")]
public sealed class GGUIMonoDecreeResult : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, goSuccess, goFail, goPerfact;
    public GGUIMonoGetItemGrid monoItemGrid;
    public Label txtDesc, txtCurDecree, txtPlayerExp, txtPlayerLevel;
    public GGUIMonoBarrage monoBarrage1, monoBarrage2;
    public ClipPlayer anim;
    public string successAnimName = "", failAnimName = "", perfactAnimName = "";
    public Image imgPlayerHead;
    public Slider sldPlayerExp;
}

/// <summary>The verdict on an affair, with the voices of the people drifting across it.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndDecreeResult : _A_GGUI_Wnd<GGUIMonoDecreeResult>
{
    const int Lines = 10;

    [Part] GGUIWndGetItemGrid monoItemGrid;
    [Part] GGUIWndBarrage monoBarrage1, monoBarrage2;

    /// <summary>
    /// Given by setInfo, which has to run before the window is shown, as both the clip and the
    /// voices read it.
    /// </summary>
    AffairVerdict _verdict = null!;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    [Node("GQueueDecreeResult")]
    public void setInfo(AffairVerdict verdict)
    {
        _verdict = verdict;
        monoItemGrid.showItemList(verdict.Rewards);
        wnd.goFail.Active = verdict.IsFailure;
        wnd.goSuccess.Active = verdict.Type == EAffairFinishType.SUCCESS;
        wnd.goPerfact.Active = verdict.Type == EAffairFinishType.PERFECT;
        // burstClass skips index 0 and turns the place it finds back into a class number:
        // standings of 0, 5, 10, 3 give 2. If each value lies within 1 to 9, the search gives -1
        // and the class becomes 0.
        if (verdict is { IsFailure: true, burstClass: EAffairClass.NONE })
            Log.Error($"结果没有爆掉 ： {string.Join(',', verdict.Standings)}");
        // Fills the gap in the closing text: the class that has burst after a failure, the tribe
        // otherwise.
        var cause = verdict.IsFailure
            ? Tables.affairClassRefCore.getRef((long)verdict.burstClass)?.name
            : Tables.tribeRefCore.getRef(PlayerAffairComponent.instance.TribeId)?.tribe_name;
        wnd.txtDesc.Say(Tables.affairFinishRefCore.getRef((long)verdict.Type)?.finish_desc ?? "", cause ?? "");
        wnd.txtCurDecree.Say("#1_{0}/{1}", verdict.Dealt, Tables.general?.affair_decree_max_num);
        // Rewards without experience count as a gain of 0.
        ShowPlayer(
            verdict.Rewards.Find(static item => item is { itemType: (int)EItemType.CURRENCY, subId: (long)ECurrency.EXP })?.count ?? 0);
    }

    protected override void _onShowWndQX()
    {
        // Anything that is neither a failure nor perfect gets the success clip.
        var clip =
            _verdict.IsFailure ? wnd.failAnimName
            : _verdict.Type == EAffairFinishType.PERFECT ? wnd.perfactAnimName
            : wnd.successAnimName;
        if (clip == "")
            Log.Error("动画名字没有配置");
        wnd.anim.ForcePlay(clip);
        scope.TakeNextKey(wnd.btnReturn);
    }

    protected override void _onShowDone()
    {
        // The upper bound is exclusive, so this is 3 or 4 and the second band gets the other 7 or
        // 6 lines.
        var upper = Random.Shared.Next(3, 5);
        // Both bands share this one, so that a line under way in one isn't picked for the other.
        var voices = new Voices(_verdict);
        monoBarrage1.Start(upper, voices);
        monoBarrage2.Start(Lines - upper, voices);
    }

    void ShowPlayer(long gained)
    {
        var player = ZRPlayer.instance.playerInfo;
        var have = PlayerResourceComponent.instance.getValue(ECurrency.EXP);
        wnd.imgPlayerHead.Show(player.curIcon);
        // Having 300 where the next level asks for 1200 fills a quarter. Without a next level the
        // division gives null and the bar is full.
        wnd.sldPlayerExp.Value = (float)have / player.nextLevelRef?.exp ?? 1;
        wnd.txtPlayerExp.Say(
            player.nextLevelRef == null ? "#1_exp_max" : "#1_exp_plus",
            have.ToLargeString(), player.nextLevelRef?.exp.ToLargeString(), gained.ToLargeString());
        if (player.curLevelRef is { } level)
            wnd.txtPlayerLevel.Say("#1_win_decree_result_lv", level.name, level.lv);
    }
}
