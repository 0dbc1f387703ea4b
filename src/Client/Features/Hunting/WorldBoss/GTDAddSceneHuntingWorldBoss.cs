/*
 * Holds the scene of the world boss, with the page and the node that lead into it. Entering the
 * scene sets IsSeen, on which the fight's window waits before it calls loadActor to build the
 * manager of the actors. ClearSceneData discards that manager when the window hides or the scene
 * is left, and closing the node reports to Siege that the player quits.
 */
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

/// <summary>The clearing where the world boss stands.</summary>
[View(ETDSceneType.HUNTING_WORLD_BOSS)]
public sealed partial class GTDAddSceneHuntingWorldBoss : _A_CmnLoadAdditionMainTDScene
{
    public bool IsSeen { get; private set; }
    public HuntingWorldBossMgr? huntingbossMgr { get; private set; }

    /// <summary>Stages nothing for a boss that is dead.</summary>
    public void loadActor()
    {
        // A repeated call keeps the manager that is already there, so the actors aren't staged
        // twice.
        if (Siege.WorldBossInfo is { hpCur: > 0 })
            huntingbossMgr ??= new();
    }

    public void ClearSceneData()
    {
        // Both the hiding of the window and the leaving of the scene come here; setting the field
        // to null makes the second call harmless and lets loadActor build anew.
        huntingbossMgr?.discard();
        huntingbossMgr = null;
    }

    protected override void onSwitchEnterScene() => IsSeen = true;

    protected override void onSwitchQuitScene()
    {
        IsSeen = false;
        ClearSceneData();
    }
}

[Page(EMainUIView.HUNTING_WORLD_BOSS, typeof(GGUIWndHuntingWorldBoss), View = ETDSceneType.HUNTING_WORLD_BOSS)]
[Node("GQueueAddNodeHuntingWorldBoss", isOnlyUINode = false)]
public sealed partial class GUIAddSceneHuntingWorldBoss : _A_AdditionMainUIScene
{
    public static void loadWorldBossActor() => GGUIWndHuntingWorldBoss.instance.loadWorldBossActor();
}

partial class GQueueAddNodeHuntingWorldBoss
{
    /// <summary>One who has killed the terror stays for the honours.</summary>
    protected override Lack? Lacks => Siege is { WorldBossInfo.hpCur: > 0, Hours.IsOpen: false }
        ? new("#1_hunting_world_boss_end")
        : Lack.Closed(EFunctionType.HUNTING_WORLD_BOSS);

    public static void Leave() => Queue.forceCloseWithAll(typeof(GQueueAddNodeHuntingWorldBoss));

    public override void onClose()
    {
        base.onClose();
        Siege.reqQuitWorldBossHunting();
    }
}
