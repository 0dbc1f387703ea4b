/*
 * Greets the player with a tip whenever the window is shown; the factory makes a new window per
 * call and passes its arguments on unchanged.
 */
namespace QX.Hotfix;

sealed class FairFactory : ICustomWndFactory
{
    public ZRGGUIWndCustom createWnd(string assetPath, string objName, EKVUIWndLayer layer) => new FairWindow(assetPath, objName, layer);
}

/// <summary>The exchange, which now greets the player by name.</summary>
sealed class FairWindow(string assetPath, string objName, EKVUIWndLayer layer) : ZRGGUIWndCustom(assetPath, objName, layer)
{
    protected override void _onShowWnd(object? param) =>
        GUIAddSceneCenterTip.instance.showTextInfo($"Welcome to the fair, {ZRPlayer.instance.name}!");
}
