namespace Client.Actors;

/// <summary>Hands the pose of an animator to the figures of one rig. Those of one mesh are always drawn in one call.</summary>
public sealed class GpuSkinAnimRender(List<Figure> figures, IReadOnlyList<RigClip> clips)
{
    static readonly Static<Switches> s_switches = new(static () => new());

    public GpuSkinAnimator animator { get; } = new(clips);

    /// <param name="openFade">Whether clips are mixed, which is twice the work for the graphics device.</param>
    public static void InitFadeAndInstancing(bool openFade, bool openInstancing) => s_switches.Value.Fades = openFade && openInstancing;

    public void update(float deltaTime)
    {
        animator.update(deltaTime);
        var pose = s_switches.Value.Fades ? animator.pose : new FigurePose(animator.pose.Frame);
        foreach (var figure in figures)
            figure.Pose = pose;
    }

    public void setAlphaMaterial(float alpha)
    {
        foreach (var figure in figures)
            figure.Tint = figure.Tint.WithAlpha(Math.Clamp(alpha, 0, 1));
    }

    sealed class Switches
    {
        public bool Fades;
    }
}
