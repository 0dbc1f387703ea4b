using Realm.Features.Chat;

namespace Realm.Features.Hunting;

/// <summary>The boxes that hunters share in their server's channel.</summary>
static class BoxRules
{
    const int Shares = 6, MostKept = 100, PeopleEverySeconds = 300;
    const long DrawnEveryMs = 45 * Period.Second;
    [Ref("reward")] const long ShareReward = 4210;

    internal sealed record SharedBox(long Id, long Kind, long Owner, long PostedMs, List<Common_HuntingBoxDrawInfo> Draws);

    /// <summary>Of a server.</summary>
    sealed class BoxesFile
    {
        public List<SharedBox> Boxes = [];
    }

    sealed class BoxDrawsFile : DailyFile
    {
        public int Count;

        protected override void Begin(Player player) => Count = 0;
    }

    public static BoxRefObj BoxFor(this GRefdataCoreMgr tables, EHuntingBossDegreeEnum degree) =>
        tables.boxRefCore.Row(4200 + (long)degree);

    public static void Share(this Person hunter, BoxRefObj kind)
    {
        var boxes = hunter.Realm.Store.Get<BoxesFile>(hunter.Server.Id).Boxes;
        var now = hunter.Realm.Clock.NowMs;
        // Clients remember the ids for longer than a realm may last.
        boxes.Add(new(Math.Max(now, (boxes.LastOrDefault()?.Id ?? 0) + 1), kind.box_id, hunter.Cid, now, []));
        if (boxes.Count > MostKept)
            boxes.RemoveAt(0);
        hunter.Post(hunter.Server.Id, Words.Of(EMsgType.HUNTING_BOX, new Common_MsgShareBox(boxes[^1].Id, kind.box_id)));
    }

    [Handles]
    internal static GS2GC_024_008_RetShareBoxState States(GC2GS_024_008_ReqShareBoxState request, Player player) =>
        new(0, [.. request.uniqueIdList.Distinct()
            .Select(id => new Common_ShareBoxState(id, Find(player, id) is not { Draws.Count: < Shares }))]);

    [Handles]
    internal static GS2GC_025_002_RetGainHuntingBox Draw(GC2GS_025_002_ReqGainHuntingBox request, Player player)
    {
        var box = Find(player, request.uniqueId);
        var today = player.Get<BoxDrawsFile>();
        var allowed = player.Tables.general!.hunting_box_daily_count;
        var outcome = Hindrance(player, box);
        if (outcome == EHuntingBoxType.NONE && today.Count >= allowed)
            outcome = EHuntingBoxType.FAIL_NOTIMES;
        if (outcome == EHuntingBoxType.NONE)
        {
            today.Count++;
            box!.Draws.Add(new(player.Cid, player.Name, player.Add(Prize(player.Tables, box, player.Dice))[0]));
        }
        return new(0, request.uniqueId, Math.Max(0, allowed - today.Count), box?.Draws ?? [], outcome);
    }

    static EHuntingBoxType Hindrance(Player player, SharedBox? box)
    {
        if (box == null)
            return EHuntingBoxType.FAIL_ALLOPEN;
        if (box.Owner == player.Cid)
            return EHuntingBoxType.FAIL_SELFBOX;
        if (box.Draws.Exists(draw => draw.cid == player.Cid))
            return EHuntingBoxType.ALREADY_OPEN;
        return box.Draws.Count >= Shares ? EHuntingBoxType.FAIL_ALLOPEN : EHuntingBoxType.NONE;
    }

    [On]
    internal static void Bustle(LocalRealm realm, Pulse pulse)
    {
        if (pulse.Count > 0 && pulse.Every(PeopleEverySeconds) && HuntingRules.Hunt.IsOpen(realm.Clock))
            realm.Players.Online.DistinctBy(static player => player.Server).ToList().ForEach(Box);
    }

    [Command("lets one of the realm's people share a hunting box with them")]
    internal static void Box(Player player)
    {
        var dice = Person.DiceOf(player.Clock.NowMs, "box");
        dice.Pick(player.Realm.People.Of(player.Server))!.Share(player.Tables.BoxFor((EHuntingBossDegreeEnum)dice.Between(1, 3)));
    }

    /// <summary>With what the realm's people have drawn from it by now.</summary>
    static SharedBox? Find(Player player, long id)
    {
        if (player.Realm.Store.Get<BoxesFile>(player.Server).Boxes.Find(one => one.Id == id) is not { } box)
            return null;
        var due =
            1 + (player.Clock.NowMs - box.PostedMs) / DrawnEveryMs - box.Draws.Count(draw => player.Realm.Players.Find(draw.cid) == null);
        for (; due > 0 && box.Draws.Count < Shares; due--)
        {
            var dice = Person.DiceOf(id + box.Draws.Count, "share");
            var one = dice.Pick(
                player.Realm.People.Of(player.Server).Where(one => one.Cid != box.Owner && !box.Draws.Exists(draw => draw.cid == one.Cid))
            )!;
            box.Draws.Add(new(one.Cid, one.Name, Prize(player.Tables, box, dice).ToItems()[0]));
        }
        return box;
    }

    static List<CommonCostItem> Prize(GRefdataCoreMgr tables, SharedBox box, Random dice) =>
        Rewards.Draw(tables, ShareReward, dice).Times(box.Kind % 100);
}
