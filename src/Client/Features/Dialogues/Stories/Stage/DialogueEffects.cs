/*
 * Carries out the tags of sentences and the talk effects by handing each on to the story
 * component, its window, the audio manager, the figures or the UI effects. Story and Window are
 * null unless a story is being shown, so what goes through them does nothing outside one.
 * C_DLG_EFFECT, C_PLAY_DLG_SFX and C_PLAY_DLG_ANIMATION don't ask for a story. The tags for
 * figures share Move, which uses FigureOf to turn their text into a figure first.
 */
namespace Client.Features.Dialogues;

/// <summary>What the tags of sentences and the talk effects do. Most of it happens only while a story is played.</summary>
public static class DialogueEffects
{
    const string Wrong = "效果配置错误 - PlayerEffect_C_DLG_", Example = " example:PlayerEffect_C_DLG_", Given = "， Error Str: ";

    /// <summary>
    /// Looked up afresh at each use, so a tag that comes after the story has closed finds null.
    /// </summary>
    static PlayerStageDialogueComponent? Story => PlayerStageDialogueComponent.instance is { isShow: true } playing ? playing : null;
    static GGUIWndStageDialogue? Window => Story == null ? null : GGUIWndStageDialogue.instance;
    static StageDialogueActorMgr Actors => StageDialogueActorMgr.instance;
    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    /// <summary>Reads a 1 and the id of a hero, or a 2 and that of a consort.</summary>
    public static GActorIndex? FigureOf(GRefdataCoreMgr tables, string who) => who is not [('1' or '2') and var kind, .. var id] ? null
        : DialogueUtil.Find(tables, kind == '1' ? EDialogueNpcEnum.HERO : EDialogueNpcEnum.CONSORT, Number(id))?.Figure;

    /// <summary>
    /// Without a number nothing shakes: the window drops values below 1, though the sentence's own
    /// playShake would take 0 as the length of its clip.
    /// </summary>
    [Effect(BadNumber = $"{Wrong}SHAKE{Example}SHAKE:_m_shakeTime{Given}")]
    internal static void C_DLG_SHAKE(long milliseconds = 0) => Window?.playNowSentenceShake(milliseconds);

    [Effect(BadNumber = $"{Wrong}SPEED{Example}SPEED:_m_speedId{Given}")]
    internal static void C_DLG_SPEED(long speedId = 0) => Window?.setNowSentenceShowSpeed(speedId);

    [Effect(BadNumber = $"{Wrong}PAUSE{Example}PAUSE:_m_pauseTime{Given}")]
    internal static void C_DLG_PAUSE(long milliseconds = 0) => Window?.setNowSentencePause(milliseconds);

    [Effect(BadNumber = $"{Wrong}MUSIC_LOOP{Example}MUSIC_LOOP:_m_audioId{Given}")]
    internal static void C_DLG_MUSIC_LOOP(long audioId = 0)
    {
        // The music outlasts the sentence. The window notes what played when it was shown, and
        // puts that back when it is hidden.
        if (Story != null)
            PlayerAudioMgr.instance.playBackgroundMusic(audioId);
    }

    /// <summary>
    /// Without a story the right side isn't evaluated either, so no clip is stopped or started.
    /// </summary>
    [Effect(BadNumber = $"{Wrong}SOUND{Example}SOUND:_m_audioId{Given}")]
    internal static void C_DLG_SOUND(long audioId = 0) => Story?.soundId = Replace(Story.soundId, audioId);

    [Effect(BadNumber = $"{Wrong}VOICE{Example}VOICE:_m_voiceId{Given}")]
    internal static void C_DLG_VOICE(long audioId = 0) => Story?.voiceId = Replace(Story.voiceId, audioId);

    [Effect(BadNumber = $"{Wrong}ANIM_ONCE{Example}ANIM_ONCE:_m_animId{Given}")]
    internal static void C_DLG_ANIM_ONCE(long talkEffect = 0) =>
        Story?.showDlgLoopEffect(Tables.talkEffectRefCore.getRef(talkEffect), isLoop: false);

    [Effect(BadNumber = $"{Wrong}ANIM_LOOP{Example}ANIM_LOOP:_m_animId{Given}")]
    internal static void C_DLG_ANIM_LOOP(long talkEffect = 0) =>
        Story?.showDlgLoopEffect(Tables.talkEffectRefCore.getRef(talkEffect), isLoop: true);

    [Effect(BadNumber = $"{Wrong}EFFECT{Example}EFFECT:_m_effectId{Given}")]
    internal static void C_DLG_EFFECT(long sfxId = 0) => DialogueUISfxMgr.instance.playUISfx(sfxId);

    /// <summary>
    /// "1205" moves the hero with id 205, "2205" the consort with id 205.
    /// </summary>
    [Effect] internal static void C_DLG_CHAR(string who = "") => Move(who, Actors.moveStageDialogueActorCenter);
    [Effect] internal static void C_DLG_CHAR_L(string who = "") => Move(who, Actors.moveStageDialogueActorLeft);
    [Effect] internal static void C_DLG_CHAR_R(string who = "") => Move(who, Actors.moveStageDialogueActorRight);
    [Effect] internal static void C_DLG_CHAR_QUIT(string who = "") => Move(who, Actors.quitStageDialogueActor);
    [Effect] internal static void C_DLG_ENDING(string key = "") => Story?.ending = key == "" ? null : key;
    [Effect] internal static void C_PLAY_DLG_SFX(string sfxId = "") => DialogueUISfxMgr.instance.playUISfx(Number(sfxId));

    [Effect]
    internal static void C_PLAY_DLG_ANIMATION(string animatorId, string animName) =>
        AnimationRegisterCenter.instance.doAnimatorCrossFadePlay(Number(animatorId), animName);

    /// <summary>
    /// Text that is no number counts as 0, so "1abc" makes FigureOf look for a hero with id 0.
    /// </summary>
    static long Number(string text) => long.TryParse(text, out var number) ? number : 0;

    /// <summary>
    /// The first argument is what playClip returned earlier, the second the id of the audio. The
    /// result has to be stored again, or the next call couldn't stop this clip. Sound and voice are
    /// stored apart, so neither cuts off the other.
    /// </summary>
    static long Replace(long playing, long audioId)
    {
        if (PlayerAudioMgr.instance.IsDueOrPlaying(playing))
            PlayerAudioMgr.instance.stopClip(playing);
        return PlayerAudioMgr.instance.playClip(audioId);
    }

    static void Move(string who, Action<GActorIndex> move)
    {
        // Text that leads to no figure is passed over without an error.
        if (Story != null && FigureOf(Tables, who) is { } figure)
            move(figure);
    }
}
