namespace Pack.Sounds;

/// <param name="Pitch">In hertz.</param>
/// <param name="Seconds">How long it is held; it may ring on.</param>
/// <param name="Strength">0 to 1.</param>
/// <param name="From">The pitch it slides up or down from; 0 for none.</param>
public readonly record struct Note(float Pitch, float Seconds, float Strength = 0.7f, float From = 0);
