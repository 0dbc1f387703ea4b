namespace Client.Features.Dialogues;

/// <summary>Keeps the tags of the sentence that is being typed.</summary>
public sealed class StageDialogueEffectMgr : PTBSingleton<StageDialogueEffectMgr>
{
    TaggedSentence? _sentence;

    /// <returns>The sentence without its tags.</returns>
    public string addEffect(string sentence)
    {
        _sentence = new TaggedSentence(sentence, Debug.LogError);
        return _sentence.Plain;
    }

    /// <summary>Runs the effects that the typing has reached, and dresses what is seen.</summary>
    public string dealEffectByLength(string text, int length) => Deal(text, length, length);

    /// <summary>The same for all that is left.</summary>
    public string dealAllEffect(string sentence)
    {
        var whole = Deal(sentence, sentence.Length, int.MaxValue);
        clear();
        return whole;
    }

    public void clear() => _sentence = null;

    string Deal(string text, int length, int reached)
    {
        if (_sentence is not { } sentence)
            return text;
        sentence.Effects.ForEach(effect => effect.deal(reached));
        return sentence.Dress(text, length);
    }
}
