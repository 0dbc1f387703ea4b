using System.Numerics;

namespace Client.Features.Arena;

public class GGUIMonoArenaBattleJumpValue : GGUIMonoCommonTDFollower
{
    public Label txtValue;
    public ClipPlayer animJump;
    public string animJumpName = "";
}

public sealed class GGUIMonoArenaBattleJumpIconValue : GGUIMonoArenaBattleJumpValue
{
    public Image imgIcon;
}

/// <summary>Base of what jumps out of a hero and lives as long as its clip, whatever the speed of the replay.</summary>
public abstract class JumpingTip<T>(T wnd) : GGUIWndSubCommonTDFollower<T>(wnd), IFloatingTip where T : GGUIMonoArenaBattleJumpValue
{
    public float disableTime => wnd.animJump.LengthOf(wnd.animJumpName);

    public void playShowAnim() => wnd.animJump.Play(wnd.animJumpName);

    void IFloatingTip.setTipPos(Vector2 screenPos) { }
}

[Window]
public sealed partial class GGUIWndArenaBattleJumpValue : JumpingTip<GGUIMonoArenaBattleJumpValue>
{
    public void setShowData(long value, Transform? followPos)
    {
        // Numbers that come together stand a little apart.
        wnd.animJump.Rect.Pivot = new(Random.Shared.NextSingle(), Random.Shared.NextSingle() * 1.6f - 0.3f);
        wnd.txtValue.Text = $"{value}";
        setShowData(followPos);
    }
}

[Window]
public sealed partial class GGUIWndArenaBattleJumpIconValue : JumpingTip<GGUIMonoArenaBattleJumpIconValue>
{
    public void setShowData(GSpriteIndex icon, string value, Transform? followPos)
    {
        wnd.imgIcon.Show(icon);
        wnd.txtValue.Text = value;
        // Near an edge of the screen it leans inwards.
        if (followPos != null && PTBCameraController.instance.controlCamera is { } camera)
            wnd.animJump.Rect.Pivot = new(camera.WorldToViewport(followPos.Position).X, 0.5f);
        setShowData(followPos);
    }
}
