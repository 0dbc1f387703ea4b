/*
 * Shows the log of one expedition as a list of timed sentences. The window keeps only the level
 * row; on opening and at each expedition update it asks for the log by level, and the answer
 * arrives as a message that fills the list. Each cell turns its line into text through Sentence,
 * which picks the words by the kind of the entry and sets them into a text from the table.
 */
using Client.Features.Alliance;

namespace Client.Features.Explore;

[Binding("gui/game_gui.qpk", "win_alliance_explore_log")]
public sealed class GGUIMonoAllianceExploreLog : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public RawImage imgDungeon;
    public Label txtExploreName;
    public _TKVCNVMonoContainerWnd<GGUIMonoAllianceExploreLogItem> monoAllianceExploreLogContainer;
}

/// <summary>What has happened on an expedition.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAllianceExploreLog : _A_GGUI_Wnd<GGUIMonoAllianceExploreLog>
{
    [Part] Container<Common_AllianceExploreLog, GGUIWndAllianceExploreLogItem> monoAllianceExploreLogContainer;
    AllianceExploreLevelRefObj? _row;

    /// <summary>
    /// Keeps the row and not the expedition, as the picture, the name and the level for the request
    /// all come from it.
    /// </summary>
    [Node("GQueueAllianceExploreLog", View = EZRUIQueueUIViewType.ALLIANCE)]
    public void setInfo(AllianceExploreInfo allianceExploreInfo) => _row = allianceExploreInfo.ExploreLevelRefObj;

    protected override void _onShowWndQX()
    {
        // Without a row there is no level to ask for, so nothing is drawn or requested.
        if (_row == null)
            return;
        wnd.imgDungeon.Show(_row.texImage);
        wnd.txtExploreName.Say(_row.explore_name);
        Ask();
    }

    /// <summary>Asks anew at each change of the expedition, since there is none without a note in its log.</summary>
    [Listen(WinMsgType.ON_ALLIANCE_EXPLORE_UPDATE)]
    void Ask()
    {
        if (_row != null)
            AllianceComponent.instance.ReqExploreLog(_row.explore_level);
    }

    /// <summary>
    /// Takes the answer to ReqExploreLog and hands the container the whole list, not just the new
    /// lines.
    /// </summary>
    [Listen(WinMsgType.ON_EXPLORE_LOG_RET)]
    void Show(GS2GC_030_011_RetExploreLog msg) => monoAllianceExploreLogContainer.Show(msg.exploreLogList);
}

public sealed class GGUIMonoAllianceExploreLogItem : _TKVCNVMonoGridItem
{
    public Label txtTime, txtContent;
}

[Window]
public sealed partial class GGUIWndAllianceExploreLogItem : ListCell<Common_AllianceExploreLog, GGUIMonoAllianceExploreLogItem>
{
    /// <summary>
    /// Builds the sentence of a log entry. The order of the words in each case has to match the
    /// places in the desc of that kind's row, so the two must be changed together.
    /// </summary>
    public static string Sentence(Common_AllianceExploreLog line)
    {
        var who = line.MemberName.AsTyped();
        // Put together for every kind, though only the kinds with a reward use it; each item gives
        // its name and count.
        var items = Listed(line.commonItemList.Select(static item =>
            Text("#1_explore_log_item", ZRGCommon.getItemName((EItemType)item.itemType, item.subId), item.count)));
        // Null and an empty array differ here: null marks a kind that isn't known and yields an
        // empty sentence, while an empty array is a known kind whose text takes no words.
        object?[]? words = line.exploreLogType switch
        {
            EAllianceExploreLogType.START_EXPLORE => [who, line.exploreName],
            EAllianceExploreLogType.JOIN_EXPLORE or EAllianceExploreLogType.QUIT_ALLIANCE => [who],
            EAllianceExploreLogType.GAIN_EXPLORE_REWARD or EAllianceExploreLogType.MEMBER_GAIN_RADOM_REWARD => [who, items],
            EAllianceExploreLogType.PASS_EXPLORE_EVENT => [line.exploreBossName, who, items],
            EAllianceExploreLogType.CAN_NOT_PASS_EXPLORE_EVENT => [line.exploreBossName],
            EAllianceExploreLogType.START_BACK or EAllianceExploreLogType.BY_PROTECTED => [],
            EAllianceExploreLogType.BY_ATTACKED => [line.allianceName.AsTyped(), who, Hundredths(line.lossProfit)],
            EAllianceExploreLogType.JOIN_AND_PASS => [who, line.heroName, line.exploreBossName],
            _ => null
        };
        // The number of the kind is also the key of its row, and a kind without a row gives an
        // empty sentence too.
        return words != null && GRefdataCoreMgr.instance.allianceExploreLogCore.getRef((long)line.exploreLogType) is { } row
            ? Text(row.desc, words)
            : "";
    }

    protected override void Show(Common_AllianceExploreLog line)
    {
        // The time comes as milliseconds in UTC and is converted before it is formatted.
        wnd.txtTime.Text = TimeUtil.DateTime2StringHMS(TimeUtil.FromUTCMilliseconds(line.eventTriggerTime));
        wnd.txtContent.Text = Sentence(line);
    }
}
