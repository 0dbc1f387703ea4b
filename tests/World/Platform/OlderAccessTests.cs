/*
 * Drives the game's side of the numbered-callback link to the platform: what a request looks like
 * as JSON, and which dealer an answer reaches. Each dealer writes into the same Calls list as the
 * rest of the test, so one assertion checks both the texts and their order across dealers. The
 * other tests cover the login and payment types a build accepts, and the reading of whole numbers
 * from JSON.
 */
using System.Text.Json.Nodes;
using Client.Platform.StandIn;

namespace Tests.Platform;

public sealed class OlderAccessTests : PumpTest
{
    static PTBSDKAccessMgr Access => PTBSDKAccessMgr.instance;

    sealed record Dealer(string Name, List<string> Calls) : _IPTBSDKCallbackDealer, _IPTBSDKToLoomCallbackDealer
    {
        public void onSuc(string? _res) => Calls.Add($"{Name} {_res}");
        public void onFail(int _errCode, string? _res) => Calls.Add($"{Name} failed {_errCode} {_res}");
        public void sdkToLoom(string? _jsonStr) => Calls.Add($"{Name} hears {_jsonStr}");
    }

    [Fact]
    public void Answers_find_their_dealers_again_and_again()
    {
        var host = new ScriptedHost();
        // Without a dealer the request carries callback -1, and null data becomes an empty text.
        // With one, the first number given is 1, and the data is JSON packed as a text inside the
        // JSON.
        Access.connectLoomToSDK(3, 7, null, null);
        Access.connectLoomToSDK(3, 8, new Dealer("first", Calls), new { id = 1 });
        Assert.Equal(
            ["""{"mainId":3,"subId":7,"callback":-1,"data":""}""", """{"mainId":3,"subId":8,"callback":1,"data":"{\"id\":1}"}"""],
            host.Asked);
        PTBSDKToLoomCallBackMgr.instance.regCallback(2, 15, new Dealer("news", Calls));
        // The first two answers share number 1, so a dealer must stay registered after it has been
        // called; an errorcode turns the second into onFail. Callback 200015 reaches the pair 2
        // and 15 (2 × 100000 + 15). The last three reach nobody and log one error each.
        string[] answers =
        [
            """{"callback":1,"data":"a"}""",
            """{"callback":1,"errorcode":5,"data":"b"}""",
            """{"callback":200015,"data":"c"}""",
            "{}",
            "null",
            "{",
        ];
        var log = Logged(() => Array.ForEach(answers, Access.connectSDKToLoom));
        Assert.Equal(
            ["Get Callback Dealer Error", "Get SDK Return Data Error", "Get SDK Return Data Error"],
            log.Select(static line => line[7..line.IndexOf('!')]));

        StandInPlatform.Start(static () => Task.FromResult(""), isBehindSocket: false);
        Access.connectLoomToSDK(1, 1, new Dealer("second", Calls), null);
        Frames();
        Assert.Equal(["first a", "first failed 5 b", "news hears c", "second failed 501 not supported"], Calls);
    }

    [Fact]
    public void The_game_is_packed_with_a_guest_and_no_way_to_pay()
    {
        var info = new PTBSDKLoginPlatformInfo();
        PTBSDKDataMgr.instance.channel = "web";
        Assert.True(info.initLoginPlatformInfo(EPTBAppLoginPlatformType.GUEST));
        Assert.False(info.initLoginPlatformInfo(EPTBAppLoginPlatformType.QQ));
        Assert.Equal((EPTBAppLoginPlatformType.GUEST, "guest", "web_Android_device"), (info.loginType, info.adfrom1, info.adfrom2));
        Assert.False(new PTBSDKPayPlatformInfo().initPayPlatformInfo(EPTBAppPayPlatformType.UC));
    }

    /// <summary>
    /// A null report means the number was read without complaint. Otherwise the default -1 comes
    /// back, and the first three letters of the report tell an unsuitable value ("jso") from a text
    /// that failed to parse ("ex:").
    /// </summary>
    [Theory]
    [InlineData("12", 12, null)]
    [InlineData("\"12\"", 12, null)]
    [InlineData("\"\"", -1, "jso")]
    [InlineData("null", -1, "jso")]
    [InlineData("\"12x\"", -1, "ex:")]
    public void Numbers_may_be_written_as_texts(string json, int value, string? report)
    {
        string? reported = null;
        Assert.Equal(
            (value, report),
            (PTBSDKAPIJsonDataGetValueMgr.getInt(JsonNode.Parse(json), -1, text => reported = text[..3]), reported));
    }
}
