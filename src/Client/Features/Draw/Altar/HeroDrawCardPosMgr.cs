/*
 * Finds the places of the square by key. Each tag registers its transform when it is created and
 * takes it out when it is destroyed, so a place is known only in between. Positions are read from
 * the transform at each request, not stored.
 */
using System.Numerics;

namespace Client.Features.Draw;

public enum EHeroDrawCardPos
{
    NONE, MAIN_MATCH_CENTER, LOW_MATCH_CENTER, LOW_MATCH_ENTRANCE, LOW_MATCH_ROLL, HIGH_MATCH_CENTER, HIGH_MATCH_ENTRANCE, HIGH_MATCH_ROLL,
    NPC_1, NPC_2, NPC_3, NPC_4, NPC_5, NPC_6,
}

/// <summary>Marks a place of the square.</summary>
[TemplateComponent]
public sealed class HeroDrawCardPosTagMono : Behaviour
{
    [Field] public EHeroDrawCardPos eMatchPos;

    protected override void OnCreate() => HeroDrawCardPosMgr.instance.regMatchPos(eMatchPos, Transform);
    protected override void OnDestroy() => HeroDrawCardPosMgr.instance.unregMatchPos(eMatchPos, Transform);
}

public sealed class HeroDrawCardPosMgr : AltarRegistry<EHeroDrawCardPos, Transform>
{
    public static HeroDrawCardPosMgr instance => PTBSingleton<HeroDrawCardPosMgr>.instance;

    public void regMatchPos(EHeroDrawCardPos pos, Transform anchor)
    {
        // NONE is the enum's zero value, which a tag has when no place was set; it is left out.
        if (pos != EHeroDrawCardPos.NONE)
            Register(pos, anchor);
    }

    /// <summary>
    /// Removes the entry only if this very anchor holds it, so a rejected second tag can't take out
    /// the first.
    /// </summary>
    public void unregMatchPos(EHeroDrawCardPos pos, Transform anchor) => Unregister(pos, anchor);
    public Transform? AnchorOf(EHeroDrawCardPos pos) => Find(pos);
    /// <summary>
    /// Zero also stands for an unknown place; AnchorOf gives null there.
    /// </summary>
    public Vector3 getBuildingTDPosByPosType(EHeroDrawCardPos pos) => Find(pos)?.Position ?? Vector3.Zero;

    /// <summary>Where something of the UI stands over the place; zero if there is none.</summary>
    public Vector3 getBuildingUIPosByPosType(EHeroDrawCardPos pos, Camera? tdCamera) =>
        Find(pos) is { } anchor && tdCamera != null ? tdCamera.ToCanvas(anchor.Position) : Vector3.Zero;
}
