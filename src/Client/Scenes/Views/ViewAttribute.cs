namespace Client.Scenes;

/// <summary>
/// Declares a place of the 3D world by the type of its rows in the table of scenes:
/// <c>[View(ETDSceneType.CITY)] partial class GTDAddSceneCity : _A_CmnLoadAdditionMainTDScene</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ViewAttribute(ETDSceneType type) : Attribute
{
    public ETDSceneType Type => type;
}

/// <summary>A declared place.</summary>
public sealed record TDView(Func<_A_AdditionMainTDScene> Get);
