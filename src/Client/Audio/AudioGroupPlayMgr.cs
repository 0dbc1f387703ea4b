namespace Client.Audio;

/// <summary>Sounds that know of each other: of a group's sounds one may wait for the others, or end them.</summary>
public sealed class AudioGroupPlayMgr : PTBSingleton<AudioGroupPlayMgr>
{
    readonly List<(long Group, long Sound)> _playing = [];

    public long PlayClip(long resID, long groupId)
    {
        var id = PlayerAudioMgr.instance.playClip(resID);
        if (id != BaseAudioMgr.g_iInvalidAudioObjectID)
            _playing.Add((groupId, id));
        return id;
    }

    /// <returns>-1 if one of the group still sounds, or is about to.</returns>
    public long PlayClipIfNotPlaying(long resID, long groupId) =>
        _playing.Exists(one => one.Group == groupId && PlayerAudioMgr.instance.IsDueOrPlaying(one.Sound))
            ? BaseAudioMgr.g_iInvalidAudioObjectID : PlayClip(resID, groupId);

    public long PlayClipStopOther(long resID, long groupId)
    {
        StopGroup(groupId);
        return PlayClip(resID, groupId);
    }

    public void StopGroup(long groupId)
    {
        foreach (var (_, id) in _playing.FindAll(one => one.Group == groupId))
            StopClip(id);
    }

    public void StopClip(long audioInstanceId) => PlayerAudioMgr.instance.stopClip(audioInstanceId);

    public void onAudioStop(long audioInstanceId) => _playing.RemoveAll(one => one.Sound == audioInstanceId);
}
