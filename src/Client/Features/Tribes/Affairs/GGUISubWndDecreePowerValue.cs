/*
 * Draws one step of a stepped gauge by showing at most one of three coloured objects. setColor
 * puts the step into a resting state, and playColor clears it, plays the clip of the given colour
 * and then hides it and calls back. The scope in _playing belongs to the latest fade.
 */
namespace Client.Features.Tribes;

public enum EDecreePowerColor { None, Blue, Green, Red }

public sealed class GGUISubMonoDecreePowerValue : _A_GGUI_BasicUIWndMono
{
    public SceneObject goBlue, goGreen, goRed;
    public ClipPlayer? animGreen, animRed;
    public Group? groupGreen, groupRed;
}

/// <summary>One step of a gauge that is made of steps: blue while it is held, green as it comes and red as it goes.</summary>
[Window]
public sealed partial class GGUISubWndDecreePowerValue : _A_GGUI_SubWnd<GGUISubMonoDecreePowerValue>
{
    const string GreenClip = "decree_green", RedClip = "decree_red";
    const float UsualTime = 2;

    Scope? _playing;

    public EDecreePowerColor curColor { get; private set; }

    public void setColor(EDecreePowerColor color)
    {
        // A fade that was cut short may have left its objects half faded, so both clips go back to
        // their start and both groups to full alpha.
        wnd.animGreen?.Sample(GreenClip, 0);
        wnd.animRed?.Sample(RedClip, 0);
        wnd.groupGreen?.Alpha = 1;
        wnd.groupRed?.Alpha = 1;
        curColor = color;
        wnd.goBlue.Active = color == EDecreePowerColor.Blue;
        wnd.goGreen.Active = color == EDecreePowerColor.Green;
        wnd.goRed.Active = color == EDecreePowerColor.Red;
    }

    /// <summary>Lets the colour fade.</summary>
    public void playColor(EDecreePowerColor from, Action? call)
    {
        setColor(EDecreePowerColor.None);
        var (shown, player, clip) = from switch
        {
            EDecreePowerColor.Red => (wnd.goRed, wnd.animRed, RedClip),
            EDecreePowerColor.Green => (wnd.goGreen, wnd.animGreen, GreenClip),
            _ => (wnd.goBlue, null, "")
        };
        // Blue has no clip and so is hidden at once, yet its callback still comes, after
        // UsualTime.
        shown.Active = player != null;
        player.ForcePlay(clip);

        // Must come before the new scope is stored, or it would end the fade that is about to
        // start.
        doneAction();
        var play = scope.Inner();
        _playing = play;
        play.Run(async () =>
        {
            // Waits as long as the clip lasts, or 2 seconds if there is no player or it lacks the
            // clip.
            await play.Wait(player?.Has(clip) == true ? player.LengthOf(clip) : UsualTime);
            shown.Active = false;
            call?.Invoke();
        });
    }

    /// <summary>Ends the fade that plays, without its callback.</summary>
    public void doneAction() => _playing?.End();
}
