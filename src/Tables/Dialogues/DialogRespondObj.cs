namespace Tables;

/// <summary>An answer that the player may give. The properties that can be set are the columns of its table.</summary>
public sealed class DialogRespondObj
{
    public long Id { get; set; }
    public string? ShowKey { get; set; }
    public string? CEffect { get; set; }
    public string? CostItem { get; set; }
    public string? EndAction { get; set; }

    public long id => Id;
    public string show_key => ShowKey ?? "";
    public List<CommonCostItem> cost_item => string.IsNullOrEmpty(CostItem) ? [] : CommonCostItem.readList(CostItem);
    public PlayerEffectSerializeInfo? c_effect => PlayerEffectSerializeInfo.readEffect(CEffect);
    public DialogueRespondEndAction end_action => DialogueRespondEndAction.Read(EndAction);
}

/// <summary>What follows an answer, as in "END_OPEN_STAGE_THING_STEP:42".</summary>
public sealed record DialogueRespondEndAction(EDialogueEndActionEnum dialogueEndActionEnum, string? endAction)
{
    /// <summary>The step that it leads to; null for an action of another kind.</summary>
    public long? Step
    {
        get
        {
            if (dialogueEndActionEnum != EDialogueEndActionEnum.END_OPEN_STAGE_THING_STEP)
                return null;
            return long.TryParse(endAction, out var step) ? step : 0;
        }
    }

    public static DialogueRespondEndAction Read(string? text)
    {
        var parts = (text ?? "").Split(':');
        if (!Enum.TryParse<EDialogueEndActionEnum>(parts[0].Trim(), ignoreCase: true, out var action) && parts[0].Trim() != "")
            Faults.Report("解析字符串出错 ：" + text);
        return new(action, parts.ElementAtOrDefault(1));
    }
}
