using System.Numerics;

namespace Client.Scenes;

/// <summary>Base of what tells of the pointers: for each button what the last look found.</summary>
public abstract class _AKVInputListener
{
    /// <summary>Of a size, for each notch of the wheel.</summary>
    const float WheelStep = 0.1f;

    int _serial;

    protected OpPointer Op { get; } = new();
    protected OpPointer Assist { get; } = new();

    static float ScreenHeight => World.Current.Device.ScreenSize.Y;

    public abstract void frameCheck();
    public abstract float getScaleChg();

    public virtual int getOpSerialize(EKVGUIOpButtonType btn) => Of(btn)?.Serial ?? 0;
    public bool isBtnDown(EKVGUIOpButtonType btn) => Of(btn)?.IsDown ?? false;
    public bool isBtnPressCNV(EKVGUIOpButtonType btn) => Of(btn)?.IsOverUI ?? false;
    public int getBtnFingerId(EKVGUIOpButtonType btn) => Of(btn)?.Finger ?? -1;

    public Vector2 getBtnLoomPos(EKVGUIOpButtonType btn) => Of(btn)?.Position ?? Vector2.Zero;
    public Vector2 getBtnPressPos(EKVGUIOpButtonType btn) => Of(btn)?.Pressed ?? Vector2.Zero;
    public Vector2 getBtnFrameMoveLoomVector(EKVGUIOpButtonType btn) => Of(btn) is { } at ? at.Position - at.Previous : Vector2.Zero;

    public Vector2 getBtnScreenPos(EKVGUIOpButtonType btn) => Of(btn) is { } at ? FromTop(at.Position) : Vector2.Zero;
    public Vector2 getBtnPreScreenPos(EKVGUIOpButtonType btn) => Of(btn) is { } at ? FromTop(at.Previous) : Vector2.Zero;
    public Vector2 getBtnFrameMoveVector(EKVGUIOpButtonType btn) => getBtnFrameMoveLoomVector(btn) * new Vector2(1, -1);

    /// <summary>A press that began on the UI counts from now on as one that began beside it.</summary>
    /// <param name="pointer">As the UI numbers them.</param>
    public void LetThrough(int pointer)
    {
        foreach (var at in (ReadOnlySpan<OpPointer>)[Op, Assist])
            if (at.Finger == pointer || at.Finger < 0)
                at.IsOverUI = false;
    }

    protected static bool IsOverUI(Vector2 place) => DebugGui.HasMouse || _AKVMonoMain.instance?.isPointInCnv(place) == true;

    /// <summary>Over the UI the wheel belongs to what lies there.</summary>
    protected static float ReadWheel(Input input) => input.Wheel == 0 || IsOverUI(input.Pointer.Position) ? 0 : input.Wheel * WheelStep;

    protected void Press(OpPointer at, Vector2 place, int finger = -1)
    {
        at.IsDown = true;
        at.Serial = ++_serial;
        // A short tap may have closed by now what it was meant for.
        at.IsOverUI = IsOverUI(place) || UIRoot.Current.Events.IsOverUI(Math.Max(0, finger));
        at.Position = place;
        at.Previous = place;
        at.Pressed = place;
        at.Finger = finger;
    }

    protected void Release(OpPointer at)
    {
        at.IsDown = false;
        at.Serial = ++_serial;
        at.IsOverUI = false;
    }

    OpPointer? Of(EKVGUIOpButtonType btn) => btn switch
    {
        EKVGUIOpButtonType.OP_BTN => Op,
        EKVGUIOpButtonType.ASSIST_BTN => Assist,
        _ => null,
    };

    static Vector2 FromTop(Vector2 place) => place with { Y = ScreenHeight - place.Y };

    protected sealed class OpPointer
    {
        public bool IsDown, IsOverUI;
        public int Serial, Finger = -1;
        public Vector2 Position, Previous, Pressed;
    }
}

/// <summary>Stands in where there are no pointers.</summary>
public sealed class KVEmptyInputListener : _AKVInputListener
{
    int _serial;

    /// <summary>Never the same, so that nobody takes two looks for one press.</summary>
    public override int getOpSerialize(EKVGUIOpButtonType btn) => ++_serial;

    public override void frameCheck() { }
    public override float getScaleChg() => 0;
}
