namespace Client.UI;

/// <summary>Limits the input field beside it by the length on screen, where a Chinese character or an emoji counts twice.</summary>
[TemplateComponent]
public sealed class QXInputField : Behaviour
{
    /// <summary>0 or less is none.</summary>
    public long limit;

    /// <summary>Told the character for which there was no room.</summary>
    public event Action<char>? onInputOutRange;

    protected override void OnCreate()
    {
        if (Object.Get<InputField>() is { } input)
        {
            input.MaxLength = 0;
            input.Accepts = Accepts;
        }
    }

    bool Accepts(string text, int at, char character)
    {
        if (limit <= 0 || CharacterDetermineMgr.instance.getStrLength(text.Insert(at, $"{character}")) <= limit)
            return true;
        onInputOutRange?.Invoke(character);
        return false;
    }
}
