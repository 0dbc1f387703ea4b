using System.Numerics;

namespace Client.Scenes;

/// <summary>One press of a button, from its beginning on: it rests, is held, or is dragged.</summary>
public sealed class TouchInfo(EKVGUIOpButtonType btnType)
{
    /// <summary>Seconds after which a resting press is a hold.</summary>
    const float HoldingTime = 1;

    Vector2 _begin;
    double _start;

    public EKVGUIOpButtonType btnType { get; } = btnType;

    /// <summary>Names the press; 0 without one.</summary>
    public int opSerialize { get; private set; }

    /// <summary>Where the last drag ended, in pixels from the lower left corner; at first where it was pressed.</summary>
    public Vector2 curPos { get; private set; }

    /// <summary>What was pressed.</summary>
    public SceneObject? pressGo { get => field.Exists() ? field : null; set; }

    public bool isPress { get; private set; }
    public bool isDragging { get; private set; }
    public bool isHolding { get; private set; }

    public bool setPress(int opSerialize, Vector2 pressPos, SceneObject? pressGo)
    {
        if (isPress)
            return false;
        this.opSerialize = opSerialize;
        this.pressGo = pressGo;
        _start = Time.Real;
        _begin = curPos = pressPos;
        isPress = true;
        return true;
    }

    public bool setUnPress()
    {
        if (!isPress)
            return false;
        opSerialize = 0;
        isPress = false;
        isDragging = false;
        isHolding = false;
        return true;
    }

    /// <param name="dragDis">Pixels on either axis from which it is a drag.</param>
    public void pressTick(float dragDis, _AInput? inputObj)
    {
        if (!isPress)
            return;
        var place = KVInputControl.instance.getBtnLoomPos(btnType);
        var time = (float)(Time.Real - _start);
        if (!isDragging)
        {
            var way = Vector2.Abs(place - _begin);
            if (MathF.Max(way.X, way.Y) >= dragDis)
            {
                isDragging = true;
                inputObj?.OnDragStart(pressGo, this, time);
            }
            else
            {
                if (time > HoldingTime)
                {
                    isHolding = true;
                    inputObj?.OnHold(pressGo, this, time);
                }
                return;
            }
        }
        var delta = place - curPos;
        inputObj?.OnDrag(pressGo, delta, this);
        curPos = place;
    }
}
