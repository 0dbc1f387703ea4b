namespace Client.UI;

/// <summary>
/// Declares the logic of a window, as in <c>[Window(EKVUIWndLayer.ADDITION)] partial class GGUIWndRule :
/// _A_GGUI_Wnd&lt;GGUIMonoRule&gt;</c>;
/// of a part of one without a layer. Its constructor, a window's <c>instance</c> and the name of its template are
/// generated, and what the attributes below connect. <c>btnClose</c> and <c>btnReturn</c> close it by themselves.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class WindowAttribute(EKVUIWndLayer layer = EKVUIWndLayer.NONE) : Attribute
{
    public EKVUIWndLayer Layer => layer;
}

/// <summary>
/// Calls the method at each click on the binding's field of that name, or of the method's own. For a list of things the
/// method may take the index, and for a list that is a part, the thing. While a method that returns a task is at work,
/// further clicks do nothing.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class ClickAttribute(string? name = null) : Attribute
{
    public string? Field => name;

    /// <summary>Each click undoes the one before, but the second of a double click doesn't.</summary>
    public bool Toggles { get; set; }
}

/// <summary>
/// Makes the part of the window that stands in the binding's field of that name, or of the own one. It is seen only
/// while the window is, and reset and discarded with it.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PartAttribute(string? name = null) : Attribute
{
    public string? Field => name;

    /// <summary>For lists, as the next: what a click on a cell does.</summary>
    public Selects Selects { get; set; }

    /// <summary>Seconds from one cell's entrance to the next.</summary>
    public double Interval { get; set; }
}

/// <summary>Calls the method when something has been chosen in the list or tabs of that field; it may take what that is.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class ChosenAttribute(string name) : Attribute
{
    public string Field => name;
}
