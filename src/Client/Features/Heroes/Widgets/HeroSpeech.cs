namespace Client.Features.Heroes;

/// <summary>A hero's first words, typed line by line. A tap completes a line, and the next one goes on.</summary>
/// <param name="ended">Told when there is no further line.</param>
public sealed class HeroSpeech(Label name, Label words, Action ended)
{
    const float UsualLettersPerSecond = 12;

    HeroDialogueRefObj? _line;
    Scope? _stage, _speaking;
    bool _hasBegun, _isTyping;

    /// <summary>Types a text as heroes speak, as long as the scope lives.</summary>
    public static void Type(Scope scope, Label label, string key, Action typed)
    {
        var speed = GRefdataCoreMgr.instance.general?.hero_dialogue_show_speed is > 0 and var set ? set : UsualLettersPerSecond;
        label.Text = "";
        KVMonoTaskMgr.instance.addMonoTask(new MonoTaskShowStopTextContent(
            () => scope.IsEnded, 0, Text(key), speed, text => label.Text = text, static () => 0, typed));
    }

    /// <summary>Clears what was said before, and lets the hero speak after the delay.</summary>
    public void Begin(Scope scope, HeroRefObj hero, float delay)
    {
        _stage = scope;
        _line = null;
        _hasBegun = false;
        _isTyping = false;
        name.Text = "";
        words.Text = "";
        var wait = Interrupt();
        wait.Run(async () =>
        {
            await wait.Wait(delay);
            _hasBegun = true;
            name.Say(hero.hero_name);
            Speak(hero.unlock_dialogue_id);
        });
    }

    public void Next()
    {
        // A press before the first word was meant for what was there before.
        if (!_hasBegun)
            return;
        Interrupt();
        if (_isTyping)
        {
            _isTyping = false;
            words.Text = Text(_line!.dialogue);
        }
        else
            Speak(_line?.next_dialogue_id ?? 0);
    }

    void Speak(long lineId)
    {
        _line = GRefdataCoreMgr.instance.heroDialogueRefCore.getRef(lineId);
        _isTyping = _line != null;
        if (_line == null)
            ended();
        else
            Type(Interrupt(), words, _line.dialogue, () => _isTyping = false);
    }

    Scope Interrupt()
    {
        _speaking?.End();
        return _speaking = _stage!.Inner();
    }
}
