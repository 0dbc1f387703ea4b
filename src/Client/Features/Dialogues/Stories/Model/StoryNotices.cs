namespace Client.Features.Dialogues;

/// <summary>Opens a story when the player has time for it. Of several heroes who come at once only the last tells his unasked.</summary>
public sealed class NoticeDealer_StageDialogueOpen(EDialogueNpcEnum npcEnum, long objId, long stageThing) : NodeNotice(() =>
    ZRUINoticeMgr.instance.Waiting.Any(static one => one is NoticeDealer_StageDialogueOpen) ? null
    : PlayerStageDialogueComponent.instance.Begin(npcEnum, objId, stageThing));

/// <summary>The same for the story that comes before a wedding, which no other takes the place of.</summary>
public sealed class NoticeDealer_ConsortStageDialogueOpen(EDialogueNpcEnum npcEnum, long objId, long stageThing)
    : NodeNotice(() => PlayerStageDialogueComponent.instance.Begin(npcEnum, objId, stageThing));
