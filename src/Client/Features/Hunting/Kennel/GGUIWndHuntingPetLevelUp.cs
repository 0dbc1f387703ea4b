/*
 * Shows what a level up has brought a pet: its level, its effect, its form and a cheering model.
 * The training window opens the node through Visit and goes on once it is closed. setInfo takes
 * the pet as it is after the level up, and isChangeActor says whether its form changed too.
 */
using Client.Features.Heroes;
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

[Binding("gui/game_gui.qpk", "win_pet_train_lv_up")]
public sealed class GGUIMonoHuntingPetLevelUp : GGUIMonoHeroResult
{
    public Label texLevelUpTitle, texLevelUpLevel, texLevelUpLevelEffect, texNewForm;
    public SceneObject goNewForm;
    public GGUIMonoCommonBodyTdShow monoTdShow;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHuntingPetLevelUp : HeroResultWnd<GGUIMonoHuntingPetLevelUp>
{
    [Part] GGUIWndCommonBodyTdShow monoTdShow;

    [Node("GQueueAddNodeHuntingPetLevelUp")]
    public void setInfo(HuntingPetInfo petInfo, bool isChangeActor)
    {
        wnd.texLevelUpTitle.Say(isChangeActor ? "#1_pet_grow_up" : "#1_level_up");
        wnd.texLevelUpLevel.Say("#1_level", petInfo.Level);
        wnd.texLevelUpLevelEffect.Say("#1_pet_level_effect", Hundredths(petInfo.CurHeroAttackPromote));
        wnd.texNewForm.Say(Rows.actorRefCore.getRef(petInfo.ActorId)?.name ?? "");
        wnd.goNewForm.Active = isChangeActor;
        monoTdShow.Cheer(petInfo.ActorIndex);
    }

    protected override void _doQuitNode() => Queue.forceCloseNode(Node);
}

static class PetShows
{
    /// <summary>Shows it alone, and lets it roar.</summary>
    public static void Cheer(this GGUIWndCommonBodyTdShow stage, GActorIndex? pet)
    {
        // Shared by the two callbacks: onActorDone stores the animator and onAllDone plays it, so
        // the first must have run by then. A figure without Actor3DMono leaves this null, and no
        // animation starts.
        Animator? body = null;
        stage.showWnd(
            pet,
            onActorDone: (figure, _) => body = figure.Get<Actor3DMono>()?.animator,
            onAllDone: () => body?.CrossFade("win", 0.2f));
    }
}
