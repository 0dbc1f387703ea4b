namespace Client.UI;

/// <summary>One button shows some objects, another hides them again.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoOpGOSetActiveBtn : Behaviour
{
    public SceneObject? btnShow, btnHide;
    public List<SceneObject> goList = [];

    /// <summary>The back key hides them too.</summary>
    public bool useNode = true;

    /// <summary>So does whatever opens next.</summary>
    public bool isAutoRemove = true;

    GUIQueueOpNodeGOSetActive? _node;

    protected override void OnCreate()
    {
        KVCNVCommon.combineBtnClick(btnShow, () => Set(true));
        KVCNVCommon.combineBtnClick(btnHide, () => Set(false));
    }

    void Set(bool isShown)
    {
        if (!useNode)
        {
            KVCNVCommon.setGameObjEnable(goList, isShown);
            return;
        }
        if (_node != null)
            ZRGUIQueueMgr.instance.forceCloseNode(_node);
        _node = isShown ? new GUIQueueOpNodeGOSetActive(goList, true, isAutoRemove) : null;
        _node?.Open();
    }
}
