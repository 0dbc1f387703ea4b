namespace Client.UI;

/// <summary>
/// Declares one of the screens that fill the main view, by the windows it shows:
/// <c>[Page(EMainUIView.BAG, typeof(GGUIWndBag), typeof(GGUIWndResBar))] partial class GUIAddSceneBag : _A_AdditionMainUIScene</c>.
/// Without a view, and on a plain <see cref="_A_AdditionUIScene"/>, it is a group of windows that opens over the page.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class PageAttribute(EMainUIView view, params Type[] shows) : Attribute
{
    public PageAttribute(params Type[] shows) : this(EMainUIView.NONE, shows) { }

    public EMainUIView MainView => view;
    public Type[] Shows => shows;

    /// <summary>The place of the 3D world behind it; without one that stays as it is.</summary>
    public ETDSceneType View { get; set; }
}

/// <summary>A declared page.</summary>
public sealed record MainPage(Func<_A_AdditionMainUIScene> Get);
