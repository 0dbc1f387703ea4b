/*
 * The four named entry methods choose a template and an NPC type, then hand over to showScene,
 * which waits for the scene, takes the window of that template, offers it and fills it. _windows
 * keeps one window per template, so both hero talks and the courting of a consort share the one
 * with the icon. The methods below showScene only touch windows already kept there, and quitting
 * the scene empties the dictionary.
 */
namespace Client.Features.Dialogues;

/// <summary>Opens the talk with a hero or a consort. The caller says what its start asks of the server.</summary>
[Page]
public sealed partial class GUIAddSceneDialogue_Two : _A_AdditionUIScene
{
    static readonly CommonAssetPathInfo s_plain = new("gui/game_gui.qpk", "win_dialogue_two"),
        s_withIcon = new("gui/game_gui.qpk", "win_dialogue_two_with_icon");

    readonly Dictionary<CommonAssetPathInfo, GGUIWndDialogue_Two> _windows = [];

    public void showSceneHeroPersuade(long actorId, Action? onReturnClick, Action? onStartDialogueClick, Action? onComplete = null) =>
        showScene(s_withIcon, EDialogueNpcEnum.HERO_NO_HAVE, actorId, onReturnClick, onStartDialogueClick, onComplete);

    public void showSceneHeroGreet(long actorId, Action? onReturnClick, Action? onStartDialogueClick, Action? onComplete = null) =>
        showScene(s_withIcon, EDialogueNpcEnum.HERO, actorId, onReturnClick, onStartDialogueClick, onComplete);

    public void showSceneConsortFlirting(long actorId, Action? onReturnClick, Action? onStartDialogueClick, Action? onComplete = null) =>
        showScene(s_withIcon, EDialogueNpcEnum.CONSORT_NO_HAVE, actorId, onReturnClick, onStartDialogueClick, onComplete);

    public void showSceneConsortGreet(long actorId, Action? onReturnClick, Action? onStartDialogueClick, Action? onComplete = null) =>
        showScene(s_plain, EDialogueNpcEnum.CONSORT, actorId, onReturnClick, onStartDialogueClick, onComplete);

    public async void showScene(
        CommonAssetPathInfo template, EDialogueNpcEnum npcType, long actorId,
        Action? onReturnClick, Action? onStartDialogueClick, Action? onComplete)
    {
        await showScene();
        // The scene may have been closed during the wait; then no window is made and onComplete
        // doesn't run.
        if (!IsShow)
            return;
        if (!_windows.TryGetValue(template, out var window))
            _windows[template] = window = new(template);
        _ = Offer(window);
        // A window whose scope has ended is left unfilled, and onComplete is skipped too.
        if (window.scope.IsEnded)
            return;
        window.setInfo(npcType, actorId, onReturnClick, onStartDialogueClick);
        onComplete?.Invoke();
    }

    public void setDialogueClickConsortFlirting(long actorId, Action? onReturnClick, Action? onStartDialogueClick)
    {
        // Refills a window that is already open, without offering it again; if it was never made
        // or has ended, nothing happens.
        if (_windows.GetValueOrDefault(s_withIcon) is { scope.IsEnded: false } window)
            window.setInfo(EDialogueNpcEnum.CONSORT_NO_HAVE, actorId, onReturnClick, onStartDialogueClick);
    }

    /// <summary>
    /// Raises a consort's courting as well, since that uses the same template.
    /// </summary>
    public void moveHeroTransformToLast() => Raise(s_withIcon);
    public void moveConsortTransformToLast() => Raise(s_plain);

    protected override void _onQuitUIScene() => _windows.Clear();

    void Raise(CommonAssetPathInfo template) => _windows.GetValueOrDefault(template)?.getGameObj()?.Transform.SetAsLastSibling();
}
