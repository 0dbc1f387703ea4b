/*
 * Plays stories in the stage window from the title card to the ending, with the realm answering.
 * Begin prepares the tables, enters a player, has the realm give a story and opens it, while Open
 * and Close leave the window and come back to it. Each line that is shown adds its id to _said,
 * which the tests compare with the expected order. Stories holds the state of the story and Window
 * shows it, so a step is always taken from the window's current line.
 */
using Client.Features.Dialogues;
using Client.Features.Tribes;
using Engine;
using Protocol;
using Tables;

namespace Tests.Features.Dialogues;

public sealed class StoryTests : PlayerTest
{
    const long Story = 14102, First = 31102100;

    readonly List<long> _said = [];
    bool _isDone;

    static PlayerStageDialogueComponent Stories => Me.stageDialogueComp;
    static GGUIWndStageDialogue Window => GGUIWndStageDialogue.instance;

    /// <summary>
    /// The window is left after two steps. When it opens again it starts at First + 1 and not at
    /// the beginning.
    /// </summary>
    [Fact]
    public void A_story_that_was_left_goes_on_from_its_last_line_and_through_its_answers()
    {
        Begin();
        Stories.showNextStageDialogue(Window.DialogueSentenceNow);
        Stories.showNextStageDialogue(Window.DialogueSentenceNow);
        Close();
        // Emptied while the window is closed, so that the list holds what the second visit shows.
        _said.Clear();

        Open();
        RunToAnswers();

        Assert.Equal([First + 1, First + 2, First + 3], _said);
        Assert.Equal(2, Stories.getStageDialogueRespond()!.Count);
    }

    [Fact]
    public void The_typing_waits_at_the_word_where_somebody_walks_in()
    {
        // The italic mark is closed although the sentence goes on: half-typed text is always shown
        // with whole marks.
        const string Before = "<i>Hooves in the street, </i>";
        Begin(hero: 105);
        for (var line = 0; line < 2; line++)
        {
            // A step taken while a line is still being typed would not count as reading it to the
            // end, so each line is awaited.
            Until(() => Window.wnd.onDialogueSentenceEndShow[0].Active);
            Stories.showNextStageDialogue(Window.DialogueSentenceNow);
        }
        Until(() => Typed() == Before);
        var stopped = Time.Real;

        Until(() => Typed() != Before);

        // The typing rests as long as the newcomer walks, which is moveTime. The half second is
        // room for the frames around it.
        Assert.InRange(Time.Real - stopped, Window.wnd.moveTime, Window.wnd.moveTime + 0.5);
        Assert.Equal([EStageDialogueStanceEnum.RIGHT, EStageDialogueStanceEnum.LEFT],
            StageDialogueActorMgr.instance.StageDialogueActorList.Select(static one => one.getActorStanceNow()));

        static string Typed() => Window.go!.FindInChildren("newest")?.Get<GGUIMonoStageDialogueSentence>()!.txtDialogue.Text ?? "";
    }

    [Fact]
    public void A_story_that_was_skipped_can_be_watched_to_its_end()
    {
        Begin();
        Stories.reqDialogueAkeyEnd(Story);
        Until(() => !Stories.isShow);
        Close();

        Open();
        RunToAnswers();
        // The skip has chosen an answer and put it into the history, so the replay has to press
        // that same one.
        var given = Stories.getStageDialogueInfo(Story)!.getHistoryDialogue().Single(static line => line.Type == EDialogueItemEnum.RESPOND);
        Stories.clickStageDialogueRespond(given);
        while (Stories.isShow)
            Stories.showNextStageDialogue(Window.DialogueSentenceNow);

        Assert.True(GGUIWndStageDialogueEnd.instance.isShow);
        // The skip has paid the letter, and watching the story afterwards must not pay a second
        // one.
        Assert.Equal(1, Me.bagComp.GetItemCount(2021));
    }

    [Fact]
    public void A_refused_step_closes_the_window_and_does_not_end_the_story()
    {
        Begin();
        // The story stands at its first line, so the realm refuses to end it. The client has to
        // leave by itself, and the story still counts as not ended.
        ZRGSClientListener.sendMsgByLog(new GC2GS_038_006_ReqDialogueEnd(Story));
        UntilLeft();
        Assert.Equal((false, 1), (Stories.isShow, Stories.getHeroStageUnEndCount(102)));
    }

    [Fact]
    public void Its_title_card_does_not_stay_behind_a_talk()
    {
        Begin();
        Close();
        // Only the title card is opened here, not the story, so the greeting that follows finds it
        // on the screen.
        Announce();
        new GQueueAddNodeTribeHeroGreet(Me.heroComp.getHeroInfo(101)!).Open();
        Assert.True(GGUIWndStageDialogueStart.instance.scope.IsEnded);
    }

    [Fact]
    public void After_a_reset_it_begins_anew()
    {
        Begin();
        Stories.showNextStageDialogue(Window.DialogueSentenceNow);
        Assert.Equal(Story, Stories.resetDialogue());
        // The reset above is the client's. The realm is told separately, and its answer brings the
        // first line for the second time.
        Realm.Obey(["retell"]);
        Until(() => _said.Count == 3);
        Assert.Equal([First, First + 1, First], _said);
    }

    [Fact]
    public void A_talk_effect_that_starts_itself_is_stopped()
    {
        Begin();
        // Row 9 starts row 9, once and as a loop, which would go on without end. Both starts must
        // be logged and left out, while the ending in the same list still takes effect.
        var row = new TalkEffectRefObj
        {
            id = 9,
            client_effect_list = PlayerEffectSerializeInfo.readEffectList("C_DLG_ANIM_ONCE:9;C_DLG_ANIM_LOOP:9;C_DLG_ENDING:#end")!,
        };
        // The row has to be in the table, because its effects look it up by id.
        GRefdataCoreMgr.instance.talkEffectRefCore.addRef(row);
        Assert.Equal(2, Logged(() => Stories.showDlgLoopEffect(row, isLoop: false)).Count(static line => line.Contains("starts itself")));
        Assert.Equal("#end", Stories.ending);
    }

    [Fact]
    public void A_consort_who_comes_has_all_her_stages_at_once()
    {
        Enter(level: 1);
        // Before she comes there is one stage, and its Id is 0. Afterwards both stages have a real
        // one.
        Assert.Equal([false], Stories.getConsorotStageInfos(201).Select(static stage => stage.Id != 0));
        Realm.Obey(["give", "CONSORT", "201", "1"]);
        Until(() => Stories.getConsorotStageInfos(201) is [{ Id: not 0 }, { Id: not 0 }]);
    }

    [Fact]
    public void An_affair_names_its_tribe_and_is_done_after_its_last_line()
    {
        var tables = GRefdataCoreMgr.instance;
        var window = GGUIWndDialogue_OneWithTribe.instance;
        var tribe = tables.tribeRefCore.makeNewAllRefList()[0];
        Prepare();
        _ = Task.WhenAll(window.load(), window.showWnd());
        // The name of the tribe goes into {0} in its translated form, and the marks around it
        // stay.
        window.setInfo(tribe.id, new() { dialogue_key = "<b>{0}</b> calls" }, () => _isDone = true);
        Until(() => window.wnd.txtDialogue.Text == $"<b>{TextTranslate.instance.getLanguage(tribe.tribe_name)}</b> calls");
        Assert.False(_isDone);
        // Without a line there is nothing to wait for, so the callback runs before setInfo
        // returns.
        window.setInfo(tribe.id, null, () => _isDone = true);
        Assert.True(_isDone);
    }

    void Prepare()
    {
        DialogSqlite.instance.initDB();
        GGUILanguageSqlite.instance.initDB();
        var ready = GameResCore.instance.init();
        Until(() => ready.IsCompleted && GGUILanguageSqlite.instance.IsOpen);
    }

    void Begin(long hero = 102)
    {
        Prepare();
        Enter(level: 1);
        // Stories belongs to the player, so the handler can be attached after entering, and must
        // be before the first line is shown.
        Stories.onShowDialogueSentence += line => _said.Add(line.Id);
        Realm.Obey(["story", "HERO", $"{hero}", "1"]);
        Until(() => Stories.getHeroStageUnEndCount(hero) == 1);
        Open(hero);
    }

    void Open(long hero = 102)
    {
        // The count is taken first because _said may hold lines of an earlier visit. The method
        // returns once a new one is added.
        var count = _said.Count;
        Announce(hero);
        // The title card is closed by hand, so that the tests need not sit through it.
        GUIAddSceneStageDialogue.instance.hideStageDialogueStart();
        GUIAddSceneStageDialogue.instance.showStageDialogue();
        Until(() => _said.Count > count);
    }

    void Announce(long hero = 102)
    {
        Stories.Begin(EDialogueNpcEnum.HERO, hero, 1)!.Open();
        Until(static () => !GGUIWndStageDialogueStart.instance.scope.IsEnded);
    }

    void RunToAnswers()
    {
        Window.speedToShowRespond();
        Until(() => Window.wnd.onDialogueRespondShow[0].Active);
    }

    void Close()
    {
        ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodeStageDialogue));
        UntilLeft();
    }

    /// <summary>
    /// Closing is not instant, and a window opened before the old node is gone would meet it in the
    /// queue.
    /// </summary>
    void UntilLeft() => Until(static () => !ZRGUIQueueMgr.instance.Nodes.Any(static node => node is GQueueAddNodeStageDialogue));
}
