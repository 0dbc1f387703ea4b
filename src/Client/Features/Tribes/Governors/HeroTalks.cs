/*
 * Opens the scene for a talk with a hero, either to greet one the player has or to persuade one
 * found in the reference data. Both nodes hand the scene a callback from Starter, which requests a
 * dialogue only if none is open, and both hide the scene through the base's QuitNode. The static
 * Open methods are the entries for jumps.
 */
using Client.Features.Dialogues;
using Client.Features.Heroes;

namespace Client.Features.Tribes;

/// <summary>Base of the nodes that open a talk with a hero. One that is under way goes on.</summary>
public abstract class HeroTalkNode() : ZRUIQueueBaseNode(EZRUIQueueStageType.MAIN, EZRUIQueueNodeType.MAIN)
{
    public override bool NeedEnterLastNode => true;

    protected static GUIAddSceneDialogue_Two Scene => GUIAddSceneDialogue_Two.instance;
    protected static PlayerDialogueComponent Talks => PlayerDialogueComponent.instance;

    public override void QuitNode() => Scene.hideScene();

    /// <summary>
    /// The check runs when the returned action is called, not when it is made, so a dialogue opened
    /// in between isn't requested a second time.
    /// </summary>
    protected static Action Starter(EDialogueNpcEnum type, long heroId, Action<long> request) => () =>
    {
        if (!Talks.hasOpenedDialogue(type, heroId))
            request(heroId);
    };
}

public sealed class GQueueAddNodeTribeHeroGreet(HeroInfo hero) : HeroTalkNode
{
    [JumpTarget(EMainNodeEffectOp.HERO_GREET)]
    internal static void Open(long heroId)
    {
        // Only a hero whom the player has can be greeted; for any other id the jump does nothing.
        if (PlayerHeroComponent.instance.getHeroInfo(heroId) is { } own)
            new GQueueAddNodeTribeHeroGreet(own).Open();
    }

    public override void EnterNode()
    {
        Scene.moveHeroTransformToLast();
        // The dialogue type and the request belong together, here HERO and reqDialogueEntryHero.
        // If they differed, Starter would look for one sort of talk and ask for another.
        Scene.showSceneHeroGreet(
            hero.id, ZRGUIQueueMgr.instance.DoUIRollBackByEsc, Starter(EDialogueNpcEnum.HERO, hero.id, Talks.reqDialogueEntryHero));
    }
}

public sealed class GQueueAddNodeTribeHeroPersuade(HeroRefObj hero) : HeroTalkNode
{
    /// <summary>Who has joined needs no more persuasion, only the time to finish what is being said.</summary>
    protected override Lack? Lacks =>
        PlayerHeroComponent.instance.isHeroUnlock(hero.id) && !Talks.hasOpenedDialogue(EDialogueNpcEnum.HERO_NO_HAVE, hero.id)
            ? Lack.Untold
            : null;

    [JumpTarget(EMainNodeEffectOp.HERO_PERSUADE)]
    internal static void Open(long heroId)
    {
        // The row comes from the reference data, since a hero who hasn't joined isn't among the
        // player's own. An unknown id opens nothing.
        if (GRefdataCoreMgr.instance.heroRefCore.getRef(heroId) is { } row)
            new GQueueAddNodeTribeHeroPersuade(row).Open();
    }

    public override void EnterNode()
    {
        Scene.moveHeroTransformToLast();
        Scene.showSceneHeroPersuade(
            hero.id,
            ZRGUIQueueMgr.instance.DoUIRollBackByEsc,
            Starter(EDialogueNpcEnum.HERO_NO_HAVE, hero.id, Talks.reqDialogueEntryHeroNoHave));
    }
}
