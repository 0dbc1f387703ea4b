/*
 * Provides the attire pages for head icons and head frames. Each gives its AttirePage base a kind,
 * a badge, a way to fill the list and a preview; a click in the list goes to Choose, and a message
 * about changed icons or frames goes to Redraw. The head page also puts its grid in sections by
 * icon type, each under a bar with a title, and returns to the worn head after the notice that one
 * has expired.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

[Binding("gui/game_gui.qpk", "attire_page_head")]
public sealed class GGUIMonoPlayerAttiredHeadIconPage : GGUIMonoAttirePage
{
    public _TKVCNVMonoGridWnd<GGUIMonoLookCell> monoHeadGrid;
    public GGUIMonoPlayerIcon monoPlayerIcon;
}

[Window]
public sealed partial class GGUIWndPlayerAttiredHeadIconPage : AttirePage<GGUIMonoPlayerAttiredHeadIconPage>
{
    [Part(Selects = Selects.One)] Grid<Look, GGUIWndLookCell> monoHeadGrid;
    [Part] GGUIWndPlayerIcon monoPlayerIcon;

    protected override EPlayerAttiredTabType Kind => EPlayerAttiredTabType.HEADICON;
    protected override long Badge => 10112;

    protected override void _onWndInitDoneQX()
    {
        base._onWndInitDoneQX();
        // The section key comes from the table row of each head, so a head without a row in
        // playerIconCore would throw here.
        monoHeadGrid.Sections<EPlayerIconType, GGUIWndPlayerOtherSettingHeadGridBar>(static head =>
            Refdata.playerIconCore.getRef(head.Id)!.icon_type);
    }

    protected override void _onShowWndQX()
    {
        base._onShowWndQX();
        Looks.reqFashionList();
    }

    protected override void ShowList(List<Look> looks) => Fill(monoHeadGrid, looks);

    protected override void Preview()
    {
        // Own icon and frame first, then the chosen head over them. In the other order the
        // player's current head would replace the choice.
        monoPlayerIcon.setSelfInfo();
        monoPlayerIcon.setIcon(Chosen.Id);
    }

    [Chosen(nameof(monoHeadGrid))] void _onClickItem(Look head) => Choose(head);
    [Listen(WinMsgType.ON_PLAYER_ICON_INFO_CHANGE)] void _refreshWnd() => Redraw();
    /// <summary>
    /// The choice is changed only from the alert's callback, so the expired head may stay chosen
    /// while the alert is open.
    /// </summary>
    [Listen(WinMsgType.ON_FASHION_ICON_EXPIRE)]
    void _onFashionIconExpire() => Alert.Show("#1_fashion_icon_expire_tip", "#1_confirm", BackToWorn);

    void BackToWorn()
    {
        // The alert can outlive the page, and its answer must not touch a page that has ended.
        if (scope.IsEnded)
            return;
        // Moves the choice to the head that the player's parameter names before the redraw, so
        // that the page isn't drawn around the expired one.
        Choose(Look.Worn(Kind));
        Redraw();
    }
}

[Binding("gui/game_gui.qpk", "attire_head_bar")]
public sealed class GGUIMonoPlayerOtherSettingHeadGridbar : _A_GGUI_BasicUIWndMono
{
    public Label txtTypeName;
    public SceneObject btnSelect, goSelectShow, goUnselectShow;
}

[Window]
public sealed partial class GGUIWndPlayerOtherSettingHeadGridBar : _A_GGUI_PrefabSubWnd<GGUIMonoPlayerOtherSettingHeadGridbar>,
    IShows<Section<EPlayerIconType>>
{
    /// <summary>
    /// Each type other than HERO and CONSORT gets the title for fashion heads, so a new type needs
    /// its own arm to be told apart.
    /// </summary>
    public void Show(Section<EPlayerIconType> section) => wnd.txtTypeName.Text = Text(section.Key switch
    {
        EPlayerIconType.HERO => "#1_player_hero_head",
        EPlayerIconType.CONSORT => "#1_player_consort_head",
        _ => "#1_player_fashion_head"
    });
}

[Binding("gui/game_gui.qpk", "attire_page_frame")]
public sealed class GGUIMonoPlayerAttiredHeadFramePage : GGUIMonoAttirePage
{
    public _TKVCNVMonoContainerWnd<GGUIMonoLookCell> monoIconBgkListContainer;
    public GGUIMonoPlayerIcon monoPlayerIcon;
}

[Window]
public sealed partial class GGUIWndPlayerAttiredHeadFramePage : AttirePage<GGUIMonoPlayerAttiredHeadFramePage>
{
    [Part(Selects = Selects.One)] Container<Look, GGUIWndLookCell> monoIconBgkListContainer;
    [Part] GGUIWndPlayerIcon monoPlayerIcon;

    protected override EPlayerAttiredTabType Kind => EPlayerAttiredTabType.HEADFRAME;
    protected override long Badge => 10113;

    protected override void ShowList(List<Look> looks) => Fill(monoIconBgkListContainer, looks);

    protected override void Preview()
    {
        // Draws the player's own head and frame first, so that the chosen frame is seen around the
        // current head. The second call then replaces only the frame.
        monoPlayerIcon.setSelfInfo();
        monoPlayerIcon.setIconBgk(Chosen.Id);
    }

    [Chosen(nameof(monoIconBgkListContainer))] void _onClickItem(Look frame) => Choose(frame);
    [Listen(WinMsgType.ON_PLAYER_ICON_FRAME_INFO_CHANGE)] void _refreshWnd() => Redraw();
}
