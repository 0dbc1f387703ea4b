namespace Client.UI;

/// <summary>The line in the middle of the screen that tells every error. The newest takes the place of the one before.</summary>
public sealed class GUIAddSceneCenterTip : _A_AdditionUIScene
{
    string _info = "";

    public static GUIAddSceneCenterTip instance => PTBSingleton<GUIAddSceneCenterTip>.instance;

    /// <summary>Told of each line.</summary>
    public Action<string>? Heard { get; set; }

    protected override IReadOnlyList<ILoadWindow> Shows => [GGUIWndCenterTips.instance];

    public void showTextInfo(string? info)
    {
        if (string.IsNullOrEmpty(info))
            return;
        _info = info;
        Heard?.Invoke(info);
        if (IsShow)
            GGUIWndCenterTips.instance.showTextInfo(info);
        else
            _ = showScene();
    }

    public void showTextTranslate(string langKey) => CenterTip.Show(langKey);

    /// <summary>The code with which a server refused a request.</summary>
    public void showErrorInfo(int errCode) => CenterTip.ShowError(errCode);

    /// <summary>The code with which a gift code was refused.</summary>
    public void showPHPErrorInfo(int errCode) => CenterTip.Show($"#0_php2c_error_{errCode}");

    /// <param name="errCode">Says no more than the items do.</param>
    public void showItemNotEnoughErrorInfo(int errCode, IReadOnlyList<Common_ItemInfo> itemList) =>
        CenterTip.Show(
            "#1_not_enough",
            itemList.Count > 0 ? ZRGCommon.getItemName((EItemType)itemList[0].itemType, itemList[0].subId) : "");

    /// <summary>Shows what came while the window was on its way.</summary>
    protected override void _onShowScene()
    {
        if (_info.Length > 0)
            GGUIWndCenterTips.instance.showTextInfo(_info);
    }
}
