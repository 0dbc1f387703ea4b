namespace Client.Login;

/// <summary>Answers that belong to no part of the player.</summary>
static class CommonReplies
{
    /// <summary>The server has done its part of an effect, and been paid.</summary>
    [Handles]
    internal static void OnRemoteEffect(GS2GC_003_001_RetDealRemoteEffect msg) =>
        PlayerEffectSerializeInfo.dealEffect(GRefdataCoreMgr.instance.remoteEffectMap.getRef(msg.refId)?.client_effect_list);

    /// <summary>Something that the player wanted to pay with has run short meanwhile. Where it is no item, the code tells.</summary>
    [Handles(OwnErrors = true)]
    internal static void OnTooLittle(GS2GC_003_052_OnConsumeCheckFaild msg)
    {
        if (msg.needItemList.Count > 0)
            GUIAddSceneCenterTip.instance.showItemNotEnoughErrorInfo(msg.errCode, msg.needItemList);
        else
            ServerError.Show(msg.errCode);
    }

    [Handles]
    internal static void OnUsParamUpdated(GS2GC_003_051_OnUsParamChged msg) =>
        ZRPlayer.instance.usInfo.updateParam(msg.usParam.eParam, msg.usParam.value);

    /// <summary>The game's operators have closed a function, or opened one again.</summary>
    [Handles]
    internal static void OnSwitchChg(GS2GC_003_056_OnSwitchChg msg) =>
        CDNConfigMgr.instance.reqDownloadClientFunctionSwitchConfig(null, null, msg.typeId, "latest");

    /// <summary>A new player has a face and a name, and enters the realm.</summary>
    [Handles(OnError = true)]
    internal static void OnCharacterMade(GS2GC_004_001_RetInitPlayerChar msg)
    {
        var reports = EvenTrackingListener.instance;
        if (msg.errCode != 0)
        {
            reports.sendStepReport(2451, $"FAILED: 无法创角,{Text($"#0_S2C_Error_{msg.errCode}")}", true);
            GGUIWndMakeFaceSetName.instance.OnRefused();
            return;
        }
        reports.sendStepReport(2450, "完成创角", true);
        QXSDKMgr.instance.doMonitor("role", new { isRepeat = false, role_id = $"{ZRPlayer.instance.cid}" });
        GQueueMainNodeDefault.instance.Open();
        ZRPlayer.instance.offlineItemComp.showOfflineItemData();
    }
}
