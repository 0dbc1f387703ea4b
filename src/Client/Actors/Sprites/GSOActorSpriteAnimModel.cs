namespace Client.Actors;

/// <summary>All pictures of one part of a flat figure.</summary>
public sealed class GSOActorSpriteAnimModel
{
    /// <summary>Whether the mask marks friends or enemies.</summary>
    public bool mask_is_friend;
    public List<GSOActorSpriteAnim> animList = [];
    public List<GSOActorSpriteAnimFade> fadeList = [];

    public static string GetAssetPath(int mainId) => GActorIndex.getAssetPath(mainId);
    public static string GetObjName(int mainId, int subId) => GActorIndex.getObjName(mainId, subId);

    public GSOActorSpriteAnim? GetAnim(EActorState type, EAnimDirection direction) =>
        animList.Find(anim => anim.animType == type && anim.animDirection == direction);

    /// <summary>What is seen in a turn, either way: the picture between the lower direction and its neighbour.</summary>
    public GSOActorSpriteAnimFade? GetAnimFate(EActorState type, EAnimDirection srcDir, EAnimDirection tarDir)
    {
        var from = srcDir < tarDir ? srcDir : tarDir;
        return srcDir == tarDir
            ? null
            : fadeList.Find(fade => fade.animType == type && fade.fromDirection == from && fade.toDirection == from + 1);
    }
}

/// <summary>The pictures of one state, seen from one direction.</summary>
public sealed class GSOActorSpriteAnim
{
    public EActorState animType;
    public EAnimDirection animDirection;

    /// <summary>Seconds a picture.</summary>
    public float frameTime;
    public List<Sprite> spriteList = [], maskSpriteList = [];

    /// <summary>Repeats the pictures also where they are asked to play once.</summary>
    public bool forceLoop;
}

/// <summary>The picture between two directions.</summary>
public sealed class GSOActorSpriteAnimFade
{
    public EActorState animType;
    public EAnimDirection fromDirection, toDirection;
    public Sprite? frameSprite, maskSprite;

    public static EAnimDirection GetDestDir(EAnimDirection srcDir) => srcDir == EAnimDirection.DOWN_LEFT ? EAnimDirection.DOWN : srcDir + 1;
}
