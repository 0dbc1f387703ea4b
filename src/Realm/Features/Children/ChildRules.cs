/*
 * Brings children into a player's nursery, names them and sells the seats that limit them.
 * Conceive and the Baby command both lead to Bear, which makes the child, stores it and tells the
 * client; Name and ChangeName meet in Rename. Children is the way to the kept list: it brings
 * hearts up to date and drops children whose rows are gone, so use it instead of reading
 * NurseryFile.
 */
using Realm.Features.Consorts;
using Realm.Features.Marriage;
using Realm.Features.Profile;

namespace Realm.Features.Children;

/// <summary>How children come, are named and take their seats.</summary>
public static class ChildRules
{
    [Reason] const int NameUnfit = 13701, NameTaken = 13702, NoMoreSeats = 13703;
    const long FirstSeats = 2, FirstAttribute = 10;

    internal sealed class NurseryFile
    {
        public List<Child> Children = [];
        /// <summary>
        /// Set by the first birth and kept from then on, so the certain first child comes only
        /// once, even if the list is empty again later.
        /// </summary>
        public bool HasHadFirst;
    }

    /// <summary>With the hearts that they have by now.</summary>
    public static List<Child> Children(this Player player)
    {
        // The kept list itself, not a copy: Bear adds to what this returns.
        var children = player.Get<NurseryFile>().Children;
        var most = player.MostHearts();
        // Children without a talent or image row are removed for good, before anything looks those
        // rows up.
        children.RemoveAll(child =>
            player.Tables.childTalentRefCore.getRef(child.TalentId) == null
            || player.Tables.childImageInfoRefCore.getRef(child.ImageId) == null);
        children.ForEach(child => child.Rest(player.Clock.NowMs, most));
        return children;
    }

    /// <summary>The one that a request names; one who isn't the player's refuses it.</summary>
    public static Child Child(this Player player, long id) =>
        player.Children().Find(child => child.Id == id) ?? throw new Refusal(Refusal.NotOwned);

    public static int MostHearts(this Player player) => (int)player.Property(EPlayerPropertyType.CHILD_VITALITY_LIMIT);
    /// <summary>
    /// A parameter of 0 still gives 2 seats; one of 5 gives 5.
    /// </summary>
    public static long Seats(this Player player) => Math.Max(FirstSeats, player.Param(EPlayerParam.CHILD_SEAT_COUNT));
    public static void Tell(this Player player, Child child) => player.Push(new GS2GC_015_052_OnChildChg(child.ToRecord(player)));

    /// <summary>A child for certain, if a seat is free; the id is 0 otherwise. The caller tells of the consort.</summary>
    public static Common_ChildBirth Bear(this Player player, Common_ConsortInfo parent)
    {
        var tables = player.Tables;
        var dice = player.Dice;
        // Both checks come before any throw, so a birth that can't happen uses up no dice.
        if (player.Children().Count >= player.Seats() || BirthRow(player, parent) is not { } row)
            return new();
        // A talent entry is an id and a number joined by a dash, and Pick weighs by the number:
        // "7-30" is talent 7 with 30. Attribute 0 stays 0 and the other four start at 10, 40 in
        // sum. The child begins with full hearts, so its rest is counted from now.
        var child = new Child
        {
            Id = player.Realm.NextChildId(),
            BornMs = player.Clock.NowMs,
            ConsortId = parent.consortId,
            Hearts = player.MostHearts(),
            RestsSinceMs = player.Clock.NowMs,
            TalentId = long.Parse(dice.Pick(row.talent_random.Select(static one => one.Split('-')), static one => long.Parse(one[1]))![0]),
            ImageId = dice.Pick(tables.childImageInfoRefCore.refList.Where(static image => image.period_enum == EChildPeriod.INFANCY))!.id,
            Gift = (EBasicAttr)dice.Between((long)EBasicAttr.STR, (long)EBasicAttr.CHM),
            Attrs = [0, .. Enumerable.Repeat(FirstAttribute, 4)],
        };
        // Drawn before the push below, whose record carries the state.
        player.DrawState(child);
        player.Children().Add(child);
        player.Get<NurseryFile>().HasHadFirst = true;
        parent.sonCount++;
        player.Push(new GS2GC_015_050_OnChildAdd(child.ToRecord(player)));
        return new(child.Id, child.TalentId);
    }

    [On]
    internal static void Conceive(Player player, EveningSpent evening)
    {
        // Without a birth row only the player's own bonus counts.
        var chance = (BirthRow(player, evening.Consort)?.child_born_per ?? 0) + player.Property(EPlayerPropertyType.CHILD_BORN_ADD_PER);
        // The first child needs no throw. If no seat is free, Bear returns id 0 and leaves
        // HasHadFirst unset, so the certain birth is still due on a later evening.
        if (player.HasOpened(EFunctionType.CHILD) && (!player.Get<NurseryFile>().HasHadFirst || player.Dice.Hits(chance)))
            evening.Birth = player.Bear(evening.Consort);
    }

    /// <summary>
    /// Writes the least number of seats into the parameter, so that it agrees with Seats.
    /// </summary>
    [On] internal static void Load(Player player, PlayerReturns news) =>
        player.File().Params[EPlayerParam.CHILD_SEAT_COUNT] = player.Seats();
    /// <summary>
    /// A leap changes the hearts and the time left to the next one, so the client needs each child
    /// anew.
    /// </summary>
    [On] internal static void Retell(Player player, ClockLeapt leap) => player.Children().ForEach(player.Tell);
    [Adds]
    internal static long Value(Player player, EPlayerValueType type) => type == EPlayerValueType.CHILD_COUNT ? player.Children().Count : 0;

    [Command("lets their first consort bring them a child, if a seat is free")]
    internal static void Baby(Player player)
    {
        var parent = player.Consorts().FirstOrDefault() ?? throw new Refusal(Refusal.NotOwned);
        player.Bear(parent);
        // Comes after Bear, which has raised the parent's son count if there was a birth.
        player.Grow(parent);
    }

    [Handles]
    internal static GS2GC_002_011_RetChildrenList List(GC2GS_002_011_ReqChildrenList request, Player player) =>
        new(player.Children().ConvertAll(child => child.ToRecord(player)));

    [Handles]
    internal static GS2GC_015_001_RetSetName Name(GC2GS_015_001_ReqSetName request, Player player)
    {
        // An empty name marks a child as unnamed. Only then is naming free; ChangeName asks for
        // the opposite and takes crystals.
        Refusal.Unless(player.Child(request.id).Name == "");
        return new(0, request.id, Rename(player, request.id, request.name ?? ""));
    }

    [Handles]
    internal static GS2GC_015_006_RetChgName ChangeName(GC2GS_015_006_ReqChgName request, Player player)
    {
        Refusal.Unless(player.Child(request.id).Name != "");
        player.Pay(ECurrency.CRYSTAL, player.Tables.general!.child_name_chg_cost);
        return new(0, request.id, Rename(player, request.id, request.name ?? ""));
    }

    [Handles]
    internal static GS2GC_015_002_RetAddSeat AddSeat(GC2GS_015_002_ReqAddSeat request, Player player)
    {
        // The client must name the present count, so a repeated request doesn't buy twice: after
        // going from 3 to 4, another one with 3 is refused.
        Refusal.Unless(request.curSeat == player.Seats());
        // The price is that of the new seat's number. Where there is none, the refusal comes
        // before anything is paid.
        player.Pay(ECurrency.CRYSTAL, player.Tables.SeatPrice(request.curSeat + 1) ?? throw new Refusal(NoMoreSeats));
        player.SetParam(EPlayerParam.CHILD_SEAT_COUNT, request.curSeat + 1);
        return new(0);
    }

    static string Rename(Player player, long id, string name)
    {
        // The least length of 1 matters, since an empty name would make the child count as unnamed
        // again.
        Refusal.Unless(player.IsFitName(name, 1, player.Tables.general!.child_name_limit), NameUnfit);
        // Names are unique among the player's own children and adults. The child's present name
        // counts as taken too.
        Refusal.Unless(!player.Children().Exists(one => one.Name == name) && !player.Adults().Exists(one => one.Name == name), NameTaken);
        var child = player.Child(id);
        child.Name = name;
        player.Tell(child);
        return name;
    }

    /// <summary>
    /// Needs rows in rising order of intimacy: with 0, 100 and 500, an intimacy of 250 takes the
    /// row of 100. Null if it is below them all.
    /// </summary>
    static ChildBirthRefObj? BirthRow(Player player, Common_ConsortInfo parent) =>
        player.Tables.childBirthRefCore.refList.FindLast(row => row.min_intimacy <= parent.intimacy);
}
