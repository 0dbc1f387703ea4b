/*
 * Opens the two dialogue settings of the account, each through a factory taking its id.
 */
using Client.Features.Dialogues;

namespace Client.Login;

partial class AccountSettingMgr
{
    public DialogueIdSaver dialogueIdSaver => Open(static id => new DialogueIdSaver(id));
    public StageDialogueActorLocalSave stageDialogueActorLocalSave => Open(static id => new StageDialogueActorLocalSave(id));
}
