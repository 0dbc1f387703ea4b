/*
 * Supplies sample arguments for opening a story, all read from the first table row of a hero not
 * yet won, so that they fit together; without such a row they come from an empty one.
 */
namespace Client.Features.Dialogues;

/// <summary>The first story of a hero who is yet to be won.</summary>
public static class StorySamples
{
    static StageThingRefObj Stage =>
        GRefdataCoreMgr.instance.stageThingRefCore.makeNewAllRefList()
            .Find(static row => row is { npc_type: EDialogueNpcEnum.HERO_NO_HAVE, npc_id: > 0 })
        ?? new();

    [Sample("npcEnum")] internal static EDialogueNpcEnum Kind() => Stage.npc_type;
    [Sample("objId")] internal static long Teller() => Stage.npc_id;
    [Sample("stageDialogueId")] internal static long Story() => Stage.id;
    [Sample("stageThing")] internal static long Number() => Stage.stage_thing_id;
}
