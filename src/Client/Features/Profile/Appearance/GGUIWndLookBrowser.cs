/*
 * Browses outfits or titles in one window that two nodes share. Each node calls Begin to set the
 * kind and the heading, then asks the server for the list. _refreshWnd reads the looks of the
 * chosen kind when the window shows and whenever a message reports a change. Choices made by the
 * grid, the arrows or a change of the worn look end in Choose, which redraws everything from
 * _chosen.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

[Binding("gui/game_gui.qpk", "win_player_clothes")]
public sealed class GGUIMonoLookBrowser : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnLast, btnNext, btnWear, btnNoHave, goWearing;
    public GGUIMonoLookCurveGrid monoGrid;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public Image imgIcon;
    public Label txtTitle, texName, texDesc, texProduce, texTime;
    public List<Graphic> grayList = [];
}

/// <summary>Steps through the outfits, or the titles, and puts one on.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndLookBrowser : _A_GGUI_Wnd<GGUIMonoLookBrowser>
{
    [Part] GGUIWndLookCurveGrid monoGrid;
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    List<Look> _looks = [];
    /// <summary>
    /// The id 0 means that nothing has been chosen yet; Begin then starts from the worn look.
    /// </summary>
    Look _chosen = new(EPlayerAttiredTabType.FASHION, 0);

    [Node("GQueueAddNodePlayerOtherSettingFashion", isOnlyUINode = false)]
    public void showFashionSetting()
    {
        // The kind must be set before the request, since the answer makes _refreshWnd list the
        // looks of _chosen.Kind.
        Begin(EPlayerAttiredTabType.FASHION, "#1_attire_fashion");
        Looks.reqFashionList();
    }

    [Node("GQueueAddNodePlayerOtherSettingGear", isOnlyUINode = false)]
    public void showGearSetting()
    {
        Begin(EPlayerAttiredTabType.TITLE, "#1_attire_title");
        Looks.reqGearList();
    }

    protected override void _onShowWndQX()
    {
        // Set before _refreshWnd fills the grid.
        monoGrid.OnClickItem = Choose;
        monoTdShow.ShowOwn(scope);
        _refreshWnd();
        scope.FollowParams(param =>
        {
            // Only the parameter that holds the worn look of the present kind matters; a new title
            // is ignored while outfits are shown.
            if (param != Look.ParamOf(_chosen.Kind))
                return;
            Choose(Look.Worn(_chosen.Kind));
            // A value of zero or less still moves the choice but brings no message.
            if (Param(param) > 0)
                CenterTip.Show("#1_other_setting_gear_wear_succeed");
        });
    }

    void Begin(EPlayerAttiredTabType kind, string title)
    {
        // Keeps the choice when the same kind is opened again. With title 7 chosen, opening titles
        // keeps it, while opening outfits starts from the worn outfit.
        _chosen = _chosen.Kind == kind && _chosen.Id > 0 ? _chosen : Look.Worn(kind);
        wnd.txtTitle.Text = Text(title);
    }

    [Listen(WinMsgType.ON_GET_FASHION_LIST), Listen(WinMsgType.ON_GET_GEAR_LIST)]
    [Listen(WinMsgType.ON_PLAYER_FASHION_INFO_CHANGE), Listen(WinMsgType.ON_PLAYER_GEAR_INFO_CHANGE)]
    void _refreshWnd()
    {
        _looks = Look.All(_chosen.Kind);
        // A choice without facts gives way to the first look in the list, or stays if the list is
        // empty.
        Choose(_chosen.Facts == null ? _looks.FirstOrDefault() ?? _chosen : _chosen);
    }

    void Choose(Look look)
    {
        _chosen = look;
        monoGrid.setInfo(_looks, look);
        // Without facts the texts and the icon keep their earlier content, while the buttons below
        // still follow the state.
        if (look.Facts is { } facts)
        {
            wnd.texName.Text = facts.Name;
            wnd.texDesc.Text = Text("#1_item_desc", facts.Desc);
            wnd.texProduce.Text = Text("#1_item_source", facts.Source);
            wnd.imgIcon.Show(facts.Icon);
        }
        var state = look.State;
        wnd.goWearing.Active = state == EPlayerAttiredBtnType.NOW;
        wnd.btnWear.Active = state == EPlayerAttiredBtnType.CANREPLACE;
        wnd.btnNoHave.Active = state == EPlayerAttiredBtnType.UNHAVE;
        wnd.grayList.ForEach(one => one.Grey(state == EPlayerAttiredBtnType.UNHAVE));
        wnd.texTime.Object.Active = look.LeftMs > 0;
        look.ShowLife(wnd.texTime);
        // The first look hides the way back and the last the way on, so a list of one hides both.
        wnd.btnLast.Active = look != _looks.FirstOrDefault();
        wnd.btnNext.Active = look != _looks.LastOrDefault();
    }

    void Step(int way)
    {
        // The clamp stops at the ends: at index 2 of three looks, a step of 1 gives 3, which
        // becomes 2. A choice missing from the list has index -1, so either step leads to index 0.
        if (_looks.Count > 0)
            Choose(_looks[Math.Clamp(_looks.IndexOf(_chosen) + way, 0, _looks.Count - 1)]);
    }

    [Click] void btnLast() => Step(-1);
    [Click] void btnNext() => Step(1);
    [Click] void btnWear() => _chosen.Wear();
}
