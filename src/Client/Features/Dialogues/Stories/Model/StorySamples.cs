namespace Client.Features.Dialogues;

/// <summary>The first story that a hero tells.</summary>
public static class StorySamples
{
    static StageThingRefObj Stage => GRefdataCoreMgr.instance.stageThingRefCore.makeNewAllRefList().Find(static row => row.npc_type == EDialogueNpcEnum.HERO) ?? new();

    [Sample("npcEnum")] internal static EDialogueNpcEnum Kind() => Stage.npc_type;
    [Sample("objId")] internal static long Teller() => Stage.npc_id;
    [Sample("stageDialogueId")] internal static long Story() => Stage.id;
    [Sample("stageThing")] internal static long Number() => Stage.stage_thing_id;
}
