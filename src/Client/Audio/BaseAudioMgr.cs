using System.Numerics;

namespace Client.Audio;

/// <summary>
/// Plays the sounds of the table: each from a pool, for as long as its row says, faded in and out. One background track
/// sounds at a time and goes on later where it was left. -1 stands for no sound. Times are real, whatever the speed of the game.
/// </summary>
public abstract class BaseAudioMgr
{
    public const long g_iInvalidAudioObjectID = -1;

    /// <summary>The track that plays where nothing else was played before: the city's.</summary>
    const long FirstTrack = 1003;

    const float LeastFade = 0.001f;

    /// <summary>Seconds within which equal sounds count as one: together they would only be louder.</summary>
    const double Chord = 0.05;

    readonly AudioPools _pools;
    readonly HashSet<long> _wanted = [];
    readonly Dictionary<long, AudioObject> _playing = [];
    readonly List<AudioObject> _fading = [];
    readonly Dictionary<long, double> _trackTimes = [], _begun = [];
    readonly Scope _clock = new();
    long _lastId = 1, _background = g_iInvalidAudioObjectID, _lastTrack = FirstTrack;

    protected BaseAudioMgr(string rootName)
    {
        _pools = new AudioPools(rootName);
        _clock.EveryFrame(EndSounds);
    }

    protected SceneObject Root => _pools.Parent;

    public long playClip(long resId) => playClip(resId, null, Vector3.Zero);

    public long playClip(long resId, SceneObject? parent, Vector3 position, bool isbgAudio = false) =>
        playClip(GRefdataCoreMgr.instance.audioMap.getRef(resId), parent, position, isbgAudio);

    /// <returns>What stops the sound, also while it is still loading.</returns>
    /// <param name="position">In the world; zero is the parent's own place.</param>
    /// <param name="isbgAudio">Goes on where the track was left.</param>
    public long playClip(AudioRefObj? row, SceneObject? parent, Vector3 position, bool isbgAudio = false)
    {
        // One that goes on for as long as somebody wants belongs to each of them.
        if (row == null || row.duration >= 0 && Time.Real - _begun.GetValueOrDefault(row.id, double.NegativeInfinity) < Chord)
            return g_iInvalidAudioObjectID;
        _begun[row.id] = Time.Real;
        var id = ++_lastId;
        _wanted.Add(id);
        Start(id, row, parent, position, isbgAudio);
        return id;
    }

    /// <summary>One of them, by chance.</summary>
    /// <param name="skin">The look of who makes the sound, which may have another one.</param>
    public long playOneShotClip(IReadOnlyList<long>? resIds, SceneObject? parent, Vector3 position, ZRSkinPropertyRefObj? skin = null)
    {
        if (resIds is not { Count: > 0 })
            return g_iInvalidAudioObjectID;
        var id = resIds[Random.Shared.Next(resIds.Count)];
        return playClip(skin?.getReplaceAudioID(id) ?? id, parent, position);
    }

    public void playShotClipWithList(IReadOnlyList<long>? resIds, SceneObject? parent, Vector3 position)
    {
        foreach (var id in resIds ?? [])
            playClip(id, parent, position);
    }

    public void stopClip(long id)
    {
        if (id == g_iInvalidAudioObjectID)
            return;
        _wanted.Remove(id);
        if (_playing.Remove(id, out var sound))
        {
            _begun.Remove(sound.Row.id);
            if (sound.Row.fade_out_time > LeastFade)
            {
                sound.FadeOut();
                _fading.Add(sound);
            }
            else
                GiveBack(sound);
        }
        _onStopClip(id);
    }

    /// <summary>Whether the sound plays: from its start until it is asked to stop.</summary>
    public bool isAudioPlaying(long id) => _playing.ContainsKey(id);

    /// <summary>The same, and also while it loads.</summary>
    public bool IsDueOrPlaying(long id) => _wanted.Contains(id) || isAudioPlaying(id);

    /// <summary>Stops the sounds at once, without fading.</summary>
    public void stopAudioWithAudioID(IEnumerable<long>? ids)
    {
        foreach (var id in ids ?? [])
        {
            _wanted.Remove(id);
            if (_playing.Remove(id, out var sound))
                GiveBack(sound);
        }
    }

    public void stopAllAudio()
    {
        stopAudioWithAudioID([.. _playing.Keys]);
        _wanted.Clear();
    }

    public virtual void discard()
    {
        stopAllAudio();
        _clock.End();
        _pools.discard();
    }

    /// <summary>Fades from the current track to another one.</summary>
    /// <param name="restart">From its beginning, not from where it was left.</param>
    public long playBackgroundMusic(long resId, bool restart = false)
    {
        if (_playing.GetValueOrDefault(_background) is { } current)
        {
            if (current.Row.id == resId)
                return _background;
            _lastTrack = current.Row.id;
            _trackTimes[_lastTrack] = current.Source?.Time ?? 0;
        }
        stopBackgroundMusic();
        // Between two places that share a track it only grows loud again.
        if (!restart && _fading.Find(sound => sound.Row.id == resId) is { } leaving)
        {
            _fading.Remove(leaving);
            leaving.FadeIn();
            leaving.End = double.PositiveInfinity;
            _playing[++_lastId] = leaving;
            return _background = _lastId;
        }
        return _background = playClip(resId, null, Vector3.Zero, isbgAudio: !restart);
    }

    public void stopBackgroundMusic()
    {
        stopClip(_background);
        _background = g_iInvalidAudioObjectID;
    }

    /// <summary>Whoever started a track ends it; the one before comes back, unless there is another one by now.</summary>
    public void stopCurAndPlayLastBackgroundMusic(long bgAudioObjId)
    {
        if (isCurBackgroundMusic(bgAudioObjId))
            playBackgroundMusic(_lastTrack);
    }

    public bool isCurBackgroundMusic(long bgAudioObjId) => bgAudioObjId != g_iInvalidAudioObjectID && bgAudioObjId == _background;
    public long getCurBGResId() => _playing.GetValueOrDefault(_background)?.Row.id ?? FirstTrack;

    public abstract void chgBgAudioValue(bool isUsingAudio, float value);
    public abstract void chgAudioValue(bool isUsingAudio, float value);

    public abstract MixerGroup? getAudioMixerGroup(int groupId);

    protected virtual void _onStopClip(long id) { }

    async void Start(long id, AudioRefObj row, SceneObject? parent, Vector3 position, bool isbgAudio)
    {
        SceneObject? copy;
        do
            copy = await _pools.Pop(row);
        // It went with the object that it sounded on.
        while (copy is { IsDestroyed: true });
        if (copy == null || !_wanted.Contains(id))
        {
            _wanted.Remove(id);
            _pools.pushBackItem(row.audio_index, copy);
            return;
        }
        copy.Transform.SetParent((parent.Exists() ? parent : Root).Transform, keepWorld: false);
        copy.Transform.LocalPosition = Vector3.Zero;
        if (position != Vector3.Zero)
            copy.Transform.Position = position;
        var sound = copy.AddMissingComponent<AudioObject>();
        sound.Play(
            row,
            getAudioMixerGroup(row.audio_group_id),
            isbgAudio ? _trackTimes.GetValueOrDefault(row.id) : 0,
            row.fade_in_time > LeastFade);
        var length = row.duration == 0 ? sound.Source?.Clip?.Length ?? -1 : row.duration / 1000f;
        sound.End = length >= 0 ? Time.Real + length : double.PositiveInfinity;
        _playing[id] = sound;
    }

    void EndSounds()
    {
        foreach (var (id, sound) in _playing)
            if (sound.End <= Time.Real)
                stopClip(id);
        for (var i = _fading.Count - 1; i >= 0; i--)
            if (_fading[i].End <= Time.Real)
            {
                GiveBack(_fading[i]);
                _fading.RemoveAt(i);
            }
    }

    void GiveBack(AudioObject sound)
    {
        sound.Stop();
        _pools.pushBackItem(sound.Row.audio_index, sound.Object);
    }
}
