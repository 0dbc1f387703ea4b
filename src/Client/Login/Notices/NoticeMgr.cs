namespace Client.Login;

/// <summary>Shows what the operators want to be read before the game.</summary>
public sealed class NoticeMgr : PTBSingleton<NoticeMgr>
{
    readonly List<NoticeInfo> _afterNotices = [];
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

    /// <summary>What there is to be read in the game. Nothing tells of any yet.</summary>
    public int afterNoticeCount => _afterNotices.Count;
    public bool isInitAfterNotice { get; private set; }

    public NoticeInfo? getAfterNoticeByIndex(int index) => _afterNotices.ElementAtOrDefault(index);
    public void analysisGameAfterNotice() => isInitAfterNotice = true;

    /// <summary>Forgets all, so that the text is looked at again.</summary>
    public void clear()
    {
        _beforeNotice = null;
        _hasRead = false;
        isInitAfterNotice = false;
        _afterNotices.Clear();
    }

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
                {
                    Debug.Log("暂时没有游戏前公告数据");
                    return null;
                }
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
