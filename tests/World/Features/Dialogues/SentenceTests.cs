/*
 * Checks how the text of a dialogue gets from its table row to the screen. TaggedSentence takes
 * the effect tags out of a text and reports faults to the callback it is given, phrases and the
 * player's name are filled in, rows are parsed, and TypingLabel types the result. The tests look
 * at each step by itself, and the constructor opens the tables that they read.
 */
using Client.Features.Dialogues;
using Engine;
using Protocol;
using Tables;

namespace Tests.Features.Dialogues;

public sealed class SentenceTests : ContentTest
{
    public SentenceTests()
    {
        DialogSqlite.instance.initDB();
        GGUILanguageSqlite.instance.initDB();
        // The language table opens in the background, and texts read before that would not be
        // translated.
        Until(() => GGUILanguageSqlite.instance.IsOpen);
    }

    /// <summary>
    /// The number counts the letters seen, not the marks. In the second case Plain is "abcd", three
    /// letters are "abc", and the closed bold mark is put back around "ab". A closing mark without
    /// an opening one is dropped, and a "&lt;" that starts no tag stays as text.
    /// </summary>
    [Theory]
    [InlineData("<b>ab</b>cd", 1, "<b>a</b>")]
    [InlineData("<b>ab</b>cd", 3, "<b>ab</b>c")]
    [InlineData("a<b><i>b</i></b>c", 3, "a<b><i>b</i></b>c")]
    [InlineData("<color:255:0:0>ab</color>", 1, "<color=#FF0000FF>a</color>")]
    [InlineData("a</b><pause:5>b", 2, "ab")]
    [InlineData("1 < 2 <b>so</b>", 7, "1 < 2 <b>s</b>")]
    public void A_sentence_that_is_half_typed_has_whole_marks_and_no_tags(string text, int typed, string seen)
    {
        // With Assert.Fail as the callback, a reported fault fails the test.
        var sentence = new TaggedSentence(text, Assert.Fail);
        Assert.Equal(seen, sentence.Dress(sentence.Plain[..typed], typed));
    }

    [Theory]
    [InlineData("a<shout>b", "对话文字效果shout配置错误")]
    [InlineData("a<shout:1>b", "C_DLG_SHOUT:1 error!")]
    [InlineData("a<color:1:x>b", "对话文字效果<color:255:0:0> 内，rgb颜色配置错误")]
    public void A_wrong_tag_is_told_and_not_shown(string text, string fault) =>
        Assert.Equal(("ab", fault), (new TaggedSentence(text, Calls.Add).Plain, Calls.Single()));

    [Fact]
    public void The_name_of_a_player_does_nothing()
    {
        // The name looks like a tag. It must come out escaped, leaving the pause as the one effect
        // of the sentence.
        CoreReaders.instance.PlayerName = static () => "<shake:9>";
        var sentence = new TaggedSentence(TextTranslate.instance.getLanguage("I am {#self}.<pause:1>"), Assert.Fail);
        Assert.Equal(EPlayerEffectType.C_DLG_PAUSE, sentence.Effects.Single().Effects.Single().effect_type);
        Assert.Equal($"I am {TextMarks.Escape("<shake:9>")}.", sentence.Plain);
    }

    [Fact]
    public void The_phrases_of_a_line_go_before_those_of_its_talk_and_leave_them_alone()
    {
        List<Common_DialoguePhrase> shared = [new((int)EDialoguePhraseEnum.CALL, 31201), new((int)EDialoguePhraseEnum.THING, 31304)];
        // Both lists have a phrase for {call}. The line's own 31202 wins over the shared 31201,
        // and the shared entry must keep its id because other lines use it too.
        var text = DialogueUtil.parseDialoguePhrase(
            "Ann", "{npc}: {call}, {THING} for {cost}", shared, [new(shared[0].type, 31202)], new(EItemType.CURRENCY, 3, 1));
        Assert.Equal(("Ann: Your Busyness, half a boat for Grain", 31201), (text, shared[0].id));
    }

    [Fact]
    public void A_missing_line_is_none_and_a_missing_answer_is_blank()
    {
        var rows = GRefdataCoreMgr.instance.dialogRefCore;
        Assert.Same(rows.getDialogShow(1), rows.getDialogShow(1));
        // Row 99 does not exist: a line is then null, an answer is an object with id 0.
        Assert.Equal((null, 0), (rows.getDialogShow(99), rows.getDialogRespond(99)!.id));
        Assert.EndsWith(
            "对话ShowId找不到：99",
            Logged(static () => Assert.Equal("数据错误", new DialogueSentence(EDialogueItemEnum.SHOW, 99).Show_Text)).Single());
    }

    [Fact]
    public void An_empty_place_on_the_stage_stays_and_a_broken_one_goes()
    {
        // The blank place becomes null and keeps its position, "HERO" without an id is dropped,
        // and "hero:5" is read in spite of its small letters.
        var row = new DialogShowObj { OtherNpc = " ;HERO;hero:5", NextShow = "-1;12:13" };
        Assert.Equal([null, new(EDialogueNpcEnum.HERO, 5)], row.other_npc);
        Assert.Equal((5, 3, false), (row.npc_id, row.next_show.Count, row.HasFollower));
    }

    /// <summary>
    /// Both longer texts have thirty characters, which take one second. The full stops account for
    /// the other 0.35 seconds, and a text without letters must still report its end.
    /// </summary>
    [Theory]
    [InlineData("<pause:1>", 0)]
    [InlineData("thirty letters take one second", 1)]
    [InlineData("ten marks. And twenty letters.", 1.35)]
    public void Typing_takes_its_time_and_ends_also_without_letters(string text, double seconds)
    {
        var box = new GGUIWndDialogueAside(new("gui/game_gui.qpk", "dialogue_aside"), UILayers.instance.Root(EKVUIWndLayer.NORMAL));
        _ = Task.WhenAll(box.load(), box.showWnd());
        var start = Time.Real;
        new TypingLabel(box, box.wnd.txtDialogue).Perform(text, done: Call("typed"));
        Until(() => Calls.Contains("typed"));
        Assert.InRange(Time.Real - start, seconds, seconds + 0.1);
    }
}
