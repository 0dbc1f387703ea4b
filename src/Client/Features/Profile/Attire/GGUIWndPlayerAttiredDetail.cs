/*
 * Describes a single look in one of two windows: a common one for outfits, heads, frames and
 * scenes, and one for titles, which have levels. Each setInfo stores what to show and calls
 * _refreshWnd, which also runs when a message reports a change, so that ownership and remaining
 * time stay current. Both windows write the shared texts through Describe and then add their own
 * parts.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

public abstract class GGUIMonoLookDetail : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public Label texName, texDesc, texProduce, texTime;
    public List<Graphic> grayList = [];
    public List<SceneObject> unHaveShow = [];

    /// <summary>
    /// Takes the facts as an argument, so callers must have checked that they exist.
    /// </summary>
    internal void Describe(Look look, LookFacts facts)
    {
        texName.Text = facts.Name;
        texDesc.Text = facts.Desc;
        texProduce.Text = facts.Source;
        look.ShowLife(texTime);
    }
}

[Binding("gui/game_gui.qpk", "win_player_attired_details_common")]
public sealed class GGUIMonoPlayerAttiredDetail : GGUIMonoLookDetail
{
    public Label titleText;
    public Image imgIcon;
    public List<SceneObject> haveShow = [];
}

/// <summary>Tells of an outfit, a head, a frame or a scene, and how long it lasts.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndPlayerAttiredDetail : _A_GGUI_Wnd<GGUIMonoPlayerAttiredDetail>
{
    Look? _look;

    [Node("GQueueAddNodePlayerAttiredDetail", NeedEnterLastNode = true, isOnlyUINode = false)]
    public void setInfo(EPlayerAttiredTabType tabView, long id)
    {
        // Built from kind and id alone, so the window can tell of a look that the player doesn't
        // own.
        _look = new(tabView, id);
        _refreshWnd();
    }

    [
        Listen(WinMsgType.ON_PLAYER_FASHION_INFO_CHANGE),
        Listen(WinMsgType.ON_PLAYER_ICON_INFO_CHANGE),
        Listen(WinMsgType.ON_PLAYER_ICON_FRAME_INFO_CHANGE)
    ]
    void _refreshWnd()
    {
        // With no look yet, a title, or a look without facts, the window stays as it was. Titles
        // belong to the other window.
        if (_look is not { Kind: not EPlayerAttiredTabType.TITLE, Facts: { } facts } look)
            return;
        wnd.Describe(look, facts);
        wnd.imgIcon.Show(facts.Icon);
        // The two groups are opposites: exactly one of them is shown.
        KVCNVCommon.setGameObjEnable(wnd.haveShow, look.IsOwned);
        KVCNVCommon.setGameObjEnable(wnd.unHaveShow, !look.IsOwned);
        wnd.grayList.ForEach(one => one.Grey(!look.IsOwned));
        // The last case is the scene, as titles have been turned away above.
        wnd.titleText.Text = Text(look.Kind switch
        {
            EPlayerAttiredTabType.FASHION => "#1_player_clothes_detail_title",
            EPlayerAttiredTabType.HEADICON => "#1_player_head_detail_title",
            EPlayerAttiredTabType.HEADFRAME => "#1_player_head_frame_detail_title",
            _ => "#1_player_scene_detail_title"
        });
    }
}

[Binding("gui/game_gui.qpk", "win_player_attired_details_honor_medal")]
public sealed class GGUIMonoPlayerAttiredTitleDetail : GGUIMonoLookDetail
{
    public Image imgIconNow, imgIconNext;
    public Label texNowLevel, texNextLevel, texGetTime, texNext;
    public List<SceneObject> unUseHide = [], maxHide = [], unHaveHide = [];
}

/// <summary>Tells of a title, its next level and how long it lasts.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndPlayerAttiredTitleDetail : _A_GGUI_Wnd<GGUIMonoPlayerAttiredTitleDetail>
{
    long _id;

    [Node("GQueueAddNodePlayerAttiredTitleDetail", NeedEnterLastNode = true, isOnlyUINode = false)]
    public void setInfo(long id)
    {
        _id = id;
        _refreshWnd();
    }

    [Listen(WinMsgType.ON_PLAYER_GEAR_INFO_CHANGE)]
    void _refreshWnd()
    {
        var look = new Look(EPlayerAttiredTabType.TITLE, _id);
        // Null means that the player has no record of this title. A record may also exist with
        // IsHave false, and the two cases look different below.
        var title = Looks.getGearInfoById(_id);
        // The next level depends on the present one, so without a record there is none, and
        // maxHide is hidden just as at the highest level.
        var next = title == null ? null : Refdata.getNextPlayerGearRefObj(_id, title.Level);
        KVCNVCommon.setGameObjEnable(wnd.unHaveShow, title == null);
        KVCNVCommon.setGameObjEnable(wnd.unHaveHide, title != null);
        KVCNVCommon.setGameObjEnable(wnd.maxHide, next != null);
        // Follows the look's own ownership and not the mere existence of a record.
        KVCNVCommon.setGameObjEnable(wnd.unUseHide, look.IsOwned);
        // Grey only for a record that isn't held at present; with no record at all the pictures
        // keep their colours, and unHaveShow tells the difference.
        wnd.grayList.ForEach(one => one.Grey(title is { IsHave: false }));
        // The groups above are switched before this test, so they are right even when there is
        // nothing to describe.
        if (look.Facts is not { } facts)
            return;
        wnd.Describe(look, facts);
        wnd.imgIconNow.Show(facts.Icon);
        // A title without a record is presented at level 1.
        wnd.texNowLevel.Text = title == null ? Text("#1_level", 1) : GGUIWndLookCurveCell.LevelText(_id, title.Level);
        if (title != null)
            wnd.texGetTime.Text = TimeUtil.getTimeStringByYMD(title.GainTimeMs);
        // At the highest level, or without a record, the next-level fields keep their old content;
        // maxHide has been switched off for that case.
        if (next == null)
            return;
        wnd.imgIconNext.Show(next.icon);
        // The title can't be null here, since next is only looked up for an existing record. A
        // title at level 2 whose next row has level 3 passes 2 and 3 to the text.
        wnd.texNext.Text = Text("#1_player_gear_progress", title!.Level, next.level);
        wnd.texNextLevel.Text = Text("#1_level", next.level);
    }
}
