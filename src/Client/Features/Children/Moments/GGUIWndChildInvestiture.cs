/*
 * Shows the ceremony in which a child gets its title. The queue node gives the scene the ids of an
 * image and a title, the scene keeps them until it is shown, and only then does the window look up
 * both records and fill itself.
 */
namespace Client.Features.Children;

[Page(EMainUIView.CHILD_INVESTITURE, typeof(GGUIWndChildInvestiture))]
public sealed partial class GUIAddSceneChildInvestiture : _A_AdditionMainUIScene
{
    long _imgId, _titleId;

    [Node("GQueueChildInvestiture", View = EZRUIQueueUIViewType.NONE, isOnlyUINode = false)]
    public void setShowParam(long imgId, long titleId)
    {
        _imgId = imgId;
        _titleId = titleId;
    }

    protected override void _onShowScene() => GGUIWndChildInvestiture.instance.setInfo(_imgId, _titleId);
}

[Binding("gui/game_gui.qpk", "win_child_investiture")]
public sealed class GGUIMonoChildInvestiture : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public Label txtTitle, txtMessage;
    public Image imgTitle;
    public SceneObject btnReturn;
    public CommonAssetPathInfo? bg_prefab;
    public long sfxId;
}

/// <summary>A child in court robes receives its title.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndChildInvestiture : _A_GGUI_Wnd<GGUIMonoChildInvestiture>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    public void setInfo(long imageId, long titleId)
    {
        var tables = GRefdataCoreMgr.instance;
        // Both records are needed: if one is missing nothing is changed, and neither body nor
        // sound starts.
        if (tables.childImageInfoRefCore.getRef(imageId) is not { } image || tables.childTitleRefCore.getRef(titleId) is not { } title)
            return;
        // Only the image is known here, so the line is chosen by its sex, with null in place of
        // the child. An empty line leaves the label's text as it is.
        if (ChildInfo.ChatLine(null, image.sex, EChildTrainType.SUCCEED_TITLE) is not "" and var line)
            wnd.txtMessage.Say(line);
        wnd.txtTitle.Say(title.title_name);
        wnd.imgTitle.Show(title.spt_icon);
        monoTdShow.showWnd(image.td_show, wnd.bg_prefab, onActorDone: static (actor, _) =>
            actor.Get<ShowcaseActorMono>()?.actorAnimator?.Play("bow"));
        scope.playUISfx(wnd.sfxId, wnd.imgTitle);
    }

    protected override void _doQuitNode() => ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
}
