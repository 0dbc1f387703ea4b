/*
 * Lets the player try a head and a frame as a pair before wearing them. Three lists of heads and
 * one of frames all report to Choose, which stores the pick in _head or _frame, aligns the
 * selections and redraws the preview. _refreshButton then judges both halves together. Showing the
 * window starts from what is worn, and messages about outfits fill the lists again through
 * refreshIsLock.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

public enum EHeadSelectItemType { ICON_BGK, ICON }

[Binding("gui/game_gui.qpk", "win_player_head_portrait")]
public sealed class GGUIMonoPlayerOtherSettingHead : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnReplace, btnNoReplace, goCurrent, monoIconPage, monoIconBgkPage;
    public TabsMono<EHeadSelectItemType> monoTabs;
    public _TKVCNVMonoContainerWnd<GGUIMonoLookCell> monoFashionIconListContainer, monoHeroIconListContainer, monoConsortIconListContainer,
        monoIconBgkListContainer;
    public GGUIMonoPlayerIcon monoPlayerIcon;
    public Label texIconName, texUnlockCondition;
    public List<Graphic> grayList = [];
}

/// <summary>Tries a head and a frame together, and puts both on.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueueAddNodePlayerOtherSettingHead", isOnlyUINode = false)]
public sealed partial class GGUIWndPlayerOtherSettingHead : _A_GGUI_Wnd<GGUIMonoPlayerOtherSettingHead>
{
    [Part] Tabs<EHeadSelectItemType> monoTabs;
    [Part] GGUIWndPlayerIcon monoPlayerIcon;
    [Part("monoFashionIconListContainer", Selects = Selects.One)] Container<Look, GGUIWndLookCell> _own;
    [Part("monoHeroIconListContainer", Selects = Selects.One)] Container<Look, GGUIWndLookCell> _heroes;
    [Part("monoConsortIconListContainer", Selects = Selects.One)] Container<Look, GGUIWndLookCell> _consorts;
    [Part("monoIconBgkListContainer", Selects = Selects.One)] Container<Look, GGUIWndLookCell> _frames;

    /// <summary>
    /// Both are null until BackToWorn runs. The preview and the button read both, so neither may be
    /// used earlier.
    /// </summary>
    Look _head = null!, _frame = null!;

    Container<Look, GGUIWndLookCell>[] Lists => [_own, _heroes, _consorts, _frames];

    protected override void _onWndInitDoneQX()
    {
        foreach (var list in Lists)
        {
            // Added once, when the window is built; doing this at each show would stack up
            // handlers.
            list.Chosen += Choose;
            // Only cells of heads get their lock mark here; the frames are left out.
            if (list != _frames)
                list.Filled += static (cell, head) => cell.setIsLock(!IsUnlocked(head));
        }
    }

    protected override void _onShowWndQX()
    {
        ShowPage(monoTabs.Selected);
        BackToWorn();
        scope.FollowParams(param =>
        {
            // The head and the frame are separate parameters, and either may change alone.
            if (param is not (EPlayerParam.ICON or EPlayerParam.ICON_BGK))
                return;
            refreshIsLock();
            CenterTip.Show("#1_other_setting_replace_icon_succeed");
        });
        Looks.reqFashionList();
    }

    /// <summary>
    /// Looks for the condition among the icons for a head and among the frames for anything else. A
    /// missing row or condition counts as locked.
    /// </summary>
    static bool IsUnlocked(Look look) => (look.Kind == EPlayerAttiredTabType.HEADICON
        ? Refdata.playerIconCore.getRef(look.Id)?.condition_info
        : Refdata.playerIconBgkCore.getRef(look.Id)?.condition_info)?.IsEnable() == true;

    [Chosen(nameof(monoTabs))]
    void ShowPage(EHeadSelectItemType tab)
    {
        wnd.monoIconPage.Active = tab == EHeadSelectItemType.ICON;
        wnd.monoIconBgkPage.Active = tab != EHeadSelectItemType.ICON;
    }

    void BackToWorn()
    {
        // The expiry alert also calls this, and the player may confirm it after the window has
        // ended.
        if (scope.IsEnded)
            return;
        // Set directly and before Choose, because Choose reads both halves; at the first show the
        // frame would otherwise still be null.
        _frame = Look.Worn(EPlayerAttiredTabType.HEADFRAME);
        Choose(Look.Worn(EPlayerAttiredTabType.HEADICON));
        refreshIsLock();
    }

    [Listen(WinMsgType.ON_GET_FASHION_LIST), Listen(WinMsgType.ON_PLAYER_FASHION_INFO_CHANGE)]
    void refreshIsLock()
    {
        // Filling the lists again is what renews the lock marks, through the handler added at the
        // start.
        _own.Show(Look.Heads(EPlayerIconType.BORN, EPlayerIconType.FASHION), keepsPlace: true);
        _heroes.Show(Look.Heads(EPlayerIconType.DEFAULT, EPlayerIconType.HERO), keepsPlace: true);
        _consorts.Show(Look.Heads(EPlayerIconType.CONSORT), keepsPlace: true);
        _frames.Show(Look.All(EPlayerAttiredTabType.HEADFRAME), keepsPlace: true);
        _refreshButton();
    }

    /// <summary>
    /// The pair goes back to what is worn when the player confirms, not when the message arrives.
    /// </summary>
    [Listen(WinMsgType.ON_FASHION_ICON_EXPIRE)]
    void _onFashionIconExpire() => Alert.Show("#1_fashion_icon_expire_tip", "#1_confirm", BackToWorn);

    void Choose(Look look)
    {
        if (look.Kind == EPlayerAttiredTabType.HEADICON)
            _head = look;
        else
            _frame = look;
        // The three head lists get the same head, so that a pick in one doesn't stand beside an
        // older pick in another.
        foreach (var list in Lists)
            list.SetSelection(list == _frames ? _frame : _head);
        monoPlayerIcon.setPlayerInfo(_head.Id, _frame.Id, ZRPlayer.instance.vipLevel);
        // The texts tell of the look just picked, whether head or frame, while the preview shows
        // both.
        if (look.Facts is { } facts)
        {
            wnd.texIconName.Text = facts.Name;
            wnd.texUnlockCondition.Text = facts.Source;
        }
        _refreshButton();
    }

    void _refreshButton()
    {
        var isCurrent = _head.IsWorn && _frame.IsWorn;
        // A worn pair never counts as locked, whatever its conditions say. Otherwise one locked
        // half is enough: a worn head with a locked frame shows btnNoReplace. Exactly one of the
        // three objects below is active.
        var isLocked = !isCurrent && !(IsUnlocked(_head) && IsUnlocked(_frame));
        wnd.goCurrent.Active = isCurrent;
        wnd.btnReplace.Active = !isCurrent && !isLocked;
        wnd.btnNoReplace.Active = isLocked;
        wnd.grayList.ForEach(one => one.Grey(isLocked));
    }

    [Click]
    void btnReplace()
    {
        // Both are put on, even if one of them is worn already.
        _head.Wear();
        _frame.Wear();
    }
}
