/*
 * Passes three effects on to the chapter battle windows, and only to a window that exists and is
 * shown. Pause and continue call the current battle first, so they reach it even when no window is
 * open.
 */
using Client.Features.Chapters;

namespace Client.UI;

partial class SpecialEffects
{
    static partial void C_BOSS_BATTLE()
    {
        if (GGUIWndChapterBossBattle.instance is { isShow: true } panel)
            panel.C_BOSS_BATTLE();
    }

    static partial void C_PAUSE_ARMY_BATTLE()
    {
        BattleMgr.Current?.pauseBattleFreeze();
        if (GGUIWndChapterArmyBattle.instance is { isShow: true } panel)
            panel.C_PAUSE_ARMY_BATTLE();
    }

    static partial void C_CONTINUE_ARMY_BATTLE()
    {
        BattleMgr.Current?.resumeBattleFreeze();
        if (GGUIWndChapterArmyBattle.instance is { isShow: true } panel)
            panel.C_CONTINUE_ARMY_BATTLE();
    }
}
