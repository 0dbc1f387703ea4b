namespace Client.UI;

/// <summary>Base of the buttons that do what their template says, without a window's help.</summary>
public abstract class CustomButton : Behaviour
{
    /// <summary>What is clicked, unless it is the object itself.</summary>
    public SceneObject? Btn;

    protected abstract void Click();

    protected override void OnCreate() => KVCNVCommon.combineBtnClick(Btn.Exists() ? Btn : Object, Click);

    /// <summary>Tells in a box why nothing happens; without a key nothing is told.</summary>
    protected static void Explain(string key)
    {
        if (key != "")
            Alert.Show(key);
    }
}
