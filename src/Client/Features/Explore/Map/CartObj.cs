/*
 * Drives one cart model through the parts that its template component names: load, horses, wheels,
 * heading and the objects shown on the move. CartObj holds no state of its own and passes each
 * call on to the component, so a cart can be given to another expedition by setting everything
 * again.
 */
using System.Numerics;

namespace Client.Features.Explore;

public enum EExploreCardStatus { EMPTY, HALF, FULL, PROTECT }

public sealed class AllianceExploreCardStatusMono
{
    [Field] public EExploreCardStatus status;
    [Field] public List<SceneObject> goList = [];
}

[TemplateComponent]
public sealed class AllianceExploreCartMono : Behaviour
{
    [Field] public List<AllianceExploreCardStatusMono> allianceExploreCartStatus = [];

    /// <summary>One for each horse.</summary>
    [Field] public List<Animator> cartAnimator = [];

    [Field] public string idleAniName = "idle", runAniName = "run";
    [Field] public Transform? forwardGo;
    [Field] public List<SceneObject> runShowGoList = [];
    [Field] public List<RAF_SFX_AutoRotate> wheels = [];
}

/// <summary>A cart on the map.</summary>
public sealed class CartObj(AllianceExploreCartMono mono)
{
    const float FadeSeconds = 0.2f;

    public AllianceExploreCartMono allianceExploreCartMono => mono;

    public void setActivity(bool isSeen) => mono.Object.Active = isSeen;
    public void setPosition(Vector3 position) => mono.Transform.Position = position;
    public Vector3 getPosition() => mono.Transform.Position;
    /// <summary>
    /// Goes through every entry, so the load of the former status is hidden in the same pass that
    /// shows the new one.
    /// </summary>
    public void setStatus(EExploreCardStatus status) =>
        mono.allianceExploreCartStatus.ForEach(load => load.goList.ShowIf(load.status == status));
    public void playerIdleAni() => Move(mono.idleAniName, isRunning: false);
    public void playerRunAni() => Move(mono.runAniName, isRunning: true);

    /// <summary>Turns the cart that way. Without a direction it keeps its heading.</summary>
    public void setForword(Vector3 direction)
    {
        // A direction of almost no length has no heading to turn to. It occurs when both places
        // compared are the same, as for a returning cart at the first point of its road. The limit
        // is on the squared length, so it stands for a length of 0.0001.
        if (direction.LengthSquared() > 1e-8f)
            mono.forwardGo?.LocalRotation = Angles.Look(direction, Vector3.UnitY);
    }

    /// <summary>
    /// Horses, wheels and the running objects change together here, so that a standing cart has no
    /// turning wheels.
    /// </summary>
    void Move(string state, bool isRunning)
    {
        mono.cartAnimator.ForEach(horse => horse.CrossFade(state, FadeSeconds));
        mono.wheels.ForEach(wheel => wheel.Enabled = isRunning);
        mono.runShowGoList.ShowIf(isRunning);
    }
}
