namespace Client.UI;

/// <summary>Counts from the old amount to the new one. Windows that let gains fly to it may tell it when.</summary>
[Window]
public sealed partial class ZRGGUIWndCustomCurrencyWnd : _A_GGUI_SubWnd<GGUICustomMonoCurrencyWnd>
{
    /// <summary>Grows with every count, so that an older one ends.</summary>
    long _count;

    bool _isFollowing = true;

    CurrencyRefObj? Row => GRefdataCoreMgr.instance.playerResCore.getRef((long)wnd.currencyType);

    /// <summary>Shows the amount that the player has now, and follows it, also if a window has left it standing.</summary>
    public void refresh()
    {
        _isFollowing = true;
        if (Row is { } row)
            wnd.currencyIcon.Show(row.icon);
        Show(ZRGCommon.getItemCount(EItemType.CURRENCY, (long)wnd.currencyType));
    }

    [Listen(WinMsgType.ON_PLAYER_RES_CHANGE)]
    void Follow(ECurrency currency, long old, long now)
    {
        if (_isFollowing)
            Count(currency, old, now, wnd.value_lerp_time);
    }

    [Listen(WinMsgType.ON_RESBAR_CHANGE_CURRENCY_LISTEN)]
    void SetFollowing(bool isFollowing) => _isFollowing = isFollowing;

    [Listen(WinMsgType.ON_RESBAR_SCALE_CURRENCY_ICON)]
    void ShakeIcon(ECurrency currency)
    {
        if (currency == wnd.currencyType && wnd.aniName != "")
            wnd.animation?.Play(wnd.aniName);
    }

    [Listen(WinMsgType.ON_RESBAR_SHOW_CURRENCY_CHANGE)]
    void Count(ECurrency currency, long from, long to, float seconds)
    {
        if (currency != wnd.currencyType)
            return;
        if (from == to)
            Show(to);
        else
            MonoTaskLerpStartEndValueByTime.startLerpTask(
                () => !isShow, ++_count, from, to, seconds == 0 ? 1 : seconds, Write, () => _count, null);
    }

    void Show(long amount)
    {
        _count++;
        Write(amount);
    }

    void Write(long amount) => wnd.currencyCount?.Text = Row.getShowCount(amount).ToLargeString();
}
