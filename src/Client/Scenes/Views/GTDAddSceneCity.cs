namespace Client.Scenes;

/// <summary>The city, which looks as the player left it.</summary>
[View(ETDSceneType.CITY)]
public sealed partial class GTDAddSceneCity : RoamedScene;

/// <summary>The palace within the city.</summary>
[View(ETDSceneType.INSIDE_CITY)]
public sealed partial class GTDAddSceneInsideCity : _A_CmnLoadAdditionMainTDScene;
