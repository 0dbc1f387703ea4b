/*
 * Row types for dialogues with characters: phrases, opening costs, stages, relationship steps, and
 * the effects, pauses and speed of the talk. EDialogueNpcEnum says which kind of character a row
 * is for. Two of the tables build their key from several columns, so a row can be found from those
 * values without a search.
 */
namespace Tables;

[Table("dialogue_phrase", Map = "dialoguePhraseRefCore")]
public sealed partial class DialoguePhraseRefObj
{
    [Key] public long id;
    [Text] public string key = "";
}

[Table("dlg_open_cost", Map = "dialogueOpenCostRefCore")]
public sealed partial class DialogueOpenCostRefObj
{
    [Key] public EDialogueNpcEnum npc_type;
    public CommonCostItem cost = new();
}

[Table("dlg_stage", Map = "dialogueStageRefCore")]
public sealed partial class DialogueStageRefObj
{
    [Key] public long id;
    public long stage_id;
    public EDialogueNpcEnum npc_type;
    [Text] public string dlg_stage_name = "";
}

[Table("dlg_stage_relationship", Map = "dialogueRelationRefCore")]
public sealed partial class DialogueRelationRefObj
{
    [Key] public long id;
    public EDialogueNpcEnum npc_type;
    public long npc_id;
    public List<PTBIntRange> range_list = [];
    [Ref("dlg_stage")] public List<long> stage_id_list = [];
    public List<DialogueRelationThings> stage_things_id_list = [];
}

[Table("stage_relationship", Map = "stageRelationShipRefCore")]
public sealed partial class StageRelationShipRefObj
{
    /// <summary>
    /// A plain column here; the key is _refId below.
    /// </summary>
    public long id;
    public long stage_thing_id;
    public EDialogueNpcEnum npc_type;
    [Text] public string dlg_stage_name = "";
    public long need_sensibility;
    public GSpriteIndex stage_icon = new();

    /// <summary>
    /// Type 2 with a need of 300 gives 2300. Keys of different types stay apart only while
    /// need_sensibility lies between 0 and 999.
    /// </summary>
    public long _refId => (long)npc_type * 1000 + need_sensibility;
}

[Table("stage_thing", Map = "stageThingRefCore")]
public sealed partial class StageThingRefObj
{
    public long id;
    public EDialogueNpcEnum npc_type;
    [Below(1000)] public long npc_id;
    public long stage_thing_id;
    [Text] public string stage_thing_name = "";
    [Ref("stage_thing_step")] public long stage_thing_step_id;

    public long _refId => KeyOf(npc_type, npc_id, stage_thing_id);

    /// <summary>
    /// Stage 2, type 3 and character 45 give 20000 + 3000 + 45 = 23045. The character has three
    /// digits, hence Below on npc_id, and the type has one, so its value has to be 0 to 9. Being
    /// static, it gives callers the key without a row, and _refId uses it too, so both stay in
    /// step.
    /// </summary>
    public static long KeyOf(EDialogueNpcEnum type, long npcId, long stage) => stage * 10000 + (long)type * 1000 + npcId;
}

[Table("stage_thing_step", Map = "stageThingStepRefCore")]
public sealed partial class StageThingStepRefObj
{
    [Key] public long id;
    public List<long> dlg_respond_list = [];
    public long dlg_show;
}

[Table("talk_effect", Map = "talkEffectRefCore")]
public sealed partial class TalkEffectRefObj
{
    [Key] public long id;
    public float time;
    public List<PlayerEffectSerializeInfo> client_effect_list = [];
}

[Table("talk_pause", List = "talkPauseTimeRefCore")]
public sealed partial class TalkPauseTimeRefObj
{
    [Key] public long id;
    public string punctuation = "";
    public float pause_tiem;
}

[Table("talk_speed", Map = "talkSpeedRefCore")]
public sealed partial class TalkSpeedRefObj
{
    [Key] public long id;
    public float talk_speed;
}
