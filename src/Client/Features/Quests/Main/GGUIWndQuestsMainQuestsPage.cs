/*
 * Draws the current main quest as a sub-window. It redraws on show, on the component's update
 * event and on bag messages, reading the quest afresh because one object serves quest after quest.
 * The claim button is wired by hand through CDButton, while the other buttons use Click, and the
 * title opens the window of GQueueQuestsGovern.
 */
namespace Client.Features.Quests;

[Binding("gui/game_gui.qpk", "quests_page_main")]
public sealed class GGUIMonoQuestsMainQuestsPage : QuestProgressMono
{
    public Label txtQuestsTitle, txtDetail;
    /// <summary>
    /// These may be null, so check them before use; the other labels are expected to be set.
    /// </summary>
    public Label? txtBubble, txtQuestsNum, txtProgress;
    public GGUIMonoCommonItemGrid monoItemGrid;
    public GGUIMonoCommonBodyTdShow monoClerk;
    public SceneObject btnGo, btnGetReward, btnTitle;
    public List<SceneObject> allDoneShow = [], allDoneHide = [];
}

/// <summary>The current main quest, with the way to it or its reward.</summary>
[Window]
public sealed partial class GGUIWndQuestsMainQuestsPage : _A_GGUI_PrefabSubWnd<GGUIMonoQuestsMainQuestsPage>
{
    const float ClaimRest = 0.2f;

    [Part] GGUIWndCommonItemGrid monoItemGrid;
    [Part] GGUIWndCommonBodyTdShow monoClerk;
    CDButton? _claim;

    static MainQuestsInfo? Quest => PlayerMainQuestsComponent.instance.mainQuests;

    /// <summary>
    /// Made at init rather than on show, or repeated shows would wire the button again. The quest
    /// is looked up at the click, so the claim is for the one current then.
    /// </summary>
    protected override void _onWndInitDoneQX() => _claim = new(wnd.btnGetReward, static () => Quest?.reqGetReward(), ClaimRest);

    protected override void _onShowWndQX()
    {
        var line = PlayerMainQuestsComponent.instance;
        line.onMainQuestUpdate += Updated;
        scope.Token.Register(() => line.onMainQuestUpdate -= Updated);
        monoClerk.showWndByMonoConfig();
        _refreshWnd();
    }

    protected override void _onDiscard() => _claim?.discard();

    void Updated(MainQuestsInfo quest)
    {
        if (quest == Quest)
            _refreshWnd();
    }

    [Listen(WinMsgType.ON_BAG_ITEM_ADD), Listen(WinMsgType.ON_BAG_ITEM_REMOVE), Listen(WinMsgType.ON_BAG_ITEM_UPDATE)]
    void _refreshWnd()
    {
        // Without a quest or its table row the page keeps what it last showed.
        if (Quest is not { refObj: { } row } quest)
            return;
        wnd.txtQuestsTitle.Say("#1_main_quests_number_name", row.number_id, quest.name);
        wnd.txtDetail.Text = quest.WithProgress(Text("#1_main_quests_title", quest.desc), wnd);
        monoItemGrid.showItemList(quest.Rewards);
        wnd.btnGetReward.Active = quest.isCanDone();
        wnd.btnGo.Active = !wnd.btnGetReward.Active;
        QuestCaptions.Either(quest.hasDone, wnd.allDoneShow, wnd.allDoneHide);
    }

    [Click] void btnGo() => Quest?.Go();

    [Click] void btnTitle() => new GQueueQuestsGovern().Open();
}
