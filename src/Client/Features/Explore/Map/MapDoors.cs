using Client.Features.Alliance;

namespace Client.Features.Explore;

/// <summary>The door of a place on the map, which leads where its sign does.</summary>
[TemplateComponent]
public sealed class AllianceExploreDoor : _ATDClickMono
{
    /// <summary>That of the fort is no level's.</summary>
    [Field] public long exploreLevel;

    protected override void _onClick()
    {
        if (AllianceComponent.instance.getAllianceExploreInfo(exploreLevel) is { } info)
            new GQueueAllianceDungeonDetail(info).Open();
        else
            new GQueueAllianceExplorePath().Open();
    }
}

/// <summary>Lets a cart on the map show its expedition.</summary>
[TemplateComponent]
public sealed class AllianceExploreCartDoor : _ATDClickMono
{
    public AllianceExploreInfo? Info { get; set; }

    protected override void _onClick()
    {
        if (Info != null)
            Expedition.Open(Info);
    }
}
