namespace Client.UI;

/// <summary>Whether and where an item shows its tool tip while it is held.</summary>
public sealed class GGUIMonoIsShowToolTip
{
    public bool ShowToolTip = true;
    public float interval;
    public bool ShowToDown;

    /// <summary>What the tip leaves out for this item.</summary>
    public List<ToolTipHidePart> ToolTipHideParts = [];

    /// <summary>A finger that rests may tremble more before it scrolls.</summary>
    public bool addDragThreshold = true;

    /// <summary>How long a press lasts before the tip opens, in seconds.</summary>
    public float showTime => 0.15f;
}

public enum ToolTipHidePart { COUNT, SOURCE, DESCRIBE }

/// <summary>The objects of a tool tip that make up one of its parts.</summary>
public sealed class GGUIMonoToolTipHidePart
{
    public ToolTipHidePart hideType;
    public List<SceneObject> hideParts = [];
}
