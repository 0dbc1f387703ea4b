/*
 * Runs one of a fixed set of screen actions, chosen by an enum value. C_SPECIAL is the entry: it
 * handles the refresh and the closing of the last node itself, and hands the other cases to
 * partial methods of the same name. A call to one of these without a body is left out by the
 * compiler, so its case then just ends.
 */
namespace Client.UI;

/// <summary>
/// Effects that act on what is on the screen. A feature writes the bodies of its own in its folder; until then they do nothing.
/// </summary>
static partial class SpecialEffects
{
    [Effect]
    internal static void C_SPECIAL(EPlayerEffectSpecialType type = EPlayerEffectSpecialType.NONE)
    {
        // There is no default branch, so NONE and values without a case pass without a message. A
        // new type needs a case here before it has any effect.
        switch (type)
        {
            case EPlayerEffectSpecialType.C_REFRESH_CP:
                // One refresh sends two messages, the reload first, so listeners to ON_REFRESH_CP
                // are told second.
                WinMsg.SendMsg(WinMsgType.CUSTOM_RELOAD);
                WinMsg.SendMsg(WinMsgType.ON_REFRESH_CP);
                break;
            case EPlayerEffectSpecialType.C_UI_NODE_CLOSE: ZRGUIQueueMgr.instance.forceCloseLastNode(); break;
            case EPlayerEffectSpecialType.C_PLAY_DLG_NEXT: C_PLAY_DLG_NEXT(); break;
            case EPlayerEffectSpecialType.C_GOTO_PLOT_QUEST: C_GOTO_PLOT_QUEST(); break;
            case EPlayerEffectSpecialType.C_BOSS_BATTLE: C_BOSS_BATTLE(); break;
            case EPlayerEffectSpecialType.C_PAUSE_ARMY_BATTLE: C_PAUSE_ARMY_BATTLE(); break;
            case EPlayerEffectSpecialType.C_CONTINUE_ARMY_BATTLE: C_CONTINUE_ARMY_BATTLE(); break;
            case EPlayerEffectSpecialType.C_TRAIN_CHILD: C_TRAIN_CHILD(); break;
            case EPlayerEffectSpecialType.C_PLAY_DRAW_CARD: C_PLAY_DRAW_CARD(); break;
            case EPlayerEffectSpecialType.C_OPEN_TRIBE_HERO_LIST: C_OPEN_TRIBE_HERO_LIST(); break;
            case EPlayerEffectSpecialType.C_BUILD_TRIBE: C_BUILD_TRIBE(); break;
        }
    }

    static partial void C_PLAY_DLG_NEXT();
    static partial void C_GOTO_PLOT_QUEST();
    static partial void C_BOSS_BATTLE();
    static partial void C_PAUSE_ARMY_BATTLE();
    static partial void C_CONTINUE_ARMY_BATTLE();
    static partial void C_TRAIN_CHILD();
    static partial void C_PLAY_DRAW_CARD();
    static partial void C_OPEN_TRIBE_HERO_LIST();
    static partial void C_BUILD_TRIBE();
}
