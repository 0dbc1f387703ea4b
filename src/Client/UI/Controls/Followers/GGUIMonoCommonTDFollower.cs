using System.Numerics;

namespace Client.UI;

/// <summary>Base of the bindings of what stands over a thing of the 3D world. It moves after the camera has.</summary>
public class GGUIMonoCommonTDFollower : _A_GGUI_BasicUIWndMono, ILateUpdate
{
    /// <summary>What is moved; the template lays out what is seen around it.</summary>
    public SceneObject? goFollowRoot;

    /// <summary>From the thing to the place over which it stands.</summary>
    public Vector3 worldPosOffset;

    internal _ITDFollower? Follower { get; set; }

    public override int Order => FrameOrder.Markers;

    public virtual void LateUpdate()
    {
        if (Follower?.followTarget is { } target && target.Exists() && PTBCameraController.instance.controlCamera is { } camera)
            goFollowRoot?.Transform.StandOver(target.Position + worldPosOffset, camera);
    }
}
