/*
 * Answers two requests for lists of dialogues straight from the player's DialogueFile, without
 * changing it; GreetingRules and StoryRules have handlers for the same two requests.
 */
namespace Realm.Features.Dialogues;

/// <summary>The talks that wait for the player.</summary>
static class DialogueRules
{
    internal sealed class DialogueFile
    {
        public List<Common_DialogueMsg> Open = [], OnStage = [];
    }

    [Handles]
    internal static GS2GC_002_012_RetDialogueIdList Open(GC2GS_002_012_ReqDialogueIdList request, Player player) =>
        new(player.Get<DialogueFile>().Open);

    [Handles]
    internal static GS2GC_002_038_RetStepDialogue OnStage(GC2GS_002_038_ReqStepDialogue request, Player player) =>
        new(player.Get<DialogueFile>().OnStage);
}
