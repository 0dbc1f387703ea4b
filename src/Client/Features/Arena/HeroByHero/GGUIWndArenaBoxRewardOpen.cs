/*
 * Lets the player pick one of several boxes and holds the window open until its opener sets
 * canClose. A click goes from the box's onChoose, wired when the container makes the box, to
 * onChooseItem. The opener then calls chooseItem on the container, which deals the items out to
 * the boxes and plays their animations. Only after canClose is set to true do quitting and rolling
 * back go through.
 */
namespace Client.Features.Arena;

[Binding("gui/game_gui.qpk", "win_arena_battle_result_winx3")]
public sealed class GGUIMonoArenaBoxRewardOpen : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoArenaRewardBoxContainer monoBoxContainer;
    public SceneObject btnClose;
    public int boxCount = 6;
}

/// <summary>Boxes of which the player picks one. Who has opened it reveals them, and then lets it close.</summary>
[Window(EKVUIWndLayer.NORMAL)]
[Node("GQueueAddNodeArenaBoxRewardOpen", NeedAutoRemove = true)]
public sealed partial class GGUIWndArenaBoxRewardOpen : _A_GGUI_Wnd<GGUIMonoArenaBoxRewardOpen>
{
    [Part] GGUIWndArenaRewardBoxContainer monoBoxContainer;

    public GGUIWndArenaRewardBoxContainer Boxes => monoBoxContainer;
    public bool canClose { get; set; }
    public Action<GGUIWndArenaRewardBox>? onChooseItem { get; set; }

    /// <summary>
    /// The lambda reads onChooseItem when a box is clicked, so the opener may set or replace it
    /// after the window is built.
    /// </summary>
    protected override void _onWndInitDoneQX() => monoBoxContainer.Made += box => box.onChoose = chosen => onChooseItem?.Invoke(chosen);

    protected override void _onShowWndQX()
    {
        // Each showing locks the window again, so canClose has to be set after this has run.
        canClose = false;
        monoBoxContainer.initItem(wnd.boxCount);
    }

    protected override void _onDiscard() => canClose = false;

    protected override void _doQuitNode()
    {
        // A quit asked for too early is dropped, not kept for later, so it must be asked for again
        // once canClose is true.
        if (canClose)
            base._doQuitNode();
    }
}

partial class GQueueAddNodeArenaBoxRewardOpen
{
    public GQueueAddNodeArenaBoxRewardOpen(Action? onClose) : this() => this.Then(onClose);

    public override bool IsCanRollBackQuit => GGUIWndArenaBoxRewardOpen.instance.canClose;
}

public sealed class GGUIMonoArenaRewardBoxContainer : _TKVCNVMonoContainerWnd<GGUIMonoArenaRewardBox>;

[Window]
public sealed partial class GGUIWndArenaRewardBoxContainer : Container<int, GGUIWndArenaRewardBox>
{
    public void initItem(int boxCount) => Show(Enumerable.Range(0, boxCount));

    /// <summary>The chosen box holds the reward, and the others the rest in their order.</summary>
    public void chooseItem(GGUIWndArenaRewardBox box, List<CommonItemData> items, int rewardIndex, long heroId)
    {
        // With items A, B, C and rewardIndex 1 the queue holds A, C: the chosen box shows B, and
        // the others take A, then C, in cell order. A further box finds the queue empty, gets null
        // from TryDequeue and shows no item, but still plays justShow.
        var rest = new Queue<CommonItemData>(items.Where((_, at) => at != rewardIndex));
        foreach (var one in Cells)
        {
            var item = items.ElementAtOrDefault(rewardIndex);
            if (one != box)
                rest.TryDequeue(out item);
            if (item != null)
                one.setShowData(item, heroId);
            one.playAnim(one == box ? "choose" : "justShow");
        }
    }
}

public sealed class GGUIMonoArenaRewardBox : _TKVCNVMonoGridItem
{
    public GGUIMonoCommonItem monoItem;
    public Image imgHero;
    public SceneObject btnChoose;
    public ClipPlayer opAnim;
}

[Window]
public sealed partial class GGUIWndArenaRewardBox : ListCell<int, GGUIMonoArenaRewardBox>
{
    [Part] GGUIWndCommonItem monoItem;

    public Action<GGUIWndArenaRewardBox>? onChoose { get; set; }

    public void playAnim(string trigger) => wnd.opAnim.Play(trigger);

    public void setShowData(CommonItemData item, long heroId)
    {
        monoItem.setItemInfo(item);
        wnd.imgHero.Show(GRefdataCoreMgr.instance.heroRefCore.getRef(heroId)?.spt_icon_mid);
    }

    protected override void Show(int place) => playAnim("idle");

    [Click] void btnChoose() => onChoose?.Invoke(this);
}
