/*
 * Sends the requests about dialogues and applies the server's answers and pushes to the talks the
 * component holds. The static handlers only report an error code, while the others look up the
 * talk by its actor, not by its id, and change it in place. Those that bring new lines first
 * settle the paragraph and its cost, then call Offer, which hands lines and answers to the talk
 * and notifies its listeners. OnAddDialogue tells of talks from the list, from a history and from
 * an added dialogue.
 */
namespace Client.Features.Dialogues;

// Most answers tell only whether there was an error: what has come of a request is told by the pushes.
partial class PlayerDialogueComponent
{
    public void reqDialogueIdList() => Send(new GC2GS_002_012_ReqDialogueIdList());
    public void reqDialogueItem(long id) => Send(new GC2GS_017_001_ReqDialogueItem(id));
    public void reqConfirmRespond(long id, long confirmRespond) => Send(new GC2GS_017_002_ReqConfirmRespond(id, confirmRespond));
    public void reqConfirmShow(long id, long confirmShow) => Send(new GC2GS_017_003_ReqConfirmShow(id, confirmShow));
    public void reqConfirmHeadShow(long id, long confirmHeadShow, int curHeadShowIdx) =>
        Send(new GC2GS_017_004_ReqConfirmHeadShow(id, confirmHeadShow, curHeadShowIdx));
    public void reqDialogueComplete(long id) => Send(new GC2GS_017_005_ReqDialogueComplete(id));
    public void reqDialogueHistory(EDialogueNpcEnum npcType, long npcId) => Send(new GC2GS_017_006_ReqHistoryDialogueItem(npcType, npcId));
    public void reqDialogueEntryConsort(long consortId) => Send(new GC2GS_017_010_ReqDialogueEntryConsort(consortId));
    public void reqDialogueEntryConsortNoHave(long consortId) => Send(new GC2GS_017_011_ReqDialogueEntryConsortNoHave(consortId));
    public void reqDialogueEntryHero(long heroId) => Send(new GC2GS_017_012_ReqDialogueEntryHero(heroId));
    public void reqDialogueEntryHeroNoHave(long heroId) => Send(new GC2GS_017_013_ReqDialogueEntryHeroNoHave(heroId));

    [Handles(OwnErrors = true)] internal static void OnAnswered(GS2GC_017_002_RetConfirmRespond msg) =>
        Failed(msg.errCode, "GSSubDealer_017_002_RetConfirmRespond错误：");
    [Handles(OwnErrors = true)] internal static void OnShown(GS2GC_017_004_RetConfirmHeadShow msg) =>
        Failed(msg.errCode, "GSSubDealer_017_004_RetConfirmHeadShow错误：");
    [Handles(OwnErrors = true)] internal static void OnGreeted(GS2GC_017_010_RetDialogueEntryConsort msg) =>
        Failed(msg.errCode, "GSSubDealer_017_010_RetConsortGreet错误：");
    [Handles(OwnErrors = true)] internal static void OnChased(GS2GC_017_011_RetDialogueEntryConsortNoHave msg) =>
        Failed(msg.errCode, "GSSubDealer_017_011_RetConsortChase错误：");
    [Handles(OwnErrors = true)] internal static void OnHeroGreeted(GS2GC_017_012_RetDialogueEntryHero msg) =>
        Failed(msg.errCode, "GSSubDealer_017_012_RetHeroGreet错误：");
    [Handles(OwnErrors = true)] internal static void OnPersuaded(GS2GC_017_013_RetDialogueEntryHeroNoHave msg) =>
        Failed(msg.errCode, "GSSubDealer_017_013_RetHeroChase错误：");

    [Handles]
    internal void onRetDialogueIdList(GS2GC_002_012_RetDialogueIdList msg)
    {
        // The list replaces all that was known, paragraphs included. With the dictionary empty,
        // addNewDialogue returns null only for an actor listed twice, who then keeps the later id
        // and raises no second event.
        clearDialogue();
        foreach (var told in msg.dialogueMsgList)
            if (addNewDialogue(told.id, told.objType, told.objId) is { } added)
                OnAddDialogue?.Invoke(added);
        setInitDone();
    }

    [Handles(OwnErrors = true)]
    internal void onRetDialogueItem(GS2GC_017_001_RetDialogueItem msg)
    {
        // After an error, or for an actor without a talk, nothing is changed: this answer never
        // creates a talk.
        if (Failed(msg.errCode, "17-1 error: ") || Find(msg.msg) is not { } dialogue)
            return;
        dialogue.Id = msg.msg.id;
        dialogue.setHistoryParagraph(msg.historyProcessed, reverse: true);
        // Has to come before Offer, which takes the cost of the lines from the current paragraph.
        dialogue.setNowParagraph(msg.processed);
        Offer(dialogue, msg.nextHeadShow, msg.curHeadShowIdx, msg.nextRespond);
    }

    [Handles(OwnErrors = true)]
    internal void onRetDialogueHistory(GS2GC_017_006_RetHistoryDialogueItem msg)
    {
        Failed(msg.errCode, "GSSubDealer_017_006_RetDialogueHistory错误：");
        if (msg.historyProcessed.Count == 0)
        {
            // An empty history creates no talk; it only marks one that exists.
            Find(msg.objType, msg.objId)?.KnowSilence();
            return;
        }
        // The server sends no dialogue id here, so one is made from actor and type: actor 7 with a
        // type of value 2 gives 200,007. The ids of two types stay apart only while actor ids are
        // below 100,000. addNewDialogue can't return null, as Find has just failed, and a later
        // push replaces the id.
        var dialogue = Find(msg.objType, msg.objId) ?? addNewDialogue(msg.objId + (long)msg.objType * 100_000, msg.objType, msg.objId)!;
        dialogue.setHistoryParagraph(msg.historyProcessed, reverse: false);
        // Raised even if the talk was known before, so subscribers must cope with hearing of the
        // same one again.
        OnAddDialogue?.Invoke(dialogue);
    }

    [Handles]
    internal void onDialogueAppend(GS2GC_017_050_OnDialogueAppend msg)
    {
        if (Find(msg.msg) is not { } dialogue)
            return;
        // A mismatch is only logged; the server's id is taken over all the same.
        if (dialogue.Id != msg.msg.id)
            Debug.LogError($"本地对话的Id不等于协议传回来的Id：{msg.msg.id}  {msg.msg.objType} {msg.msg.objId}");
        dialogue.Id = msg.msg.id;
        // Must precede Offer, or the new lines would carry the previous cost.
        dialogue.NowParagraph?.setCostItem(msg.rndCost);
        Offer(dialogue, msg.nextHeadShow, msg.curHeadShowIdx, msg.nextRespond);
    }

    [Handles]
    internal void onDialogueAdd(GS2GC_017_052_OnDialogueAdd msg)
    {
        // Null for an actor already known, whose id is then updated. Either way the talk exists
        // now, so the Find below can't miss.
        var added = addNewDialogue(msg.msg.id, msg.msg.objType, msg.msg.objId);
        var dialogue = Find(msg.msg)!;
        dialogue.addHistoryParagraph(msg.historyProcessed, reverse: true);
        dialogue.addNewParagraph(msg.processed);
        Offer(dialogue, msg.nextHeadShow, msg.curHeadShowIdx, msg.nextRespond);
        // Comes last, so that subscribers receive a talk already filled. A known talk gives its
        // news through Offer alone.
        if (added != null)
            OnAddDialogue?.Invoke(added);
    }

    /// <summary>
    /// The talk itself stays in the dictionary; only its current paragraph is put away.
    /// </summary>
    [Handles] internal void onDialogueDel(GS2GC_017_051_OnDialogueDel msg) => Find(msg.msg)?.moveCurParagraphToHistory();
    [Handles]
    internal void onDialoguePhraseChg(GS2GC_017_054_OnDialoguePhraseChg msg) => Find(msg.msg)?.NowParagraph?.PhraseList = msg.phrase;

    [Handles]
    internal void onDialogueParagraphAppendSentence(GS2GC_017_053_OnDialogueProcessedRespondAppend msg)
    {
        // The sentence gets the cost of the current paragraph, or null if there is none.
        if (Find(msg.msg) is { } dialogue)
            dialogue.addShow(new(msg.respond, dialogue.NowParagraph?.costItem));
    }

    /// <summary>
    /// The shared last step of the three handlers that bring lines. The trigger must stay at the
    /// end, so that listeners see the lines, the index and the answers of the same message.
    /// </summary>
    static void Offer(DialogueWithActor dialogue, List<Common_DialogueItemInfo> lines, int lastShown, List<Common_DialogueItemInfo> answers)
    {
        dialogue.setHeadShowList(lines, dialogue.NowParagraph?.costItem);
        dialogue.CurHeadShowIndex = lastShown;
        dialogue.setRespond(answers);
        dialogue.triggerOnShowChange();
    }

    /// <summary>
    /// True only if ServerError.Show takes the code for an error, which lets a handler stop there;
    /// otherwise nothing is logged.
    /// </summary>
    static bool Failed(int code, string words)
    {
        if (!ServerError.Show(code))
            return false;
        // The player knows, and may just be short of money.
        Debug.LogWarning(words + code);
        return true;
    }
}
