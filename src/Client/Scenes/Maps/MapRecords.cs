namespace Client.Scenes;

/// <summary>A part of a battle ground, in fractions of its size.</summary>
public readonly record struct RectArea(float left, float right, float top, float bot);

/// <summary>One of the pieces that a battle ground is laid out with.</summary>
public readonly record struct GroundData(KVBasicResIndexInfo index, SceneObject ground);

/// <summary>The lines of a tribe's area that border on another area.</summary>
public sealed class EdgeLineInfo
{
    public long areaId;
    public List<int> lineIndexs = [];
}

/// <summary>A point of a tribe's area at which others meet it.</summary>
public sealed class EdgePointInfo
{
    public int pointIndex;
    public List<long> areaIds = [];
}

/// <summary>The lines of a tribe's area that border on areas of nobody.</summary>
public sealed class EmptyEdgeLineInfo
{
    public List<long> lAreaIds = [];
    public List<int> lineIndexs = [];
}
