/*
 * Trains children until they are grown, then turns them into titled adults. Both training requests
 * go through Train, which spends a heart, adds to an attribute and hands the experience to Learn;
 * Learn raises levels and moves the child's image on through Age. Children are changed in place,
 * so a handler calls Tell after its changes to send the new state. One lesson object is passed
 * down through these steps and collects the gains for the answer.
 */
using Realm.Features.Consorts;
using Realm.Features.Marriage;

namespace Realm.Features.Children;

/// <summary>For a player who trains a child. A tribe's rules may name a miracle, whose first value is further experience.</summary>
public sealed record ChildTrained(Child Child, long Exp)
{
    /// <summary>
    /// Listeners fill this in while Train raises the event; left as it is, it adds no experience.
    /// </summary>
    public Common_EventMiracle Miracle { get; set; } = new();
}

/// <summary>How a child is trained, rests, grows and leaves with a title.</summary>
static class UpbringingRules
{
    [Reason] const int Unnamed = 13704, Grown = 13705, Tired = 13706, NotTired = 13707, TooYoung = 13708, TooFewSeats = 13709;
    const long WantedExp = 20, OtherExp = 8, WantedGain = 6, OtherGain = 2;

    /// <summary>Gives the child a new wish: another than the last, if its age has more than one.</summary>
    public static void DrawState(this Player player, Child child)
    {
        var states = StatesOf(player, child);
        // A lone state has to stay eligible, or the filter would leave nothing to pick from: with
        // the one state 3 and a last wish of 3, the child keeps 3.
        child.StateId = player.Dice.Pick(states.Where(id => id != child.StateId || states.Count == 1));
    }

    [Handles]
    internal static GS2GC_015_003_RetAction Act(GC2GS_015_003_ReqAction request, Player player)
    {
        var child = player.Child(request.id);
        var states = player.Tables.childStateRefCore;
        Refusal.Unless(child.Name != "", Unnamed);
        Refusal.Unless(!IsGrown(player, child), Grown);
        Refusal.Unless(child.Hearts > 0, Tired);
        // Training draws a new wish, so a request made for an earlier one is refused here, before
        // a heart is spent.
        Refusal.Unless(request.stateId == child.StateId && states.refList.Exists(state => state.action_id == request.actionId));
        // Image and wish are read before Train, which may move the child to another image and
        // replaces its wish.
        var image = child.ImageId;
        var isWanted = WishOf(player, child) == request.actionId;
        var lesson = Lesson(child);
        var miracle = Train(player, child, request.actionId, lesson);
        player.Tell(child);
        player.Record(ERecordValueType.CHILD_TRAIN);
        return new(0, isWanted, request.actionId, image, lesson, miracle);
    }

    /// <summary>Each gets what it wants, until its hearts are spent or it has grown up.</summary>
    [Handles]
    internal static GS2GC_015_004_RetAkeyAction ActAll(GC2GS_015_004_ReqAkeyAction request, Player player)
    {
        RequireSeats(player);
        var answer = new GS2GC_015_004_RetAkeyAction(0, [], []);
        foreach (var child in Pupils(player).FindAll(static child => child.Hearts > 0))
        {
            var lesson = Lesson(child);
            var miracles = new List<Common_EventMiracle>();
            // Each turn takes one heart, which ends the loop, and asks for the wish anew because
            // Train has just drawn another. Growth is tested again since a level may be gained on
            // the way. Three hearts give 60 experience before miracles.
            while (child.Hearts > 0 && !IsGrown(player, child))
                miracles.Add(Train(player, child, WishOf(player, child), lesson));
            player.Tell(child);
            answer.addAttrInfoList.Add(lesson);
            // The answer holds one miracle for a child, the first with an id, though the
            // experience of all has been added.
            answer.childRet.Add(new(child.Id, miracles.Find(static one => one.miracleId != 0) ?? new()));
        }
        // An empty answer means that no child was trained, so nothing has changed when this
        // refuses.
        Refusal.Unless(answer.childRet.Count > 0, Tired);
        player.Record(ERecordValueType.CHILD_TRAIN, answer.addAttrInfoList.Sum(static one => one.consumeVitality));
        return answer;
    }

    [Handles]
    internal static GS2GC_015_009_RetRecovery Recover(GC2GS_015_009_ReqRecovery request, Player player)
    {
        var child = player.Child(request.id);
        Refusal.Unless(!IsGrown(player, child), Grown);
        // A child without a name isn't among the pupils; the list is then empty, and Feed refuses
        // it as not tired.
        Feed(player, Pupils(player).FindAll(one => one == child));
        return new(0);
    }

    [Handles]
    internal static GS2GC_015_005_RetAkeyRecovery RecoverAll(GC2GS_015_005_ReqAkeyRecovery request, Player player)
    {
        RequireSeats(player);
        Feed(player, Pupils(player));
        return new(0);
    }

    [Handles]
    internal static GS2GC_015_008_RetChildVitalityLeftMs TimeLeft(GC2GS_015_008_ReqChildVitalityLeftMs request, Player player)
    {
        player.Tell(player.Child(request.id));
        return new(0, request.id);
    }

    [Handles]
    internal static GS2GC_015_007_RetChildTitle Invest(GC2GS_015_007_ReqChildTitle request, Player player)
    {
        var child = player.Child(request.id);
        var tables = player.Tables;
        Refusal.Unless(IsGrown(player, child), TooYoung);
        // The image moves on first, as its sex selects the title and the adult keeps it.
        Age(tables, child, EChildPeriod.INVESTITURE);
        var sex = tables.childImageInfoRefCore.Row(child.ImageId).sex;
        // The highest title within reach wins: with thresholds of 100, 300 and 500 and attributes
        // that add up to 400, it is the one of 300.
        var title = tables.childTitleRefCore.refList.Where(row => row.sex == sex && row.require_attr_num <= child.Attrs.Sum())
            .MaxBy(static row => row.require_attr_num)
            ?? throw new Refusal(TooYoung);
        player.Children().Remove(child);
        player.Push(new GS2GC_015_051_OnChildRemove(child.Id));
        player.AddAdult(
            new()
            {
                Id = child.Id,
                Name = child.Name,
                TitleId = title.id,
                ImageId = child.ImageId,
                BornMs = child.BornMs,
                ConsortId = child.ConsortId,
                Attrs = child.Attrs,
            });
        return new(0, child.Id, title.id, child.ImageId);
    }

    [Command("brings their named children to the brink of that level, or of their last")]
    internal static void School(Player player, long level)
    {
        foreach (var child in Pupils(player))
        {
            var goal = Math.Min(level, player.Tables.childTalentRefCore.Row(child.TalentId).level_limit);
            // Stops one point short of the goal. From level 3 with 40 held and a goal of 5, needs
            // of 100 and 150 give 209; Learn then has 249, takes 100 for level 4 and keeps 149. A
            // level not above the child's own gives a negative number, and Learn empties what is
            // held.
            Learn(
                player,
                child,
                player.Tables.childLevelRefCore.refList.Where(row => row.level > child.Level && row.level <= goal)
                    .Sum(static row => row.need_exp)
                    - child.Exp
                    - 1,
                Lesson(child));
            // Learn may have changed the image, and with it the states to choose from.
            player.DrawState(child);
            player.Tell(child);
        }
    }

    [Command("lets their named children want that action, as 3")]
    internal static void Wish(Player player, long action)
    {
        foreach (var child in Pupils(player))
        {
            // Find gives 0 when the child's age has no state for that action.
            child.StateId = StatesOf(player, child).Find(id => player.Tables.childStateRefCore.Row(id).action_id == action);
            player.Tell(child);
        }
    }

    /// <summary>
    /// The states go by the age of the image, not by the level; an age without a row has none.
    /// </summary>
    static List<long> StatesOf(Player player, Child child) =>
        player.Tables.childPeriodRefCore.getRef((long)player.Tables.childImageInfoRefCore.Row(child.ImageId).period_enum)?.state_list ?? [];

    static bool IsGrown(Player player, Child child) => child.Level >= player.Tables.childTalentRefCore.Row(child.TalentId).level_limit;
    static List<Child> Pupils(Player player) => player.Children().FindAll(child => child.Name != "" && !IsGrown(player, child));
    static long WishOf(Player player, Child child) => player.Tables.childStateRefCore.getRef(child.StateId)?.action_id ?? 0;
    static void RequireSeats(Player player) =>
        Refusal.Unless(player.Seats() >= player.Tables.general!.child_akey_action_require, TooFewSeats);
    /// <summary>
    /// The pairs stand in the order 1 to 4, because Gain looks for attribute n at place n - 1.
    /// </summary>
    static Common_childAttrInfo Lesson(Child child) =>
        new(child.Id, 0, false, 0, [.. Enumerable.Range(1, 4).Select(static attr => new Common_KeyValue(attr, 0))], []);

    /// <summary>One item for each that has no heart left.</summary>
    static void Feed(Player player, List<Child> children)
    {
        var tired = children.FindAll(static child => child.Hearts == 0);
        // Comes before the payment, so a request that would fill no hearts costs nothing.
        Refusal.Unless(tired.Count > 0, NotTired);
        player.Pay(new CommonCostItem(player.Tables.general!.recover_vitality_item, tired.Count));
        foreach (var child in tired)
        {
            child.Hearts = player.MostHearts();
            player.Tell(child);
        }
    }

    /// <summary>Each action trains one of the four attributes.</summary>
    static Common_EventMiracle Train(Player player, Child child, long action, Common_childAttrInfo lesson)
    {
        var isWanted = WishOf(player, child) == action;
        var trained = new ChildTrained(child, isWanted ? WantedExp : OtherExp);
        player.Raise(trained);
        // Not checked here: both callers make sure that a heart is left.
        child.Hearts--;
        lesson.consumeVitality++;
        // Actions 1 to 4 train attributes 1 to 4, then it starts over: action 5 gives (5 + 3) % 4
        // + 1 = 1.
        Gain(child, lesson, (int)((action + 3) % 4 + 1), isWanted ? WantedGain : OtherGain);
        Learn(player, child, trained.Exp + trained.Miracle.value.FirstOrDefault(), lesson);
        // Has to follow Learn, since a new age brings other states.
        player.DrawState(child);
        return trained.Miracle;
    }

    /// <summary>
    /// Adds experience, pays for as many levels as it covers, then fits the image to the level. The
    /// talent's periods are read as a name, a dash and the level it starts at; the last one reached
    /// counts, so they must stand in rising order.
    /// </summary>
    static void Learn(Player player, Child child, long exp, Common_childAttrInfo lesson)
    {
        var tables = player.Tables;
        var consorts = player.Consorts();
        var parent = consorts.Find(one => one.consortId == child.ConsortId);
        var talent = tables.childTalentRefCore.Row(child.TalentId);
        child.Exp = Math.Max(0, child.Exp + exp);
        lesson.addExp += exp;
        // Ends at the talent's limit or where the table has no next level. With needs of 10 and
        // 15, 30 experience gives two levels and leaves 5.
        while (child.Level < talent.level_limit && tables.childLevelRefCore.getRef(child.Level + 1) is { } next
            && child.Exp >= next.need_exp)
        {
            child.Level = next.level;
            child.Exp -= next.need_exp;
            lesson.isUpLevel = true;
            // Measured against Chance.Always: without bonuses the share is exactly that, and a
            // roll counts in full. A parent who isn't found adds nothing.
            var share = Chance.Always + player.Property(EPlayerPropertyType.CHILD_UP_LEVEL_EARNING_PER)
                + (tables.consortPosRefCore.getRef(parent?.curPosId ?? 0)?.child_conversion_rate ?? 0);
            // A limit of 10 rolls 8 to 12 for each attribute. The division drops fractions, so 9
            // at one and a half shares gives 13.
            foreach (var attr in Enumerable.Range(1, 4))
                Gain(child, lesson, attr, player.Dice.Between(talent.level_limit - 2, talent.level_limit + 2) * share / Chance.Always);
            Gain(child, lesson, (int)child.Gift, tables.ConsortBonus(consorts.Select(static one => one.curPosId), parent?.consortLevel));
        }
        // Whatever the table says: the client's buttons go by the age, and its title by the level.
        Age(
            tables,
            child,
            child.Level >= talent.level_limit
                ? EChildPeriod.ADULT
                : talent.child_level_period.Select(static one => one.Split('-'))
                    .Where(one => long.Parse(one[1]) <= child.Level)
                    .Select(static one => Enum.Parse<EChildPeriod>(one[0]))
                    .LastOrDefault(static age => age < EChildPeriod.ADULT));
    }

    static void Gain(Child child, Common_childAttrInfo lesson, int attr, long gain)
    {
        child.Attrs[attr] += gain;
        lesson.addAttrInfoList[attr - 1].value += gain;
    }

    static void Age(GRefdataCoreMgr tables, Child child, EChildPeriod age)
    {
        // The image is read again each turn. A next image that isn't of a later age ends the walk,
        // so a chain that points to itself can't loop, and a child never gets younger.
        while (tables.childImageInfoRefCore.Row(child.ImageId) is var image
            && image.period_enum < age
            && tables.childImageInfoRefCore.Row(image.next_feature).period_enum > image.period_enum)
            child.ImageId = image.next_feature;
    }
}
