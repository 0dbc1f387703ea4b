namespace Engine;

/// <summary>Which time something follows.</summary>
public enum Clock
{
    /// <summary>Real time in the UI, game time elsewhere.</summary>
    Auto,
    Game,
    Real,
}

public static class Clocks
{
    /// <summary>Seconds since the last frame.</summary>
    /// <param name="owner">Decides what <see cref="Clock.Auto"/> is; game time without one.</param>
    public static double Delta(this Clock clock, Transform? owner = null) =>
        clock == Clock.Real || clock == Clock.Auto && owner is UIRect ? Time.UnscaledDelta : Time.Delta;
}
