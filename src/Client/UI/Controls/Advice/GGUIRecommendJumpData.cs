namespace Client.UI;

/// <summary>Binding of one piece of advice: <c>&lt;advice id="monoAffair" icon="scroll" text="#..." recommondWeight="5"/&gt;</c>.</summary>
public class GGUIRecommendJumpData : _AKVBasicUIWndMono
{
    public SceneObject? btnJump;

    /// <summary>Takes its place among the others; without it the advice stays where it was put.</summary>
    public Transform? transRoot;

    public List<SceneObject> listRecommendShow = [], listRecommendHide = [], listCanRecommendShow = [], listCanRecommendHide = [];
    public List<Graphic> listCantRecommendGray = [];

    /// <summary>Of those that help now, the heaviest are marked as the best.</summary>
    public int recommondWeight;

    /// <summary>Among equals the larger comes first.</summary>
    public int sortWeight;
}

/// <summary>The same with a line that tells how things stand.</summary>
public sealed class GGUICustomDescRecommendJumpData : GGUIRecommendJumpData
{
    public Label? txtCustomDesc;
}
