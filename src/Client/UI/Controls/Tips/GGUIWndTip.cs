/*
 * Gives floating tips their place, life time and clip, for pools such as FloatingTips. The pool
 * reads disableTime to know when to take a tip back, shows it, calls playShowAnim and, if a place
 * was given, setTipPos. FloatingTip stores the resting position once at initialisation and
 * restores it when the tip is hidden or reset, so a reused tip doesn't start where it was last
 * moved. The derived classes fill in texts and icons through setTipData, which is left to whoever
 * asked for the tip.
 */
using System.Numerics;

namespace Client.UI;

/// <summary>Base of what floats up from a place and goes back to its pool.</summary>
public abstract class FloatingTip<T>(T wnd) : _A_GGUI_SubWnd<T>(wnd), IFloatingTip where T : _A_GGUI_BasicUIWndMono
{
    /// <summary>Where it rests.</summary>
    public Vector2 refPos { get; private set; }

    public abstract float disableTime { get; }

    /// <summary>
    /// Null leaves setTipPos and Rest without effect, and refPos at zero.
    /// </summary>
    protected abstract UIRect? Moved { get; }

    public abstract void playShowAnim();
    public void setTipPos(Vector2 screenPos) => Moved?.MoveTo(screenPos);

    protected override void _onWndInitDone() => refPos = Moved?.AnchoredPosition ?? default;
    protected override void _onHideWnd() => Rest();
    protected override void _onReset() => Rest();

    protected static void Play(ClipPlayer? player, string name)
    {
        // A missing player yields null, which isn't equal to false, so nothing more happens; the
        // default clip plays only when the player refuses the name.
        if (player?.Play(name) == false)
            player.Play();
    }

    void Rest()
    {
        if (Moved is not { } rect)
            return;
        rect.AnchoredPosition = refPos;
        // The scale goes to 1 whatever it was at initialisation; only the position is remembered.
        rect.LocalScale = Vector3.One;
    }
}

public abstract class GGUIWndTip<T>(T wnd) : FloatingTip<T>(wnd) where T : GGUIMonoTip
{
    public override float disableTime => wnd.disableTime;
    public float spaceTime => wnd.spaceTime;

    protected override UIRect? Moved => wnd.rectTransform;

    public override void playShowAnim() => Play(wnd.anim, wnd.animName);

    /// <summary>The number with its sign.</summary>
    protected static string _getValueStr(long value) =>
        Text(value < 0 ? "#1_value_minus" : "#1_value_plus", value.ToString().TrimStart('-'));
}

[Window]
public sealed partial class GGUIWndTip : GGUIWndTip<GGUIMonoTip>;

[Window]
public sealed partial class GGUIWndStrTip : GGUIWndTip<GGUIMonoStrTip>
{
    public void setTipData(string str) => wnd.txtStr.Text = str;
}

[Window]
public sealed partial class GGUIWndStrNumTip : GGUIWndTip<GGUIMonoStrNumTip>
{
    public void setTipData(string str, long value)
    {
        wnd.txtStr.Text = str;
        wnd.txtValue.Text = _getValueStr(value);
    }
}

[Window]
public sealed partial class GGUIWndIconNumTip : GGUIWndTip<GGUIMonoIconNumTip>
{
    /// <summary>
    /// For -5 the number becomes the text #1_value_minus with 5 as its argument; 5 and 0 take
    /// #1_value_plus.
    /// </summary>
    public void setTipData(GSpriteIndex? icon, long value) => setTipData(icon, _getValueStr(value));

    public void setTipData(GSpriteIndex? icon, string value)
    {
        wnd.imgIcon.Show(icon);
        wnd.txtValue.Text = value;
    }
}

[Window]
public sealed partial class GGUIWndStrIconNumTip : GGUIWndTip<GGUIMonoStrIconNumTip>
{
    /// <param name="leftStr">The key of a text.</param>
    public void setTipData(GSpriteIndex? icon, string leftStr, long value)
    {
        wnd.imgIcon.Show(icon);
        wnd.txtValueLeft.Text = Text(leftStr);
        wnd.txtValueRight.Text = _getValueStr(value);
    }
}

[Window]
public sealed partial class GGUIWndCommonNumTip : FloatingTip<GGUIMonoCommonNumTip>
{
    public override float disableTime => wnd.disableTime;

    protected override UIRect? Moved => wnd.rectTransform;

    public override void playShowAnim() => Play(wnd.anim, wnd.numTipAnimName);

    public void setTipData(string str) => wnd.txtNum.Text = str;

    /// <param name="screenPos">In pixels.</param>
    public void setTip(string str, Vector2 screenPos)
    {
        // Unlike Show of FloatingTips, setTip neither shows the window nor arranges for the tip to
        // be taken back after disableTime.
        setTipData(str);
        setTipPos(screenPos);
        playShowAnim();
    }
}
