/*
 * Decides whether the player may go to a place of the game, and leads there. Two gates stand
 * before a way: progress, by the function that funcMap gives for it, and the operators' switches,
 * by the name of the way or of that function. An effect brings a Jump that is already read, while
 * other code gives an op and arguments, which are joined to a table's text and parsed. Both end in
 * Follow, which tells the player what bars the way or runs the jump.
 */
using System.Collections.Frozen;

namespace Client.Core;

partial class QXGame
{
    /// <summary>What the player must have reached before a way is open; the others always are.</summary>
    static readonly FrozenDictionary<EMainNodeEffectOp, EFunctionType> funcMap = new Dictionary<EMainNodeEffectOp, EFunctionType>
    {
        [EMainNodeEffectOp.CONSORT] = EFunctionType.CONSORT,
        [EMainNodeEffectOp.BAG] = EFunctionType.BAG,
        [EMainNodeEffectOp.LEVY] = EFunctionType.LEVY,
        [EMainNodeEffectOp.HERO] = EFunctionType.HERO,
        [EMainNodeEffectOp.HERO_INFO] = EFunctionType.HERO,
        [EMainNodeEffectOp.HERO_GREET] = EFunctionType.HERO,
        [EMainNodeEffectOp.HERO_PERSUADE] = EFunctionType.HERO,
        [EMainNodeEffectOp.TRIBE] = EFunctionType.TRIBE,
        [EMainNodeEffectOp.CHAPTER_TRIBE] = EFunctionType.TRIBE,
        [EMainNodeEffectOp.TRIBE_DETAIL] = EFunctionType.TRIBE,
        [EMainNodeEffectOp.CHILD] = EFunctionType.CHILD,
        [EMainNodeEffectOp.CHILD_LIST] = EFunctionType.CHILD,
        [EMainNodeEffectOp.TRAIN] = EFunctionType.TRAIN,
        [EMainNodeEffectOp.BAZAAR] = EFunctionType.BAZAAR,
        [EMainNodeEffectOp.DIPLOMACY] = EFunctionType.DIPLOMACY,
        [EMainNodeEffectOp.ARENA] = EFunctionType.ARENA,
        [EMainNodeEffectOp.STORE] = EFunctionType.STORE,
        [EMainNodeEffectOp.GIFT] = EFunctionType.GIFT,
        [EMainNodeEffectOp.ALLIANCE] = EFunctionType.ALLIANCE,
        [EMainNodeEffectOp.DINNER] = EFunctionType.DINNER,
        [EMainNodeEffectOp.HUNTING] = EFunctionType.HUNTING,
        [EMainNodeEffectOp.CHAT] = EFunctionType.CHAT,
        [EMainNodeEffectOp.WELFARE] = EFunctionType.WELFARE,
        [EMainNodeEffectOp.QUESTS] = EFunctionType.QUESTS,
        [EMainNodeEffectOp.HUNTING_BOSS] = EFunctionType.HUNTING_BOSS,
        [EMainNodeEffectOp.RECHARGE] = EFunctionType.RECHARGE,
        [EMainNodeEffectOp.VIP_GIFT] = EFunctionType.VIP_GIFT,
        [EMainNodeEffectOp.RUSH_RANK] = EFunctionType.RUSH_RANK,
        [EMainNodeEffectOp.RANK] = EFunctionType.RANK,
        [EMainNodeEffectOp.SIGN] = EFunctionType.SIGN,
        [EMainNodeEffectOp.BINDGIFT] = EFunctionType.BINDGIFT,
        [EMainNodeEffectOp.HUNTING_SHOP] = EFunctionType.HUNTING,
        [EMainNodeEffectOp.DINNER_SHOP] = EFunctionType.DINNER,
        [EMainNodeEffectOp.ALLIANCE_SHOP] = EFunctionType.ALLIANCE,
        [EMainNodeEffectOp.ADULT] = EFunctionType.ADULT,
        [EMainNodeEffectOp.CHAPTER] = EFunctionType.CHAPTER,
        [EMainNodeEffectOp.HERO_DRAW_CARD] = EFunctionType.HERO_DRAW_CARD,
        [EMainNodeEffectOp.HERO_DRAW_CARD_LOW_MATCH] = EFunctionType.HERO_DRAW_CARD,
        [EMainNodeEffectOp.HERO_DRAW_CARD_SHOP] = EFunctionType.HERO_DRAW_CARD,
        [EMainNodeEffectOp.VISIT] = EFunctionType.BAZAAR,
    }.ToFrozenDictionary();

    /// <summary>None for a way that is always open.</summary>
    public static EFunctionType FunctionOf(EMainNodeEffectOp way) => funcMap.GetValueOrDefault(way);

    /// <summary>
    /// Asks the same two gates as Follow, but shows no tip and goes nowhere. True doesn't promise a
    /// place, since the Go of a Jump may still be null.
    /// </summary>
    public bool IsWayOpen(EMainNodeEffectOp way) => IsReached(way) && WhyClosed(way) == null;

    /// <summary>
    /// NONE is tested first, so IsFuncUnlocked is asked only about a real function. HERO_INFO, for
    /// one, is reached once HERO is unlocked.
    /// </summary>
    bool IsReached(EMainNodeEffectOp way) =>
        FunctionOf(way) is var function && (function == EFunctionType.NONE || IsFuncUnlocked(function));

    /// <summary>What the game's operators have switched may be the way itself, or the function behind it.</summary>
    static string? WhyClosed(EMainNodeEffectOp way) =>
        FunctionSwitchMgr.instance.WhyClosed($"{way}") ?? FunctionSwitchMgr.instance.WhyClosed($"{FunctionOf(way)}");

    /// <summary>Names what is closed, and what opens it.</summary>
    public static void TellLocked(EFunctionType function)
    {
        var row = GRefdataCoreMgr.instance.functionUnlockRefMap.getRef((long)function);
        // Without a row for the function the search goes on with id 0. What isn't found reaches
        // the tip as null instead of throwing.
        var unlock = GRefdataCoreMgr.instance.simpleUnlockMap.getRef(row?.simple_unlock_id ?? 0);
        CenterTip.Show("#1_func_not_unlock", row?.name, unlock?.getUnlockTip());
    }

    [Effect]
    internal static void C_UI_MAIN_NODE_SHOW(Jump jump) => instance.Follow(jump);

    /// <summary>Leads the player to a place of the game.</summary>
    /// <param name="args">What the place asks for, such as the number of a hero.</param>
    public void enterUIMainNodeShow(EMainNodeEffectOp op, IReadOnlyList<string>? args = null)
    {
        try
        {
            // HERO_INFO with the argument 12 becomes "HERO_INFO:12"; without arguments the op
            // stands alone. An argument must not hold a colon, which separates them.
            Follow(Cell.Value<Jump>(string.Join(':', [$"{op}", .. args ?? []])));
        }
        catch (FormatException fault)
        {
            // Follow runs inside the try as well, so a FormatException thrown while the place
            // opens also ends here as a warning. Other exceptions go on to the caller.
            Log.Warning($"{op}: {fault.Message}");
        }
    }

    void Follow(Jump jump)
    {
        // Progress comes before the switches: for a function both locked and closed, the player
        // hears how to unlock it.
        if (!IsReached(jump.Op))
            TellLocked(FunctionOf(jump.Op));
        else if (WhyClosed(jump.Op) is { } why)
            CenterTip.Show(why);
        else
        {
            ZRPlayer.instance.funcUnlockComp.Visit(FunctionOf(jump.Op));
            // Null when the op has no declared target or the text too few arguments. Nothing opens
            // then, though Visit has already run.
            jump.Go?.Invoke();
        }
    }
}
