namespace Client.Scenes;

/// <summary>Declares a place of the 3D world: <c>[View(ETDSceneType.CITY)] partial class GTDAddSceneCity : _A_AdditionMainTDScene</c>.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ViewAttribute(ETDSceneType type) : Attribute
{
    public ETDSceneType Type => type;
}

/// <summary>A declared place.</summary>
public sealed record TDView(Func<_A_AdditionMainTDScene> Get);
