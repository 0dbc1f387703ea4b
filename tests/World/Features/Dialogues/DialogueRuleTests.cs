/*
 * Talks to the realm in bare messages, with no window, and checks the rules of dialogues: order,
 * price, reward and history. The 038 messages carry the stories and the 017 messages the talks
 * with heroes. Ask returns the answer to a request, while Heard and Pushes hold what the realm
 * sent besides. Heard grows during a test, so a test that repeats a talk clears it first, or
 * Single would find the pushes of earlier rounds. Begin enters a player who has the first story,
 * and Read confirms a run of lines in a talk.
 */
using Protocol;
using Realm.Core;
using Realm.Shared;

namespace Tests.Features.Dialogues;

public sealed class DialogueRuleTests : RuleTest
{
    /// <summary>Shen Qiao's first story: four lines and two answers.</summary>
    const long Story = 14102, First = 31102100, Answer = 31102111, Letter = 2021;

    [Fact]
    public void A_story_goes_in_its_order_counts_each_line_once_and_pays_once()
    {
        var player = Begin();
        // The second line cannot open the story. Answering and ending are refused below for the
        // same reason: the lines before them are not confirmed yet.
        Assert.NotEqual(0, Ask<GS2GC_038_004_RetConfirmHeadShow>(new GC2GS_038_004_ReqConfirmHeadShow(Story, First + 1, 0)).errCode);
        Assert.Equal(0, Ask<GS2GC_038_004_RetConfirmHeadShow>(new GC2GS_038_004_ReqConfirmHeadShow(Story, First, 0)).errCode);
        Assert.NotEqual(0, Give(Answer));
        Assert.NotEqual(0, Ask<GS2GC_038_006_RetDialogueEnd>(new GC2GS_038_006_ReqDialogueEnd(Story)).errCode);
        foreach (var line in (long[])[0, 1, 1, 2, 3])
            ZRGSClientListener.sendMsgByLog(new GC2GS_038_003_ReqConfirmShow(Story, First + line));
        // All lines are read by now, so this refusal is about the id of the answer and not about
        // the order.
        Assert.NotEqual(0, Give(31105111));
        Assert.Equal(0, Give(Answer));
        // The last message heard is the answer to Give itself, so the push with the next line came
        // just before it.
        Assert.IsType<GS2GC_038_051_OnDialogueNext>(Heard[^2]);

        // A tuple is evaluated from left to right: the story is skipped first and the letter
        // counted after that.
        Assert.Equal((0, 1), (Skip(), player.Has(EItemType.BAG_ITEM, Letter)));
        Assert.NotEqual(0, Skip());

        // The player confirmed the first four lines and the answer. First + 20 and First + 21
        // follow that answer and were added by the skip.
        Assert.Equal(
            [First, First + 1, First + 2, First + 3, Answer, First + 20, First + 21],
            Pushes<GS2GC_038_055_OnDialogueEnd>().Single().processed.itemList.Select(static line => line.id));
        // Counted again because of the second, refused skip, which must not pay another letter.
        Assert.Equal(1, player.Has(EItemType.BAG_ITEM, Letter));

        int Give(long answer) => Ask<GS2GC_038_005_RetConfirmRespond>(new GC2GS_038_005_ReqConfirmRespond(Story, answer)).errCode;
        int Skip() => Ask<GS2GC_038_008_RetDialogueAkeyEnd>(new GC2GS_038_008_ReqDialogueAkeyEnd(Story)).errCode;
    }

    [Fact]
    public void A_consort_tells_a_story_at_half_her_liking_is_won_at_all_of_it_and_tells_another()
    {
        Begin();
        // The order adds to her liking: it stands at 49, then 99, then 100. The story comes once
        // 50 is passed, and winning her is refused at 99 and granted at 100.
        Realm.Obey(["liking", "201", "49"]);
        Assert.Empty(Pushes<GS2GC_038_050_OnDialogueAdd>());
        Realm.Obey(["liking", "201", "50"]);
        Assert.NotEqual(0, Win());
        Realm.Obey(["liking", "201", "1"]);
        Assert.Equal(0, Win());
        Assert.NotEqual(0, Win());
        // The first story came with her liking, the second with her being won.
        Assert.Equal(
            [EDialogueNpcEnum.CONSORT_NO_HAVE, EDialogueNpcEnum.CONSORT],
            Pushes<GS2GC_038_050_OnDialogueAdd>().Select(static push => push.msg.objType));

        int Win() => Ask<GS2GC_038_007_RetGainConsort>(new GC2GS_038_007_ReqGainConsort(201)).errCode;
    }

    [Fact]
    public void Who_comes_without_a_courtship_brings_its_story_along()
    {
        var player = Begin();
        // She is added on the realm's side without any liking, yet the story from before she is
        // won must come too, and come first.
        player.Add(EItemType.CONSORT, 206, 1);
        Assert.Equal(
            [EDialogueNpcEnum.CONSORT_NO_HAVE, EDialogueNpcEnum.CONSORT],
            Pushes<GS2GC_038_050_OnDialogueAdd>().Where(static push => push.msg.objId == 206).Select(static push => push.msg.objType));
    }

    [Fact]
    public void Greetings_cost_end_with_their_last_line_whenever_that_is_confirmed_and_ten_are_kept()
    {
        var player = Begin();
        // Eleven talks at 500 each cost 5500, so this is enough for all of them.
        Realm.Obey(["give", "CURRENCY", "3", "6000"]);
        var grain = player.Has(ECurrency.FOOD);
        for (var talks = 0; talks < 11; talks++)
        {
            Heard.Clear();
            Assert.Equal(0, Greet());
            // A second greeting is refused while the first talk is still open.
            Assert.NotEqual(0, Greet());
            var talk = Pushes<GS2GC_017_052_OnDialogueAdd>().Single();
            Read(talk.msg.id, talk.nextHeadShow[0].id, asksForEnd: false);
            Assert.Equal(
                0,
                Ask<GS2GC_017_002_RetConfirmRespond>(new GC2GS_017_002_ReqConfirmRespond(talk.msg.id, talk.nextRespond[0].id)).errCode);
            // The end is asked for before the remaining lines are confirmed. The talk must then
            // close by itself at its last line, and close once.
            Read(talk.msg.id, Heard.OfType<GS2GC_017_050_OnDialogueAppend>().Single().nextHeadShow[0].id, asksForEnd: true);
            Assert.Single(Pushes<GS2GC_017_051_OnDialogueDel>());
        }
        Assert.Equal(grain - 11 * 500, player.Has(ECurrency.FOOD));
        var history = Ask<GS2GC_017_006_RetHistoryDialogueItem>(
            new GC2GS_017_006_ReqHistoryDialogueItem(EDialogueNpcEnum.HERO, 101)).historyProcessed;
        // Eleven talks were held and ten are kept, each with its five entries of lines and answer.
        Assert.Equal(Enumerable.Repeat(5, 10), history.Select(static talk => talk.processed.Count));

        int Greet() => Ask<GS2GC_017_012_RetDialogueEntryHero>(new GC2GS_017_012_ReqDialogueEntryHero(101)).errCode;
    }

    /// <summary>Ten talks, each with a paid answer, win the hero of a domain. Nobody else's hero can be won like that.</summary>
    [Fact]
    public void The_hero_of_a_domain_is_persuaded_by_talks()
    {
        const long Domain = 2, Theirs = 105, Nobodys = 104;
        var player = Begin();
        Realm.Obey(["give", "CURRENCY", "2", "90000"]);
        Realm.Obey(["give", "CURRENCY", "3", "90000"]);
        Realm.Obey(["give", "TRIBE", $"{Domain}", "1"]);
        for (var talks = 0; talks < 10; talks++)
        {
            // Checked before each of the ten talks, so he must not come before the tenth is over.
            Assert.Equal(0, player.Has(EItemType.HERO, Theirs));
            foreach (var hero in (long[])[Theirs, Nobodys])
            {
                Heard.Clear();
                Assert.Equal(0, Ask<GS2GC_017_013_RetDialogueEntryHeroNoHave>(new GC2GS_017_013_ReqDialogueEntryHeroNoHave(hero)).errCode);
                var talk = Pushes<GS2GC_017_052_OnDialogueAdd>().Single();
                Read(talk.msg.id, talk.nextHeadShow[0].id, asksForEnd: false);
                // The second answer is the paid one. Its result is not looked at, because what
                // counts is the gain shown below.
                Ask<GS2GC_017_002_RetConfirmRespond>(new GC2GS_017_002_ReqConfirmRespond(talk.msg.id, talk.nextRespond[1].id));
                Read(talk.msg.id, Heard.OfType<GS2GC_017_050_OnDialogueAppend>().Single().nextHeadShow[0].id, asksForEnd: true);
                var shown = Pushes<GS2GC_003_050_OnGainItemList>()
                    .SelectMany(static gain => gain.objItemList)
                    .Select(static one => (one.objId, one.subItemList[0].count));
                // A talk with the hero of the domain adds 10 to that domain, so ten talks make
                // 100. The other hero's talks show no gain at all.
                Assert.Equal(hero == Theirs ? [(Domain, 10)] : [], shown);
            }
        }
        Assert.Equal((1, 0), (player.Has(EItemType.HERO, Theirs), player.Has(EItemType.HERO, Nobodys)));
    }

    /// <summary>Confirms a line and those that follow it.</summary>
    void Read(long talk, long line, bool asksForEnd)
    {
        Ask<GS2GC_017_004_RetConfirmHeadShow>(new GC2GS_017_004_ReqConfirmHeadShow(talk, line, 0));
        if (asksForEnd)
            ZRGSClientListener.sendMsgByLog(new GC2GS_017_005_ReqDialogueComplete(talk));
        while (Realm.Tables.dialogRefCore.getDialogShow(line)!.next_show is [var next])
        {
            line = next;
            ZRGSClientListener.sendMsgByLog(new GC2GS_017_003_ReqConfirmShow(talk, next));
        }
    }

    Player Begin()
    {
        var player = Enter();
        // The story is there from the moment of entering, without an order to the realm.
        Assert.Contains(Ask<GS2GC_002_038_RetStepDialogue>(new GC2GS_002_038_ReqStepDialogue()).dialogueList, static story =>
            story.id == Story);
        return player;
    }
}
