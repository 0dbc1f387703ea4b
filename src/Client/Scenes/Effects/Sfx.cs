namespace Client.Scenes;

/// <summary>The rows of the table of effects that all features share.</summary>
public static class Sfx
{
    /// <summary>For the canvas. The glow stays until it is ended; the icon is a <c>UIMoveImageSfxObj</c>.</summary>
    public const long LevelUp = 101, RewardGlow = 102, Unlock = 103, Hit = 104, FlyingIcon = 105, Sparkle = 106, Upgrade = 107;

    /// <summary>For the 3D world. The outline is played under a building, the flame under a figure, whose hand it finds.</summary>
    public const long BuildingOutline = 201, Heal = 202, WorldHit = 203, WorldLevelUp = 204, HandFlame = 205;

    /// <summary>Reaches from one figure to another, for <see cref="ZRPlaySfxMgr"/>.</summary>
    public static GSfxIndex Beam => new(2, 6);
}
