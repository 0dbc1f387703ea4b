/*
 * Runs the affair panel in the hall: whether an affair can begin, go on or be opened with an item,
 * and how many are left today. Each showing clears the choices and asks the server, and the
 * ON_AFFAIR_UPDATE that follows fills the texts and offers one group of buttons. Beginning an
 * affair leads through a dialogue to the decree window, while continuing opens that window
 * directly. A deadline asks the server again when the day's count is due to start anew.
 */
using Client.Features.City;
using Client.Features.Dialogues;
using Client.Features.Quests;

namespace Client.Features.Tribes;

[Binding("gui/game_gui.qpk", "win_inside_city")]
public sealed class GGUIMonoGoldTent : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnAffairNPC, btnAffairHandle, btnAffairToken, btnContinueAffair, goAffairMask;
    public Label txtAffairRemainingTimes, txtAffairContent, txtAffairToken, txtContinueDesc;
    public List<SceneObject> goShowAffair = [];

    /// <summary>
    /// Seen, in this order, when an affair of the day is to begin, one is under way, none is open, or one that an item has
    /// opened is to begin.
    /// </summary>
    public List<SceneObject> goFreeUnopenList = [], goContinueList = [], goUnfreeUnopenList = [], goUnfreeOpenList = [];
}

/// <summary>Lies over the Throne Hall, where the minister brings the affairs.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndGoldTent : _A_GGUI_Wnd<GGUIMonoGoldTent>
{
    [Deadline(End = nameof(_resetAffairRemainTimes))] readonly Deadline _reset = new();

    static PlayerAffairComponent Affair => PlayerAffairComponent.instance;
    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;
    static ZRGUIQueueMgr Queue => ZRGUIQueueMgr.instance;

    /// <summary>
    /// One visible object is enough, as they are shown and hidden together.
    /// </summary>
    bool IsAffairOpen => wnd.goShowAffair.Exists(static one => one.Active);

    /// <summary>Who is led here from here is shown what there is to do.</summary>
    [JumpTarget(EMainNodeEffectOp.INSIDE_CITY)]
    internal static void Open()
    {
        // When the hall is already the last node there is nothing to open, so the panel is brought
        // up as if its button had been clicked.
        if (Queue._lastNode is GQueueMainNodeInsideCity)
            instance.btnAffairNPC();
        else
            new GQueueMainNodeInsideCity().Open();
    }

    protected override void _onShowWndQX()
    {
        // It has stayed open behind the decrees.
        if (IsAffairOpen)
            btnAffairNPC();
        _reset.Stop();
        // What was offered at the last showing may no longer hold, so nothing can be chosen until
        // the reply has come.
        Offer(null);
        Affair.reqAffairInfo();
    }

    protected override void _doQuitNode() => Queue.DoUIRollBackByEscByType(typeof(GQueueMainNodeInsideCity));

    /// <summary>
    /// The component keeps seconds and the deadline takes milliseconds. At least one second is
    /// used: with 0 the deadline would end at once, ask again and could go round without a pause.
    /// </summary>
    [Listen(WinMsgType.ON_AFFAIR_UPDATE), Listen(WinMsgType.ON_AFFAIR_REMAIN_TIME)]
    void _onUpdateRemainTime() => _reset.Start(Math.Max(1, Affair.TimeToNextRefreshSec) * 1000);

    [Listen(WinMsgType.ON_AFFAIR_UPDATE)]
    void _refreshAffairView()
    {
        var left = PlayerAffairComponent.DailyLeft;
        wnd.txtAffairRemainingTimes.Say("#1_affair_remain_times", left, PlayerAffairComponent.DailyMost);
        // Without a known tribe only the count is renewed, and the groups stay as they were.
        if (Tables.tribeRefCore.getRef(Affair.TribeId) is not { } tribe)
            return;
        var hero = Tables.heroRefCore.getRef(tribe.hero_id);
        var plot = Tables.affairPlotRefCore.getRef(Affair.PlotId);
        if (hero == null)
            Log.Error($"大臣数据不存在 ID：{tribe.hero_id}");
        if (plot?.plot_desc_list.ElementAtOrDefault(Affair.PlotDescIndex) is { } story)
            wnd.txtAffairContent.Say(story, tribe.tribe_name, hero?.hero_name ?? "");
        else
            Log.Error($"服务端与客户端表不一致，表affairPlotRefCore id : {Affair.PlotId}"
                + (plot == null ? "" : $" 剧情长度为{plot.plot_desc_list.Count}, 服务端下发PlotDescIndex 为{Affair.PlotDescIndex}"));

        var held = ZRGCommon.getItemCount(Tables.general?.add_affair_item);
        wnd.txtContinueDesc.Say("#1_affair_continue_desc", tribe.tribe_name);
        // One token is needed; a count of 0 is written in red.
        wnd.txtAffairToken.Say("#1_{0}/{1}", held > 0 ? held : ZRGCommon.addColorForRichText("0", new Color(1, 0, 0, 1)), 1);
        // The order matters. An affair whose talk has been heard is continued whatever the day's
        // count says. Only one still unheard depends on it: with 2 left it is a free one, with 0
        // left it is one opened by an item.
        if (!Affair.IsOpen)
            Offer(wnd.goUnfreeUnopenList);
        else if (Affair.IsDlgSkiped)
            Offer(wnd.goContinueList);
        else
            Offer(left > 0 ? wnd.goFreeUnopenList : wnd.goUnfreeOpenList);
    }

    /// <summary>What stands in several groups is seen with any of them.</summary>
    void Offer(List<SceneObject>? group)
    {
        // All groups are hidden before one is shown. Hiding the others afterwards would also hide
        // the objects that they share with it.
        foreach (var one in (List<SceneObject>[])[wnd.goFreeUnopenList, wnd.goContinueList, wnd.goUnfreeUnopenList, wnd.goUnfreeOpenList])
            one.ShowIf(false);
        group?.ShowIf(true);
    }

    /// <summary>
    /// The full count is shown at once, ahead of the server's reply, which then replaces it and
    /// starts the next deadline.
    /// </summary>
    void _resetAffairRemainTimes()
    {
        wnd.txtAffairRemainingTimes.Say("#1_affair_remain_times", PlayerAffairComponent.DailyMost, PlayerAffairComponent.DailyMost);
        Affair.reqAffairInfo();
    }

    /// <summary>
    /// The back key acts on the mask, and so closes the panel, but only while the panel is open.
    /// </summary>
    [Click]
    void btnAffairNPC()
    {
        wnd.goShowAffair.ShowIf(true);
        scope.TakeBackKey(goAffairMask, () => IsAffairOpen);
    }

    [Click] void goAffairMask() => wnd.goShowAffair.ShowIf(false);
    [Click] static void btnContinueAffair() => new GQueueDecree().Open();

    /// <summary>
    /// Also runs once an item has opened an affair, so the player goes straight into its talk. When
    /// the talk is over, the server is told and the decrees open without waiting for its reply.
    /// Without a plot nothing happens.
    /// </summary>
    [Click, Listen(WinMsgType.ON_USE_AFFAIR_ITEM)]
    static void btnAffairHandle()
    {
        if (Tables.affairPlotRefCore.getRef(Affair.PlotId) is { } plot)
            new GQueueDialogue_OneWithTribe(plot.affair_plot_dlg_id, static () =>
            {
                Affair.reqAffairDlgSkiped();
                btnContinueAffair();
            }).Open();
    }

    /// <summary>
    /// Needs at least one token, and sends the request only once the player has agreed.
    /// </summary>
    [Click]
    static void btnAffairToken()
    {
        if (Tables.general?.add_affair_item is { } item && ZRGCommon.isItemEnough(item, 1, popNotEnough: true))
            Alert.Ask(Text("#1_win_inside_city_use_item_tip", ZRGCommon.getItemName(item)), Affair.reqOpenAffairUsingItem);
    }
}

[Page(EMainUIView.INSIDE_CITY, typeof(GGUIWndGoldTent), typeof(GGUIWndResBar), typeof(GGUIWndQuestsCues), View = ETDSceneType.INSIDE_CITY)]
[Node("GQueueMainNodeInsideCity", nodeUIView = ENodeUIView.INSIDE_CITY, isOnlyUINode = false)]
public sealed partial class GUIAddSceneGoldTent : _A_AdditionMainUIScene;

partial class GQueueMainNodeInsideCity
{
    public override bool isQuitBattleStayNode => true;
    public override bool canAddWhenLastNodeIsTheSameType => false;
}

/// <summary>The hall's windows over whatever place is seen.</summary>
public sealed class GQueueGoldTent() : ZRUIQueueBaseNode(EZRUIQueueStageType.MAIN, EZRUIQueueNodeType.MAIN)
{
    public override bool NeedEnterLastNode => true;

    /// <summary>
    /// The task is dropped on purpose: the node counts as entered before the scene has finished
    /// showing.
    /// </summary>
    public override void EnterNode() => _ = GUIAddSceneGoldTent.instance.showScene();
    public override void QuitNode() => GUIAddSceneGoldTent.instance.hideScene();
}
