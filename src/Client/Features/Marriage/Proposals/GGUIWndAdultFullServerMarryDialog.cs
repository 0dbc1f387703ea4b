/*
 * Sends a proposal for one child, either to the whole server or to a single player by id. setInfo
 * resets the form, and both buttons go through Propose, which checks the payment before the
 * request is handed to CloseWhenGood.
 */
namespace Client.Features.Marriage;

[Binding("gui/game_gui.qpk", "win_child_match2")]
public sealed class GGUIMonoAdultFullServerMarryDialog : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnFullServerMarry, btnSelectMarry, isShowWorldBtn, isShowWorldImg;
    public InputField inputPlayerId;
    public GGUIMonoAdultCouple monoCouple;
    public GGUIMonoAdultCosts monoCosts;
}

/// <summary>Offers a child to the whole server, or to the player whose id is typed in.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndAdultFullServerMarryDialog : _A_GGUI_Wnd<GGUIMonoAdultFullServerMarryDialog>
{
    [Part] GGUIWndAdultCouple monoCouple;
    [Part] GGUIWndAdultCosts monoCosts;
    AdultInfo _adult = new();

    /// <summary>
    /// The tick image is the only store of this choice, so hiding it for another reason would also
    /// change what is sent.
    /// </summary>
    bool IsShared { get => wnd.isShowWorldImg.Active; set => wnd.isShowWorldImg.Active = value; }

    [Node("GQueueAdultFullServerMarryDialog")]
    public void setInfo(AdultInfo adultInfo)
    {
        wnd.inputPlayerId.Text = "";
        IsShared = true;
        _adult = adultInfo;
        monoCouple.Show(adultInfo);
        monoCosts.Choose();
        // Both prices follow the child's own title, the same one that Propose checks.
        monoCosts.Show(adultInfo.ChildTitleRefObj, adultInfo.ChildTitleRefObj);
    }

    [Click] void isShowWorldBtn() => IsShared = !IsShared;
    [Click]
    void btnFullServerMarry() => Propose(() => PlayerAdultComponent.instance.reqFullServerMarry(_adult.Id, monoCosts.Kind, IsShared));

    [Click]
    void btnSelectMarry()
    {
        var typed = wnd.inputPlayerId.Text;
        // Zero is refused like text that is no number: "abc" and "0" bring the error tip, an empty
        // box the prompt to type an id.
        if (!long.TryParse(typed, out var cid) || cid == 0)
            CenterTip.Show(typed == "" ? "#1_adult_marry_id_input" : "#1_adult_marry_id_input_error");
        else if (ZRPlayer.instance.isPlayerSelf(cid))
            CenterTip.Show("#1_adult_marry_cant_self");
        else
            Propose(() => PlayerAdultComponent.instance.reqPlayerAssignMarry(_adult.Id, cid, monoCosts.Kind, IsShared));
    }

    void Propose(Func<Task<bool>> ask)
    {
        if (monoCosts.Check(_adult.ChildTitleRefObj))
            CloseWhenGood(ask);
    }
}
