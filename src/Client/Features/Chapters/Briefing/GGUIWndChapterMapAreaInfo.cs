/*
 * Fills the card of one tribe area from its reference row: picture, texts, number of tribes and
 * lock mark. It is opened through its queue node, either with the row itself or with an area id
 * that the second constructor looks up.
 */
using Client.Features.Tribes;

namespace Client.Features.Chapters;

[Binding("gui/game_gui.qpk", "win_chapter_map_area_info")]
public sealed class GGUIMonoChapterMapAreaInfo : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, goLocked;
    public Image imgAreaMiniView;
    public Label txtAreaName, txtAreaTribeCount, txtAreaDesc, txtAreaUnlockTip;
}

/// <summary>Tells of an area of the map, and how it is reached.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndChapterMapAreaInfo : _A_GGUI_Wnd<GGUIMonoChapterMapAreaInfo>
{
    [Node("GQueueAddNodeChapterMapAreaInfo", NeedAutoRemove = true)]
    public void setShowData(TribeAreaRefObj? areaRef)
    {
        // Without a row the labels and the picture stay as they are.
        if (areaRef == null)
            return;
        wnd.imgAreaMiniView.Show(areaRef.spt_icon);
        wnd.txtAreaName.Say(areaRef.area_name);
        wnd.txtAreaDesc.Say(areaRef.desc);
        wnd.txtAreaTribeCount.Say("#1_tribe_area_tribe_count", areaRef.tribe_list.Count);
        wnd.txtAreaUnlockTip.Say(areaRef.unlock_tip);
        // Read once per call, so an unlocking shows here after the next setShowData.
        wnd.goLocked.Active = !PlayerTribeComponent.instance.isAreaUnlock(areaRef.id);
    }
}

partial class GQueueAddNodeChapterMapAreaInfo
{
    public GQueueAddNodeChapterMapAreaInfo(long areaId) : this(GRefdataCoreMgr.instance.tribeAreaRefCore.getRef(areaId)) { }
}
