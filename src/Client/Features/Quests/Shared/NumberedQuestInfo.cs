namespace Client.Features.Quests;

/// <summary>The current quest of a line, the same object from quest to quest.</summary>
public abstract class NumberedQuestInfo<T> : QuestInfo where T : NumberedQuest
{
    public T? refObj { get; protected set; }
    public override long Id => refObj?.id ?? 0;

    protected override QuestTerms? Terms =>
        refObj is { } row
            ? new(
                row.name, row.desc, row.desc_args, row.process_cur_num, row.process_max_num, row.finish_condition, row.item_list, row.go_to)
            : null;

    public string getQuestsDesc() => refObj == null ? "" : $"{refObj.number_id}. {desc}";
}
