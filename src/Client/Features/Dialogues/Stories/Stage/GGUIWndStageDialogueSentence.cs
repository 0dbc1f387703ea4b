namespace Client.Features.Dialogues;

[Binding("gui/game_gui.qpk", "stage_dialogue_sentence")]
public sealed class GGUIMonoStageDialogueSentence : _A_GGUI_BasicUIWndMono
{
    public Label txtDialogue;
    public ClipPlayer shakeAnim;
    public string shakeName = "";

    /// <summary>Heard while the narrator's words are typed; when the player has all shown at once.</summary>
    public long asideAudioId, asideSkipId;

    /// <summary>How clear it is once a newer one has come.</summary>
    public float readAlpha = 0.5f;
}

/// <summary>One sentence of a story's column.</summary>
[Window]
public sealed partial class GGUIWndStageDialogueSentence : _A_GGUI_SubWnd<GGUIMonoStageDialogueSentence>
{
    long _aside = BaseAudioMgr.g_iInvalidAudioObjectID;
    Scope? _shaking;

    TypingLabel Typing => field ??= new(this, wnd.txtDialogue);
    Group Veil => go.Get<Group>() ?? go.Add<Group>();

    /// <param name="showSpeed">In letters a second; 0 is the usual one.</param>
    public void setInfo(string str, float showSpeed, Action? onEnd, bool isSystem)
    {
        var text = Text(str);
        Hush();
        if (isSystem && wnd.asideAudioId > 0)
            _aside = PlayerAudioMgr.instance.playClip(wnd.asideAudioId);
        // It has the room of all its words from the first one on.
        var whole = new TaggedSentence(text, static _ => { }).Styled;
        go.Name = "newest";
        Veil.Alpha = 1;
        wnd.txtDialogue.Text = isSystem ? $"<i>{whole}</i>" : whole;
        rectTransform.SetHeight(wnd.txtDialogue.PreferredSize(rectTransform.Width).Y);
        Typing.Perform(text, showSpeed, () =>
        {
            Hush();
            onEnd?.Invoke();
        }, isItalic: isSystem);
    }

    /// <returns>False if nothing was being typed.</returns>
    public bool speedUpShowDialogue()
    {
        if (Typing.IsTyping && wnd.asideSkipId > 0)
            PlayerAudioMgr.instance.playClip(wnd.asideSkipId);
        return Typing.Finish();
    }

    public void changeSpeed(float speed) => Typing.setSpeed(speed);
    public void setPause() => Typing.setPause();
    public void setStart() => Typing.setStart();

    /// <param name="shakeTime">In milliseconds; 0 is the length of its clip.</param>
    public void playShake(long shakeTime, Action? onComplete = null)
    {
        _shaking?.End();
        var shaking = scope.Inner();
        _shaking = shaking;
        shaking.Run(async () =>
        {
            await shaking.Play(wnd.shakeAnim, wnd.shakeName, shakeTime / 1000f);
            wnd.shakeAnim.Rewind(wnd.shakeName);
            onComplete?.Invoke();
        });
    }

    public Task playMoveUp(float moveTime, float moveDisY)
    {
        go.Name = "read";
        Tween.Fade(Veil, wnd.readAlpha, moveTime).In(scope);
        return this.Rise(moveTime, moveDisY);
    }

    protected override void _onHideWnd()
    {
        Hush();
        wnd.shakeAnim.Rewind(wnd.shakeName);
    }

    void Hush()
    {
        if (PlayerAudioMgr.instance.IsDueOrPlaying(_aside))
            PlayerAudioMgr.instance.stopClip(_aside);
    }
}
