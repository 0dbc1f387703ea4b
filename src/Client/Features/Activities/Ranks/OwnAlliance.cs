namespace Client.Features.Activities;

/// <summary>What the rankings of activities ask about the player's alliance.</summary>
static class OwnAlliance
{
    /// <summary>0 without one.</summary>
    public static long Id => 0;

    public static GSpriteIndex? PositionIcon => null;
}
