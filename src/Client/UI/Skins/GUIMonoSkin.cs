namespace Client.UI;

/// <summary>A value that has a name only in the template.</summary>
public sealed class SkinProperty<T>
{
    public string propName = "";
    public T? propVal;
}

/// <summary>
/// Binding of the windows that come with downloaded scripts. These have no fields of their own; they ask by name:
/// <c>&lt;entry of="singleIntPropList" propName="columns" propVal="3"/&gt;</c>. Of two with one name the first counts.
/// </summary>
[TemplateComponent]
public class GUIMonoSkin : _A_GGUI_BasicUIWndMono
{
    /// <summary>Closes the window.</summary>
    public SceneObject? backBtn;

    /// <summary>Not kept for the next time.</summary>
    public bool needDeleteWhenQuitNode;

    public List<SkinProperty<SceneObject>> singlePropList = [];
    public List<SkinProperty<List<SceneObject>>> multiplePropList = [];
    public List<SkinProperty<int>> singleIntPropList = [];
    public List<SkinProperty<float>> singleFloatPropList = [];
    public List<SkinProperty<bool>> singleBoolPropList = [];
    public List<SkinProperty<string>> singleStringPropList = [];

    public SceneObject? GetSingleProperty(string propName) => Find(singlePropList, propName)?.propVal;

    /// <summary>What these objects have of the type, or the objects themselves; null if nothing has the name.</summary>
    /// <exception cref="InvalidCastException">One of them has nothing of the type.</exception>
    public Array? GetMultipleProperty(string propName, Type propType)
    {
        if (Find(multiplePropList, propName) is not { } found)
            return null;
        var parts = (found.propVal ?? []).ConvertAll(one =>
            propType == typeof(SceneObject)
                ? (Entity)one
                : one.Behaviours.FirstOrDefault(propType.IsInstanceOfType)
                    ?? throw new InvalidCastException($"'{one.Name}' has no {propType.Name}"));
        var typed = Array.CreateInstance(propType, parts.Count);
        for (var i = 0; i < parts.Count; i++)
            typed.SetValue(parts[i], i);
        return typed;
    }

    /// <returns>-1 if nothing has the name.</returns>
    public int GetSingleIntProperty(string propName) => Find(singleIntPropList, propName)?.propVal ?? -1;

    /// <returns>No number if nothing has the name.</returns>
    public float GetSingleFloatProperty(string propName) => Find(singleFloatPropList, propName)?.propVal ?? float.NaN;

    public bool GetSingleBoolProperty(string propName) => Find(singleBoolPropList, propName)?.propVal ?? false;
    public string? GetSingleStringProperty(string propName) => Find(singleStringPropList, propName)?.propVal;

    static SkinProperty<T>? Find<T>(List<SkinProperty<T>> list, string name) => list.Find(one => one.propName == name);
}
