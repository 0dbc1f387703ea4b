namespace Client.Features.Banquets;

/// <summary>A place for one small template out of several. The one that is there already stays.</summary>
sealed class MarkSlot(UIRect parent)
{
    CommonAssetPathInfo? _asset;
    GGUICommonSubPrefabWnd? _mark;

    /// <param name="asset">Null empties it.</param>
    public async void Show(CommonAssetPathInfo? asset)
    {
        if (Equals(asset, _asset))
            return;
        _mark?.discard();
        _asset = asset;
        _mark = asset.isValid() ? new(asset!, parent.Object) : null;
        if (_mark is not { } mark)
            return;
        await mark.load();
        await mark.showWnd();
    }
}
