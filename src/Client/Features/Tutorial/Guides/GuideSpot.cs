using System.Numerics;
using Client.Features.Tribes;

namespace Client.Features.Tutorial;

/// <summary>Keeps its rectangle on something of the game, wherever that goes, and hands a click on to it.</summary>
[TemplateComponent]
public sealed class GuideSpot : Behaviour
{
    const float Margin = 14;
    static readonly Vector2 s_campSize = new(340, 300);

    /// <summary>A node, as the driver names it: "win_bag/btnClose". Of several it takes the first that is seen.</summary>
    public string node = "";

    /// <summary>Or a camp of the map by its tribe, 0 being the one under attack.</summary>
    public long camp = -1;

    /// <summary>It is to be pressed, so nothing of the game may lie over it.</summary>
    public bool isPressed;

    /// <summary>The city glides there first, in so many seconds, and comes as near as the size says.</summary>
    public ECityBuilding building;
    public float glideTime = 0.7f, viewSize;

    /// <summary>It does what the back key does.</summary>
    public bool IsWayBack => node.Split('/')[^1] is "btnBack" or "btnReturn" or "btnClose";

    readonly List<SceneObject> _hits = [];
    SceneObject? _beneath;
    bool _isGliding;

    static Vector2 Pointer => World.Current.Input.Pointers[0].Position;

    GTDMonoTribeMapBuilding? Camp =>
        GTDThirdChapterTribeMgr.instance is { IsReady: true } map
            ? map.getTribeMapBuilding(camp == 0 ? map.getCurrentTribeRef()?.id ?? 0 : camp)
            : null;

    /// <summary>Brings it into view.</summary>
    /// <returns>False while its place isn't there yet.</returns>
    public bool Approach()
    {
        if (camp >= 0)
        {
            if (Camp is not { } tents)
                return false;
            GTDAddSceneThirdChapterTribe.instance.focusToPoint(tents.Transform, null);
        }
        else if (building != ECityBuilding.NONE)
        {
            if (GTDAddSceneCity.instance.inputDealer is not { } city
                || CityBuildingPosMgr.instance.getBuildingPosMono(building) is not { } marker)
                return false;
            _isGliding = true;
            city.SmoothMoveFocusTo(marker.Transform.Position with { Y = 0 }, glideTime, glideTime / 2, () => _isGliding = false);
            if (viewSize > 0)
                city.SmoothChgOrthographicSize(viewSize, glideTime, glideTime / 2);
        }
        return true;
    }

    /// <returns>False while it isn't seen, or can't be pressed.</returns>
    public bool Follow()
    {
        if (node == "" && camp < 0)
            return !_isGliding;
        if (_isGliding || (camp >= 0 ? CampArea() : NodeArea()) is not { } area)
            return false;
        Cover(Rect, area.Grow(Margin).Intersect(UIRoot.Current.Rect.LocalRect));
        return true;
    }

    public void Press()
    {
        if (isPressed && camp >= 0)
            Camp?.btnClick?.Get<_ATDClickMono>()?.onClick();
        else if (isPressed && _beneath.Exists())
            UIRoot.Current.Events.Click(_beneath);
    }

    /// <summary>Presses what the pointer is on, if that shines.</summary>
    public void PressThrough()
    {
        if (Rect.IsAt(Pointer) && Beneath(Pointer) is { } shining)
            UIRoot.Current.Events.Click(shining);
    }

    public bool IsUnderPointer() => Follow() && Rect.IsAt(Pointer);

    /// <summary>Lays a rectangle over an area of the canvas.</summary>
    internal static void Cover(UIRect rect, Rect area)
    {
        rect.LocalScale = Vector3.One;
        rect.Anchor(new(0.5f), new(0.5f), area.Center, area.Size);
    }

    Rect? CampArea()
    {
        if (Camp is not { } tents || PTBCameraController.instance.controlCamera is not { } camera)
            return null;
        var place = camera.WorldToScreen(tents.Transform.Position);
        var middle = UIRoot.Current.ToCanvas(new(place.X, place.Y));
        return Engine.Rect.FromCorners(middle - s_campSize / 2, middle + s_campSize / 2);
    }

    Rect? NodeArea()
    {
        if (node.Split(' ').Select(UITree.Find).FirstOrDefault(static one => one != null) is not { } target)
            return null;
        var root = UIRoot.Current;
        var pixels = UITree.AreaOf(target);
        _beneath = Beneath(pixels.Center);
        return !isPressed || _beneath?.IsWithin(target) == true && !IsShut(target)
            ? Engine.Rect.FromCorners(root.ToCanvas(pixels.Min), root.ToCanvas(pixels.Max))
            : null;
    }

    /// <summary>It can't be pressed yet, such as the next attack while the last one is fought.</summary>
    static bool IsShut(SceneObject target) =>
        target.GetInChildren<Graphic>().FirstOrDefault()?.Material == Material.Grey
        || target.GetInChildren<Button>().Exists(static button => button.IsComing);

    /// <summary>The foremost of the game that takes the pointer there.</summary>
    SceneObject? Beneath(Vector2 pixels)
    {
        UIRoot.Current.HitsAt(pixels, _hits);
        var top = UILayers.instance.Root(EKVUIWndLayer.TOP);
        return _hits.Find(hit => !hit.IsWithin(top));
    }
}
