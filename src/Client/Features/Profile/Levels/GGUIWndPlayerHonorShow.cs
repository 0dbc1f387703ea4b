/*
 * Presents honours that the player has gained, one window for things with an icon and one for
 * outfits on the player's figure. The notices build the matching node when their turn comes. Each
 * setInfo fills in the texts and remembers the look, and btnGoto leaves the window and opens the
 * attire at that look. In the first window Head sets the heading and the tab while Present sets
 * the picture and texts, and Head must run before a look is stored.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

/// <summary>
/// The item and its time are captured here, but the node is made only when the function is called.
/// </summary>
public sealed class NoticeDealer_PlayerHonorShow(Common_ItemInfo item, long gainTimeMs)
    : NodeNotice(() => new GQueueAddNodePlayerHonorShow(item, gainTimeMs), isCovered: false);

public sealed class NoticeDealer_PlayerHonorShowWithCharacter(PlayerFashionRefObj outfit)
    : NodeNotice(() => new GQueueAddNodePlayerHonorShowWithCharacter(outfit), isCovered: false);

[Binding("gui/game_gui.qpk", "win_player_honor_show_object")]
public sealed class GGUIMonoPlayerHonorShow : _A_GGUI_BasicUIWndMono
{
    public Label txtTitle, txtSubTitle, txtName, txtDesc;
    public Image imgIcon;
    public SceneObject btnGoto, btnShare;
    public long sfxId;
}

/// <summary>Presents a frame, title, medal or scene that the player has just gained.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndPlayerHonorShow : _A_GGUI_Wnd<GGUIMonoPlayerHonorShow>
{
    /// <summary>
    /// Where btnGoto leads; it stays NONE for an item type that the switch doesn't know.
    /// </summary>
    EPlayerAttiredTabType _tab;

    /// <summary>Null for what can't be worn.</summary>
    Look? _look;

    [Node("GQueueAddNodePlayerHonorShow")]
    public void setInfo(Common_ItemInfo itemInfo, long gainTimeMs)
    {
        var id = itemInfo.subId;
        // Everything is blanked first, because a row that can't be found, or an unknown type,
        // would leave the former item's picture and words standing.
        Present(null, "", "");
        Head(EPlayerAttiredTabType.NONE, "");
        switch ((EItemType)itemInfo.itemType)
        {
            case EItemType.ICON_BGK:
                // Head clears _look and sets _tab, so it has to precede the lines that build the
                // look from them.
                Head(EPlayerAttiredTabType.HEADFRAME, "#1_honor_gain_iconbgk");
                if (Found(Refdata.playerIconBgkCore.getRef(id), $"获取头像框表数据错误，无法找到id：{id}") is { } frame)
                {
                    Present(frame.spt_icon, frame.name, frame.unlock_desc);
                    _look = new(_tab, id);
                }
                break;
            case EItemType.GEAR:
                // Set by hand before the lookups, so btnGoto still leads to the titles if one
                // fails. Head has to wait, as its text depends on the level.
                _tab = EPlayerAttiredTabType.TITLE;
                // The item's id names a row for one title at one level, while gear_id names the
                // title itself. The second lookup asks what the player holds, as its level decides
                // the heading, and is skipped when the first finds nothing.
                if (Found(Refdata.playerGearRefCore.getRef(id), $"获取荣誉勋章表数据错误，无法找到id：{id}") is not { } row
                    || Found(Looks.getGearInfoById(row.gear_id), $"获取荣誉勋章表数据错误，无法已有的勋章数据 id：{row.gear_id}") is not { } title)
                    break;
                // Level 1 is told as a new title, any other as an upgrade: level 3 takes the
                // update text, with 3 in the line below.
                Head(
                    _tab,
                    title.Level == 1 ? "#1_honor_gain_gear" : "#1_honor_gain_gear_update",
                    Text("#1_honor_gain_gear_times", title.Level));
                Present(row.icon, row.name, row.output);
                _look = new(_tab, row.gear_id);
                break;
            case EItemType.MEDAL:
                // Medals share the tab of the titles but get no look, so btnGoto opens the tab
                // with none chosen. The line below the heading is the day of the gain.
                Head(
                    EPlayerAttiredTabType.TITLE,
                    "#1_honor_gain_medal",
                    $"{TimeUtil.FromUTCMilliseconds(gainTimeMs):yyyy.MM.dd}");
                if (Found(Refdata.playerMedalRefCore.getRef(id), $"获取成就勋章表数据错误，无法找到id：{id}") is { } medal)
                    Present(medal.spt_icon, medal.name, medal.output);
                break;
            case EItemType.SCENE:
                // A scene gets a tab but no look either.
                Head(EPlayerAttiredTabType.SCENE, "#1_honor_gain_scene");
                if (Found(Refdata.playerSceneRefCore.getRef(id), $"获取场景表数据错误，无法找到id：{id}") is { } scene)
                    Present(scene.spt_icon, scene.name, scene.output);
                break;
        }
    }

    protected override void _onShowWndQX()
    {
        wnd.btnShare.Active = QXSDKMgr.instance.isUseSDK;
        scope.playUISfx(wnd.sfxId, wnd.imgIcon.Object);
    }

    /// <summary>
    /// Passes the thing on, null included, and logs the fault on the way, so a caller can look up,
    /// report and test in one expression.
    /// </summary>
    static T? Found<T>(T? thing, string fault) where T : class
    {
        if (thing == null)
            Log.Error(fault);
        return thing;
    }

    /// <summary>
    /// The title is a text key and is translated here, whereas the line below it is shown as given,
    /// so callers translate that themselves. Forgets the former look.
    /// </summary>
    void Head(EPlayerAttiredTabType tab, string title, string subTitle = "")
    {
        _tab = tab;
        _look = null;
        wnd.txtTitle.Text = Text(title);
        wnd.txtSubTitle.Text = subTitle;
    }

    void Present(GSpriteIndex? icon, string name, string desc)
    {
        wnd.imgIcon.Show(icon);
        wnd.txtName.Text = Text(name);
        wnd.txtDesc.Text = Text(desc);
    }

    [Click]
    void btnGoto()
    {
        // Copied before quitting, so that nothing the quit sets off can change where the button
        // leads.
        var (tab, look) = (_tab, _look);
        _doQuitNode();
        GGUIWndPlayerAttired.Open(tab, look);
    }

    [Click] void btnShare() => CenterTip.Show("#1_player_coming_soon");
}

[Binding("gui/game_gui.qpk", "win_player_honor_show_character")]
public sealed class GGUIMonoPlayerHonorShowWithCharacter : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public Label txtName, txtDesc;
    public SceneObject btnGoto, btnShare;
}

/// <summary>Presents the player in an outfit that has just come.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndPlayerHonorShowWithCharacter : _A_GGUI_Wnd<GGUIMonoPlayerHonorShowWithCharacter>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;
    Look? _look;

    /// <summary>
    /// Reads the first row, so the table must not be empty.
    /// </summary>
    [Sample] internal static PlayerFashionRefObj SampleOutfit() => Refdata.playerFashionRefCore.refList[0];
    [Sample("curLevel")] internal static int SampleLevel() => 2;

    [Node("GQueueAddNodePlayerHonorShowWithCharacter")]
    public void setInfo(PlayerFashionRefObj fashionRef)
    {
        _look = new(EPlayerAttiredTabType.FASHION, fashionRef.id);
        wnd.txtName.Text = Text(fashionRef.name);
        wnd.txtDesc.Text = Text(fashionRef.output);
    }

    protected override void _onShowWndQX()
    {
        wnd.btnShare.Active = QXSDKMgr.instance.isUseSDK;
        // The figure wears what the player's parameters say, not the outfit passed to setInfo. It
        // is drawn again if FASHIONID changes while the window is open.
        monoTdShow.ShowOwn(scope);
        scope.Run(async () =>
        {
            await ShowcaseUtil.Filled(scope);
            scope.playUISfx(Sfx.Unlock, monoTdShow.go);
        });
    }

    [Click]
    void btnGoto()
    {
        // Taken before the quit, as in the other window.
        var look = _look;
        _doQuitNode();
        GGUIWndPlayerAttired.Open(EPlayerAttiredTabType.FASHION, look);
    }

    [Click] void btnShare() => CenterTip.Show("#1_player_coming_soon");
}
