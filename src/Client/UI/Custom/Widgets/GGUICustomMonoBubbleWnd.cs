namespace Client.UI;

/// <summary>Types the text of its label, letter by letter, each time it comes into sight.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoBubbleWnd : Behaviour
{
    public Label? textBubble;

    /// <summary>Letters a second.</summary>
    public int showSpeed = 30;

    /// <summary>Played when all has been said.</summary>
    public ClipPlayer? bubbleAnim;
    public string bubbleAnimName = "";

    public SceneObject? btnSkip;

    /// <summary>False: it types what the label holds when it comes into sight, not what the template wrote there.</summary>
    public bool isShowUiText = true;

    string _key = "", _typed = "";
    long _typing;

    protected override void OnCreate()
    {
        _key = textBubble?.Text ?? "";
        KVCNVCommon.combineBtnClick(btnSkip, Skip);
    }

    protected override void OnEnable()
    {
        if (textBubble == null)
            return;
        // What it has typed itself may be only a beginning.
        if (!isShowUiText && textBubble.Text != _typed)
            _key = textBubble.Text;
        textBubble.Text = _typed = "";
        KVMonoTaskMgr.instance.addMonoTask(new MonoTaskShowStopTextContent(null, ++_typing, Whole, showSpeed, Type, () => _typing, End));
    }

    protected override void OnDisable() => _typing++;

    string Whole => Text(_key);

    void Type(string beginning)
    {
        // Somebody else has something to say there.
        if (!beginning.StartsWith(textBubble!.Text, StringComparison.Ordinal))
            _typing++;
        else
            textBubble.Text = _typed = beginning;
    }

    void End()
    {
        if (bubbleAnimName != "")
            bubbleAnim?.Play(bubbleAnimName);
    }

    void Skip()
    {
        _typing++;
        textBubble?.Text = _typed = Whole;
    }
}
