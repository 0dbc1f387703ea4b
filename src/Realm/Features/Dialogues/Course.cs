namespace Realm.Features.Dialogues;

/// <summary>
/// The way that a player has gone through a dialogue. Each of its steps begins with one line, which the client follows up
/// by itself, and ends with the answers that lead to other steps.
/// </summary>
sealed class Course
{
    [Reason] public const int OutOfTurn = 13101, NotOnOffer = 13102;

    /// <summary>More than any dialogue has lines; tables that are patched may lead in a circle.</summary>
    const int Longest = 1000;

    public Common_DialogueMsg Msg = new();
    public long Step;
    public List<Common_DialogueItemInfo> Lines = [];
    public List<Common_DialoguePhrase> Phrases = [];

    /// <summary>What paid answers have added to it, in points of liking.</summary>
    public int Warmth;

    public static Course Begin(Player player, long id, EDialogueNpcEnum type, long npcId, StageThingRefObj row) =>
        new() { Msg = new(id, type, npcId, row.stage_thing_id, player.Clock.NowMs, false), Step = row.stage_thing_step_id };

    /// <summary>The first line of its step has been shown.</summary>
    public bool HasBegunStep() => LastLine() != null;

    public List<Common_DialogueItemInfo> Heads(GRefdataCoreMgr tables) =>
        StepOf(tables).dlg_show is > 0 and var first ? [Item(EDialogueItemEnum.SHOW, first)] : [];

    public List<Common_DialogueItemInfo> Answers(GRefdataCoreMgr tables) =>
        StepOf(tables).dlg_respond_list.ConvertAll(static id => Item(EDialogueItemEnum.RESPOND, id));

    public bool IsOver(GRefdataCoreMgr tables) => IsThrough(tables) && StepOf(tables).dlg_respond_list.Count == 0;

    /// <summary>A line that is confirmed again, as after resuming, counts once.</summary>
    public void Confirm(GRefdataCoreMgr tables, long line)
    {
        if (LastLine() == line)
            return;
        Refusal.Unless(line > 0 && Next(tables).Contains(line), OutOfTurn);
        Lines.Add(Item(EDialogueItemEnum.SHOW, line));
    }

    /// <summary>Takes its cost and goes to the step that it leads to.</summary>
    /// <returns>Whether it has cost anything.</returns>
    public bool Answer(Player player, long id)
    {
        Refusal.Unless(IsThrough(player.Tables) && StepOf(player.Tables).dlg_respond_list.Contains(id), NotOnOffer);
        var answer = player.Tables.dialogRefCore.getDialogRespond(id) ?? throw new Refusal(NotOnOffer);
        player.Pay(answer.cost_item);
        Lines.Add(Item(EDialogueItemEnum.RESPOND, id));
        Step = answer.end_action.Step ?? 0;
        return answer.cost_item.Count > 0;
    }

    /// <summary>Goes to the end by free answers, so that it can be watched again.</summary>
    public void Skip(Player player)
    {
        var tables = player.Tables;
        while (!IsOver(tables))
        {
            Refusal.Unless(Lines.Count < Longest);
            if (IsThrough(tables))
                Answer(player, StepOf(tables).dlg_respond_list.Find(id => tables.dialogRefCore.getDialogRespond(id)?.cost_item.Count == 0));
            else
                Lines.Add(Item(EDialogueItemEnum.SHOW, Next(tables)[0]));
        }
    }

    static Common_DialogueItemInfo Item(EDialogueItemEnum type, long id) => new((int)type, id, [], new());

    long? LastLine() => Lines is [.., { type: (int)EDialogueItemEnum.SHOW } last] ? last.id : null;

    /// <summary>The row of the present step. One that has left the tables is empty, which ends the dialogue.</summary>
    StageThingStepRefObj StepOf(GRefdataCoreMgr tables) => tables.stageThingStepRefCore.getRef(Step) ?? new();

    List<long> Next(GRefdataCoreMgr tables) =>
        LastLine() is { } last ? tables.dialogRefCore.getDialogShow(last)?.next_show ?? [] : [StepOf(tables).dlg_show];

    /// <summary>The last line of the step has been shown, and an answer comes next.</summary>
    bool IsThrough(GRefdataCoreMgr tables) => Next(tables) is var next && (next.Count == 0 || next.Exists(static id => id <= 0));
}
