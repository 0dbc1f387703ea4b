namespace Client.Features.Dialogues;

/// <summary>Opens a story when the player has time for it, and is done when its window has gone.</summary>
public class NoticeDealer_StageDialogueOpen(EDialogueNpcEnum npcEnum, long objId, long stageThing) : _AZRUINoticeDealer
{
    public void setNotice(EDialogueNpcEnum type, long id, long thing) => (npcEnum, objId, stageThing) = (type, id, thing);

    public override void showNotice()
    {
        StageDialogueNoticeMgr.instance.onNoticeDeal(this);
        PlayerStageDialogueComponent.instance.showStageDialogue(npcEnum, objId, stageThing, setDealerDone);
    }
}

/// <summary>The same for the story that comes before a wedding, which no other takes the place of.</summary>
public sealed class NoticeDealer_ConsortStageDialogueOpen(EDialogueNpcEnum npcEnum, long objId, long stageThing) : NoticeDealer_StageDialogueOpen(npcEnum, objId, stageThing);

/// <summary>Of several heroes who come at once only the last tells his story unasked.</summary>
public sealed class StageDialogueNoticeMgr : PTBSingleton<StageDialogueNoticeMgr>
{
    NoticeDealer_StageDialogueOpen? _waiting;

    /// <summary>Of the login in which it was queued: the next one has forgotten all notices.</summary>
    Scope? _login;

    public void addNotice(EDialogueNpcEnum npcEnum, long objId, long stageThing)
    {
        if (_waiting != null && _login is { IsEnded: false })
        {
            _waiting.setNotice(npcEnum, objId, stageThing);
            return;
        }
        (_waiting, _login) = (new(npcEnum, objId, stageThing), PlayerStageDialogueComponent.instance.scope);
        ZRUINoticeMgr.instance.addDealer(_waiting);
    }

    public void onNoticeDeal(NoticeDealer_StageDialogueOpen notice) => _waiting = notice == _waiting ? null : _waiting;
}
