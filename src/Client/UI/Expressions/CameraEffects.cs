/*
 * Glides the camera to a place given as text. Focus turns the text into a Vector3 through
 * ParseVector3, and C_MOVE_FOCUS hands that place to the default input dealer. Only a
 * MoveAndClickInputDealer takes it; with another dealer, or none, nothing moves.
 */
using System.Numerics;

namespace Client.UI;

static class CameraEffects
{
    const float GlideTime = 0.15f, SpeedUpTime = 0.1f;

    /// <summary>Leads the camera to a place, where the player could drag it there too.</summary>
    [Effect]
    internal static void C_MOVE_FOCUS(Focus? focus = null) =>
        (GameInputListener.instance.defaultInputDealer as MoveAndClickInputDealer)?.SmoothMoveFocusTo(
            focus?.Place ?? default, GlideTime, SpeedUpTime);

    /// <summary>Reads "(1.5,0,-3)"; with fewer numbers it is the origin.</summary>
    static Vector3 ParseVector3(string text) => text.Replace("(", "").Replace(")", "").Split(',') is [var x, var y, var z, ..]
        ? new Vector3(Cell.Single(x), Cell.Single(y), Cell.Single(z))
        : default;

    internal sealed class Focus : ICellValue
    {
        public Vector3 Place { get; private set; }

        public void ParseFromString(ReadOnlySpan<char> text)
        {
            try
            {
                // A FormatException from here leaves Place as it was, which for a new Focus is the
                // origin. Numbers after the third are dropped, so "(1,2,3,4)" gives 1, 2, 3.
                Place = ParseVector3(text.ToString());
            }
            catch (FormatException)
            {
                Faults.Report($"Error Format for PlayerEffect_C_MOVE_FOCUS -  example: long.... Error Str: {text}");
            }
        }
    }
}
