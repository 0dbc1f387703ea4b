/*
 * Plays the weddings the player hasn't seen, one at a time in a single node. setInfo stores the
 * lists, _onShowWndQX draws the first wedding, and each click drops that one and draws the next.
 * When the last has been seen the node closes, and either the failure list opens or the end action
 * runs. _told remembers which wedding has been announced, so that entering the window again
 * doesn't repeat its sounds and gifts.
 */
namespace Client.Features.Marriage;

[Binding("gui/game_gui.qpk", "win_child_marring")]
public sealed class GGUIMonoMarrySuccess : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnSelect;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public Label txtMarryTime, txtPowerAdd, txtPlayerName, txtName, txtTotalAttr, txtOtherPlayerName, txtOtherName, txtOtherTotalAttr;
    public CommonAssetPathInfo? bg_prefab;
    public List<long> audioIds = [];

    /// <summary>Seconds until the gifts are told.</summary>
    public float giftTime;
}

/// <summary>The weddings that the player hasn't seen, one after the other; then what has failed.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAdultMarrySuc : _A_GGUI_Wnd<GGUIMonoMarrySuccess>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    List<Common_AdultAllianceInfo> _weddings = [];
    List<Common_AllianceFailInfo> _failures = [];
    /// <summary>
    /// The wedding last announced. It is compared with the head of the list to tell a new wedding
    /// from a second entry.
    /// </summary>
    Common_AdultAllianceInfo? _told;
    Action? _end;

    /// <param name="successes">The first is shown; each leaves the list when the player goes on.</param>
    /// <param name="endAction">Follows the last wedding, unless failures do.</param>
    [Node(
        "GQueueAdultMarrySucList",
        Type = EZRUIQueueNodeType.MAIN,
        View = EZRUIQueueUIViewType.NONE,
        NeedEnterLastNode = true,
        isOnlyUINode = false)]
    public void setInfo(List<Common_AdultAllianceInfo> successes, List<Common_AllianceFailInfo>? failures, Action? endAction)
    {
        // The list is kept, not copied, so stepping on also shortens the caller's list.
        _weddings = successes;
        _failures = failures ?? [];
        _end = endAction;
    }

    protected override void _onShowWndQX()
    {
        if (_weddings is not [var wedding, ..])
            return;
        // It is entered again after whatever has covered it.
        var isNew = wedding != _told;
        _told = wedding;
        // Reported before the adult is looked up, so a wedding whose adult is missing is reported
        // too, and only once.
        if (isNew)
            PlayerAdultComponent.instance.reqRemoveAllianceSuc(wedding.adultId);
        if (PlayerAdultComponent.instance.getAdultInfo(wedding.adultId) is not { } adult)
            return;
        // The spouse's total is also what the power-up text names as the gain.
        var gain = wedding.tagetAdultAattrTotal.ToLargeString();
        wnd.txtMarryTime.Text = TimeUtil.DateTime2StringMDYHMS(TimeUtil.FromUTCMilliseconds(wedding.marryTime));
        wnd.txtTotalAttr.Text = adult.TotalAttr.ToLargeString();
        wnd.txtOtherTotalAttr.Text = gain;
        wnd.txtPowerAdd.Say("#1_adult_marry_power_up", gain);
        wnd.txtPlayerName.ShowName(ZRPlayer.instance.name);
        wnd.txtName.ShowName(adult.Name);
        wnd.txtOtherPlayerName.ShowName(wedding.targetCName);
        wnd.txtOtherName.ShowName(wedding.targetAdultName);
        monoTdShow.ShowCouple(adult, wedding.targetAdultImageId, wnd.bg_prefab);
        // A second entry redraws the texts and the stage but stops here, before sounds and gifts.
        if (!isNew)
            return;
        wnd.audioIds.ForEach(static id => PlayerAudioMgr.instance.playClip(id));
        // The closure holds this wedding, so the gifts told after the wait are its own even if the
        // player has gone on to the next.
        scope.Run(async () =>
        {
            await scope.Wait(wnd.giftTime);
            foreach (var gift in wedding.rewardList)
                GUIAddSceneGainTips.instance.showTip(ZRGCommon.getItemIcon((EItemType)gift.itemType, gift.subId), gift.count);
        });
    }

    [Click("btnSelect")]
    protected override void _doQuitNode()
    {
        // Read before the node is closed, so that what follows doesn't depend on the fields
        // afterwards.
        var failures = _failures;
        var end = _end;
        // With three weddings, the first two clicks each remove one and redraw; the third finds
        // one left and goes on to close the node.
        if (_weddings.Count > 1)
        {
            _weddings.RemoveAt(0);
            _onShowWndQX();
            return;
        }
        // The node is closed before its successor opens. Failures take precedence: the end action
        // runs only when there are none.
        ZRGUIQueueMgr.instance.forceCloseNode(Node);
        if (failures.Count > 0)
            new GQueueAdultMarryFailList(failures).Open();
        else
            end?.Invoke();
    }
}

/// <summary>Holds a wedding in its turn.</summary>
public sealed class NoticeDealer_NewAdultMarry(Common_AdultAllianceInfo adultAlliance)
    : NodeNotice(() => new GQueueAdultMarrySucList([adultAlliance], null, null));
