/*
 * Holds the looks that players gained and works out the rest from rank, figure, heroes and
 * consorts whenever somebody asks. AddLook stores a look, pushes it, and for titles and clothes
 * with a time sets a LookEnds event. That event and the client's refresh both lead to EndLook,
 * which removes the look, mails the player and changes what is worn. LooksOf joins all sources and
 * is what HasLook and the lists read. Clothes bring a face with them through WithFace, which is
 * never stored itself.
 */
namespace Realm.Features.Profile;

/// <summary>
/// What players wear and show: faces, frames, titles, clothes, medals and scenes. Some come with the rank, others are
/// gained.
/// </summary>
public static class Looks
{
    const long ForGood = -1;

    /// <summary>A client that is there asks at the end by itself; for one that isn't, the realm acts so much later.</summary>
    const long GraceMs = 5000;

    [Ref("mail")] const long ReturnMail = 2701;

    /// <summary>
    /// AddLook sets this for later and End receives it; it names the look only, so the time is
    /// checked again when it arrives.
    /// </summary>
    internal sealed record LookEnds(EItemType Type, long Id);

    /// <summary>
    /// Only gained looks are stored. What ByRank and Companions yield is never written here, so it
    /// follows the tables and the player's state.
    /// </summary>
    internal sealed class LookFile
    {
        public List<Look> Gained = [];
        public long LastFeatReward { get; set; }
    }

    /// <param name="EndMs">0 for one that stays.</param>
    internal sealed record Look(EItemType Type, long Id, int Level, long GainMs, long EndMs)
    {
        /// <summary>
        /// Gives -1 for a look that stays and 0 for one that is over, so a test for 0 finds just
        /// the ended ones.
        /// </summary>
        public long LeftMs(RealmClock clock) => EndMs == 0 ? ForGood : Math.Max(0, EndMs - clock.NowMs);
    }

    /// <summary>Gives one, with its time if it has any. A title that the player has rises instead.</summary>
    public static void AddLook(this Player player, EItemType type, long id, int levels = 1)
    {
        var gained = player.Get<LookFile>().Gained;
        var clock = player.Clock;
        var tables = player.Tables;
        var old = gained.Find(look => look.Type == type && look.Id == id);
        // The time of a title or medal is read from its row of level 1, whatever level it reaches.
        // Faces and frames have none, and a missing row counts as no time.
        var seconds = type switch
        {
            EItemType.GEAR => tables.getPlayerGearRefObj(id, 1)?.expire_secs,
            EItemType.FASHION => tables.playerFashionRefCore.getRef(id)?.expire_secs,
            EItemType.MEDAL => tables.getPlayerMedalRefObj(id, 1)?.expire_secs,
            EItemType.SCENE => tables.playerSceneRefCore.getRef(id)?.expire_secs,
            _ => 0
        } ?? 0;
        // Time is added to what is left: with one hour to go, 86400 seconds make it end in 25
        // hours. If the old time is over it counts from now. The gain time starts anew in both
        // cases.
        var look = new Look(
            type, id, (old?.Level ?? 0) + levels, clock.NowMs, seconds == 0 ? 0 : Math.Max(clock.NowMs, old?.EndMs ?? 0) + seconds * 1000L);
        // A Look can't be changed in place, so the new one replaces the old and there is one entry
        // for each type and id.
        if (old != null)
            gained.Remove(old);
        gained.Add(look);
        foreach (var one in player.WithFace(look))
            player.Push(Gain(one, clock));
        // Medals and scenes with a time get no event; they just stop counting in HasLook. When a
        // look is renewed the earlier event still comes, but EndLook finds time left and does
        // nothing.
        if (look.EndMs != 0 && type is EItemType.GEAR or EItemType.FASHION)
            player.At(look.EndMs + GraceMs, new LookEnds(type, id));
    }

    public static bool HasLook(this Player player, EItemType type, long id) =>
        player.LooksOf(type).Any(look => look.Id == id && look.LeftMs(player.Clock) != 0);

    /// <summary>
    /// Gained looks come first and DistinctBy keeps the first of each id, so their level and time
    /// win over the same look from the rank. The type is filtered after WithFace, because clothes
    /// yield faces as well.
    /// </summary>
    internal static IEnumerable<Look> LooksOf(this Player player, EItemType type) =>
        player.Get<LookFile>().Gained.SelectMany(player.WithFace).Concat(ByRank(player, player.Param(EPlayerParam.LEVEL)))
            .Concat(type == EItemType.ICON ? player.Companions().Select(static row => Own(EItemType.ICON, row.id)) : [])
            .Where(look => look.Type == type).DistinctBy(static look => look.Id);

    /// <summary>The heads of the player's heroes and consorts, whose ids they share.</summary>
    internal static IEnumerable<PlayerIconRefObj> Companions(this Player player) => player.Tables.playerIconCore.refList.Where(row =>
        row.icon_type is EPlayerIconType.HERO or EPlayerIconType.CONSORT
        && Belonging.Of(row.icon_type == EPlayerIconType.HERO ? EItemType.HERO : EItemType.CONSORT)?.Count(player, row.id) > 0);

    /// <summary>The player has another rank, and what comes with it.</summary>
    [On]
    internal static void TellRankLooks(Player player, ParamChanged change)
    {
        if (change.Param != EPlayerParam.LEVEL)
            return;
        // Except compares looks by value, which works because Own fills the same fields each time.
        // A leap from rank 3 to 5 tells what both 4 and 5 bring.
        var gained = ByRank(player, change.Value).Except(ByRank(player, change.Old)).ToList();
        gained.ForEach(look => player.Push(Gain(look, player.Clock)));
        // The last new outfit is put on at once, whatever the player wore before.
        if (gained.FindLast(static look => look.Type == EItemType.FASHION) is { } outfit)
            player.SetParam(EPlayerParam.FASHIONID, outfit.Id);
    }

    [On]
    internal static void TellHead(Player player, ItemChanged change)
    {
        // A hero or consort without a row in the icon table has no head to tell of.
        if (change is { Type: EItemType.HERO or EItemType.CONSORT, Count: > 0 } && player.Companions().Any(row => row.id == change.Id))
            player.Push(Gain(Own(EItemType.ICON, change.Id), player.Clock));
    }

    [On]
    internal static void End(Player player, LookEnds end) => player.EndLook(end.Type, end.Id);

    /// <summary>
    /// Clients were sent the time left and not the end, so after a leap of the clock their numbers
    /// are wrong and the lists go out again.
    /// </summary>
    [On]
    internal static void TellTimes(Player player, ClockLeapt leap)
    {
        player.Push(LookRules.Gears(new(), player));
        player.Push(LookRules.Fashions(new(), player));
        player.Push(LookRules.Icons(new(), player));
    }

    /// <summary>Takes away what has had its time. Who wears it gets back what everybody has.</summary>
    internal static void EndLook(this Player player, EItemType type, long id)
    {
        var gained = player.Get<LookFile>().Gained;
        // The event and the client may both ask for the same look. Whoever comes second finds
        // nothing, so the mail is sent once.
        if (gained.Find(look => look.Type == type && look.Id == id && look.LeftMs(player.Clock) == 0) is not { } ended)
            return;
        gained.Remove(ended);
        var name = type == EItemType.GEAR
            ? player.Tables.getPlayerGearRefObj(id, 1)?.name : player.Tables.playerFashionRefCore.getRef(id)?.name;
        player.Mail(ReturnMail, [name ?? ""]);
        // For clothes this runs twice, for the clothes and for their face, and each is taken off
        // only if it is worn.
        foreach (var look in player.WithFace(ended))
        {
            player.Push(Loss(look.Type, look.Id));
            var worn = WornBy(look.Type);
            if (player.Param(worn) != look.Id)
                continue;
            var usual = ByRank(player, player.Param(EPlayerParam.LEVEL)).Where(one => one.Type == look.Type);
            // A title gives way to 0. For the others the last look of the rank is taken, so the
            // tables must yield at least one of that type, or Last throws.
            player.SetParam(worn, look.Type == EItemType.GEAR ? 0 : usual.Last().Id);
        }
    }

    /// <summary>The faces that players are born with, and the frames and clothes of all ranks up to this one.</summary>
    static IEnumerable<Look> ByRank(Player player, long level)
    {
        var tables = player.Tables;
        // The order of the rows matters, since EndLook and TellRankLooks both take the last look
        // of a type.
        var ranks = tables.playerLevelMap.makeNewAllRefList().Where(row => row.lv <= level).ToList();
        // The figure's own clothes come first, so an outfit from a rank is preferred to them
        // wherever the last is taken. Ids without a row in the table drop out.
        var clothes = ranks.Select(static row => row.fashion_id)
            .Prepend(player.Figure()?.fashion_id ?? 0)
            .Distinct()
            .Where(id => tables.playerFashionRefCore.getRef(id) != null);
        return ranks.Select(static row => row.player_icon_bgk_id)
            .Where(static id => id != 0)
            .Distinct()
            .Select(static id => Own(EItemType.ICON_BGK, id))
            .Concat(clothes.Select(static id => Own(EItemType.FASHION, id)).SelectMany(player.WithFace))
            .Concat(
                tables.playerIconCore.refList.Where(static row => row.icon_type is EPlayerIconType.BORN or EPlayerIconType.DEFAULT)
                    .Select(static row => Own(EItemType.ICON, row.id)));
    }

    /// <summary>With clothes comes the face that the player's figure has in them, for as long.</summary>
    static IEnumerable<Look> WithFace(this Player player, Look look)
    {
        var faces = look.Type == EItemType.FASHION ? player.Tables.playerFashionRefCore.getRef(look.Id)?.head_icon_id : null;
        // With faces 11 and 12, a figure of subscript 1 gets 12, and one of subscript 2 gets no
        // face because the default 0 fails the test. The copy keeps the clothes' end, so both run
        // out together.
        return faces?.ElementAtOrDefault(player.Figure()?.player_param_fashion_subscript ?? 0) is > 0 and var face
            ? [look, look with { Type = EItemType.ICON, Id = face }]
            : [look];
    }

    static PlayerChooseActorRefObj? Figure(this Player player) =>
        player.Tables.playerChooseActorRefCore.getRef(player.Param(EPlayerParam.PLAYER_CHAR_ID));

    /// <summary>
    /// Only titles, clothes, faces and frames may be passed, as any other type would end in the
    /// frame's parameter.
    /// </summary>
    internal static EPlayerParam WornBy(EItemType type) => type switch
    {
        EItemType.GEAR => EPlayerParam.GEAR,
        EItemType.FASHION => EPlayerParam.FASHIONID,
        EItemType.ICON => EPlayerParam.ICON,
        _ => EPlayerParam.ICON_BGK
    };

    /// <summary>
    /// No end and no gain time, so two looks of the same type and id are equal.
    /// </summary>
    static Look Own(EItemType type, long id) => new(type, id, 1, 0, 0);

    static _IKVProtocolStructure Gain(Look look, RealmClock clock) => look.Type switch
    {
        EItemType.ICON => new GS2GC_004_075_OnPushPlayerIcon(look.ToIcon(clock)),
        EItemType.ICON_BGK => new GS2GC_004_073_OnPushPlayerIconBgk(look.ToFrame(clock)),
        EItemType.GEAR => new GS2GC_006_052_PushGearInfo(look.ToGear(clock)),
        EItemType.FASHION => new GS2GC_006_053_PushFashionInfo(look.ToFashion(clock)),
        EItemType.MEDAL => new GS2GC_004_071_OnPushPlayerMedal(look.ToMedal(clock)),
        _ => new GS2GC_004_070_OnPushPlayerScene(look.ToScene(clock)),
    };

    /// <summary>
    /// Medals and scenes have no message of their own here; whatever isn't listed is told as lost
    /// clothes.
    /// </summary>
    static _IKVProtocolStructure Loss(EItemType type, long id) => type switch
    {
        EItemType.ICON => new GS2GC_004_076_OnRemovePlayerIcon(id),
        EItemType.ICON_BGK => new GS2GC_004_074_OnRemovePlayerIconBgk(id),
        EItemType.GEAR => new GS2GC_006_054_PushRemoveGear(id),
        _ => new GS2GC_006_055_PushRemoveFashion(id),
    };

    internal static Common_IconInfo ToIcon(this Look look, RealmClock clock) => new(look.Id, look.LeftMs(clock), look.GainMs);
    internal static Common_IconBgkInfo ToFrame(this Look look, RealmClock clock) => new(look.Id, look.LeftMs(clock), look.GainMs);
    internal static Common_GearInfo ToGear(this Look look, RealmClock clock) => new(look.Id, look.LeftMs(clock), look.Level, look.GainMs);
    internal static Common_FashionInfo ToFashion(this Look look, RealmClock clock) => new(look.Id, look.LeftMs(clock));
    internal static Common_MedalInfo ToMedal(this Look look, RealmClock clock) => new(look.Id, look.LeftMs(clock), look.Level, look.GainMs);
    internal static Common_SceneInfo ToScene(this Look look, RealmClock clock) => new(look.Id, look.LeftMs(clock), look.GainMs);
}
