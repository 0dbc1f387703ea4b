namespace Tables;

public sealed record DialogActor(EDialogueNpcEnum npcType, long npcId);

/// <summary>A line that somebody says. The properties that can be set are the columns of its table.</summary>
public sealed class DialogShowObj
{
    public const long NoShow = -1;

    public long Id { get; set; }
    public string? Sender { get; set; }
    public string? NpcType { get; set; }
    public long NpcId { get; set; }
    public string? OtherNpc { get; set; }
    public string? DlgBg { get; set; }
    public string? NextShow { get; set; }
    public string? ShowKey { get; set; }
    public bool IsIgnoreDlgBg { get; set; }
    public string? StartTalkEffectList { get; set; }
    public string? EndTalkEffectList { get; set; }
    public long TalkSpeed { get; set; }
    public bool IsContinueDlgBg { get; set; }

    public long id => Id;
    public string show_key => ShowKey ?? "";
    public EDialogueSenderEnum sender => Member<EDialogueSenderEnum>(Sender);

    /// <summary>Who is on the stage, as in "HERO:101;;CONSORT:203"; a place may be empty.</summary>
    public IReadOnlyList<DialogActor?> other_npc =>
        field ??= string.IsNullOrEmpty(OtherNpc) ? [] : [
            .. from entry in OtherNpc.Split(';')
            let parts = entry.Split(':')
            where parts.Length > 1 || string.IsNullOrWhiteSpace(entry)
            select parts.Length > 1
                ? new DialogActor(Member<EDialogueNpcEnum>(parts[0]), long.TryParse(parts[1], out var who) ? who : 0)
                : null,
        ];

    /// <summary>Of the first one on the stage, who is the speaker.</summary>
    public EDialogueNpcEnum npc_type => other_npc.OfType<DialogActor>().FirstOrDefault()?.npcType ?? EDialogueNpcEnum.NONE;
    public long npc_id => other_npc.OfType<DialogActor>().FirstOrDefault()?.npcId ?? 0;
    public bool hasSetDialogueTarget => npc_type != EDialogueNpcEnum.NONE && npc_id != 0;

    public CommonAssetPathInfo? dlg_bg => CommonAssetPathInfo.readFromStr(DlgBg);
    public bool is_ignore_dlg_bg => IsIgnoreDlgBg;
    public bool is_continue_dlg_bg => IsContinueDlgBg;
    public long talk_speed => TalkSpeed;
    public List<long> next_show => Ids(NextShow);
    public IReadOnlyList<long> start_talk_effect_list => field ??= Ids(StartTalkEffectList);
    public IReadOnlyList<long> end_talk_effect_list => field ??= Ids(EndTalkEffectList);

    /// <summary>Only the first of those that may follow decides it.</summary>
    public bool HasFollower => next_show is [not NoShow, ..];

    public long rollNextShowId() => next_show is { Count: > 0 } ids ? ids[Random.Shared.Next(ids.Count)] : NoShow;

    internal static T Member<T>(string? name)
        where T : struct, Enum => Enum.TryParse<T>(name?.Trim(), ignoreCase: true, out var member) ? member : default;

    /// <summary>What is no number is left out.</summary>
    static List<long> Ids(string? text) =>
        [.. (text ?? "").Split(';', ':').Where(static one => long.TryParse(one, out _)).Select(long.Parse)];
}
