/*
 * Shows the quests' bar and cues next to this window and registers a place of its own for the
 * story's markers. Both windows are shared instances, so their discarding is tied to this window's
 * scope, as is taking the place back.
 */
using System.Numerics;
using Client.Features.Quests;

namespace Client.Devtools;

[Binding("gui/gallery.qpk", "sample_quests")]
public sealed class SampleQuestsMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public UIRect place;
}

/// <summary>Shows the quests' bar, and how a window offers a place of its own to the story's markers.</summary>
[Window(EKVUIWndLayer.GAME_WORLD_UI), Node("SampleQuestsNode")]
public sealed partial class SampleQuestsWnd : _A_GGUI_Wnd<SampleQuestsMono>
{
    static ILoadWindow[] Others => [GGUIWndQuestsBar.instance, GGUIWndQuestsCues.instance];

    protected override void _onShowWndQX() => scope.Run(async () =>
    {
        foreach (var window in Others)
        {
            _ = window.load();
            _ = window.showWnd();
            scope.Token.Register(window.discard);
        }
        // Waits a frame before the place's position is read for the registration.
        await scope.NextFrame();
        // Falls back to 0 without an open quest or an anchor. The id is kept, so that the same one
        // is unregistered even if the quest has changed by then.
        var id = ZRPlayer.instance.plotQuestsComp.OpenQuest?.refObj?.show_cues_anchor_list.FirstOrDefault() ?? 0;
        PlotQuestsCuesPosMgr.instance.regQuestsUICues(
            id,
            new(id, new(), wnd.place.Position, new(200), new(300, 400), Vector2.Zero, new(240, 0)));
        scope.Token.Register(() => PlotQuestsCuesPosMgr.instance.unregQuestsUICues(id));
    });
}
