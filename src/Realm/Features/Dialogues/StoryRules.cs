/*
 * Keeps each player's stories as Courses and leads them from grant to reward. Grants come from
 * heroes who join or rise, and from CourtingRules for consorts; all of them pass through
 * GrantStory, which adds no story twice. The client confirms lines and sends answers, and each
 * answer raises Befriended at once, unlike a talk, which does so at its end. End and Skip both
 * close a story through Finish, which pays the final reward.
 */
using Realm.Features.Heroes;

namespace Realm.Features.Dialogues;

/// <summary>For a player who has got on well with somebody in a story or a talk.</summary>
/// <param name="Warmth">How well, in points of liking.</param>
public sealed record Befriended(EDialogueNpcEnum Type, long Id, int Warmth, bool EndsTalk = false);

/// <summary>The stories of heroes and consorts: when they are granted, and how they are played and paid.</summary>
static class StoryRules
{
    [Reason] const int HasEnded = 13103;
    [Ref("reward")] const long EndReward = 3101, PaidAnswerReward = 3102;
    const int FreeAnswerWarmth = 2, PaidAnswerWarmth = 6;

    internal sealed class StoryFile
    {
        public List<Course> Stories = [];
    }

    /// <summary>Grants the story of a stage, if there is one and the player hasn't got it.</summary>
    public static void GrantStory(this Player player, EDialogueNpcEnum type, long npcId, long stage, bool isSilent = false)
    {
        var stories = player.Get<StoryFile>().Stories;
        // The key serves both as the row's id in the table and as the story's id, so Retell can
        // find the row again from the story alone.
        var key = StageThingRefObj.KeyOf(type, npcId, stage);
        // Ended stories stay in the list and count as granted. Callers may therefore ask for the
        // same stage again and again, or for one that doesn't exist, without checking first.
        if (npcId <= 0 || stories.Exists(story => story.Msg.id == key) || player.Tables.stageThingRefCore.getRef(key) is not { } row)
            return;
        stories.Add(Course.Begin(player, key, type, npcId, row));
        if (!isSilent)
            player.Push(new GS2GC_038_050_OnDialogueAdd(stories[^1].Msg));
    }

    /// <summary>Grants those of one who is being courted.</summary>
    /// <param name="liking">Of a consort in ten-thousandths of that at which she marries.</param>
    public static void GrantStoriesAt(this Player player, EDialogueNpcEnum type, long npcId, long liking)
    {
        // Takes all rows up to the liking, not just the newest, so a jump from 1000 to 5000 misses
        // none between. Those granted before are skipped by GrantStory.
        foreach (var row in player.Tables.stageRelationShipRefCore.makeNewAllRefList()
            .Where(row => row.npc_type == type && row.need_sensibility <= liking))
            player.GrantStory(type, npcId, row.stage_thing_id);
    }

    [Command("grants a story, as HERO 101 2")]
    internal static void Story(Player player, EDialogueNpcEnum type, long id, long stage)
    {
        // GrantStory would pass over a missing stage in silence, so whoever types the command is
        // told here.
        if (player.Tables.stageThingRefCore.getRef(StageThingRefObj.KeyOf(type, id, stage)) == null)
            throw new FormatException($"{type} {id} has no stage {stage}");
        player.GrantStory(type, id, stage);
    }

    [Command("lets all their stories begin anew")]
    internal static void Retell(Player player)
    {
        foreach (var story in player.Get<StoryFile>().Stories)
        {
            // The story goes back to the first step of its row with no lines shown, and can be
            // answered and ended again. If the row has left the tables the step is 0, which a
            // Course treats as empty and therefore over.
            story.Msg.end = false;
            story.Lines = [];
            story.Step = player.Tables.stageThingRefCore.getRef(story.Msg.id)?.stage_thing_step_id ?? 0;
        }
        player.Push(new GS2GC_038_054_OnDialogueReset());
    }

    [On]
    internal static void HeroComes(Player player, ItemChanged news)
    {
        // The news may concern a hero who isn't among the player's; then there is nothing to
        // grant.
        if (news.Type == EItemType.HERO && player.Heroes().Find(hero => hero.heroId == news.Id) is { } hero)
            GrantStoriesOf(player, hero);
    }

    [On] internal static void HeroRises(Player player, HeroRose news) => GrantStoriesOf(player, news.Hero);

    [Handles]
    internal static GS2GC_002_038_RetStepDialogue Stories(GC2GS_002_038_ReqStepDialogue request, Player player)
    {
        // Those whom a player begins with have come without news.
        player.Heroes().ForEach(hero => GrantStoriesOf(player, hero, isSilent: true));
        // No client asks for them.
        player.Push(GreetingRules.Open(new(), player));
        return new([.. player.Get<StoryFile>().Stories.Select(static story => story.Msg)]);
    }

    [Handles]
    internal static GS2GC_038_001_RetDialogueProcess Details(GC2GS_038_001_ReqDialogueProcess request, Player player)
    {
        // Uses Find and not Unfinished, so that ended stories can still be read.
        var story = Find(player, request.id);
        return new(
            0,
            new(story.Phrases),
            new(story.Lines),
            new(),
            story.HasBegunStep() ? 1 : 0,
            new(story.Heads(player.Tables)),
            new(story.Answers(player.Tables)),
            false);
    }

    [Handles]
    internal static void ConfirmLine(GC2GS_038_003_ReqConfirmShow request, Player player) =>
        Unfinished(player, request.id).Confirm(player.Tables, request.confirmShow);

    [Handles]
    internal static GS2GC_038_004_RetConfirmHeadShow ConfirmHead(GC2GS_038_004_ReqConfirmHeadShow request, Player player)
    {
        Unfinished(player, request.id).Confirm(player.Tables, request.confirmHeadShow);
        return new(0);
    }

    [Handles]
    internal static GS2GC_038_005_RetConfirmRespond Answer(GC2GS_038_005_ReqConfirmRespond request, Player player)
    {
        var story = Unfinished(player, request.id);
        var isPaid = story.Answer(player, request.confirmRespond);
        // EndsTalk stays false, so listeners add the gain without the messages that belong to the
        // end of a talk.
        player.Raise(new Befriended(story.Msg.objType, story.Msg.objId, isPaid ? PaidAnswerWarmth : FreeAnswerWarmth));
        // The answer has already moved the story on, so what is sent belongs to the next step.
        // After the last step the list of answers is empty.
        player.Push(new GS2GC_038_051_OnDialogueNext(request.id, 0, new(story.Heads(player.Tables)), new(story.Answers(player.Tables))));
        return new(0, isPaid ? player.AddReward(PaidAnswerReward) : []);
    }

    [Handles]
    internal static GS2GC_038_006_RetDialogueEnd End(GC2GS_038_006_ReqDialogueEnd request, Player player)
    {
        var story = Unfinished(player, request.id);
        // A story is over when its last line has been confirmed and its step offers no answers;
        // before that no reward is paid.
        Refusal.Unless(story.IsOver(player.Tables), Course.OutOfTurn);
        return new(0, Finish(player, story));
    }

    [Handles]
    internal static GS2GC_038_008_RetDialogueAkeyEnd Skip(GC2GS_038_008_ReqDialogueAkeyEnd request, Player player)
    {
        var story = Unfinished(player, request.id);
        // Goes through the course's own Answer, so the skipped answers raise no Befriended and
        // bring no reward of their own. A step that offers no free answer is refused, and Finish
        // isn't reached.
        story.Skip(player);
        return new(0, request.id, Finish(player, story));
    }

    static void GrantStoriesOf(Player player, Common_HeroInfo hero, bool isSilent = false)
    {
        // Covers each level up to the present one, so a hero who rises from 3 to 6 in one go gets
        // the stages of 4, 5 and 6 too. The opening story is put in front, and stages of 0 stand
        // for no story.
        var stages = player.Tables.heroLevelRefCore.makeNewAllRefList().Where(row => row.level <= hero.level)
            .Select(static row => row.stage_things_id);
        foreach (var stage in stages.Prepend(player.Tables.heroRefCore.Row(hero.heroId).open_dialogue).Where(static stage => stage > 0))
            player.GrantStory(EDialogueNpcEnum.HERO, hero.heroId, stage, isSilent);
    }

    static List<Common_ItemInfo> Finish(Player player, Course story)
    {
        // Once this is set, Unfinished refuses the story, so its end can't be paid a second time
        // unless Retell opens it again.
        story.Msg.end = true;
        player.Push(new GS2GC_038_055_OnDialogueEnd(story.Msg.id, new(story.Phrases), new(story.Lines), new()));
        return player.AddReward(EndReward);
    }

    static Course Find(Player player, long id) =>
        player.Get<StoryFile>().Stories.Find(story => story.Msg.id == id) ?? throw new Refusal(Refusal.NotOwned);

    static Course Unfinished(Player player, long id) => Find(player, id) is { Msg.end: false } story ? story : throw new Refusal(HasEnded);
}
