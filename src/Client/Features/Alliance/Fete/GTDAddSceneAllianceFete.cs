namespace Client.Features.Alliance;

/// <summary>The shrine at dusk.</summary>
[View(ETDSceneType.ALLIANCE_FETE)]
public sealed partial class GTDAddSceneAllianceFete : _A_CmnLoadAdditionMainTDScene;

/// <summary>The shrine's braziers by their levels. Their fires are the window's.</summary>
public sealed class AllianceBraziers : BuildingAnchors<AllianceBraziers, int, AllianceBrazier>;

[TemplateComponent]
public sealed class AllianceBrazier : Behaviour
{
    [Field] public int level;

    protected override void OnCreate() => AllianceBraziers.instance.regBuilding(level, this);
    protected override void OnDestroy() => AllianceBraziers.instance.unregBuilding(level);
}
