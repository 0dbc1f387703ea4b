namespace Client.Features.Profile;

/// <summary>What nearly every window of the profile asks for.</summary>
static class Self
{
    public static GRefdataCoreMgr Refdata => GRefdataCoreMgr.instance;
    public static PlayerInfoComponent Looks => ZRPlayer.instance.playerInfoComp;

    public static long Param(EPlayerParam param) => ZRPlayer.instance.playerInfo[param];

    /// <summary>The player, in what is worn.</summary>
    public static void ShowOwn(this GGUIWndCommonBodyTdShow figure) =>
        figure.showWnd(Param(EPlayerParam.FASHIONID), Param(EPlayerParam.PLAYER_CHAR_ID));

    /// <summary>The same as long as the scope lives. What a level or a gift brings is worn only after it was told of.</summary>
    public static void ShowOwn(this GGUIWndCommonBodyTdShow figure, Scope life)
    {
        figure.ShowOwn();
        life.FollowParams(param =>
        {
            if (param == EPlayerParam.FASHIONID)
                figure.ShowOwn();
        });
    }

    /// <summary>Tells of each parameter that changes while the scope lives.</summary>
    public static void FollowParams(this Scope scope, Action<EPlayerParam> changed)
    {
        var info = ZRPlayer.instance.playerInfo;
        Action<EPlayerParam, long, long> tell = (param, _, _) => changed(param);
        info.onPlayerParamChanged += tell;
        scope.Token.Register(() => info.onPlayerParamChanged -= tell);
    }

    /// <summary>The experience on the way to the next level.</summary>
    public static void ShowExp(Slider bar, Label text)
    {
        var exp = PlayerResourceComponent.instance.getValue(ECurrency.EXP);
        var next = ZRPlayer.instance.playerInfo.nextLevelRef;
        bar.Value = next == null ? 1 : (float)exp / next.exp;
        text.Text = next == null ? Text("#1_max") : Text("#1_{0}/{1}", exp, next.exp);
    }
}
