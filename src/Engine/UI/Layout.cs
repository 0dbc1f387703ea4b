using System.Numerics;

namespace Engine;

/// <summary>
/// Places the children of its object: once when enabled, and again before the frame is drawn after something that
/// matters has changed. Derive from it for a placement of your own.
/// </summary>
public abstract class Layout : Behaviour, IPreferredSize
{
    bool _isArranging;

    // Groups in groups ask for the natural size and for the one at the width they give, again and again.
    Vector2? _natural, _fitted;
    float _fittedWidth;

    internal bool IsDirty { get; private set; }

    Layout? Around => Transform.Parent is UIRect { Layout: { IsRunning: true } outer } ? outer : null;

    /// <summary>Another layout decides the size of this one's object.</summary>
    protected bool IsPlaced => Around != null && Object.Get<LayoutItem>() is not { IsIgnored: true };

    /// <summary>Sets places and sizes of the children, and perhaps the own size.</summary>
    protected abstract void Place();

    /// <summary>What the children need, borders included.</summary>
    protected abstract Vector2 Measure(float width);

    public Vector2 PreferredSize(float width)
    {
        if (float.IsPositiveInfinity(width))
            return _natural ??= Measure(width);
        if (_fitted == null || _fittedWidth != width)
        {
            _fitted = Measure(width);
            _fittedWidth = width;
        }
        return _fitted.Value;
    }

    /// <summary>Places the children at once instead of before the frame is drawn.</summary>
    public void Arrange()
    {
        if (IsRunning)
            World.Current.Layouts.Settle();
        else
            ArrangeTree();
    }

    /// <summary>Asks for a new placement before the frame is drawn.</summary>
    public void Mark()
    {
        if (_isArranging || IsDirty && _natural == null && _fitted == null)
            return;
        _natural = null;
        _fitted = null;
        if (!IsRunning)
            return;
        IsDirty = true;
        if (Around is { _isArranging: false } outer)
            outer.Mark();
        else
            World.Current.Layouts.Add(this);
    }

    internal void MarkAnew()
    {
        IsDirty = false;
        Mark();
    }

    internal void ArrangeTree()
    {
        IsDirty = false;
        _isArranging = true;
        try
        {
            Place();
        }
        catch (Exception fault)
        {
            Log.Error($"layout of {Object.Path}", fault);
        }
        _isArranging = false;
        foreach (var child in Transform.ChildSpan)
            if (child.Object.Active && child.Object.Get<Layout>() is { Enabled: true } inner && (inner.IsDirty || !IsRunning))
                inner.ArrangeTree();
    }

    protected override void OnEnable()
    {
        Rect.Layout = this;
        MarkAnew();
    }

    protected override void OnDisable()
    {
        if (Rect.Layout == this)
            Rect.Layout = null;
        IsDirty = false;
        foreach (var child in Transform.ChildSpan)
            (child as UIRect)?.Layout?.MarkAnew();
    }
}

/// <summary>The layouts that wait for the end of the frame.</summary>
sealed class LayoutQueue
{
    const int MostPasses = 16;

    List<Layout> _waiting = [], _taken = [];
    Layout? _restless;

    public void Add(Layout layout) => _waiting.Add(layout);

    /// <summary>Arranges until nothing is left to do. One layout's result may ask for another.</summary>
    public void Settle()
    {
        for (var pass = 0; _waiting.Count > 0; pass++)
        {
            if (pass == MostPasses)
            {
                // It goes on in the next frame, for the reason may pass.
                if (_restless != _waiting[0])
                    Log.Warning($"the layout of {_waiting[0].Object.Path} does not come to rest");
                _restless = _waiting[0];
                return;
            }
            (_waiting, _taken) = (_taken, _waiting);
            foreach (var layout in _taken)
                if (layout.IsDirty && layout.IsRunning)
                    layout.ArrangeTree();
            _taken.Clear();
        }
    }
}
