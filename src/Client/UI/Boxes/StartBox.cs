namespace Client.UI;

/// <summary>What the start asks the player. It also speaks when the files are missing that hold its words.</summary>
static class StartBox
{
    /// <summary>English for what may have to be said without the database of texts; Chinese stands for itself.</summary>
    static readonly Dictionary<string, string> s_english = new()
    {
        ["初始化过程有错误: "] = "The game can't start. ",
        ["平台资源没有初始化，请检查StreamingAsset里是否有plat文件夹"] = "Some of its files are missing or damaged. Please install it again.",
        ["初始化平台翻译表数据库失败"] = "The file with its texts is damaged. Please install it again.",
    };

    /// <summary>Ends when the player wants to try again; otherwise the game ends.</summary>
    public static async Task TellFailure(string heading, StartFault fault)
    {
        var text = Say(heading) + Say(fault.Message) + (fault.Detail == "" ? "" : "\n" + Say(fault.Detail));
        if (!fault.MayPass)
            await Quit(text);
        else if (!await Choose(text, "#1_quit", "#1_retry"))
            await End();
    }

    /// <summary>Tells why the game can't go on, and ends it.</summary>
    public static async Task Quit(string text)
    {
        await Tell(text, "#1_confirm");
        await End();
    }

    /// <summary>Ends with the press of the button.</summary>
    public static Task Tell(string text, string button) => Ask(done => MesMgr.instance.showOneBtnMes(text, Translate(button), () => done(true)));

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

    /// <summary>Words of the program itself, in the player's language.</summary>
    public static string Say(string text)
    {
        if (text == "" || GameSetting.instance.getCurrentLanguage() == EZRLanguage.ZH_CN)
            return text;
        var key = "#" + text.Trim();
        return TextTranslate.instance.getLanguage(key) is var found && found != key.ToLowerInvariant() && found != key
            ? found + text[text.TrimEnd().Length..]
            : s_english.GetValueOrDefault(text, text);
    }

    static string Translate(string key) =>
        TextTranslate.instance.getLanguage(key) is var text && text != key ? text
        : (key, GameSetting.instance.getCurrentLanguage()) switch
        {
            ("#1_retry", EZRLanguage.ZH_CN) => "重试",
            ("#1_retry", _) => "Try again",
            (_, EZRLanguage.ZH_CN) => "确定",
            _ => "OK",
        };
}
