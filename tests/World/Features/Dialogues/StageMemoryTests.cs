/*
 * Checks what the client remembers of dialogues between two runs: who stands where on the stage,
 * and which dialogues an account has watched. The cast is saved under a story id and read back
 * with init, and readPackage parses the text of such a record. The watched ids go through
 * DialogueIdSaver, one per account.
 */
using Client.Features.Dialogues;
using Tables;
using static Client.Features.Dialogues.EStageDialogueStanceEnum;

namespace Tests.Features.Dialogues;

public sealed class StageMemoryTests : ContentTest
{
    static readonly GActorIndex s_host = new(100, 101), s_guest = new(200, 202);

    static StageDialogueActorMgr Cast => StageDialogueActorMgr.instance;

    [Theory]
    [InlineData(LEFT, RIGHT)]
    [InlineData(RIGHT, LEFT)]
    [InlineData(CENTER, OUTRIGHT)]
    public void Who_stands_in_the_middle_makes_way_and_is_found_there_after_a_restart(
        EStageDialogueStanceEnum guestGoes,
        EStageDialogueStanceEnum hostGoes)
    {
        // The host takes the middle first, so the guest's arrival has to push him aside.
        Cast.setStageDialogueActorMove(s_host, OUTRIGHT, OUTRIGHT, CENTER);
        Cast.getStageDialogueActor(s_host)!.actorEnter();
        Cast.setStageDialogueActorMove(s_guest, OUTLEFT, OUTLEFT, guestGoes);
        Cast.saveLocal(7);
        // Clearing the cast and loading the settings anew stands for a restart, so init has just
        // the saved record to go by.
        Cast.clear();
        AccountSettingMgr.instance.init();

        Cast.init(7);

        // Asking for the break also resets it, which is why the same call gives true and then
        // false.
        Assert.Equal([(hostGoes, true, false), (guestGoes, true, false)],
            Cast.StageDialogueActorList.Select(static one => (one.getActorStanceNow(), one.isActorBreak(), one.isActorBreak())));
    }

    /// <summary>
    /// A record holds the story, the number of figures and the figures. Of two announced, a broken
    /// one is left out and one remains. With five announced and one present the whole record is
    /// refused.
    /// </summary>
    [Theory]
    [InlineData("7;0;", 0)]
    [InlineData("7;2;100:101,LEFT,OUTLEFT;broken;", 1)]
    [InlineData("7;5;100:101,LEFT,OUTLEFT;", null)]
    [InlineData("7", null)]
    public void A_record_keeps_the_figures_that_can_be_read(string text, int? figures) =>
        Assert.Equal(figures, StageDialogueActorSaveInfo.readPackage(text)?.stageDialogueActors.Count);

    [Fact]
    public void All_that_an_account_has_watched_is_kept_for_it_alone()
    {
        var saver = new DialogueIdSaver(31);
        for (var id = 1; id <= 12; id++)
            saver.addWatchDialogue(id);
        // A new saver for the same account has to read the ids back, since it shares nothing in
        // memory with the first.
        DialogueIdSaver again = new(31), other = new(32);
        again.init();
        other.init();
        Assert.Equal((true, false), (again.isDialogueWatched(12), other.isDialogueWatched(1)));
    }
}
