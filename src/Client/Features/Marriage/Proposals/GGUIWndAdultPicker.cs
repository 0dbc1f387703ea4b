namespace Client.Features.Marriage;

public sealed class GGUIMonoAdultPicker : _A_GGUI_BasicUIWndMono
{
    public _TKVCNVMonoGridWnd<GGUIMonoAdultMarryReqSelfItem> monoAdultMarryReqSelfGrid;
    public Label txtOurName, txtOurTitle, txtOurTotalAttr;
    public GGUIMonoAdultCosts monoCosts;
    public SceneObject btnSelectMarry;
}

/// <summary>
/// Lets the player pick a child and a way to pay. A proposal of that child's own is withdrawn first, if the player agrees.
/// </summary>
[Window]
public sealed partial class GGUIWndAdultPicker : _A_GGUI_SubWnd<GGUIMonoAdultPicker>
{
    [Part(Selects = Selects.One)] Grid<AdultInfo, GGUIWndAdultMarryReqSelfItem> monoAdultMarryReqSelfGrid;
    [Part] GGUIWndAdultCosts monoCosts;
    Func<AdultInfo, ChildTitleRefObj?> _titleOf = static _ => null;
    Action<AdultInfo, EAdultMarriageCostEnum>? _send;
    long _forId;

    /// <summary>Told whom the player looks at.</summary>
    public Action<AdultInfo>? Described { get; set; }

    /// <param name="forId">Offered again for the same one, it keeps what was chosen.</param>
    /// <param name="titleOf">Names the ring and is checked, while the crystals that are shown go by the child's own title.</param>
    public void Offer(
        long forId, List<AdultInfo> candidates, Func<AdultInfo, ChildTitleRefObj?> titleOf, Action<AdultInfo, EAdultMarriageCostEnum> send)
    {
        var kept = forId == _forId ? candidates.Find(one => one.Id == monoAdultMarryReqSelfGrid.Selected?.Id) : null;
        _forId = forId;
        _titleOf = titleOf;
        _send = send;
        if (kept == null)
            monoCosts.Choose();
        monoAdultMarryReqSelfGrid.Show(candidates, keepsPlace: kept != null);
        if ((kept ?? candidates.FirstOrDefault()) is not { } adult)
            return;
        monoAdultMarryReqSelfGrid.SetSelection([adult]);
        Describe(adult);
    }

    [Chosen("monoAdultMarryReqSelfGrid")]
    void Describe(AdultInfo adult)
    {
        wnd.txtOurName.ShowName(adult.Name);
        wnd.txtOurTitle.Say("#1_adult_match_level", new PlainText(adult.title));
        wnd.txtOurTotalAttr.Say("#1_adult_match_attr", adult.TotalAttr.ToLargeString());
        monoCosts.Show(_titleOf(adult) == null ? null : adult.ChildTitleRefObj, _titleOf(adult));
        Described?.Invoke(adult);
    }

    [Click]
    void btnSelectMarry()
    {
        if (monoAdultMarryReqSelfGrid.Selected is not { } adult || !monoCosts.Check(_titleOf(adult)))
            return;
        var cost = monoCosts.Kind;
        var send = _send;
        if (!adult.IsProposing)
        {
            Send();
            return;
        }
        var loss = GRefdataCoreMgr.instance.general?.adult_cancel_propose_cost_per / 100;
        new GQueueAdultReqSelectDialog(null, Send, Text("#1_adult_marry_cancel_tip", loss)).Open();

        void Send()
        {
            PlayerAdultComponent.instance.Withdraw(adult);
            send?.Invoke(adult, cost);
        }
    }
}

public sealed class GGUIMonoAdultMarryReqSelfItem : _TKVCNVMonoGridItem
{
    public Image adultImage;
    public Label adultName;
    public SceneObject selectGo, btnSelect;
}

[Window]
public sealed partial class GGUIWndAdultMarryReqSelfItem : ListCell<AdultInfo, GGUIMonoAdultMarryReqSelfItem>
{
    protected override void Show(AdultInfo adult)
    {
        wnd.adultImage.Show(adult.getHeadIcon());
        wnd.adultName.ShowName(adult.Name);
    }
}
