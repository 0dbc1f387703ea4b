using Realm.Features.Heroes;

namespace Realm.Features.Consorts;

/// <summary>For a player, before their client hears of it.</summary>
public sealed record LikingChanged(long ConsortId, int Liking);

/// <summary>For a player whose consort has come, or risen in rank.</summary>
public sealed record ConsortRanked(Common_ConsortInfo Consort);

/// <summary>The player's consorts: how they come, and how all features make them grow.</summary>
static class ConsortRules
{
    internal sealed class ConsortFile
    {
        public List<Common_ConsortInfo> Consorts = [];

        /// <summary>Of those who aren't the player's yet.</summary>
        public List<Common_ConsortLiking> Likings = [];
        public bool HasHadFirst;
    }

    public static List<Common_ConsortInfo> Consorts(this Player player) =>
        player.Get<ConsortFile>().Consorts.FindAll(one => player.Tables.consortRefCore.getRef(one.consortId) != null);

    /// <summary>The one that a request names; one who isn't the player's refuses it.</summary>
    public static Common_ConsortInfo Consort(this Player player, long id) =>
        player.Consorts().Find(one => one.consortId == id) ?? throw new Refusal(Refusal.NotOwned);

    public static int Liking(this Player player, long id) =>
        player.Get<ConsortFile>().Likings.Find(one => one.consortId == id)?.liking ?? 0;

    /// <summary>Nothing happens for one who is the player's already.</summary>
    public static void AddLiking(this Player player, long id, int liking)
    {
        if (player.Has(EItemType.CONSORT, id) > 0)
            return;
        var likings = player.Get<ConsortFile>().Likings;
        var now = Math.Max(0, player.Liking(id) + liking);
        likings.RemoveAll(one => one.consortId == id);
        likings.Add(new(id, now));
        player.Raise(new LikingChanged(id, now));
        player.Push(new GS2GC_008_062_OnConsortLikingChged(id, now));
    }

    /// <summary>
    /// To be called last when a consort has changed, also with nothing to add. Skills open, and the bound hero and the
    /// player follow.
    /// </summary>
    /// <param name="exp">Towards the next level; <paramref name="experience"/> is for skills.</param>
    /// <param name="isSilent">The window that caused it tells the player itself.</param>
    public static void Grow(
        this Player player,
        Common_ConsortInfo consort,
        long exp = 0,
        long intimacy = 0,
        long charm = 0,
        long experience = 0,
        bool isSilent = true)
    {
        checked
        {
            consort.consortExp += exp;
            consort.experience += experience;
            consort.intimacy += intimacy;
            consort.chm += charm;
        }
        var hasNewSkill = OpenSkills(player.Tables, consort);
        player.Push(new GS2GC_008_050_OnConsortChg(consort, isSilent));
        if (intimacy != 0)
            player.CountIntimacy();
        if (hasNewSkill)
            player.CountHeroes();
    }

    /// <summary>For the rules of consorts. Other features add an <see cref="EItemType.CONSORT"/>, as any belonging.</summary>
    internal static void AddConsort(this Player player, long id, bool isPresented = true)
    {
        var file = player.Get<ConsortFile>();
        var tables = player.Tables;
        if (file.Consorts.Exists(one => one.consortId == id))
            return;
        var row = tables.consortRefCore.Row(id);
        var consort = new Common_ConsortInfo
        {
            consortId = id, curPosId = tables.consortPosRefCore.Keys.Min(), consortLevel = tables.consortLevelRefCore.Keys.Min(),
            intimacy = row.init_intimacy, chm = row.init_charm, gainTimeMs = player.Clock.NowMs, callName = "",
        };
        file.Consorts.Add(consort);
        var hasSkill = OpenSkills(tables, consort);
        player.Push(isPresented ? new GS2GC_008_052_OnConsortAdd(consort) : new GS2GC_008_050_OnConsortChg(consort, true));
        player.Raise(new ConsortRanked(consort));
        player.CountIntimacy();
        if (hasSkill)
            player.CountHeroes();
    }

    [On]
    internal static void Debut(Player player, ParamChanged change)
    {
        if (change.Param == EPlayerParam.LEVEL)
            player.AddFirst(isPresented: player.Name != "");
    }

    [On] internal static void Load(Player player, PlayerReturns news) => player.AddFirst(isPresented: false);

    [Adds]
    internal static long Value(Player player, EPlayerValueType type) => type switch
    {
        EPlayerValueType.CONSORT_COUNT => player.Consorts().Count,
        EPlayerValueType.CONSORT_GREET => player.Consorts().Sum(static one => one.greetCount),
        _ => 0
    };

    [Adds]
    internal static long Skills(Player player, HeroBond bond) => (
        from consort in player.Consorts() where player.Tables.TribeOfConsort(consort.consortId)?.hero_id == bond.HeroId
        from skill in consort.skillList
        let row = player.Tables.consortSkillRefCore.getRef(skill.skillId) where row != null
        select skill.level * (row.up_base_list.Count > 0
            ? row.up_base_list.Where(one => bond.Attribute.Equals(one.type)).Sum(static one => one.value)
            : row.property_other_list.Where(one => bond.Attribute.Equals(one.type)).Sum(static one => one.value))).Sum();

    [Command("adds to one of their consorts, as 201 EXP 500; also INTIMACY, CHARM and EXPERIENCE")]
    internal static void Court(Player player, long id, EConsortRes what, long count)
    {
        player.Grow(player.Consort(id), If(EConsortRes.EXP), If(EConsortRes.INTIMACY), If(EConsortRes.CHARM), If(EConsortRes.EXPERIENCE));

        long If(EConsortRes one) => one == what ? count : 0;
    }

    [Handles]
    internal static GS2GC_002_009_RetConsortList List(GC2GS_002_009_ReqConsortList request, Player player) =>
        new(player.Consorts(), player.Get<ConsortFile>().Likings);

    /// <summary>Gives the player their first consort as soon as the consorts' hall opens, so that it is never empty.</summary>
    static void AddFirst(this Player player, bool isPresented)
    {
        var file = player.Get<ConsortFile>();
        var tables = player.Tables;
        var opening = tables.simpleUnlockMap.getRef(tables.functionUnlockRefMap.getRef((long)EFunctionType.CONSORT)?.simple_unlock_id ?? 0);
        if (file.HasHadFirst
            || player.Param(EPlayerParam.LEVEL) < opening?.unlock_level
            || tables.consortRefCore.refList is not [var first, ..])
            return;
        file.HasHadFirst = true;
        player.AddConsort(first.id, isPresented);
        player.Raise(new ItemChanged(EItemType.CONSORT, first.id, 1));
    }

    static void CountIntimacy(this Player player) =>
        player.SetParam(EPlayerParam.CONSORT_INTIMACY, player.Consorts().Sum(static one => one.intimacy));

    static bool OpenSkills(GRefdataCoreMgr tables, Common_ConsortInfo consort)
    {
        var opened = tables.consortRefCore.Row(consort.consortId)
            .skill_list.FindAll(id =>
                tables.consortSkillRefCore.getRef(id)?.unlock_intimacy <= consort.intimacy
                && !consort.skillList.Exists(skill => skill.skillId == id));
        consort.skillList.AddRange(opened.Select(static id => new Common_consortSkill(id, 1)));
        return opened.Count > 0;
    }
}
