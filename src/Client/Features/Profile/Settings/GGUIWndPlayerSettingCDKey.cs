/*
 * Takes a gift code typed by the player, posts it with details of player and platform to a web
 * address, and shows the outcome. The click on btnConfirm drives it all: it refuses an empty
 * field, awaits sendReq and picks a message by the number that comes back. sendReq turns a missing
 * address or an unreadable answer into 0, so btnConfirm has only numbers to tell apart.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

[Binding("gui/game_gui.qpk", "prefab_player_gift_code")]
public sealed class GGUIMonoPlayerSettingCDKey : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnConfirm;
    public InputField inputCdKey;
}

/// <summary>Hands a gift code to the web service. The gift itself comes from the game server.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueueAddNodePlayerSettingCDKey")]
public sealed partial class GGUIWndPlayerSettingCDKey : _A_GGUI_Wnd<GGUIMonoPlayerSettingCDKey>
{
    protected override void _onShowWndQX() => wnd.inputCdKey.Text = "";

    [Click]
    async Task btnConfirm()
    {
        if (wnd.inputCdKey.Text == "")
        {
            CenterTip.Show("#2_player_cd_key_remind");
            return;
        }
        // First comes the word that the gift has arrived, then the gift.
        using var waiting = new Scope();
        // This scope is disposed only when the method ends, so on success it also spans the wait
        // for word.Closed.
        waiting.TakeEyes();
        var code = await scope.Of(sendReq(wnd.inputCdKey.Text));
        // Success is tested first, so only the other positive codes reach showPHPErrorInfo; what
        // is left, such as the 0 of sendReq, gets the general error text.
        if (code == GiftForm.Success)
        {
            ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodePlayerSettingCDKey));
            var word = new GUIAddQueueWndMes_OneBtnNode(Text("#1_cd_key_exchange_success"), Text("#1_ok"), clickDelegate: null);
            word.Open();
            await word.Closed;
        }
        else if (code > 0)
            GUIAddSceneCenterTip.instance.showPHPErrorInfo(code);
        else
            CenterTip.Show("#1_send_cd_key_error");
    }

    /// <returns>The service's code; 0 without a readable answer.</returns>
    static async Task<int> sendReq(string giftCode)
    {
        var config = CDNConfigMgr.instance;
        var player = Looks.playerInfo;
        if (config.getgiftExchangeUrl() is not { Length: > 0 } url)
            return 0;
        var form = new OrderedDictionary<string, string?>
        {
            ["platform_id"] = $"{config.getPlatformId()}",
            ["area_id"] = $"{config.areaId}",
            ["channel_mark"] = $"{CDNConfigMgr.PlatInfo?.channelId ?? 0}",
            ["server_id"] = $"{GameSetting.instance.getServerIdByIp(config.getConnectServerIp())}",
            ["uid"] = player.AccountId == "" ? "0" : player.AccountId,
            ["cid"] = $"{player.CID}",
            ["code"] = giftCode,
            ["timestamp"] = $"{KVCommon.getNowTimeSec()}",
        };
        // Signed last, when the other eight fields are in the form; a field added below this line
        // would be sent without being covered by the signature.
        form["sign"] = GiftForm.Sign(form, CDNConfigMgr.PlatInfo?.giftSalt ?? "");
        try
        {
            using var reply = System.Text.Json.JsonDocument.Parse(
                await PTBPHPAccessToolByHttpPost.instance.CreatePostHttpResponse(url, form) ?? "");
            return reply.RootElement.GetProperty("code").GetInt32();
        }
        catch (Exception fault)
            when (fault is System.Text.Json.JsonException or InvalidOperationException or KeyNotFoundException or FormatException)
        {
            // An answer of {"code":"5"} ends here too, since GetInt32 takes no string, and so does
            // a number that doesn't fit an int.
            return 0;
        }
    }
}
