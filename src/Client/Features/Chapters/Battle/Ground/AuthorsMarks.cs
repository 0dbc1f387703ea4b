namespace Client.Features.Chapters;

/// <summary>Where the authors of a field have tried the camera.</summary>
[TemplateComponent]
public sealed class BattleCameraHelper : Behaviour
{
    public Transform? cameraPosition, cameraFocus, offsetCameraPosition, offsetCameraFouce;
    public BattleSceneMono? battleSceneMono;
}

/// <summary>The fight that the authors of a field have in mind for it.</summary>
[TemplateComponent]
public sealed class TestBattleSetting : Behaviour
{
    public long chapterId, selfArmyNum, selfStr;
    public bool testChapter, isRecoveryArmy;

    /// <summary>That of the field that is loaded.</summary>
    public static TestBattleSetting? instance => BattleSceneMono.Current?.Object.GetInChildren<TestBattleSetting>().FirstOrDefault();
}
