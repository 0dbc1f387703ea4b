/*
 * Puts the figures and the backdrop of a dialogue line in place and reports when both are ready.
 * _showDialogueActor starts the player's figure and the others without waiting in between, and
 * counts their callbacks. _showBgAllActor picks the figures and backdrop from the row, and
 * _showBgAndNpc notes that backdrop in BgAssetNow, from which later lines may carry it on.
 * BindStage has to run first, as it makes both bodies from the template.
 */
namespace Client.Features.Dialogues;

// Who stands there, and before what.
partial class _AGGUIWndDialogue<T>
{
    GGUIWndCommonBodyTdShow? _playerBody;

    /// <summary>Of all but the player; null in a template without one.</summary>
    protected GGUIWndCommonBodyTdShow? Stage { get; private set; }

    protected CommonAssetPathInfo? BgAssetNow { get; private set; }

    /// <summary>Notes the backdrop of a window that has put it up itself.</summary>
    protected void _setBgAssetNow(CommonAssetPathInfo? propAsset) => BgAssetNow = propAsset;

    /// <summary>Somebody's own backdrop, or the present one if they have none.</summary>
    protected CommonAssetPathInfo? _getNpcBg(EDialogueNpcEnum npcType, long npcId) =>
        DialogueUtil.Find(npcType, npcId)?.Backdrop is { enable: true } own ? own : BgAssetNow;

    protected static GActorIndex? _getNpcActorIndex(EDialogueNpcEnum npcType, long npcId) => DialogueUtil.Find(npcType, npcId)?.Figure;

    protected virtual void _showBgAndNpc(List<GActorIndex> actorIndexList, CommonAssetPathInfo? propAsset, Action? onAllDone)
    {
        BgAssetNow = propAsset;
        if (Stage == null)
            onAllDone?.Invoke();
        else
            Stage.showWnd(actorIndexList, propAsset, onAllDone);
    }

    void BindStage()
    {
        _playerBody = wnd.monoPlayerTdShow is { } own ? new(own) : null;
        Stage = wnd.monoTdShow is { } others ? new(others) : null;
    }

    void _showDialogueActor(DialogShowObj row, bool needShowPlayer, Action onAllDone)
    {
        // Counted before either call, because a missing body calls Step at once. With the player
        // it goes 2, 1, 0 and the second callback ends it; without, the first does.
        var steps = needShowPlayer ? 2 : 1;
        if (needShowPlayer)
            _showPlayerBody(Step);
        else
            _ = _playerBody?.hideWnd();
        _showBgAllActor(row, Step);

        void Step()
        {
            if (--steps == 0)
                onAllDone();
        }
    }

    void _showPlayerBody(Action? onAllDone)
    {
        var player = ZRPlayer.instance.playerInfo;
        if (_playerBody == null)
            onAllDone?.Invoke();
        else
            _playerBody.showWnd(player[EPlayerParam.FASHIONID], player[EPlayerParam.PLAYER_CHAR_ID], onAllDone);
    }

    void _showBgAllActor(DialogShowObj row, Action onAllDone)
    {
        // Empty slots and people without a figure drop out, so the list can be shorter than
        // other_npc, or empty.
        var actors = row.other_npc
            .Select(static one => one == null ? null : _getNpcActorIndex(one.npcType, one.npcId))
            .OfType<GActorIndex>()
            .ToList();
        // The first that is there wins: the row's own backdrop, the present one if the row
        // continues it, then the speaker's. Ignoring yields null, which the base _showBgAndNpc
        // also stores, so a continuing line after it finds nothing to carry on.
        var backdrop = row.is_ignore_dlg_bg
            ? null
            : row.dlg_bg ?? (row.is_continue_dlg_bg ? BgAssetNow : null) ?? _getNpcBg(row.npc_type, row.npc_id);
        _showBgAndNpc(actors, backdrop, onAllDone);
    }
}
