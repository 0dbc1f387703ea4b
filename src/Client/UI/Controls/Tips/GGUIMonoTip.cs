namespace Client.UI;

/// <summary>A line or number that appears, floats and fades by its clip.</summary>
public class GGUIMonoTip : _A_GGUI_BasicUIWndMono
{
    public ClipPlayer anim;

    /// <summary>Empty is the default clip.</summary>
    public string animName;

    /// <summary>How long it lives, and when the next one may follow, in seconds.</summary>
    public float disableTime = 1.5f, spaceTime = 0.2f;

    public UIRect rectTransform;
}

public sealed class GGUIMonoStrTip : GGUIMonoTip
{
    public Label txtStr;
}

public sealed class GGUIMonoStrNumTip : GGUIMonoTip
{
    public Label txtStr, txtValue;
}

public sealed class GGUIMonoIconNumTip : GGUIMonoTip
{
    public Image imgIcon;
    public Label txtValue;
}

public sealed class GGUIMonoStrIconNumTip : GGUIMonoTip
{
    public Label txtValueLeft;
    public Image imgIcon;
    public Label txtValueRight;
}

/// <summary>A number that springs up where something happened, such as damage.</summary>
public sealed class GGUIMonoCommonNumTip : _A_GGUI_BasicUIWndMono
{
    public ClipPlayer anim;
    public UIRect rectTransform;
    public Label txtNum;

    /// <summary>How long it lives, in seconds.</summary>
    public float disableTime = 1.2f;

    public string numTipAnimName;
}
