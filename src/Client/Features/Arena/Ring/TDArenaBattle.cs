using System.Numerics;

namespace Client.Features.Arena;

/// <summary>The cheer at the end of a round.</summary>
[TemplateComponent]
public sealed class ArenaBattleConfig : Behaviour
{
    [Field] public float cheeredSoundDelay;
    [Field] public long cheeredSoundId = 3045;

    /// <summary>Who in the stands joins in, and what is thrown.</summary>
    [Field] public SceneObject? crowd;
}

/// <summary>Names the places of the ring. The realm times its fights by them.</summary>
[TemplateComponent]
public sealed class TDArenaBattle : Behaviour
{
    [Field] public ArenaBattleConfig? gameConfig;
    [Field] public Transform? gameRoot, sfxPos;

    /// <summary>Each holds a row of anchors.</summary>
    [Field] public Transform? playerBornPos, enemyBornPos, playerBattlePos, enemyBattlePos;

    /// <summary>A team stands on every other anchor, around the middle one.</summary>
    public static Vector3 getPosByIndex(Transform? row, int index, int totalCount)
    {
        var anchors = row?.Children;
        var count = anchors?.Count ?? 0;
        var odd = totalCount % 2;
        var at = Math.Max(0, (count + 1 - odd) / 2 - totalCount) + 2 * index + odd;
        return anchors?.ElementAtOrDefault(at)?.LocalPosition ?? Vector3.Zero;
    }

    protected override void OnCreate() => GTDAddSceneArenaBattle.instance.setTDPlayer(this);
    protected override void OnDestroy() => GTDAddSceneArenaBattle.instance.clearTDPlayer();
}
