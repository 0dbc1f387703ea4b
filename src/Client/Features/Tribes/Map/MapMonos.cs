/*
 * Holds what the map's scene objects carry and passes on what happens to them: the root announces
 * its creation and destruction to GTDThirdChapterTribeMgr, while areas, camps and the rite
 * building put a MapClicker on their button objects that forwards taps to the manager. The
 * components decide nothing about the state of the game; a camp only wears the state it is given.
 */
using System.Numerics;
using Client.Features.Chapters;

namespace Client.Features.Tribes;

/// <summary>The root of the map.</summary>
[TemplateComponent]
public sealed class GTDMonoChapterTribe : Behaviour
{
    [Field] public List<GTDMonoTribeMapBuilding> listMapBuilding = [];
    [Field] public List<GTDMonoTribeArea> listTribeArea = [];
    [Field] public GTDMonoOboRiteBuilding? oboRiteBuilding;

    /// <summary>
    /// The two lists and the rite building must be filled by now, since init goes through them at
    /// once.
    /// </summary>
    protected override void OnCreate() => GTDThirdChapterTribeMgr.instance.init(this);
    protected override void OnDestroy() => GTDThirdChapterTribeMgr.instance.discard();
}

public sealed class GTDMonoTribeAreaMeshAnim
{
    public GTDMonoTribeAreaMeshInfo? meshInfo;
    public BorderLine? meshRender;

    /// <summary>Where a wave begins, and how far it runs.</summary>
    public Vector3 sphereCenterPos;
    public float sphereRadio = 100;
}

[TemplateComponent]
public sealed class GTDMonoTribeArea : Behaviour
{
    [Field] public long areaId;
    [Field] public ClipPlayer? unlockAnim, unlockLineAnim;
    [Field] public string unlockAnimName = "", unlockLineAnimName = "area_1_lineself";
    [Field] public Transform? transCameraFocusPosWhenAnimPlaying;
    [Field] public SceneObject? btnLockClick;
    [Field] public List<GTDMonoTribeArea> listNearArea = [];
    [Field] public List<GTDMonoEmptyArea> listEmptyNearArea = [];
    [Field] public GTDMonoTribeAreaMeshAnim lineAnimInfo = new();

    protected override void OnCreate() => MapClicker.Put(btnLockClick, () => GTDThirdChapterTribeMgr.instance.onAreaLockClick(this));
}

public enum GTDTribeMapBuildingState { NONE, LOCK, UNLOCK, NOW }

/// <summary>The camp of a tribe, or the place of a miracle.</summary>
[TemplateComponent]
public sealed class GTDMonoTribeMapBuilding : Behaviour
{
    static readonly Color s_grey = new(0.62f, 0.62f, 0.66f, 0.6f);

    /// <summary>
    /// The manager passes over a camp with a miracleBuildingId above 0 when it shows states, and
    /// ignores taps on one whose tribeBuildingId is below 1.
    /// </summary>
    [Field] public long tribeBuildingId = -1, miracleBuildingId = -1;

    /// <summary>When the campaign comes to it; when it is won.</summary>
    [Field] public ClipPlayer? unlockAnim, tribeUnlockAnim;
    [Field] public string unlockAnimName = "", tribeUnlockAnimName = "";
    [Field] public Transform? transCameraFocusPosWhenAnimPlaying, transUIFollowRoot;
    [Field] public List<StateShow<GTDTribeMapBuildingState>> listShowData = [];
    [Field] public List<Renderer> listGrayWhenLock = [];
    [Field] public SceneObject? btnClick;

    /// <summary>
    /// Only LOCK greys the renderers. The other states clear the tint, so a camp that leaves LOCK
    /// loses its grey.
    /// </summary>
    public void setShowState(GTDTribeMapBuildingState state)
    {
        listGrayWhenLock.ForEach(part => part.Flash = state == GTDTribeMapBuildingState.LOCK ? s_grey : Color.Clear);
        listShowData.Show(state);
    }

    protected override void OnCreate() => MapClicker.Put(btnClick, () => GTDThirdChapterTribeMgr.instance.onBuildingClick(this));
}

[TemplateComponent]
public sealed class GTDMonoOboRiteBuilding : Behaviour
{
    [Field] public List<SceneObject> showGoList = [];
    [Field] public Transform? transUIFollowRoot;
    [Field] public SceneObject? btnClick;

    protected override void OnCreate() => MapClicker.Put(btnClick, GTDThirdChapterTribeMgr.instance.onOboRiteClick);
}

sealed class MapClicker : _ATDClickMono
{
    Action? _tapped;

    /// <summary>
    /// A null target is passed over. Since an existing MapClicker is reused, a second Put on the
    /// same object replaces the action instead of adding another.
    /// </summary>
    public static void Put(SceneObject? target, Action tapped) => target?.AddMissingComponent<MapClicker>()._tapped = tapped;

    protected override void _onClick() => _tapped?.Invoke();
}
