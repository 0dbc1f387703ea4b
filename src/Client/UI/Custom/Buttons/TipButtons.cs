using System.Numerics;

namespace Client.UI;

/// <summary>Shows a tip that its template brings along, until the other button is clicked.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoOpenTipBtn : Behaviour
{
    public SceneObject? btnShow, btnClose;

    /// <summary>Copied under the parent at the first click, unless the tip stands there already.</summary>
    public SceneObject? showPrefeb, showParent, goShow;

    protected override void OnCreate()
    {
        KVCNVCommon.combineBtnClick(btnShow, Open);
        KVCNVCommon.combineBtnClick(btnClose, () => Set(false));
        KVCNVCommon.setGameObjDisable(btnClose);
    }

    protected override void OnDisable() => Set(false);

    void Open()
    {
        if (!showPrefeb.Exists() || !showParent.Exists())
            return;
        if (!goShow.Exists())
        {
            goShow = showPrefeb.Clone(showParent);
            goShow.Transform.LocalPosition = Vector3.Zero;
            goShow.Transform.LocalScale = Vector3.One;
        }
        Set(true);
    }

    void Set(bool isShown) => KVCNVCommon.setGameObjEnable([goShow, btnClose], isShown);
}

/// <summary>Tells what an icon means as long as it is pressed.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoToolTipBtn : Behaviour
{
    /// <summary>What is pressed, unless it is the object itself.</summary>
    public SceneObject? Btn;

    /// <summary>Of the table of tool tips.</summary>
    public long tipItemId;

    /// <summary>What the tip stands beside, and how far from it.</summary>
    public UIRect? rtRectTransform;
    public float interval;

    bool _isOpen;

    SceneObject Pressed => Btn.Exists() ? Btn : Object;

    protected override void OnEnable() => KVCNVCommon.combineBtnPress(Pressed, Set);

    protected override void OnDisable()
    {
        KVCNVCommon.uncombineBtnPress(Pressed, Set);
        Set(false, null);
    }

    void Set(bool isPressed, PointerEvent? pointer)
    {
        if (isPressed)
        {
            KVMsgSys.SendMsg(KVMsgType.UI_CLICK, Pressed);
            GUIAddSceneIconToolTip.instance.EnterScene(tipItemId, rtRectTransform ?? Pressed.Rect, interval);
        }
        else if (_isOpen)
            _ = GUIAddSceneIconToolTip.instance.hideScene();
        _isOpen = isPressed;
    }
}
