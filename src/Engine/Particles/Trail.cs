using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A band that its object leaves behind; it begins at the object.</summary>
public sealed class Trail : Ribbon, ILateUpdate
{
    readonly List<Vector3> _path = [];
    readonly List<double> _times = [];

    /// <summary>How long it stays.</summary>
    [Field] public float Seconds { get; set; } = 0.5f;

    /// <summary>Metres from one point to the next.</summary>
    [Field] public float Step { get; set; } = 0.08f;

    public override int Order => FrameOrder.Animation + 2;

    public override Bounds Area
    {
        get
        {
            var bounds = Bounds.Around(CollectionsMarshal.AsSpan(_path));
            var reach = new Vector3(MathF.Max(Width.X, Width.Y) / 2);
            return new Bounds(bounds.Min - reach, bounds.Max + reach);
        }
    }

    /// <summary>Forgets the way so far, as after a leap.</summary>
    public void Clear()
    {
        _path.Clear();
        _times.Clear();
    }

    public void LateUpdate()
    {
        while (_times.Count > 0 && Time.Now - _times[^1] > Seconds)
        {
            _times.RemoveAt(_times.Count - 1);
            _path.RemoveAt(_path.Count - 1);
        }
        var place = Transform.Position;
        // The first point goes along with the object until it is far enough from the second.
        if (_path.Count >= 2 && Vector3.Distance(_path[1], place) < Step)
            (_path[0], _times[0]) = (place, Time.Now);
        else
        {
            _path.Insert(0, place);
            _times.Insert(0, Time.Now);
        }
    }

    public override void Draw(SpaceList list) => Draw(list, CollectionsMarshal.AsSpan(_path), isClosed: false);

    protected override void OnDisable()
    {
        base.OnDisable();
        Clear();
    }
}
