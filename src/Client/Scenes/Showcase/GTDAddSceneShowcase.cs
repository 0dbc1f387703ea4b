namespace Client.Scenes;

/// <summary>
/// The place where the stages stand, far from all others. It is drawn beside whatever view is seen, and never becomes one.
/// </summary>
public sealed class GTDAddSceneShowcase : _A_CmnLoadAdditionMainTDScene
{
    public static GTDAddSceneShowcase instance => PTBSingleton<GTDAddSceneShowcase>.instance;

    public override ETDSceneType sceneType => ETDSceneType.SHOWCASE;

    /// <summary>Loads the scene if need be. Null if it, or that root, isn't there, which is logged.</summary>
    public async Task<Transform?> GetRoot(int index)
    {
        await checkSceneAndEnter();
        if (sceneInfo?.sceneObj is not { } scene)
            return Fail("Showcase场景加载失败！请检查");
        var objects = scene.Roots.ToList();
        if (objects.Count != 1)
            return Fail($"Showcase场景根节点有且只应该有一个物体，请检查 {objects.Count}");
        if (objects[0].Get<ShowcaseSceneMono>()?.showcaseRootList is not { } roots)
            return Fail("Showcase场景根节点第0个物体没有挂ShowcaseSceneMono，请检查", "Showcase场景里，所有根节点都没有挂ShowcaseSceneMono，请检查！！");
        var wrong = $"场景 {sceneIndex} 里ShowcaseSceneMono错误！请检查";
        if (index >= roots.Count)
            return Fail($"Showcase场景的ShowcaseSceneMono长度为{roots.Count}，输入序号{index}，越界，请检查", wrong);
        return roots[index].Exists() ? roots[index] : Fail(wrong);
    }

    protected override _IDefaultInputDealer? getSceneInputerDealer(TDSceneRefObj row)
    {
        Log.Error("这个函数不应该被调用");
        return null;
    }

    protected override void onSceneInited()
    {
        if (sceneInfo?.sceneObj is { } scene)
        {
            scene.IsApart = true;
            scene.IsShown = true;
        }
    }

    static Transform? Fail(params ReadOnlySpan<string> texts)
    {
        foreach (var text in texts)
            Log.Error(text);
        return null;
    }
}

/// <summary>Stands on the only root of that scene.</summary>
[TemplateComponent]
public sealed class ShowcaseSceneMono : Behaviour
{
    /// <summary>One for each stage, so far apart that no camera sees another.</summary>
    [Field] public List<Transform> showcaseRootList = [];
}
