/*
 * Runs the short talks from greeting to history. Greet charges the player and begins a Course with
 * a random topic; the client then confirms lines and sends answers, which move that Course on. A
 * talk ends only when its Course is over and Complete has asked for it, in whichever order the
 * last line and that request arrive; EndIfDue checks for both. Ending raises Befriended, from
 * which HeroLearns here and Warm in CourtingRules make the gains. GreetingFile holds open and
 * ended talks in one list, told apart by Msg.end.
 */
using Realm.Features.Heroes;

namespace Realm.Features.Dialogues;

/// <summary>
/// Short talks that the player begins. What anybody of a kind may say are the stages of the one with the id 0; the
/// hundreds of a phrase's id are its kind.
/// </summary>
static class GreetingRules
{
    [Reason] const int IsTalking = 13104, HasNothingToSay = 13105;
    const int Kept = 10, TalkWarmth = 5, PaidAnswerWarmth = 5;
    const long HeroSkillExp = 10;

    internal sealed class GreetingFile
    {
        public long LastId;

        /// <summary>The oldest first; those that have ended are the history.</summary>
        public List<Course> Talks = [];

        /// <summary>The talks whose end was asked for before their last line was confirmed.</summary>
        public List<long> Ending = [];
    }

    /// <summary>Takes the cost and begins one. The caller knows whether the player may talk to them.</summary>
    public static void Greet(this Player player, EDialogueNpcEnum type, long npcId)
    {
        var file = player.Get<GreetingFile>();
        var tables = player.Tables;
        var before = TalksWith(player, type, npcId);
        // Only one talk at a time may be open with the same npc, though talks with others may go
        // on beside it. EndIfDue relies on this when it thins out the history.
        Refusal.Unless(before.TrueForAll(static talk => talk.Msg.end), IsTalking);
        var topics = tables.stageThingRefCore.makeNewAllRefList().FindAll(row => row.npc_type == type && row.npc_id == 0);
        Refusal.Unless(topics.Count > 0, HasNothingToSay);
        // The topic of the latest talk isn't repeated at once, unless it is the only one, as the
        // dice need at least one topic to choose from. After no earlier talk the id compared is
        // null and removes nothing.
        if (topics.Count > 1)
            topics.RemoveAll(row => row.stage_thing_id == before.LastOrDefault()?.Msg.thing);
        // Paid only after the refusals above, so a greeting that is turned down for them costs
        // nothing. A type without a row in the cost table is free.
        if (tables.dialogueOpenCostRefCore.getRef((long)type) is { } price)
            player.Pay(price.cost);
        // Ids come from a counter of their own and not from the length of the list, which shrinks
        // when old talks are dropped.
        var talk = Course.Begin(player, ++file.LastId, type, npcId, topics[player.Dice.Next(topics.Count)]);
        // Picks one random phrase of each kind. Phrase 1203 has the kind 2, since 1203 / 100 is 12
        // and 12 % 10 is 2.
        talk.Phrases = [.. tables.dialoguePhraseRefCore.Keys.GroupBy(static id => (int)(id / 100 % 10))
            .Select(kind => new Common_DialoguePhrase(kind.Key, kind.ElementAt(player.Dice.Next(kind.Count()))))];
        file.Talks.Add(talk);
        player.Push(new GS2GC_017_052_OnDialogueAdd(talk.Msg, [], Paragraph(talk), talk.Heads(tables), -1, talk.Answers(tables)));
    }

    [Handles]
    internal static GS2GC_002_012_RetDialogueIdList Open(GC2GS_002_012_ReqDialogueIdList request, Player player) =>
        new([.. player.Get<GreetingFile>().Talks.Select(static talk => talk.Msg).Where(static msg => !msg.end)]);

    [Handles]
    internal static GS2GC_017_012_RetDialogueEntryHero GreetHero(GC2GS_017_012_ReqDialogueEntryHero request, Player player)
    {
        player.Greet(EDialogueNpcEnum.HERO, player.Hero(request.heroId).heroId);
        return new(0);
    }

    [Handles]
    internal static GS2GC_017_013_RetDialogueEntryHeroNoHave Persuade(GC2GS_017_013_ReqDialogueEntryHeroNoHave request, Player player)
    {
        Refusal.Unless(player.Has(EItemType.HERO, player.Tables.heroRefCore.Row(request.heroId).id) == 0);
        player.Greet(EDialogueNpcEnum.HERO_NO_HAVE, request.heroId);
        player.Record(ERecordValueType.HERO_CHASE);
        return new(0);
    }

    [Handles]
    internal static GS2GC_017_001_RetDialogueItem Details(GC2GS_017_001_ReqDialogueItem request, Player player)
    {
        var talk = Unfinished(player, request.id);
        // Talks are stored oldest first, so the history is turned round here; Past sends it in the
        // stored order.
        var newestFirst = Enumerable.Reverse(History(player, talk.Msg.objType, talk.Msg.objId));
        // The -1 says that the present step's first line is still to be confirmed, as right after
        // a greeting or an answer; 0 says that a line of it has been shown.
        return new(
            0,
            talk.Msg,
            [.. newestFirst],
            Paragraph(talk),
            talk.Heads(player.Tables),
            talk.HasBegunStep() ? 0 : -1,
            talk.Answers(player.Tables));
    }

    [Handles]
    internal static GS2GC_017_006_RetHistoryDialogueItem Past(GC2GS_017_006_ReqHistoryDialogueItem request, Player player) =>
        new(0, request.objType, request.objId, History(player, request.objType, request.objId));

    [Handles]
    internal static GS2GC_017_002_RetConfirmRespond Answer(GC2GS_017_002_ReqConfirmRespond request, Player player)
    {
        var talk = Unfinished(player, request.id);
        // Course.Answer throws before it changes the talk if the answer isn't on offer. Paid
        // answers add up until the end: three of them make 15, to which EndIfDue adds 5 for the
        // talk itself.
        if (talk.Answer(player, request.confirmRespond))
            talk.Warmth += PaidAnswerWarmth;
        // The last line is the answer just given, because Course.Answer appends it and nothing has
        // been added since.
        player.Push(new GS2GC_017_053_OnDialogueProcessedRespondAppend(talk.Msg, talk.Lines[^1]));
        // The course already stands at the step that the answer leads to, so these are the new
        // step's first line and answers.
        player.Push(new GS2GC_017_050_OnDialogueAppend(talk.Msg, talk.Heads(player.Tables), -1, talk.Answers(player.Tables), new()));
        return new(0, talk.Msg);
    }

    [Handles]
    internal static void ConfirmLine(GC2GS_017_003_ReqConfirmShow request, Player player)
    {
        var talk = Unfinished(player, request.id);
        talk.Confirm(player.Tables, request.confirmShow);
        EndIfDue(player, talk);
    }

    [Handles]
    internal static GS2GC_017_004_RetConfirmHeadShow ConfirmHead(GC2GS_017_004_ReqConfirmHeadShow request, Player player)
    {
        var talk = Unfinished(player, request.id);
        talk.Confirm(player.Tables, request.confirmHeadShow);
        return new(0, talk.Msg);
    }

    [Handles]
    internal static void Complete(GC2GS_017_005_ReqDialogueComplete request, Player player)
    {
        var file = player.Get<GreetingFile>();
        // A request for a talk that is unknown or has already ended is passed over without a
        // refusal, so repeating it does no harm.
        if (file.Talks.Find(talk => talk.Msg.id == request.id) is not { Msg.end: false } talk)
            return;
        // Kept once only, because EndIfDue removes a single entry.
        if (!file.Ending.Contains(request.id))
            file.Ending.Add(request.id);
        EndIfDue(player, talk);
    }

    [On]
    internal static void HeroLearns(Player player, Befriended news)
    {
        // Talks with heroes whom the player doesn't have carry another type and teach nothing.
        if (news.Type != EDialogueNpcEnum.HERO || player.Heroes().Find(hero => hero.heroId == news.Id) is not { } hero)
            return;
        // A talk without paid answers has a warmth of 5 and brings 50 experience; one paid answer
        // makes that 100.
        player.AddSkillExp(hero, news.Warmth * HeroSkillExp);
        if (news.EndsTalk)
            player.ShowMoved(hero.heroId, EItemType.HERO_RES, (long)EHeroRes.SKILL_EXP, news.Warmth * HeroSkillExp);
    }

    /// <summary>Shows what a talk has brought somebody, or their tribe.</summary>
    public static void ShowMoved(this Player player, long owner, EItemType type, long what, long count) =>
        player.Push(new GS2GC_003_050_OnGainItemList(0, [], [new(owner, (int)type, [new(what, count)])], 0, player.Clock.NowMs));

    static void EndIfDue(Player player, Course talk)
    {
        var file = player.Get<GreetingFile>();
        // The order matters: the wish to end is taken out only once the course is over. Otherwise
        // asking too early would use it up, and the last line would no longer end the talk.
        if (!talk.IsOver(player.Tables) || !file.Ending.Remove(talk.Msg.id))
            return;
        talk.Msg.end = true;
        // Keeps the ten latest talks with this npc and drops older ones. The talk that ends now is
        // the latest, since Greet allows no other beside an open one, so it stays. TalksWith
        // returns a list of its own, which can be read while the stored one shrinks.
        file.Talks.RemoveAll(TalksWith(player, talk.Msg.objType, talk.Msg.objId).SkipLast(Kept).Contains);
        if (talk.Msg.objType == EDialogueNpcEnum.HERO && player.Hero(talk.Msg.objId) is var hero)
            player.Push(new GS2GC_007_061_OnHeroGreetCountChged(hero.heroId, ++hero.greetCount));
        player.Raise(new Befriended(talk.Msg.objType, talk.Msg.objId, TalkWarmth + talk.Warmth, EndsTalk: true));
        player.Push(new GS2GC_017_051_OnDialogueDel(talk.Msg));
    }

    static Common_DialogueInfo Paragraph(Course talk) => new(talk.Phrases, talk.Lines, new(), talk.Msg.createdAt);

    static List<Course> TalksWith(Player player, EDialogueNpcEnum type, long npcId) =>
        player.Get<GreetingFile>().Talks.FindAll(talk => talk.Msg.objType == type && talk.Msg.objId == npcId);

    static List<Common_DialogueInfo> History(Player player, EDialogueNpcEnum type, long npcId) =>
        [.. TalksWith(player, type, npcId).Where(static talk => talk.Msg.end).Select(Paragraph)];

    /// <summary>
    /// An unknown id and an ended talk are refused alike, so handlers that go through here can't
    /// change the history.
    /// </summary>
    static Course Unfinished(Player player, long id) =>
        player.Get<GreetingFile>().Talks.Find(talk => talk.Msg.id == id && !talk.Msg.end) ?? throw new Refusal(Course.OutOfTurn);
}
