/*
 * Draws the panel over one seat: the guest with name, icon and gift, or the offer to sit down. The
 * owner of the panel calls setInfo whenever the guests change and supplies the click action, as
 * the panel doesn't know its own seat number. During the wine game a message makes the seats of
 * other guests speak through GGUIWndDinnerBubbling, which shows a random line and hides itself
 * again.
 */
using Client.Features.Heroes;
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

public sealed class DinnerJoinMaterialShow
{
    public EDinnerJoinType joinType;
    public CommonAssetPathInfo prefab_material_asset = new();
}

public sealed class GGUIMonoDinnerSeatItem : _A_GGUI_BasicUIWndMono
{
    public Label txtCName;
    public Image icon;
    public SceneObject btnJoin, btnPlayerDetail, goSeatPlayer, goSeatDefault;
    public UIRect goMaterialParent;
    /// <summary>
    /// Used for a guest whose way of joining has no enabled mark of its own.
    /// </summary>
    public List<DinnerJoinMaterialShow> joinMaterialAssetList = [];
    public GGUIMonoDinnerBubbling dinnerSeatItemBubbling;
    public List<SceneObject> troubleHideList = [];
    public Color selfColor, otherColor;
}

/// <summary>Who sits at a table, or the offer to sit there.</summary>
[Window]
public sealed partial class GGUIWndDinnerSeatItem : _A_GGUI_SubWnd<GGUIMonoDinnerSeatItem>
{
    [Part] GGUIWndDinnerBubbling dinnerSeatItemBubbling;
    MarkSlot? _gift;

    public DinnerJoinerInfo? joinerInfo { get; private set; }
    public Action? onClickSelectBtn { get; set; }

    public void setInfo(DinnerJoinerInfo? guest, bool mayJoin)
    {
        // A record without a positive cId counts as an empty seat, and the rest of the class can
        // rely on null for that.
        joinerInfo = guest = guest is { cId: > 0 } ? guest : null;
        wnd.goSeatPlayer.Active = guest != null;
        wnd.goSeatDefault.Active = guest == null;
        wnd.btnJoin.Active = guest == null && mayJoin;
        // An empty seat matches no entry, so the gift becomes null and clears what the last guest
        // left. That is why the early return comes after it.
        var gift = guest?.joinRefObj?.join_type_mark_asset is { enable: true } own
            ? own
            : wnd.joinMaterialAssetList.Find(one => one.joinType == guest?.JoinType)?.prefab_material_asset;
        (_gift ??= new(wnd.goMaterialParent)).Show(gift);
        if (guest == null)
            return;
        wnd.txtCName.ShowName(guest.cname);
        wnd.txtCName.Color = guest.IsMe ? wnd.selfColor : wnd.otherColor;
        wnd.troubleHideList.ShowIf(!guest.IsTrouble);
        // A troublemaker gets no icon, and the objects in troubleHideList go as well.
        wnd.icon.Show(guest.IsTrouble ? null : guest.icon);
    }

    protected override void _onHideWnd() => _ = dinnerSeatItemBubbling.hideWnd();
    protected override void _onDiscard() => _gift?.Show(null);

    [Listen(WinMsgType.ON_RET_DINNER_GAME_POURWINE_BUBBLING)]
    void Speak()
    {
        // Empty seats and the player's own stay silent.
        if (joinerInfo is { IsMe: false })
            dinnerSeatItemBubbling._showBubbling();
    }

    [Click] void btnJoin() => onClickSelectBtn?.Invoke();
    [Click] void btnPlayerDetail() => Others.ShowPlayer(joinerInfo!.cId);
}

public sealed class GGUIMonoDinnerBubbling : _A_GGUI_BasicUIWndMono
{
    public Label txtBubbling;

    /// <summary>In seconds.</summary>
    public float showTime = 2;
}

/// <summary>What a guest says over the wine.</summary>
[Window]
public sealed partial class GGUIWndDinnerBubbling : _A_GGUI_SubWnd<GGUIMonoDinnerBubbling>
{
    Scope? _line;

    public void _showBubbling()
    {
        var lines = General.dinner_wine_game_bubbling_list;
        // Ends the earlier line's timer too, which would otherwise hide the new line too soon.
        _line?.End();
        // Must come before scope.Inner, because the scope of a hidden window has ended.
        _ = showWnd();
        _line = scope.Inner();
        // With an empty list, Next(0) gives 0 and lines[0] would throw, hence the empty text.
        HeroSpeech.Type(_line, wnd.txtBubbling, lines.Count > 0 ? lines[Random.Shared.Next(lines.Count)] : "", static () => { });
        _line.Every(wnd.showTime, () => _ = hideWnd());
    }
}
