using System.Globalization;
using System.Numerics;

namespace Client.Core;

/// <summary>Clips of objects that may lack them, missing components, exact texts of vectors.</summary>
public static class LoomExtensions
{
    public static T AddMissingComponent<T>(this SceneObject target) where T : Behaviour, new() => target.Get<T>() ?? target.Add<T>();
    public static T AddMissingComponent<T>(this Component part) where T : Behaviour, new() => part.Object.AddMissingComponent<T>();

    public static void Grey(this Graphic? graphic, bool isGrey) => graphic?.Material = isGrey ? Material.Grey : null;

    /// <summary>Makes all pictures and texts in the object grey, seen or not, or gives them their colours back.</summary>
    public static void Grey(this SceneObject target, bool isGrey)
    {
        foreach (var graphic in target.GetInChildren<Graphic>(includeInactive: true))
            graphic.Grey(isGrey);
    }

    /// <summary>Until the scope ends, the buttons are grey whenever they would do nothing.</summary>
    public static void GreyUnless(this Scope seen, Func<bool> isHeard, params SceneObject[] buttons)
    {
        var wasHeard = !isHeard();
        Follow();
        seen.EveryFrame(Follow);

        void Follow()
        {
            if (isHeard() == wasHeard)
                return;
            wasHeard = !wasHeard;
            foreach (var button in buttons)
                button.Grey(!wasHeard);
        }
    }

    /// <summary>Poses the object as the clip has it at a place from 0 to 1, without playing it.</summary>
    public static void Sample(this ClipPlayer? animation, string animName, float normalizeTime)
    {
        if (animation.Exists())
            animation.Sample(animName, normalizeTime);
    }

    /// <summary>Plays the clip from its start and ends all others.</summary>
    public static void ForcePlay(this ClipPlayer? animation, string animName)
    {
        if (!animation.Exists())
            return;
        animation.Stop();
        animation.Play(animName, from: 0);
    }

    /// <summary>Seconds; 0 for a clip that isn't there.</summary>
    public static float GetAnimationLength(this ClipPlayer? animation, string animName) => animation?.LengthOf(animName) ?? 0;
    public static float GetAnimatorLength(this Animator? animator, string animName) => animator?.LengthOf(animName) ?? 0;

    public static string ToDetailString(this Vector3 vector) =>
        string.Create(CultureInfo.InvariantCulture, $"({vector.X}, {vector.Y}, {vector.Z})");

    public static string ToDetailString(this Vector2 vector) => string.Create(CultureInfo.InvariantCulture, $"({vector.X}, {vector.Y})");
}
