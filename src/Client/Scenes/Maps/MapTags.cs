namespace Client.Scenes;

/// <summary>An area of a tribe's map that belongs to nobody.</summary>
[TemplateComponent]
public sealed class GTDMonoEmptyArea : Behaviour
{
    [Field] public long areaId;
    [Field] public List<long> listNearArea = [];

    /// <summary>Its shape.</summary>
    [Field] public Model? meshFilter;
}

/// <summary>An area of the city, and the point from which places in it are counted.</summary>
[TemplateComponent]
public sealed class ZRCityAreaTagMono : Behaviour
{
    [Field] public int areaId;
    [Field] public Transform? zeroGo;
}

/// <summary>A building of the city that always stands there.</summary>
[TemplateComponent]
public sealed class ZRCityStaticBuildingMono : Behaviour
{
    [Field] public long buildingId;
    [Field] public Transform? posGo;
}
