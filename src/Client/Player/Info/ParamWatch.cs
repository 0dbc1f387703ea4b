namespace Client.Player;

public static class ParamWatch
{
    /// <summary>Runs the action when the parameters first come and when one of these changes, as long as the scope lives.</summary>
    public static void Watch(this PlayerInfo info, Scope scope, Action action, params EPlayerParam[] watched)
    {
        info.onPlayerParamChanged += Changed;
        info.onPlayerAllParamInited += action;
        scope.Token.Register(() =>
        {
            info.onPlayerParamChanged -= Changed;
            info.onPlayerAllParamInited -= action;
        });

        void Changed(EPlayerParam param, long old, long value)
        {
            if (watched.Contains(param))
                action();
        }
    }
}
