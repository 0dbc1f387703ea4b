namespace Client.UI;

public enum EUISceneType { NONE, EMPTY, LOGIN, MAIN, BATTLE }

/// <summary>Base of the UI scenes, of which one is current. Once it is ready, notices that wait may show.</summary>
public abstract class _A_UIScene() : _AKVBasicScene(TypeId)
{
    public const int TypeId = 1;

    Action? _back;

    public static _A_UIScene? curUIScene => KVSceneCore.instance.getCurScene(TypeId) as _A_UIScene;
    public static EUISceneType curUISceneType => curUIScene?.sceneType ?? EUISceneType.NONE;

    public abstract EUISceneType sceneType { get; }

    /// <summary>Tutorials may begin here.</summary>
    public abstract bool needCheckTutorial { get; }

    public abstract bool canShowNotice { get; }

    public static void quitCurUIScene() => KVSceneCore.instance.quitCurScene(TypeId);

    public override void setSceneInited()
    {
        base.setSceneInited();
        ZRUINoticeMgr.instance.dealTryPopNotice(_onSceneCheckDone);
    }

    /// <summary>What the back key does here instead of going back.</summary>
    public void setBackAction(Action? action) => _back = action ?? _back;

    public void regBackAction(Action? action) => _back += action;
    public void unRegBackAction() => _back = null;

    /// <summary>The back key was pressed.</summary>
    public void executeBackAction()
    {
        if (_back != null)
            _back();
        else
            ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
    }

    /// <summary>The scene is ready, and the notices that waited for it have been seen.</summary>
    protected virtual void _onSceneCheckDone() { }
}

/// <summary>Base of the UI scenes with pages, of which one is seen at a time. Hidden ones stay loaded until the scene is left.</summary>
public abstract class _A_UISceneExt : _A_UIScene
{
    public Switcher<_A_AdditionUIScene> Pages { get; } = new();

    protected override void _onQuitScene() => Pages.Clear();
}

/// <summary>Stands between two others; nothing shows in it.</summary>
public sealed class GUISceneEmpty : _A_UIScene
{
    public static GUISceneEmpty instance => PTBSingleton<GUISceneEmpty>.instance;

    public override EUISceneType sceneType => EUISceneType.EMPTY;
    public override bool needCheckTutorial => false;
    public override bool canShowNotice => false;

    protected override void _onEnterScene() { }
    protected override void _onQuitScene() { }
}

/// <summary>The UI of the game itself.</summary>
public sealed class GUISceneMain : _A_UISceneExt
{
    public static GUISceneMain instance => PTBSingleton<GUISceneMain>.instance;

    public override EUISceneType sceneType => EUISceneType.MAIN;
    public override bool needCheckTutorial => true;
    public override bool canShowNotice => Pages.Current?.canShowNotice ?? true;

    /// <summary>The main view that was asked for last; it may still be on its way.</summary>
    public EMainUIView mainUIView => (Pages.Latest as _A_AdditionMainUIScene)?.mainUIView ?? EMainUIView.NONE;

    protected override void _onEnterScene() => setSceneInited();
}
