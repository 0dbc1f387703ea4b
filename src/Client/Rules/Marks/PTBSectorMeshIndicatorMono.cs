using System.Numerics;

namespace Client.Rules;

/// <summary>Cuts a wedge from its template's square, so that the picture stays as it is at every angle.</summary>
[TemplateComponent]
public sealed class PTBSectorMeshIndicatorMono : ReachingRangeTag
{
    const float FirstAngle = 270;

    [Field] public Transform? meshIndicator, leftEdge, rightEdge;

    /// <summary>The corners of the picture on the square.</summary>
    public Vector2 uvBegin = new(float.MaxValue), uvEnd = new(float.MinValue);

    Model? _model;

    // Shared with all others of its template. Their copies are made after it may have cut its first wedge.
    [Field] public Mesh? square;

    float _unit, _angle;

    public override void setWidth(float width)
    {
        var scale = Limited(width) * _unit;
        meshIndicator?.LocalScale = meshIndicator.LocalScale with { X = scale, Z = scale };
    }

    public override void setAngle(float angle)
    {
        angle = Math.Clamp(angle, 0, 360);
        if (angle == _angle)
            return;
        _angle = angle;
        // The model lets go of the last wedge, which frees it.
        if (square != null)
            _model?.Mesh = Cut(square);
        leftEdge?.LocalEuler = Vector3.UnitY * -angle / 2;
        rightEdge?.LocalEuler = Vector3.UnitY * angle / 2;
    }

    protected override void Reach(float distance) => setWidth(distance);

    protected override void OnCreate()
    {
        if (meshIndicator == null)
            return;
        _unit = meshIndicator.LocalScale.X;
        _model = meshIndicator.Object.Get<Model>();
        square ??= _model?.Mesh;
        if (square == null)
            return;
        foreach (var vertex in square.Vertices)
            (uvBegin, uvEnd) = (Vector2.Min(uvBegin, MeshVertex.UnpackUv(vertex.Uv)), Vector2.Max(uvEnd, MeshVertex.UnpackUv(vertex.Uv)));
        setAngle(FirstAngle);
    }

    Mesh Cut(Mesh whole)
    {
        Span<Vector2> points = stackalloc Vector2[7];
        var vertices = new MeshVertex[1 + Projector.Wedge(_angle, points[1..])];
        var radius = (whole.Bounds.Max.Z - whole.Bounds.Min.Z) / 2;
        for (var i = 0; i < vertices.Length; i++)
            vertices[i] = whole.Vertices[0] with
            {
                Position = new Vector3(points[i].X, 0, points[i].Y) * radius,
                Uv = MeshVertex.PackUv(Vector2.Lerp(uvBegin, uvEnd, (points[i] + Vector2.One) / 2)),
            };
        ushort[] fan = [.. Enumerable.Range(1, vertices.Length - 2).SelectMany(static i => (ushort[])[0, (ushort)i, (ushort)(i + 1)])];
        return new Mesh(vertices, fan, fan.Length);
    }
}
