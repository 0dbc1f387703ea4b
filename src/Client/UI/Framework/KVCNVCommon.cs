/*
 * Writes texts, bar lengths, visibility, positions, scales and colours to the parts of windows.
 * The methods accept a missing target and leave it at that, so callers needn't check their
 * optional fields first. Setters for bars, uniform scales and positions compare with the value now
 * shown and write only when it differs enough, while those for colours, alpha and size write each
 * time. Overloads for components and lists lead to the one for a single object, so a change there
 * reaches them too.
 */
using System.Globalization;
using System.Numerics;

namespace Client.UI;

/// <summary>
/// Changes what windows show. Without a target nothing happens, and what is nearly right already stays, so that nothing
/// is laid out anew for it.
/// </summary>
public static partial class KVCNVCommon
{
    /// <summary>
    /// NearScale is for scales and fill amounts, NearPlace for each axis of a position. A change
    /// must be larger than the limit to be written.
    /// </summary>
    const float NearScale = 0.01f, NearPlace = 0.5f;

    public static string getLabelText(Label? label) => label?.Text ?? "";
    public static string getInputText(InputField? input) => input?.Text ?? "";

    /// <returns>False without a target, as with all that tell.</returns>
    public static bool setLabelTxt(Label? label, string text)
    {
        if (label == null)
            return false;
        // Written even if the text is the same, unlike in setInputTxt and in the overload for
        // numbers.
        label.Text = text;
        return true;
    }

    /// <summary>A text that reads as the number already stays as it is written.</summary>
    public static bool setLabelTxt(Label? label, long number) =>
        label != null && (long.TryParse(label.Text, CultureInfo.InvariantCulture, out var shown) && shown == number
            || setLabelTxt(label, number.ToString(CultureInfo.InvariantCulture)));

    public static bool setLabelTxt(InputField? input, string text) => setInputTxt(input, text);

    public static bool setInputTxt(InputField? input, string text)
    {
        if (input == null)
            return false;
        if (input.Text != text)
            input.Text = text;
        // True tells that there was an input, not that its text changed.
        return true;
    }

    public static bool setSliderScale(Slider? slider, double scale)
    {
        if (slider == null)
            return false;
        // The scale is narrowed to float first, so that the comparison uses the value that would
        // be written. No range is enforced here.
        if (!IsNear(slider.Value, (float)scale))
            slider.Value = (float)scale;
        return true;
    }

    public static bool setSliderScale(Image? image, double scale)
    {
        if (image == null)
            return false;
        if (!IsNear(image.FillAmount, (float)scale))
            image.FillAmount = (float)scale;
        return true;
    }

    public static bool setSliderTransScale(Transform? bar, float scale)
    {
        if (bar == null)
            return false;
        // Only X carries the length of the bar and is compared. A write also sets Y and Z to 1,
        // while a skipped one leaves them as they are.
        if (!IsNear(bar.LocalScale.X, scale))
            bar.LocalScale = new Vector3(scale, 1, 1);
        return true;
    }

    public static void setGameObjEnable(SceneObject? target, bool enable = true)
    {
        if (target.Exists())
            target.Active = enable;
    }

    public static void setGameObjEnable(Component? target, bool enable = true) => setGameObjEnable(target?.Object, enable);

    public static void setGameObjEnable(IEnumerable<SceneObject?>? targets, bool enable)
    {
        // A null list counts as empty, and null entries are skipped by the overload for one
        // object.
        foreach (var target in targets ?? [])
            setGameObjEnable(target, enable);
    }

    public static void setGameObjDisable(SceneObject? target) => setGameObjEnable(target, false);
    public static void setGameObjDisable(Component? target) => setGameObjEnable(target, false);

    /// <summary>Whether it hears the player.</summary>
    public static void setButtonEnable(SceneObject? target, bool enable = true)
    {
        // A Control takes precedence: if the object has one, only that is switched and the
        // listeners stay as they are. Without it, click and pointer listeners are switched, each
        // if present; hold and drag listeners are not touched.
        if (target?.Get<Control>() is { } control)
            control.Interactable = enable;
        else
        {
            if (target?.Get<KVCNVEventTriggerListener>() is { } clicks)
                clicks.Enabled = enable;
            if (target?.Get<KVCNVEventPointerListener>() is { } pointers)
                pointers.Enabled = enable;
        }
    }

    public static void setButtonEnable(Control? target, bool enable = true) => setButtonEnable(target?.Object, enable);
    public static void setButtonDisable(SceneObject? target) => setButtonEnable(target, false);
    public static void setButtonDisable(Control? target) => setButtonEnable(target, false);

    public static void setUIPos(SceneObject? target, Vector2 position)
    {
        // Needs a UIRect; an object with another transform is left alone. One axis beyond the
        // limit is enough to write both: a way of (0.2, 0.6) moves the object, one of (0.5, 0.5)
        // doesn't.
        if (target?.Transform is UIRect rect
            && Vector2.Abs(rect.AnchoredPosition - position) is var way
            && (way.X > NearPlace || way.Y > NearPlace))
            rect.AnchoredPosition = position;
    }

    public static void setUIPos(Component? target, Vector2 position) => setUIPos(target?.Object, position);
    public static void setUIPos(SceneObject? target, float x, float y) => setUIPos(target, new Vector2(x, y));
    public static void setUIPos(Component? target, float x, float y) => setUIPos(target?.Object, new Vector2(x, y));

    public static void setUIObjScale(SceneObject? target, float scale)
    {
        // X stands for all three axes in the comparison, but a write sets all three to the same
        // scale.
        if (target != null && !IsNear(target.Transform.LocalScale.X, scale))
            target.Transform.LocalScale = new Vector3(scale);
    }

    public static void setUIObjScale(Component? target, float scale) => setUIObjScale(target?.Object, scale);

    public static void setUIObjScale(IEnumerable<SceneObject?> targets, float scale)
    {
        // The list itself must not be null here, unlike in the overloads for visibility, colour
        // and alpha. Its entries may be.
        foreach (var target in targets)
            setUIObjScale(target, scale);
    }

    public static void setUIObjScale(Component? target, Vector2 scale)
    {
        // Written without a comparison, with Z set to 1.
        if (target != null)
            target.Transform.LocalScale = new Vector3(scale, 1);
    }

    /// <summary>How clear it is stays.</summary>
    public static void setUIObjColor(Graphic? target, Color color)
    {
        // The alpha of the given colour is ignored: a colour with alpha 1 on a graphic at 0.3
        // leaves it at 0.3.
        if (target != null)
            target.Color = color with { A = target.Color.A };
    }

    public static void setUIObjColor(IEnumerable<Graphic?>? targets, Color color)
    {
        foreach (var target in targets ?? [])
            setUIObjColor(target, color);
    }

    public static void setUIObjAlpha(Graphic? target, float alpha)
    {
        // Keeps red, green and blue, so this and setUIObjColor can be called in either order with
        // the same result.
        if (target != null)
            target.Color = target.Color with { A = alpha };
    }

    public static void setUIObjAlpha(IEnumerable<Graphic?>? targets, float alpha)
    {
        foreach (var target in targets ?? [])
            setUIObjAlpha(target, alpha);
    }

    /// <summary>Sets it for all that lies below the group.</summary>
    public static void setUIObjAlpha(Group? target, float alpha)
    {
        if (target != null)
            target.Alpha = alpha;
    }

    public static void setUIObjSize(UIRect? target, Vector2 size) => target?.SetSize(size);

    /// <summary>
    /// Compares with what is shown, not with the last request, so small steps add up: from 0.500, a
    /// request for 0.508 is skipped, and a following 0.516 is written because it is 0.016 away.
    /// </summary>
    static bool IsNear(float a, float b) => MathF.Abs(a - b) <= NearScale;
}
