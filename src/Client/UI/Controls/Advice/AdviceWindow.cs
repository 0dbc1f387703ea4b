namespace Client.UI;

/// <summary>Base of the windows that give advice. It is weighed each time they open.</summary>
public abstract class AdviceWindow<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : _A_GGUI_BasicUIWndMono
{
    readonly GGUIRecommendJumpListDealer _advice = new();

    /// <summary>Names the places of the template.</summary>
    protected abstract void AddAdvice(GGUIRecommendJumpListDealer advice);

    protected override void _onWndInitDoneQX() => AddAdvice(_advice);
    protected override void _onShowWndQX() => _advice.refresh();
    protected override void _onDiscard() => _advice.discard();
}
