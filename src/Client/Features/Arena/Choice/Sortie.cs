namespace Client.Features.Arena;

/// <summary>The ways to the choice of heroes.</summary>
static class Sortie
{
    static ZRGUIQueueMgr Queue => ZRGUIQueueMgr.instance;

    /// <summary>What a fight of that kind costs, where it isn't free.</summary>
    public static CommonItem? LetterOf(EArenaFightingType kind) => GRefdataCoreMgr.instance.general is not { } general ? null : kind switch
    {
        EArenaFightingType.RANK => general.arena_attack_item,
        EArenaFightingType.CHALLEGE => general.arena_challenge_item,
        EArenaFightingType.REVENGE => general.arena_revenge_item,
        EArenaFightingType.CHASE => general.arena_hunt_down_item,
        _ => null
    };

    /// <summary>Shows the ways to just this letter, if the player has none: no other item takes its place here.</summary>
    public static bool HasLetter(EArenaFightingType kind)
    {
        var letter = LetterOf(kind);
        var hasOne = ZRGCommon.getItemCount(letter) > 0;
        if (!hasOne)
            GRefdataCoreMgr.instance.bagItemCore.getRef(letter?.itemId ?? 0)?.dealNotEnougthGoto();
        return hasOne;
    }

    /// <summary>Tells the player if the season's fights are over. A letter, or the heroes, would be looked for in vain.</summary>
    public static bool IsOpen()
    {
        var isOver = PlayerArenaSeasonComponent.instance.seasonState is EArenaSeasonState.SETTLEMENT or EArenaSeasonState.BREAK;
        if (isOver)
            ArenaTexts.Tip("#0_S2C_Error_14401");
        return !isOver;
    }

    public static void Against(EArenaFightingType kind, _IArenaBattleTargetInfo target, Action? begun = null)
    {
        if (IsOpen() && HasLetter(kind))
            new GQueueArenaChoiceHero(kind, target, begun).Open();
    }

    /// <summary>Reminds a player who would leave all their wine in the cellar.</summary>
    public static void Ranked()
    {
        var wines = ArenaWineComponent.instance;
        if (wines.getCarryWineList().Count > 0 || wines.getBackupWineList().Count == 0)
            Fight();
        else
            new GUIAddQueueWndMes_TwoBtnNode(Text("#1_arena_none_wine_carry"),
                Text("#1_arena_goto_winemaking"), Fetch, Text("#1_arena_contine_fight"), Fight).Open();

        static void Fight() => new GQueueArenaChoiceHero(EArenaFightingType.RANK, null, LeaveGate).Open();
        static void LeaveGate() => Queue.forceCloseNodeByType(typeof(GQueueMainNodeArenaAttackPrepare));

        static void Fetch()
        {
            GGUIWndArenaPrepare.instance.showPlayAnim = false;
            new GQueueArenaPubWarehouse().Open();
        }
    }
}
