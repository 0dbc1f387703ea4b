namespace Client.Features.Dialogues;

/// <summary>Types texts into a label of a window, one at a time, as long as that is seen and no clouds lie over it.</summary>
/// <param name="ownSpeed">In letters a second; 0 leaves it to the tables.</param>
public sealed class TypingLabel(Window owner, Label label, float ownSpeed = 0)
{
    const float UsualSpeed = 12;

    MonoTaskShowStopTextContent? _task;
    Scope? _typing;
    Func<string> _whole = static () => "";
    Action? _done;

    public bool IsTyping => _typing is { IsEnded: false };

    float Speed
    {
        get
        {
            if (ownSpeed > 0)
                return ownSpeed;
            if (GRefdataCoreMgr.instance.general?.hero_dialogue_show_speed is > 0 and var set)
                return set;
            return UsualSpeed;
        }
    }

    /// <param name="speed">0 is the usual one.</param>
    /// <param name="done">Doesn't come if the text is replaced or its window hidden before.</param>
    public void Type(string text, float speed = 0, Action? done = null) => Start(text, speed, static typed => typed, () => text, done);

    /// <summary>The same for a text with tags: its styles hold, and its effects happen where they stand.</summary>
    public void Perform(string text, float speed = 0, Action? done = null, bool isItalic = false)
    {
        var tags = StageDialogueEffectMgr.instance;
        var plain = tags.addEffect(text);
        Start(plain, speed, typed => Slant(tags.dealEffectByLength(typed, typed.Length)), () => Slant(tags.dealAllEffect(plain)), done);
        tags.dealEffectByLength("", 1);

        string Slant(string words) => isItalic ? $"<i>{words}</i>" : words;
    }

    /// <summary>Shows all at once.</summary>
    /// <returns>False if nothing was being typed.</returns>
    public bool Finish()
    {
        if (!IsTyping)
            return false;
        label.Text = _whole();
        End();
        return true;
    }

    public void setSpeed(float speed) => _task?.setSpeed(speed);
    public void setPause() => _task?.setPause();
    public void setStart() => _task?.setStart();

    void Start(string text, float speed, Func<string, string> dress, Func<string> whole, Action? done)
    {
        _typing?.End();
        var typing = owner.scope.Inner();
        _typing = typing;
        _whole = whole;
        _done = done;
        label.Text = "";
        var pace = speed > 0 ? speed : Speed;
        if (text == "")
            // The task would never tell of its end.
            typing.EveryFrame(End);
        else
            typing.Run(async () =>
            {
                await typing.Until(static () => !GUIAddSceneCloudBridge.instance.IsOver);
                _task = new(() => typing.IsEnded, 0, text, pace, typed => label.Text = dress(typed), static () => 0, End);
                KVMonoTaskMgr.instance.addMonoTask(_task);
            });
    }

    void End()
    {
        _typing?.End();
        _done?.Invoke();
    }
}
