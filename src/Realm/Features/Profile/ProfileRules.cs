/*
 * Answers for the player's identity: the whole record at loading, the making of the character,
 * names, and the few parameters that clients may set. Create and ChangeName both go through
 * Rename, which checks the name, updates the realm's NameBook and then the player's file. The book
 * and the file must change together, because CheckName reads the names of other players from the
 * book. Refusals are thrown before the step they guard, except in the handler of CheckName, which
 * returns the reason as its answer.
 */
using Realm.Features.Heroes;

namespace Realm.Features.Profile;

/// <summary>Who the player is: the first steps, the name and the looks.</summary>
static class ProfileRules
{
    [Reason] const int NameUnfit = 9021, NotForClients = 9023;
    const int LongestFace = 4000;

    /// <summary>The flags and marks that belong to the client.</summary>
    static readonly HashSet<EPlayerParam> s_clientParams =
    [
        EPlayerParam.SETTING_FLAGS, EPlayerParam.DAILY_FLAGS, EPlayerParam.ARENA_NEW_DEFENCE_COUNT,
        EPlayerParam.ARENA_HAS_VIEW_SCORE_TOP, EPlayerParam.ARENA_HAS_VIEW_KILL_TOP,
    ];

    /// <summary>
    /// Maps each name to the Cid of its player, and is shared by the whole realm.
    /// </summary>
    sealed class NameBook
    {
        /// <summary>Worlds of earlier versions may hold two that differ only in their capitals.</summary>
        public Dictionary<string, long> Cids = new(StringComparer.Ordinal);
    }

    [Handles]
    internal static GS2GC_002_001_RetPlayerInfo Info(GC2GS_002_001_ReqPlayerInfo request, Player player)
    {
        // Raised before anything is read, so that what its listeners change still gets into the
        // answer.
        player.Raise(new PlayerLoads());
        var file = player.File();
        var clock = player.Clock;
        var server = GameServers.Find(player.Server);
        var attributes = player.Attributes();
        return new(
            player.Cid,
            file.Name,
            [.. file.Params.Select(static one => new Common_PlayerParam((int)one.Key, one.Value))],
            file.Face,
            player.Get<RankRules.RankFile>().VipRewards,
            attributes,
            new(server.Id, server.Name, player.Realm.Params(), server.TypeId),
            "",
            $"{player.Account}",
            file.PrivateSetting,
            player.Tables.general?.refdata_version ?? "",
            clock.LastMidnightMs,
            clock.MsToMidnight);
    }

    [Handles]
    internal static GS2GC_002_003_RetCurrencyList Currencies(GC2GS_002_003_ReqCurrencyList request, Player player) =>
        new([.. player.File().Currencies.Select(static one => new Common_CurrencyInfo((int)one.Key, one.Value))]);

    [Handles]
    internal static GS2GC_004_001_RetInitPlayerChar Create(GC2GS_004_001_ReqInitPlayerChar request, Player player)
    {
        // An empty name marks a player who hasn't been through here yet.
        var isNew = player.Name == "";
        // Or it would be a free renaming, and the way to any head.
        Refusal.Unless(isNew || request.playerName == player.Name);
        // Icon 0 is let through without a check and is stored as it is.
        Refusal.Unless(request.iconId == 0 || player.HasLook(EItemType.ICON, request.iconId), Refusal.NotOwned);
        // Others' clients get both, and must be able to draw them.
        var figure = player.Tables.playerChooseActorRefCore.Row(request.charId);
        // Comparing a null length gives false, so a request without a face passes and is stored as
        // an empty text.
        Refusal.Unless(!(request.face?.Length > LongestFace));
        // Who asks again has it already, and another figure isn't free.
        if (!isNew && player.Param(EPlayerParam.PLAYER_CHAR_ID) != 0)
            return new(0);
        // Comes after the other checks and throws by itself if the name won't do, so a refused
        // request has changed nothing up to here.
        Rename(player, request.playerName ?? "");
        player.Push(new GS2GC_004_055_OnPlayerNameUpdated(player.Name));
        player.File().Face = request.face ?? "";
        player.SetParam(EPlayerParam.PLAYER_CHAR_ID, request.charId);
        player.SetParam(EPlayerParam.ICON, request.iconId);
        player.SetParam(EPlayerParam.ICON_BGK, player.Tables.general?.default_player_icon_bgk ?? 0);
        player.SetParam(EPlayerParam.FASHIONID, figure.fashion_id);
        // A player who has a name but no figure gets this far too, and must not be counted as
        // newly made.
        if (!isNew)
            return new(0);
        player.SetParam(EPlayerParam.CREATE_ROLE_TIME, player.Clock.NowMs);
        player.Raise(new CharacterMade());
        return new(0);
    }

    /// <summary>
    /// Asks only and reserves nothing, so Rename checks the name again when it is really taken.
    /// </summary>
    [Handles]
    internal static GS2GC_004_003_RetCheckName CheckName(GC2GS_004_003_ReqCheckName request, Player player) =>
        new(CheckName(player, request.playerName ?? ""));

    /// <summary>The first name is free, another one costs what the tables say.</summary>
    [Handles]
    internal static GS2GC_004_005_RetChgName ChangeName(GC2GS_004_005_ReqChgName request, Player player)
    {
        // An unfit or taken name throws here, before anything is paid.
        Rename(player, request.cname ?? "");
        if (player.Tables.general?.chg_name_cost is { } cost)
            player.Pay(new CommonCostItem(cost, 1));
        player.Raise(new EntryChanged());
        return new(0, player.Name);
    }

    [Handles]
    internal static GS2GC_004_008_RetSetParam SetParam(GC2GS_004_008_ReqSetParam request, Player player)
    {
        // The cast accepts any number, so an index that is no parameter at all is refused here as
        // well.
        Refusal.Unless(s_clientParams.Contains((EPlayerParam)request.paramIndex), NotForClients);
        // The realm counts these, and the client only clears them.
        Refusal.Unless(request.paramIndex != (int)EPlayerParam.ARENA_NEW_DEFENCE_COUNT || request.paramValue == 0);
        // Flags may use the highest bit, which makes the number negative; marks may not go below
        // 0.
        Refusal.Unless(
            request.paramValue >= 0 || (EPlayerParam)request.paramIndex is EPlayerParam.SETTING_FLAGS or EPlayerParam.DAILY_FLAGS);
        player.SetParam((EPlayerParam)request.paramIndex, request.paramValue);
        return new(0);
    }

    [Handles]
    internal static GS2GC_004_020_RetSetPrivateSetting SetPrivate(GC2GS_004_020_ReqSetPrivateSetting request, Player player)
    {
        player.File().PrivateSetting = request.privateSetting;
        return new(0);
    }

    static void Rename(Player player, string name)
    {
        if (CheckName(player, name) is not 0 and var error)
            throw new Refusal(error);
        var book = player.Realm.Store.Get<NameBook>();
        // The old name goes first: if it equals the new one, the other order would delete the
        // entry just written. A new player's empty name has no entry, and Remove then does
        // nothing.
        book.Cids.Remove(player.Name);
        book.Cids[name] = player.Cid;
        player.File().Name = name;
    }

    static int CheckName(Player player, string name)
    {
        var general = player.Tables.general;
        // Without the general table the bounds are 0 and 14.
        if (!player.IsFitName(name, general?.min_name_length ?? 0, general?.max_name_length ?? 14))
            return NameUnfit;
        // The player's own entry is left out, so the name can be kept or changed slightly. The
        // realm's own people count with every reading of their names.
        var taken = player.Realm.Store.Peek<NameBook>().Cids.Where(one => one.Value != player.Cid).Select(static one => one.Key)
            .Concat(player.Realm.People.Of(player.Server).SelectMany(one => player.Realm.Readings(one.Name)));
        return taken.Any(name.LooksLike) ? Refusal.NameTaken : 0;
    }
}
