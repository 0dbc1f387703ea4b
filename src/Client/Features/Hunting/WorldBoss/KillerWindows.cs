/*
 * Two windows for a boss that has fallen: a plain tip, and the card of the killer. The card's node
 * hands it the boss's info, from which it takes the killer's name and figure. Its rank button
 * opens the ranking in the form whose names lead to the players' details, unlike the one offered
 * during the fight.
 */
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

[Binding("gui/game_gui.qpk", "win_world_boss_killed_tip")]
public sealed class GGUIMonoHuntingWorldBossKilledTip : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
}

[Window(EKVUIWndLayer.ADDITION), Node("GQueueAddNodeHuntingWorldBossKilledTip")]
public sealed partial class GGUIWndHuntingWorldBossKilledTip : _A_GGUI_Wnd<GGUIMonoHuntingWorldBossKilledTip>
{
    protected override void _doQuitNode() => Queue.forceCloseNode(Node);
}

[Binding("gui/game_gui.qpk", "win_world_boss_killer")]
public sealed class GGUIMonoHuntingWorldBossKiller : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnRank;
    public Label texName;
    public GGUIMonoCommonBodyTdShow monoPlayerTd;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHuntingWorldBossKiller : _A_GGUI_Wnd<GGUIMonoHuntingWorldBossKiller>
{
    [Part] GGUIWndCommonBodyTdShow monoPlayerTd;

    [Node("GQueueAddNodeHuntingWorldBossKiller")]
    public void setInfo(Common_WorldBossInfo worldBossInfo)
    {
        wnd.texName.Say("#1_hunting_world_boss_killer", worldBossInfo.killerName);
        monoPlayerTd.showWnd(worldBossInfo.killerFashionId, worldBossInfo.killerCharIndex);
    }

    [Click] static void btnRank() => new GQueueAddNodeHuntingWorldBossFinishRank().Open();
}

partial class GQueueAddNodeHuntingWorldBossKiller
{
    /// <summary>Leaves the fight as well, since there is nothing left to do before a dead boss.</summary>
    public override void onClose()
    {
        base.onClose();
        // Leave closes nodes by force, and the queue is just closing this one; waiting for the
        // next update keeps the two apart.
        QXTask.doInNextUpdate(GQueueAddNodeHuntingWorldBoss.Leave);
    }
}
