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
        if (PlayerHeroComponent.instance.getHeroInfo(heroId) is { } own)
            new GQueueAddNodeTribeHeroGreet(own).Open();
    }

    public override void EnterNode()
    {
        Scene.moveHeroTransformToLast();
        Scene.showSceneHeroGreet(
            hero.id, ZRGUIQueueMgr.instance.DoUIRollBackByEsc, Starter(EDialogueNpcEnum.HERO, hero.id, Talks.reqDialogueEntryHero));
    }
}

public sealed class GQueueAddNodeTribeHeroPersuade(HeroRefObj hero) : HeroTalkNode
{
    [JumpTarget(EMainNodeEffectOp.HERO_PERSUADE)]
    internal static void Open(long heroId)
    {
        if (GRefdataCoreMgr.instance.heroRefCore.getRef(heroId) is { } row)
            new GQueueAddNodeTribeHeroPersuade(row).Open();
    }

    public override void EnterNode()
    {
        Scene.moveHeroTransformToLast();
        Scene.showSceneHeroPersuade(
            hero.id, ZRGUIQueueMgr.instance.DoUIRollBackByEsc, Starter(EDialogueNpcEnum.HERO_NO_HAVE, hero.id, Persuade));
    }

    /// <summary>Tries to persuade the hero, unless he has joined in the meantime.</summary>
    static void Persuade(long heroId)
    {
        if (PlayerHeroComponent.instance.isHeroUnlock(heroId))
            ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
        else
            Talks.reqDialogueEntryHeroNoHave(heroId);
    }
}
