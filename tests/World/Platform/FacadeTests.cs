using System.Collections.Concurrent;
using System.Reflection;
using Client.Platform.Bridge;
using Client.Platform.StandIn;
using Realm.Cdn;
using Realm.Hosting;

namespace Tests.Platform;

public sealed class FacadeTests : RealmTest
{
    /// <summary>
    /// The secret goes in as password and as clipboard text, and must not turn up in the log.
    /// </summary>
    const string Marker = "QXSDK-------------------------", Secret = "moon-gate-7";

    /// <summary>
    /// Found by reflection, so a new public method of the facade is tried without a change here.
    /// Property accessors are left out, as are four names; of these the tests call initSDK and
    /// showFAQ themselves.
    /// </summary>
    static readonly MethodInfo[] s_operations =
    [
        .. typeof(QXSDKMgr).GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .Where(static one => !one.IsSpecialName && one.Name is not ("initSDK" or "exit" or "showFAQ" or "setMemoryWarningMonitor")),
    ];

    CdnServer? _content;

    static QXSDKMgr Sdk => QXSDKMgr.instance;

    sealed class Deaf : IPushListener
    {
        public void onConnect() { }
        public void onDisconnect() { }
        public void onRespond(string ret) { }
    }

    StandInHost Start(bool isBehindSocket = false)
    {
        // The server starts on a pool thread, so that nothing in its start waits for the thread
        // that blocks here.
        var content = Task.Run(() => RealmContent.Start(Realm)).Result;
        _content = content;
        Sdk.isUseSDK = true;
        Sdk.isShowSDKLog = true;
        return StandInPlatform.Start(() => Task.FromResult(content.Address), isBehindSocket);
    }

    bool Succeeds(Action<Action?, Action?> operation)
    {
        var outcomes = new List<bool>();
        operation(() => outcomes.Add(true), () => outcomes.Add(false));
        Until(() => outcomes.Count > 0, 200);
        // The pause lets a second callback arrive, on which Assert.Single then fails: an operation
        // must report once, not merely at least once.
        Wait(0.1);
        return Assert.Single(outcomes);
    }

    /// <summary>Calls every operation with what its parameters suggest.</summary>
    /// <returns>Those that report a success.</returns>
    List<string> CallAll() => [.. s_operations.Where(operation =>
    {
        var parameters = operation.GetParameters();
        // A method without callbacks counts as a success only if it returns true; one that returns
        // a text or nothing is still called, but never listed.
        if (!parameters.Any(static one => one.ParameterType.IsSubclassOf(typeof(Delegate))))
            return operation.Invoke(Sdk, [.. parameters.Select(static one => Sample(one))]) is true;
        return Succeeds((done, failed) => operation.Invoke(Sdk, [.. parameters.Select(one => one.Name switch
        {
            "onSucceed" => one.ParameterType == typeof(Action) ? done : new Action<object?>(_ => done!()),
            "onFailed" => failed,
            "callback" => new Action<TovelBool?>(answer => (answer ? done : failed)!()),
            _ => Sample(one),
        })]));
    }).Select(static operation => operation.Name)];

    /// <summary>
    /// Chooses an argument by the parameter's name and, failing that, by its type: 'local' for
    /// strings, the default for value types, null for the rest.
    /// </summary>
    static object? Sample(ParameterInfo parameter) => parameter.Name switch
    {
        "passWord" => Secret,
        "data" when parameter.Member.Name == "copyClipboard" => Secret,
        "platform" => "vk",
        "pushListener" => new Deaf(),
        "type" => "appsflyer",
        _ when parameter.ParameterType == typeof(string) => "local",
        _ => parameter.ParameterType.IsValueType ? Activator.CreateInstance(parameter.ParameterType) : null,
    };

    [Theory]
    [InlineData(false, "Info: " + Marker + "未使用SDK")]
    [InlineData(true, "Error: " + Marker + "payByApple SDK未初始化")]
    public void Without_a_platform_that_is_ready_every_operation_fails_once(bool isUsed, string line)
    {
        Sdk.isUseSDK = isUsed;
        Sdk.isShowSDKLog = true;
        Assert.False(Succeeds(Sdk.initSDK));
        // Each operation with callbacks must fail exactly once, as Succeeds asserts, and none may
        // hang or throw. Asking for a permission is the only one that answers yes without a
        // platform.
        Assert.Contains(line, Logged(() => Assert.Equal(["isPermissionGranted"], CallAll())));
        Assert.Null(SDK.Bridge);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_stand_in_does_what_it_can_pays_nothing_tells_no_secret_and_keeps_no_reference(bool isBehindSocket)
    {
        var host = Start(isBehindSocket);
        Assert.Equal(16, Sdk.getDeviceId()?.Length);
        Assert.True(Succeeds(Sdk.initSDK));
        Assert.Contains($"\"deviceId\":\"{Sdk.getDeviceId()}\"", QXGame.instance.initJsonData());
        // The log may be written from several threads, hence a queue that bears it.
        var log = new ConcurrentQueue<string>();
        void Note(LogLevel level, string text) => log.Enqueue(text);
        Log.Written += Note;
        CallAll();
        // Only the second round is judged. By then each operation has run once, so what one leaves
        // behind for another is there, whatever order reflection gives.
        var succeeded = CallAll();
        Sdk.showFAQ(new(), Call("no pages"));
        Log.Written -= Note;
        // The accounts fail here, since no login has made one.
        Assert.Equal(
            [
                "chooseArea", "getAreaList", "getPackageLanguageList", "isPermissionGranted", "isStorageEnough",
                "loginByDeviceId", "loginByGoogle", "loginByVk", "requestPermission",
            ],
            succeeded.Order());
        Assert.Equal(["no pages"], Calls);
        Assert.Equal(["device", "google", "vk"], Sdk.getLoginServiceProviders());
        Assert.Empty(Sdk.getPayServiceProviders()!);
        // Behind a socket the clipboard gives nothing back.
        Assert.Equal(isBehindSocket ? null : Secret, Sdk.pasteClipboard());
        Assert.Contains(Marker + "getAreaList 获取大区列表成功0  result:local", log);
        Assert.Contains(log, static line => line.StartsWith(Marker + "payByGoogle 谷歌支付失败 e:not supported"));
        // Not even blacked out.
        Assert.DoesNotContain(log, static line => line.Contains(Secret) || line.Contains(".***"));
        GC.Collect();
        GC.WaitForPendingFinalizers();
        // References are given up when finalizers run, hence the forced collection above. The word
        // of it still has to reach the other side, so both counts are awaited and not read at
        // once.
        Until(() => host.Lent == 0 && SDK.Bridge!.ReferenceManager.Numbers.Length == 0, 5);
    }

    [Fact]
    public void A_silent_host_ends_in_failure_and_a_callback_that_throws_brings_on_no_other()
    {
        var host = new ScriptedHost();
        Sdk.isUseSDK = true;
        Assert.False(Succeeds(Sdk.initSDK));
        // The failed start before this one must not be final: with an answer from the host,
        // initSDK succeeds.
        Assert.True(Succeeds((done, failed) => Answered(() => Sdk.initSDK(done, failed))));
        Assert.False(Succeeds(Sdk.bindVk));
        // Too late.
        host.Call(ScriptedHost.Latest, "onSuccess", "null");
        // The delegate first notes the success and then throws. If the facade took that for a
        // failed operation, failed would run too and Succeeds would see two outcomes.
        Assert.True(Succeeds((done, failed) => Answered(() => Sdk.bindVk(done + Throw, failed))));
        // The host reports a success, but with null for the list, and that counts as a failure.
        Assert.False(Succeeds((done, failed) => Answered(() => Sdk.getAreaList(_ => done!(), failed + Throw))));

        static void Throw() => throw new InvalidOperationException("on purpose");

        // The question must come first: Latest is then the callback that it lent to the host.
        void Answered(Action ask)
        {
            ask();
            host.Call(ScriptedHost.Latest, "onSuccess", "null");
        }
    }

    [Fact]
    public void An_identity_opens_one_account_and_the_last_way_in_stays()
    {
        Start();
        Assert.True(Succeeds(Sdk.initSDK));
        var guest = Enter(Sdk.loginByDeviceId);
        Assert.False(Succeeds(Sdk.bindFacebook));
        // IsToldBound asks over the game connection, so the guest has to be logged in there.
        LogIn("", Sdk.getUserToken()!);
        Assert.False(IsToldBound());
        Assert.True(Succeeds(Sdk.bindVk));
        Assert.True(IsToldBound());
        // VK is now a second way into the guest's account, so it opens that one and no new one.
        Assert.Equal(guest, Enter(Sdk.loginByVk));
        Assert.Equal(("vkontakte", "vkontakte"), (Sdk.getCurrentLoginType(), Bound()));

        // Google was bound to nothing and opens an account of its own. That account can't take VK,
        // which already belongs to the guest, and can't drop Google, its only way in.
        Assert.NotEqual(guest, Enter(Sdk.loginByGoogle));
        Assert.False(Succeeds(Sdk.bindVk));
        Assert.False(Succeeds((done, failed) => Sdk.unBind("google", done, failed)));
        Assert.Equal("google", Bound());

        Assert.Equal(guest, Enter(Sdk.loginByDeviceId));
        // These go straight to the server, which must refuse by itself: first a second identity of
        // a type the account has, then a token that belongs to no account.
        Assert.Contains("has an identity of that type", Post(Sdk.getUserToken()!, AccountWords.Token(AccountWords.Tally, new('a', 64))));
        Assert.Contains(
            "opens no account",
            Post(AccountWords.Token(AccountWords.Guest, new('a', 64)), AccountWords.Token(AccountWords.Seal, new('b', 64))));
        // The device still opens the guest's account, so VK may go. Afterwards VK belongs to
        // nobody, and logging in with it opens another account.
        Assert.True(Succeeds((done, failed) => Sdk.unBind("vk", done, failed)));
        Assert.Equal("", Bound());
        Assert.NotEqual(guest, Enter(Sdk.loginByVk));

        var secret = Path.Combine(Folders.Data, "platform", "vkontakte");
        // Only the owner may read or write the secret. Windows has no such file modes, so the
        // question is skipped there.
        Assert.True(OperatingSystem.IsWindows() || File.GetUnixFileMode(secret) == (UnixFileMode.UserRead | UnixFileMode.UserWrite));
        // Closing the realm lets its files be read in full; none may contain the secret. A new
        // realm on the same folder then takes its place.
        Realm.Dispose();
        Assert.All(Directory.GetFiles(Folder), file => Assert.DoesNotContain(File.ReadAllText(secret), File.ReadAllText(file)));
        Realm = new(Folder);
    }

    /// <summary>
    /// Signs in through the facade and shows the token to the realm, whose answer says which
    /// account it opens. Equal results mean the same account.
    /// </summary>
    string? Enter(Action<Action?, Action?> signIn)
    {
        Assert.True(Succeeds(signIn));
        return Admit("", Sdk.getUserToken()!).accountId;
    }

    bool IsToldBound()
    {
        // Null means that no answer has come yet, which Until waits for; the handler must be in
        // place before the question is sent.
        bool? isBound = null;
        var handlers = new Registry();
        handlers.Add(
            GS2GC_004_016_RetAccountBindInfo.Number,
            new SubDealer(body => isBound = body.Read(new GS2GC_004_016_RetAccountBindInfo()).hasBind));
        ZRGSProtocolDispather.Use(handlers);
        ZRGSClientListener.sendMsgByLog(new GC2GS_004_016_ReqAccuntBindInfo());
        Until(() => isBound != null);
        return isBound == true;
    }

    /// <summary>
    /// The names of the bound logins, joined by spaces. A null list is reported as a failure, so
    /// the join below has a list.
    /// </summary>
    string Bound()
    {
        List<string>? bound = null;
        Assert.True(Succeeds((done, failed) => Sdk.getBindingList(list =>
        {
            bound = list;
            (list == null ? failed : done)!();
        }, failed)));
        return string.Join(' ', bound!);
    }

    string? Post(string token, string identity)
    {
        var answer = PTBPHPAccessToolByHttpPost.instance.CreatePostHttpResponse(
            _content!.Address + AccountWords.Folder + AccountWords.Bind, [new("token", token), new("subject", identity)]);
        Until(() => answer.IsCompleted);
        return answer.Result;
    }

    /// <summary>
    /// The content server was started on the realm, so it stops before the base class cleans up.
    /// Tests that never call Start have none.
    /// </summary>
    public override void Dispose()
    {
        if (_content != null)
            Task.Run(async () => await _content.DisposeAsync()).Wait();
        base.Dispose();
    }
}
