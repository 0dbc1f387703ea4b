/*
 * Fills two windows on a hero's background, each through the method tied to its queue node. The
 * first takes a HeroInfo and adds the consort and the dialogue stages to portrait and story; the
 * second needs only a HeroRefObj row and writes its name and description, so it works without a
 * HeroInfo.
 */
using Client.Features.Dialogues;

namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "win_hero_story")]
public sealed class GGUIMonoHeroStory : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public Label txtNpcName, txtStory;
    public Image imgNpcBody;
    public GGUIMonoVisitStageContainer visitStageContainer;
    public GGUIMonoCommonIconButton monoIconBtn;
    public List<SceneObject> hasConsortShow = [];
}

/// <summary>Where a hero of the player comes from, and who is close to him.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroStory : _A_GGUI_Wnd<GGUIMonoHeroStory>
{
    [Part] GGUIWndCommonIconButton monoIconBtn;
    [Part] GGUIWndVisitStageContainer visitStageContainer;

    [Node("GQueueAddNodeHeroStory")]
    public void setInfo(HeroInfo heroInfo)
    {
        wnd.imgNpcBody.Show(heroInfo.heroRef.spt_icon);
        wnd.txtNpcName.Text = heroInfo.heroName;
        wnd.txtStory.Text = heroInfo.desc;
        // ShowConsortOf fills or hides the button and returns whether a consort was found, so the
        // objects in this list appear and vanish together with it.
        wnd.hasConsortShow.ShowIf(monoIconBtn.ShowConsortOf(heroInfo.heroRef));
        var stages = PlayerStageDialogueComponent.instance.getHeroStageInfos(heroInfo.id);
        _ = stages.Count > 0 ? visitStageContainer.showWnd() : visitStageContainer.hideWnd();
        // The list is handed over even when it is empty and the container has just been hidden.
        visitStageContainer.setInfo(stages);
    }
}

[Binding("gui/game_gui.qpk", "win_hero_share_introdution")]
public sealed class GGUIMonoHeroCareer : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label txtCareer, txtHeroName;
}

/// <summary>The story of any hero.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroCareer : _A_GGUI_Wnd<GGUIMonoHeroCareer>
{
    [Node("GQueueWndNodeHeroCareer", View = EZRUIQueueUIViewType.NONE, NeedAutoRemove = true)]
    public void setShowData(HeroRefObj refObj)
    {
        wnd.txtHeroName.Text = Text(refObj.hero_name);
        wnd.txtCareer.Text = Text(refObj.desc);
    }
}
