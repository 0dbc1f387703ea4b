using System.Numerics;

namespace Client.Features.Chapters;

/// <summary>The sounds of a battle, and the seconds that they wait.</summary>
public sealed class BattleConfig
{
    public float audioArmyHorseRunDelay, audioFightMoveDelay, audioFightDelay;
    public long horseRunAudioId = 3016, armyFightMoveAudioId = 3015, armyFightAudioId = 3014, bossBgMusicAudioId = 2004;
}

/// <summary>The cries of those who fall, and how many of them one army utters.</summary>
public sealed class BattleArmyConfig
{
    public long[] selfActorDeadAudioIds = [3017, 3018, 3019, 3020], enemyActorDeadAudioIds = [3022, 3023, 3024, 3025];
    public int selfArmyDeadAudioMaxCount = 6, enemyArmyDeadAudioMaxCount = 6;
    public long selfHorseDeadAudioId = 3021;
}

/// <summary>What the authors of a battle's scene have settled.</summary>
[TemplateComponent]
public sealed class BattleSceneMono : Behaviour
{
    public BattleConfig? battleConfig;
    public BattleArmyConfig? battleArmyConfig;

    /// <summary>Carries the camera's two anchors over the field.</summary>
    public Transform selfArmyCenter = null!;
    public AnimationPlayData? boss_FightForwadCameraAnimationData, boss_FightBackCameraAnimationData;

    /// <summary>How camera and focus leave their anchors as the march begins, and how much farther before the boss.</summary>
    public Vector3 enterBattle_CameraMoveDistance, enterBattle_CameraFouceOffset, enterBoss_CameraMoveDistance, enterBoss_CameraFouceOffset;
    public float enterBattle_CameraDuration = 6, enterBoss_CameraDuration = 6;

    /// <summary>The effects of a duel, each some seconds after the one before.</summary>
    public List<SFXData> selfSfxDatas = [], enemySfxDatas = [];

    /// <summary>That of the ground that is loaded.</summary>
    public static BattleSceneMono? Current =>
        GTDAddSceneBattle.instance.sceneInfo?.sceneObj?.Object.GetInChildren<BattleSceneMono>().FirstOrDefault();

    public Transform enemyArmyCenter => field ??= new SceneObject("enemyArmyCenterGO", Object).Transform;
    public Transform bowDownPosition => field ??= new SceneObject("bowDownPositionGO", Object).Transform;
}
