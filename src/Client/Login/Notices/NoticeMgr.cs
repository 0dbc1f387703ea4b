namespace Client.Login;

/// <summary>Shows what the operators want to be read before the game.</summary>
public sealed class NoticeMgr : PTBSingleton<NoticeMgr>
{
    NoticeInfo? _beforeNotice;
    bool _hasRead;

    public NoticeInfo? beforeNotice
    {
        get
        {
            if (!_hasRead)
                analysisGameBeforeNotice();
            return _beforeNotice;
        }
    }

    /// <summary>There is something to be read now.</summary>
    public bool hasBeforeNotice => beforeNotice is { IsInForce: true };

    /// <summary>Forgets it, so that the text is looked at again.</summary>
    public void clear() => (_beforeNotice, _hasRead) = (null, false);

    /// <summary>Goes on once the player has read what there is to be read.</summary>
    public void ShowBefore(Action goOn)
    {
        if (hasBeforeNotice)
            PUIAddSceneNotice.instance.Open(goOn);
        else
            goOn();
    }

    void analysisGameBeforeNotice()
    {
        _hasRead = true;
        var text = GameBeforeNoticeMgr.instance.gameBeforeNoticeMsg;
        if (text == "")
            return;
        try
        {
            _beforeNotice = JsonText.Read("notice", text, static list =>
            {
                if (list.GetArrayLength() == 0)
                    return null;
                var notice = new NoticeInfo();
                notice.SetData(list[0]);
                return notice;
            });
        }
        catch (FormatException fault)
        {
            Log.Error(fault.Message);
        }
    }
}
