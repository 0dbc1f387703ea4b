namespace Client.Features.Children;

[Binding("gui/game_gui.qpk", "win_child_born")]
public sealed class GGUIMonoChildBirth : _A_GGUI_BasicUIWndMono
{
    public Label txtTanlent, txtMoreChildShow;
    public SceneObject trainGoBtn;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public long audioId;
}

/// <summary>Announces the newborn by the finest talent among them.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndChildBirth : _A_GGUI_Wnd<GGUIMonoChildBirth>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    ChildInfo? _finest;
    Action? _closed;

    /// <param name="action">Comes when the window is tapped away, but not after the back key.</param>
    [Node("GQueueChildBirth", View = EZRUIQueueUIViewType.NONE, IsStory = true)]
    public void setShowParam(List<long> childIds, Action? action)
    {
        var last = _finest;
        _finest = childIds.Select(PlayerChildComponent.instance.getChildInfo)
            .Order(Comparer<ChildInfo?>.Create(ChildInfo.sortByGetTalent))
            .FirstOrDefault();
        _closed = action;
        wnd.txtMoreChildShow.Object.Active = childIds.Count > 1;
        wnd.txtMoreChildShow.Say("#1_child_born_num", childIds.Count);
        wnd.txtTanlent.Say(_finest?.ChildTalentRefObj?.name ?? "");
        // It is entered again when a view beneath it closes, and that is no other birth.
        if (!scope.IsEnded && _finest != last)
            _onShowWndQX();
    }

    /// <summary>Loads place and child while the player still looks at something else.</summary>
    public async Task Prepare(long childId)
    {
        await load();
        monoTdShow.Prepare([PlayerChildComponent.instance.getChildInfo(childId)?.ChildImageInfoRefObj?.td_show]);
        discard();
    }

    protected override void _onShowWndQX()
    {
        monoTdShow.showWnd(_finest?.ChildImageInfoRefObj?.td_show, onActorDone: static (actor, _) =>
            actor.Get<ShowcaseActorMono>()?.actorAnimator?.Play("joy"));
        PlayerAudioMgr.instance.playClip(wnd.audioId);
    }

    protected override void _doQuitNode()
    {
        // An evening beneath it closes first, or it would be seen once more.
        _closed?.Invoke();
        ZRGUIQueueMgr.instance.DoUIRollBackByEscByType(typeof(GQueueChildBirth));
    }

    [Click("trainGoBtn")]
    void onClickTrain()
    {
        _doQuitNode();
        new GQueueChildList().Open();
    }
}

partial class GQueueChildBirth
{
    readonly Scope _life = new();

    /// <summary>Before the window is there, or what has waited during the evening would be quicker.</summary>
    public override void onEnterQueue() => _life.TakeEyes();

    public override void onClose() => _life.End();
}
