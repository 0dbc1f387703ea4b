namespace Client.UI;

/// <summary>What the start asks the player. It also speaks when the files are missing that hold its words.</summary>
static class StartBox
{
    /// <summary>What may have to be said without the database of texts.</summary>
    static readonly Dictionary<string, (string English, string Chinese)> s_words = new()
    {
        ["#1_confirm"] = ("OK", "确定"),
        ["#1_retry"] = ("Try again", "重试"),
        ["#1_quit"] = ("Leave", "退出"),
        ["#1_play_more"] = ("Stay", "再玩一会"),
        ["#1_quit_game"] = ("Do you want to leave the palace?", "确定要离开游戏吗？"),
        ["#1_start_failed"] =
            ("Please start it again. If that doesn't help, install it again.", "请重新启动游戏；如仍无法启动，请重新安装。"),
        ["#初始化过程有错误:"] = ("The game can't start.", "初始化过程有错误:"),
        ["#平台资源没有初始化，请检查StreamingAsset里是否有plat文件夹"] =
            ("Some of its files are missing or damaged. Please install it again.", "请重新安装游戏。"),
        ["#初始化平台翻译表数据库失败"] = ("The file with its texts is damaged. Please install it again.", "请重新安装游戏。"),
    };

    /// <summary>Is done once what has stopped the start has passed.</summary>
    static readonly Static<TaskCompletionSource> s_relief = new(static () => new());

    /// <summary>What the start has missed, or may be about to miss, is back: it needs no press to go on.</summary>
    public static void TryAgain() => s_relief.Value.TrySetResult();

    /// <summary>Ends when the player wants to try again, or has no need to; otherwise the game ends.</summary>
    public static async Task TellFailure(string heading, StartFault fault)
    {
        var text = IsChinese ? heading + Say(fault.Message, fault.Detail) : $"{Say(heading)} {Say(fault.Message, fault.Detail)}";
        if (!fault.MayPass)
            await Quit(text);
        var relief = s_relief.Value.Task;
        if (!relief.IsCompleted)
        {
            var tries = Choose(text, "#1_quit", "#1_retry");
            if (await Task.WhenAny(tries, relief) == tries)
            {
                if (!await tries)
                    await End();
                return;
            }
            ZRGUIQueueMgr.instance.Clear();
            MesMgr.instance.reset();
        }
        s_relief.Use(new());
    }

    /// <summary>Tells why the game can't go on, and ends it.</summary>
    public static async Task Quit(string text)
    {
        await Tell(text, "#1_confirm");
        await End();
    }

    /// <summary>Ends with the press of the button.</summary>
    public static Task Tell(string text, string button) =>
        Ask(done => MesMgr.instance.showOneBtnMes(text, Translate(button), () => done(true)));

    /// <returns>Whether it was the right one.</returns>
    public static Task<bool> Choose(string text, string left, string right) => Ask(done =>
        MesMgr.instance.showTwoBtnMes(text, Translate(left), () => done(false), Translate(right), () => done(true), () => done(false)));

    /// <summary>Nothing happens any more: the game is about to end.</summary>
    public static Task End()
    {
        World.Current.End();
        return new TaskCompletionSource().Task;
    }

    static Task<bool> Ask(Action<Action<bool>> show)
    {
        var answer = new TaskCompletionSource<bool>();
        show(answer.SetResult);
        return answer.Task;
    }

    /// <summary>
    /// What the program logs of a fault, in words for players. In Chinese its own words stand, and what helps on a line below them.
    /// </summary>
    public static string Say(string text, string reason = "")
    {
        var words = Find("#" + text.Trim()) ?? text;
        if (!IsChinese)
            return words + (reason == "" ? "" : "\n" + Say(reason));
        return text + (reason == "" ? "" : "\n原因：" + reason) + (words == text ? "" : "\n" + words);
    }

    /// <summary>The fault that a step names, with a general word for one that only developers understand.</summary>
    public static string Explain(string fails) =>
        Find("#" + fails) != null ? fails : (IsChinese ? fails + "\n" : "") + Translate("#1_start_failed");

    /// <summary>A text that may be needed before there are any.</summary>
    public static string Translate(string key) => Find(key) ?? Translate("#1_confirm");

    static bool IsChinese => GameSetting.instance.getCurrentLanguage() == EZRLanguage.ZH_CN;

    /// <returns>Null for what nobody has put into words.</returns>
    static string? Find(string key)
    {
        if (Text(key) is var text && text != key && text != key.ToLowerInvariant())
            return text;
        return !s_words.TryGetValue(key, out var words) ? null : IsChinese ? words.Chinese : words.English;
    }
}
