/*
 * Checks that dialogue lines, answers, stage steps and the rows that open them name only what
 * exists, and that no line or step leads back to itself. Run first loads the tables and indexes
 * the lines and answers by id, as the checks look up both. Then it goes through the lines and
 * three tables, and before each one aims _report at its place in the authored files. Need and the
 * collector of Faults both speak through _report, so a fault lands on the line or row at hand.
 */
using System.Text.RegularExpressions;
using Client.Features.Dialogues;
using Engine;
using Protocol;
using Tables;

namespace Pack.Checks;

/// <summary>Follows every dialogue from line to line and through its answers, and looks after all that it names.</summary>
sealed partial class DialogueCheck(WorkTree tree, ICollection<Fault> faults)
{
    readonly GRefdataCoreMgr _tables = new();
    readonly List<DialogueLine> _lines = DialogueFile.All(tree);
    readonly Dictionary<long, DialogShowObj> _shows = [];
    readonly Dictionary<long, DialogRespondObj> _answers = [];
    /// <summary>
    /// Whoever adds a loop to Run must set this anew for each item, or faults will be told of the
    /// item before.
    /// </summary>
    Action<string> _report = static _ => { };

    public void Run()
    {
        var files = TableMaker.Files(tree);
        // What is wrong with the tables themselves has been told.
        using (Faults.Collect(static _ => { }))
            _tables.ReadAll(name => files.Contains(name) ? new TableFile(tree, files[name]).Bytes : null);
        // The first of two lines with one id is kept for lookups; the loop below still checks
        // both.
        foreach (var line in _lines)
            _ = line.Show != null ? _shows.TryAdd(line.Show.id, line.Show) : _answers.TryAdd(line.Answer!.id, line.Answer);
        // The lambda reads the field at each call. Passing _report itself would hold on to the
        // empty action it has now.
        using var collecting = Faults.Collect(text => _report(text));
        foreach (var line in _lines)
        {
            _report = text => faults.Add(new Fault(line.Text.File, line.Text.Line, text));
            CheckTags(line.Text.Texts);
            if (line.Show != null)
                Check(line.Show);
            else
                Check(line.Answer!);
        }
        foreach (var row in TableMaker.Rows(tree, "stage_thing_step"))
        {
            _report = text => faults.Add(new Fault(row.Place.File, row.Place.Number, text));
            if (long.TryParse(row.Cells["id"], out var id) && _tables.stageThingStepRefCore.getRef(id) is { } step)
                Check(step);
        }
        foreach (var row in TableMaker.Rows(tree, "plot_quests"))
        {
            _report = text => faults.Add(new Fault(row.Place.File, row.Place.Number, text));
            foreach (var column in (string[])["open_dialogue_id", "click_dialogue_id", "finish_dialogue_id"])
                Need(
                    !long.TryParse(row.Cells.GetValueOrDefault(column), out var id) || id == 0 || _shows.ContainsKey(id),
                    $"there is no line {id}");
        }
        foreach (var row in TableMaker.Rows(tree, "consort_yard_things"))
        {
            _report = text => faults.Add(new Fault(row.Place.File, row.Place.Number, text));
            if (long.TryParse(row.Cells["id"], out var id) && _tables.consortYardThingsRefCore.getRef(id) is { } quarrel)
                Need(
                    _shows.ContainsKey(quarrel.things_txt_dlg_id)
                        && quarrel.option_txt_dlg_respond_id_list.TrueForAll(_answers.ContainsKey),
                    "a line or an answer isn't there");
        }
    }

    void Check(DialogShowObj show)
    {
        Need(show.sender != EDialogueSenderEnum.NONE, $"'{show.Sender}' is none of SYS, SELF, NPC and ANSWER");
        // NoShow marks the end of a talk, so it needs no line.
        foreach (var next in show.next_show)
            Need(next == DialogShowObj.NoShow || _shows.ContainsKey(next), $"there is no line {next}");
        foreach (var actor in show.other_npc.OfType<DialogActor>())
            NeedFigure(actor.npcType, actor.npcId);
        foreach (var effect in show.start_talk_effect_list.Concat(show.end_talk_effect_list))
            Need(_tables.talkEffectRefCore.getRef(effect) != null, $"talk_effect has no row {effect}");
        // A speed below 1 names no row and passes.
        Need(show.talk_speed < 1 || _tables.talkSpeedRefCore.getRef(show.talk_speed) != null, $"talk_speed has no row {show.talk_speed}");
        // No backdrop is fine; one that is named needs both its bundle and the object in it.
        Need(
            show.dlg_bg is not { } backdrop || Bundle.Find(backdrop.assetPath)?.Has(backdrop.wndObjName) == true,
            $"there is no {show.DlgBg}");
        Need(!ComesBack(show.id, id => _shows.GetValueOrDefault(id)?.next_show ?? []), "the line follows itself without end");
    }

    void Check(DialogRespondObj answer)
    {
        // Only an answer whose end action holds a step is looked up here; one that opens a line is
        // checked next.
        Need(
            answer.end_action.Step is not { } step || _tables.stageThingStepRefCore.getRef(step) != null,
            $"there is no step for {answer.EndAction}");
        if (answer.end_action.dialogueEndActionEnum == EDialogueEndActionEnum.END_OPEN_DLG_SHOW)
            Need(
                long.TryParse(answer.end_action.endAction, out var last) && _shows.ContainsKey(last),
                $"there is no line for {answer.EndAction}");
        // Only bag items are looked up; other kinds of cost pass.
        foreach (var cost in answer.cost_item)
            Need(
                cost.item is not { itemType: EItemType.BAG_ITEM } item || _tables.bagItemCore.getRef(item.itemId) != null,
                $"there is no {cost}");
        ExpressionCheck.Read(answer.c_effect);
    }

    void Check(StageThingStepRefObj step)
    {
        // A step without a line may not have answers either: dlg_show 0 with an empty list passes,
        // with one answer it fails.
        Need(step.dlg_show > 0 ? _shows.ContainsKey(step.dlg_show) : step.dlg_respond_list.Count == 0, $"there is no line {step.dlg_show}");
        // Stricter than for answers elsewhere: here each must exist and also lead on to a step.
        foreach (var id in step.dlg_respond_list)
            Need(_answers.GetValueOrDefault(id)?.end_action.Step != null, $"there is no answer {id} that leads to a step");
        // With answers to choose from, at least one must cost nothing, so that a player who can't
        // pay still gets on.
        Need(
            step.dlg_respond_list.Count == 0 || step.dlg_respond_list.Exists(id => _answers.GetValueOrDefault(id)?.cost_item.Count == 0),
            "no answer is free");
        Need(!ComesBack(step.id, StepsAfter), "the step follows itself without end");
    }

    /// <summary>
    /// An answer that is missing or leads to no step gives 0, and a step without a row has none
    /// after it, so the search ends there.
    /// </summary>
    IEnumerable<long> StepsAfter(long step) =>
        (_tables.stageThingStepRefCore.getRef(step)?.dlg_respond_list ?? []).Select(id =>
            _answers.GetValueOrDefault(id)?.end_action.Step ?? 0);

    /// <summary>The same must happen in every language.</summary>
    void CheckTags(string[] texts)
    {
        // One list of effects for each language, in the order of the text; the same effects in
        // another order count as different.
        var tags = texts.Select(text => new TaggedSentence(text, _report).Effects.SelectMany(static tag => tag.Effects).ToList()).ToList();
        Need(tags.DistinctBy(static effects => string.Join(' ', effects)).Count() == 1, "the languages have different effects");
        // The first language stands for all, since a difference has just been reported. Slots are
        // checked in every language.
        tags[0].ForEach(CheckTag);
        foreach (var slot in texts.SelectMany(static text => Slot().Matches(text)).Select(static match => match.Groups[1].Value))
            Need(
                slot is "0" or "1" or "2" or "npc" or "cost" or "#self"
                    || Enum.TryParse<EDialoguePhraseEnum>(slot, ignoreCase: true, out _),
                $"nothing fills {{{slot}}}");
    }

    void CheckTag(PlayerEffectSerializeInfo effect)
    {
        ExpressionCheck.Read(effect);
        var info = effect.effect_info_str ?? "";
        // Text that is no number gives 0, which is then looked up like any other id.
        var id = long.TryParse(info, out var number) ? number : 0;
        // Relies on the order of the enum: a member put between these two is taken for one that
        // names a figure.
        if (effect.effect_type is >= EPlayerEffectType.C_DLG_CHAR and <= EPlayerEffectType.C_DLG_CHAR_QUIT)
            Need(DialogueEffects.FigureOf(_tables, info) != null, $"there is no figure for {effect}");
        // Kinds not listed here pass.
        Need(effect.effect_type switch
        {
            EPlayerEffectType.C_DLG_ENDING => Texts.Current.Find(info) != null,
            EPlayerEffectType.C_DLG_SPEED => _tables.talkSpeedRefCore.getRef(id) != null,
            EPlayerEffectType.C_DLG_ANIM_ONCE or EPlayerEffectType.C_DLG_ANIM_LOOP => _tables.talkEffectRefCore.getRef(id) != null,
            EPlayerEffectType.C_DLG_MUSIC_LOOP or EPlayerEffectType.C_DLG_SOUND or EPlayerEffectType.C_DLG_VOICE =>
                _tables.audioMap.getRef(id) != null,
            EPlayerEffectType.C_DLG_EFFECT => _tables.sfxRefCore.getRef(id) != null,
            _ => true,
        }, $"{effect} names what isn't there");
    }

    /// <summary>
    /// CONSORT_THING has just the ids 1 and 2; for other types the figure must be found and
    /// enabled.
    /// </summary>
    void NeedFigure(EDialogueNpcEnum type, long id) => Need(
        type == EDialogueNpcEnum.CONSORT_THING ? id is 1 or 2 : DialogueUtil.Find(_tables, type, id)?.Figure.enable() == true,
        $"there is no figure of {type} {id}");

    void Need(bool isFine, string fault)
    {
        if (!isFine)
            _report(fault);
    }

    static bool ComesBack(long start, Func<long, IEnumerable<long>> next)
    {
        var seen = new HashSet<long>();
        var open = new Stack<long>(next(start));
        // An id is followed only the first time it is seen, so a ring can't keep the search going.
        while (open.TryPop(out var id))
            if (seen.Add(id))
                next(id).ToList().ForEach(open.Push);
        return seen.Contains(start);
    }

    [GeneratedRegex(@"\{([^{}]*)\}")]
    private static partial Regex Slot();
}
