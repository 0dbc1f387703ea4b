using System.Numerics;

namespace Client.Features.Courtyard;

/// <summary>Knows where the places of the garden lie, by their ids.</summary>
public sealed class ConsortCourtyardPosMgr : BuildingAnchors<ConsortCourtyardPosMgr, long, ConsortCourtyardPosMono>
{
    /// <summary>Of two of one place the first one stays.</summary>
    public void regTarget(long type, ConsortCourtyardPosMono marker) => regBuilding(type, getObj(type) ?? marker);

    public ConsortCourtyardPosMono? getObj(long type) => getBuildingPosMono(type);

    public Transform? getTransformByType(long type) => getObj(type)?.Transform;

    public Vector3 getTDPosByType(long type) => getTransformByType(type)?.Position ?? Vector3.Zero;
}

/// <summary>Marks a place of the garden, and is itself the point over which its widget stands.</summary>
[TemplateComponent]
public sealed class ConsortCourtyardPosMono : Behaviour
{
    [Field] public long buildingType;
    /// <summary>The building, whose clip lets it rise; the glow of the empty plot.</summary>
    [Field] public SceneObject? buildingBody, goEffect;
    /// <summary>Lies there until something is built.</summary>
    [Field] public SceneObject? emptyPlot;
    /// <summary>0 takes those of the tribes' buildings.</summary>
    [Field] public long buildingSfxRefId, levevlUpSfxRefId;

    readonly BuildingEffect _effect = new();

    public void showGoEffect(bool show) => goEffect?.Active = show;

    public void setBuildingBodyEnable() => Show(isBuilt: true);

    public void setBuildingBodyDisable()
    {
        Show(isBuilt: false);
        _effect.End();
    }

    public void onBuildingSuccess()
    {
        setBuildingBodyEnable();
        buildingBody?.Get<ClipPlayer>()?.Play();
        _effect.Play(buildingBody, buildingSfxRefId, GRefdataCoreMgr.instance.general?.tribe_building_build_sfx_id);
    }

    public void onTribeBuildingLevelUp() =>
        _effect.Play(buildingBody, levevlUpSfxRefId, GRefdataCoreMgr.instance.general?.tribe_building_levelup_sfx_id);

    void Show(bool isBuilt)
    {
        buildingBody?.Active = isBuilt;
        emptyPlot?.Active = !isBuilt;
    }

    protected override void OnCreate() => ConsortCourtyardPosMgr.instance.regTarget(buildingType, this);

    protected override void OnDestroy()
    {
        _effect.End();
        ConsortCourtyardPosMgr.instance.unregBuilding(buildingType);
    }
}
