/*
 * Maps each kind of body to factors for its proportions and to flags for sex and age. Bones takes
 * Height as the scale of the skeleton and Arm as the distance at which arms, sleeves and grip
 * hang, so a change to Shoulders moves them together.
 */
namespace Pack.Cast;

/// <summary>How a body differs from a grown man's, which is 1 in all.</summary>
/// <param name="Stoop">In degrees.</param>
sealed record Build(float Height = 1, float Head = 1, float Shoulders = 1, float Waist = 1, float Limbs = 1, float Jaw = 1, float Stoop = 0)
{
    public bool IsFemale { get; init; }
    public bool IsOld { get; init; }
    public bool IsChild { get; init; }

    public bool IsInfant { get; init; }
    /// <summary>
    /// Old men count; boys, lads and infants don't, since Of marks them as children.
    /// </summary>
    public bool IsManly => !IsFemale && !IsChild;

    /// <summary>How far from the middle the arms hang.</summary>
    public float Arm => 0.158f * Shoulders;

    /// <summary>
    /// A Body without a line of its own gets the last one, without an error. The flags aren't
    /// exclusive: a girl is both female and a child, and an infant is a child too.
    /// </summary>
    public static Build Of(Body body) => body switch
    {
        Body.Youth => new(1, 0.95f, 1.04f, 0.98f, 1, 0.92f),
        Body.Elder => new(0.95f, 1, 0.96f, 1.08f, 0.95f, 1, 12) { IsOld = true },
        Body.Stout => new(0.97f, 1.02f, 1.14f, 1.55f, 1.15f, 1.25f, -3),
        Body.Giant => new(1.2f, 0.84f, 1.5f, 1.5f, 1.55f, 1.28f, 3),
        Body.Woman => new(0.96f, 0.99f, 0.86f, 0.8f, 0.84f, 0.92f) { IsFemale = true },
        Body.Granny => new(0.85f, 1.08f, 0.92f, 1.2f, 0.9f, 1.1f, 15) { IsFemale = true, IsOld = true },
        Body.Boy => new(0.64f, 1.42f, 0.98f, 1.15f, 1.12f, 1.08f) { IsChild = true },
        Body.Girl => new(0.62f, 1.42f, 0.92f, 1.08f, 1.05f, 1.06f) { IsFemale = true, IsChild = true },
        Body.Lad => new(0.82f, 1.14f, 0.98f, 1, 1.02f, 0.98f) { IsChild = true },
        Body.Lass => new(0.8f, 1.15f, 0.88f, 0.92f, 0.92f, 0.98f) { IsFemale = true, IsChild = true },
        Body.Infant => new(0.4f, 1.9f, 1.05f, 1.45f, 1.35f, 1.2f) { IsChild = true, IsInfant = true },
        _ => new(1.06f, 0.9f, 1.16f, 1.06f, 1.1f, 0.98f),
    };
}
