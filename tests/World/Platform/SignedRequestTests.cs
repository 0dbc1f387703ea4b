/*
 * Checks the login and order requests the game posts to a web service, down to the bytes of the
 * form and its MD5 signature. A local server takes the place of that service: it holds each
 * request at a gate, stores the form in _form and answers with _reply. A test starts its requests,
 * then hands them to Finish, which opens the gate, runs frames until they are done and sets up a
 * new gate. What the game's callbacks report gathers in _outcomes, in the order it was told.
 */
using System.Security.Cryptography;
using System.Text;
using Realm.Cdn;
using static System.Web.HttpUtility;

namespace Tests.Platform;

public sealed class SignedRequestTests : WorldTest
{
    /// <summary>
    /// The player's JSON, encoded once, with capital hex digits and a plus for the blank in "a b".
    /// The signature covers this text as it stands, while the form carries it encoded a second
    /// time.
    /// </summary>
    const string Player =
        "%7B%22operation%22%3A1%2C%22carrier%22%3A%22a+b%22%2C%22platform%22%3A2%2C%22adfrom%22%3Anull%2C%22adfrom2%22%3A%22%22%2C"
        + "%22gameid%22%3A8%2C%22adid%22%3A%22u%22%2C%22udid%22%3A%22u%22%2C%22os%22%3A%22pc%22%2C%22device%22%3A%22pc%22%2C"
        + "%22mac%22%3A%22pcmacaddress%22%2C%22ip%22%3A%22pcip%22%2C%22sdkadfrom%22%3A%22s%22%7D";

    /// <summary>
    /// A field initialiser cannot await, so the start runs on the thread pool and is waited for
    /// here.
    /// </summary>
    readonly CdnServer _service = Task.Run(static () => CdnServer.Start()).Result;
    readonly List<string> _outcomes = [];
    string _reply = """{"state":1000}""", _form = "";

    /// <summary>Holds the answer back, so that a second request surely finds the first one under way.</summary>
    TaskCompletionSource _awaited = new(TaskCreationOptions.RunContinuationsAsynchronously);

    /// <summary>
    /// The form is stored before the answer leaves, so a test may read _form once its request has
    /// completed.
    /// </summary>
    public SignedRequestTests() => _service.Service = async request =>
    {
        await _awaited.Task;
        _form = await new StreamReader(request.Body).ReadToEndAsync();
        return Encoding.UTF8.GetBytes(_reply);
    };

    static string Md5(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>
    /// The requests passed in have already started when this runs, so they met a closed gate. A
    /// request that fails never counts as completed successfully and ends in the 30 second limit.
    /// The gate is renewed last, as a TaskCompletionSource can be set only once.
    /// </summary>
    void Finish(Task request)
    {
        _awaited.SetResult();
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Frames();
            return request.IsCompletedSuccessfully;
        }, 30_000));
        _awaited = new(TaskCreationOptions.RunContinuationsAsynchronously);
    }

    /// <summary>
    /// Without a public key this is a login by token as VK; with one, even an empty one, it is a
    /// guest's login. The token "t&amp;1" holds a character that changes with each encoding, which
    /// makes the number of encodings visible.
    /// </summary>
    Task Login(string? publicKey = null, EPTBPHPLoginOperationType operation = EPTBPHPLoginOperationType.LOGIN)
    {
        var access = PTBPHPAccessMgr.instance;
        var settings = new PTBPHPGameDataObjectByLoginPostData
        {
            loginSignUrl = _service.Address,
            loginSignKey = "key",
            rsaPublicKey = publicKey ?? "",
        };
        var player = PTBPHPGameDataObjectByPlayerInfo.makeData(operation, "a b", 2, 8, null, "", "u", "s");
        return publicKey == null
            ? access.reqLoginBySDKToken(EPTBAppLoginPlatformType.VK, operation, "app", settings, player, "t&1", Note)
            : access.reqLoginByGuest(EPTBAppLoginPlatformType.GUEST, operation, "app", settings, player, "t&1", Note);

        void Note(EPTBPHPLoginVerifyCallBackType type, PHPLoginCallBackData? data) =>
            _outcomes.Add($"{type} {data?.loginType} {data?.token}".Trim());
    }

    /// <summary>
    /// The ampersands in the key and in adfrom1 show what gets encoded: the value is signed as
    /// a%26b, the key as it is.
    /// </summary>
    Task Order(PTBPHPGetGameOrderIdBySDKExtData? extension = null) => PTBPHPAccessMgr.instance.reqGameOrderId(
        "app",
        new()
        {
            rechargeSignUrl = _service.Address,
            rechargeSignKey = "k&y",
            adfrom1 = "a&b",
            rmbMoney = "6",
            usMoney = "0.99",
            accountId = "7",
        },
        extension,
        (type, id, value) => _outcomes.Add($"{type} {id} {value}".Trim()));

    [Fact]
    public void A_login_is_encoded_twice_and_signed_once_encoded_and_a_guests_is_encrypted()
    {
        // NONE is turned down at once, the second login goes out, and the third is told LOGINING
        // because the second is still held at the gate.
        Finish(Task.WhenAll(Login(operation: EPTBPHPLoginOperationType.NONE), Login(), Login()));
        // "t&1" is signed as t%261 and sent as t%25261. The signature ends with the app's id and
        // the sign key, "app" and "key", with nothing between them.
        Assert.Equal($"login_data=t%25261&player_info={UrlEncode(Player)}&sign_type=MD5&sign={Md5($"t%261{Player}appkey")}", _form);

        using var key = RSA.Create(1024);
        // The guest with an empty key gets API_FAIL and sends nothing, so _form holds the
        // encrypted login.
        Finish(Task.WhenAll(Login(publicKey: ""), Login(Convert.ToBase64String(key.ExportSubjectPublicKeyInfo()))));
        var sent = ParseQueryString(_form);
        // Parsing the form removes one encoding and UrlDecode the other, which leaves Base64. What
        // was encrypted is the token encoded once.
        Assert.Equal("t%261"u8, key.Decrypt(Convert.FromBase64String(UrlDecode(sent["login_data"]!)), RSAEncryptionPadding.Pkcs1));
        Assert.Equal(Md5($"{sent["login_data"]}{Player}appkey"), sent["sign"]);
        Assert.Equal(["API_FAIL", "LOGINING", "LOGIN_SUC VK", "API_FAIL", "LOGIN_SUC GUEST"], _outcomes);
    }

    [Fact]
    public void An_order_is_signed_in_the_order_of_its_keys()
    {
        Finish(Task.WhenAll(Order(new("x")), Order()));
        // The signed text lists its keys alphabetically, keeps the empty ones and ends with the
        // sign key directly after uid=7. RechargeUSPrice, gameextinfo and sdkextend are sent but
        // not signed, and the form has an order of its own.
        var sign = Md5(
            "adfrom=a%26b&adfrom2=&amount=6&app_id=app&carrier=&cid=&crystal=&gameid=&platform="
                + "&productid=&quantity=&sdkproductid=&server_id=&uid=7k&y");
        Assert.Equal(
            "adfrom=a%26b&gameid=&app_id=app&uid=7&cid=&amount=6&RechargeUSPrice=0.99&crystal=&server_id="
                + "&quantity=&productid=&carrier=&platform=&adfrom2=&sdkproductid="
                + $"&gameextinfo=&sdkextend=%7b%22type%22%3a%22x%22%7d&sign={sign}",
            _form);
        Assert.Equal(["GETING", "SUC"], _outcomes);
    }

    /// <summary>
    /// Each row gives a reply and what a login and an order make of it. The state must be the
    /// number 1000, not a text. A login does without a token, but an order needs its cporderid as a
    /// text. An empty reply is told apart from one that is no JSON.
    /// </summary>
    [Theory]
    [InlineData("""{"state":1000,"token":"t","cporderid":"o","sdkvalue":null}""", "LOGIN_SUC VK t", "SUC o")]
    [InlineData("""{"state":1000,"cporderid":5}""", "LOGIN_SUC VK", "FAIL")]
    [InlineData("""{"state":7}""", "LOGIN_FAIL VK", "FAIL")]
    [InlineData("""{"state":"1000"}""", "POST_DATA_EXCEPTION", "FAIL")]
    [InlineData("closed", "POST_DATA_EXCEPTION", "FAIL")]
    [InlineData("", "POST_DATA_FAIL", "POST_DATA_FAIL")]
    public void Only_a_clear_yes_is_a_success(string reply, string login, string order)
    {
        _reply = reply;
        Finish(Login());
        Finish(Order());
        Assert.Equal([login, order], _outcomes);
    }

    public override void Dispose()
    {
        Task.Run(async () => await _service.DisposeAsync()).Wait();
        base.Dispose();
    }
}
