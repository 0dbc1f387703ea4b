/*
 * Keeps what has been said with one actor, the running talk and what may follow it. The server's
 * data come in through set and add methods that mark the detail as known. Lines follow from two
 * sources: the database, by way of the last line's row, and HeadShowList, in step with
 * CurHeadShowIndex. OnShowChanged tells the window to redraw, but setNowParagraph, setHeadShowList
 * and setRespond don't raise it, so their caller has to once all is filled in.
 */
namespace Client.Features.Dialogues;

/// <summary>All talks with one hero or consort: those that are over, and the one that goes on.</summary>
public sealed class DialogueWithActor(long id, EDialogueNpcEnum actorType, long actorId)
{
    /// <summary>
    /// An id of -1 keeps NeedInitDetail false, as there is no talk to ask the server about.
    /// </summary>
    public const long Unknown = -1;

    public long Id { get; set; } = id;
    public EDialogueNpcEnum ActorType { get; set; } = actorType;
    public long ActorId { get; set; } = actorId;

    /// <summary>The oldest first.</summary>
    public List<DialogueParagraph> HistoryParagraphList { get; } = [];
    public DialogueParagraph? NowParagraph { get; private set; }
    public List<DialogueParagraph> AllParagraphList =>
        NowParagraph == null ? [.. HistoryParagraphList] : [.. HistoryParagraphList, NowParagraph];

    /// <summary>Lines that the server has prepared, and the last of them that has been shown.</summary>
    public List<DialogueSentence> HeadShowList { get; private set; } = [];
    public int CurHeadShowIndex { get; set; }
    public List<DialogueSentence> RespondList { get; set; } = [];
    public Action<DialogueWithActor>? OnShowChanged { get; set; }

    /// <summary>The server has told what has been said so far.</summary>
    public bool HasDetail { get; private set; }

    public bool NeedInitDetail => Id != Unknown && !HasDetail;
    /// <summary>
    /// &amp;&amp; binds before ||: answers or missing detail are enough by themselves, while head
    /// lines count only with a known id and a running talk.
    /// </summary>
    public bool HasOpenedDialogue => Id != Unknown && NowParagraph != null && HeadShowList.Count > 0 || hasRespond || NeedInitDetail;
    /// <summary>
    /// With 3 lines and index 1 there is one more; at index 2, or with an empty list, none.
    /// </summary>
    public bool HasMoreHeadShow => HeadShowList.Count > 0 && CurHeadShowIndex < HeadShowList.Count - 1;
    public bool hasRespond => RespondList.Count > 0;

    /// <summary>The last line, if the database may have another after it.</summary>
    DialogueSentence? OpenLine =>
        NowParagraph?.Sentences is [.., { Type: not EDialogueItemEnum.RESPOND, showObj: null or { HasFollower: true } } last] ? last : null;

    public string getActorName() => DialogueUtil.getDialogueActorName(ActorType, ActorId);
    public GSpriteIndex? getBodySpriteIndex() => DialogueUtil.getBodySpriteIndex(ActorType, ActorId);
    public void triggerOnShowChange() => OnShowChanged?.Invoke(this);
    public bool hasNextShow() => NowParagraph != null && (OpenLine != null || HasMoreHeadShow);
    public void addShowList(List<DialogueSentence> newShowList) => newShowList.ForEach(addShow);

    public void addShow(DialogueSentence newShow)
    {
        HasDetail = true;
        if (NowParagraph == null)
            Debug.LogError("没有创建Paragraph就增加Sentence，不对吧");
        NowParagraph?.Sentences.Add(newShow);
    }

    /// <param name="newSentence">Null also with true, after a line whose row is missing.</param>
    public bool tryAddShowByRefdata(out DialogueSentence? newSentence)
    {
        // False means that the chain of rows is over, so NextStep turns to the head lines. True
        // with a sentence means it has been added; true with null keeps the talk open without a
        // new line.
        var last = OpenLine;
        newSentence = last?.showObj is { } row ? new(EDialogueItemEnum.SHOW, row.rollNextShowId()) : null;
        if (newSentence == null)
            return last != null;
        addShow(newSentence);
        triggerOnShowChange();
        return true;
    }

    public void addNextHeadShowToNowParagraph()
    {
        if (!HasMoreHeadShow)
            return;
        var line = HeadShowList[++CurHeadShowIndex];
        addShow(line);
        PlayerDialogueComponent.instance.reqConfirmHeadShow(Id, line.Id, CurHeadShowIndex);
        triggerOnShowChange();
    }

    public void moveCurParagraphToHistory()
    {
        if (NowParagraph != null)
            HistoryParagraphList.Add(NowParagraph);
        NowParagraph = null;
        HeadShowList = [];
        RespondList = [];
        CurHeadShowIndex = -1;
        triggerOnShowChange();
    }

    public void setHistoryParagraph(List<Common_DialogueInfo> historyParagraph, bool reverse)
    {
        HistoryParagraphList.Clear();
        addHistoryParagraph(historyParagraph, reverse);
    }

    public void addHistoryParagraph(List<Common_DialogueInfo> historyParagraph, bool reverse)
    {
        // Pass reverse for a list that begins with the newest, to keep the oldest first.
        // Enumerable.Reverse leaves the given list as it is.
        HasDetail = true;
        HistoryParagraphList.AddRange(
            (reverse ? Enumerable.Reverse(historyParagraph) : historyParagraph).Select(static told => new DialogueParagraph(told)));
    }

    /// <summary>Nothing has been said before.</summary>
    public void KnowSilence()
    {
        HasDetail = true;
        triggerOnShowChange();
    }

    public void setNowParagraph(Common_DialogueInfo nowParagraph)
    {
        HasDetail = true;
        NowParagraph = new(nowParagraph);
    }

    public void addNewParagraph(Common_DialogueInfo newParagraph)
    {
        // The old talk joins the history with its lines; unlike moveCurParagraphToHistory, this
        // leaves head lines, index and answers alone.
        if (NowParagraph != null)
            HistoryParagraphList.Add(NowParagraph);
        setNowParagraph(newParagraph);
    }

    public void setHeadShowList(List<Common_DialogueItemInfo> headShowList, CommonCostItem? cost)
    {
        HasDetail = true;
        HeadShowList = headShowList.ConvertAll(item => new DialogueSentence(item, cost));
    }

    public void setRespond(List<Common_DialogueItemInfo> respond)
    {
        HasDetail = true;
        RespondList = respond.ConvertAll(static item => new DialogueSentence(item));
    }

    public override string ToString() => $"【{Id}】{ActorType} {ActorId}: {string.Join(" | ", NowParagraph?.Sentences ?? [])}";
}
