namespace Client.UI;

/// <summary>A message box that waits for its turn.</summary>
public interface _IMesItem
{
    /// <summary>It has its answer, or was dropped.</summary>
    bool isDone { get; }

    void showMes();

    /// <summary>Answers as the back key, also one that still waits.</summary>
    void closeMes();

    /// <summary>Takes the box away without an answer.</summary>
    void discard();
}

/// <summary>Asks the player, one question at a time. Texts come in the player's language.</summary>
public sealed class MesMgr : PTBSingleton<MesMgr>
{
    readonly List<_IMesItem> _waiting = [];
    _IMesItem? _shown;

    public bool IsShowing => _shown != null;

    /// <summary>Boxes do without files, which may be damaged.</summary>
    public bool IsPlain { get; set; }

    public void showOneBtnMes(string mes, string btnTxt, Action? clickDelegate = null) =>
        new GUIAddQueueWndMes_OneBtnNode(mes, btnTxt, clickDelegate).Open();

    /// <param name="cancelDelegate">For the back key.</param>
    public void showTwoBtnMes(
        string mes, string leftBtnTxt, Action? clickLeftBtnDelegate, string rightBtnTxt,
        Action? clickRightBtnDelegate, Action? cancelDelegate = null) =>
        new GUIAddQueueWndMes_TwoBtnNode(mes, leftBtnTxt, clickLeftBtnDelegate, rightBtnTxt, clickRightBtnDelegate, cancelDelegate).Open();

    /// <summary>The same with a button that closes the box without an answer.</summary>
    public void showTwoBtnExMes(
        string mes, string leftBtnTxt, Action? clickLeftBtnDelegate, string rightBtnTxt, Action? clickRightBtnDelegate) =>
        new GUIAddQueueWndMes_TwoBtnExNode(mes, leftBtnTxt, clickLeftBtnDelegate, rightBtnTxt, clickRightBtnDelegate).Open();

    /// <summary>Offers ways to crystals.</summary>
    public void showCrystalNotEnoughMes() => new GQueueAddNodeCrystalNotEnough().Open();

    /// <summary>Shows the box without a place in the navigation.</summary>
    public void showMes(_IMesItem mesItem)
    {
        // A node that is entered again has its box here already.
        if (mesItem.isDone || mesItem == _shown || _waiting.Contains(mesItem))
            return;
        _waiting.Add(mesItem);
        tryPopAndShowNotice();
    }

    /// <summary>The back key answers the box that is seen, if there is one.</summary>
    public bool GoBack()
    {
        var seen = _shown;
        seen?.closeMes();
        return seen != null;
    }

    public void tryPopAndShowNotice()
    {
        if (_shown != null || _waiting.Count == 0)
            return;
        _shown = _waiting[0];
        _waiting.RemoveAt(0);
        _shown.showMes();
    }

    /// <summary>The box has its answer, on the screen or before its turn.</summary>
    public void setMesShowDone(_IMesItem mesItem)
    {
        _waiting.Remove(mesItem);
        if (_shown == mesItem)
            _shown = null;
    }

    /// <summary>Drops all boxes without an answer, as for a new login.</summary>
    public void reset()
    {
        var shown = _shown;
        _shown = null;
        _waiting.Clear();
        shown?.discard();
    }
}
