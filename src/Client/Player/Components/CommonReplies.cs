namespace Client.Player;

/// <summary>Answers that belong to no part of the player. Of most there is nothing to know but an error.</summary>
static class CommonReplies
{
    /// <summary>The server has done its part of an effect, and been paid.</summary>
    [Handles]
    internal static void OnRemoteEffect(GS2GC_003_001_RetDealRemoteEffect msg) =>
        PlayerEffectSerializeInfo.dealEffect(GRefdataCoreMgr.instance.remoteEffectMap.getRef(msg.refId)?.client_effect_list);

    [Handles]
    internal static void OnVersionReward(GS2GC_003_034_RetTakeVersionUpReward msg) { }

    [Handles]
    internal static void OnVersion(GS2GC_003_035_RetQueryClientVersion msg) { }

    [Handles]
    internal static void OnMessageSent(GS2GC_036_001_RetSendMsg msg) { }

    /// <summary>Something that the player wanted to pay with has run short meanwhile.</summary>
    [Handles(OwnErrors = true)]
    internal static void OnTooLittle(GS2GC_003_052_OnConsumeCheckFaild msg) =>
        GUIAddSceneCenterTip.instance.showItemNotEnoughErrorInfo(msg.errCode, msg.needItemList);
}
