/*
 * Looks up a player by a typed id and leads on to a fight with them. btnSearch asks
 * PlayerArenaComponent, and Show keeps the answer in _target and switches between the empty and
 * the found view. btnChase uses that same _target, which is cleared whenever the page is shown.
 */
using System.Globalization;

namespace Client.Features.Arena;

[Binding("gui/game_gui.qpk", "arena_chase_page")]
public sealed class GGUIMonoArenaChase : _A_GGUI_BasicUIWndMono
{
    public List<SceneObject> emptyShowList = [], foundTargetShowList = [];
    public InputField inputField;
    public SceneObject btnSearch, btnChase;
    public Image imageTargetLook;
    public Label txtTargetName, txtTargetLevel, txtTargetNationalPower, txtTargetHeroCount, txtTargetScore, txtTargetRank;
}

/// <summary>Finds a player by their id, to be fought.</summary>
[Window]
public sealed partial class GGUIWndArenaChase : _A_GGUI_PrefabSubWnd<GGUIMonoArenaChase>
{
    ArenaChaseTargetInfo? _target;

    protected override void _onShowWndQX() => Show(null);

    [Click]
    void btnSearch()
    {
        // Holds the scope of this showing. An answer that comes after the page was left, or left
        // and opened again, finds it ended and is dropped.
        var shown = scope;
        // Text that isn't a whole number, or one too large for a long, brings up the tip and sends
        // no request.
        if (long.TryParse(wnd.inputField.Text, CultureInfo.InvariantCulture, out var cid))
            PlayerArenaComponent.instance.reqChaseTargetInfo(cid, found =>
            {
                if (!shown.IsEnded)
                    Show(found);
            });
        else
            CenterTip.Show("#2_adult_marry_input_id");
    }

    [Click]
    void btnChase()
    {
        // Without a found player the button does nothing.
        if (_target != null && Sortie.IsOpen())
            new GQueueArenaChoiceHero(EArenaFightingType.CHASE, _target, null).Open();
    }

    /// <summary>
    /// Null means nobody was found or searched for yet: the empty view appears and the labels
    /// aren't touched.
    /// </summary>
    void Show(ArenaChaseTargetInfo? target)
    {
        _target = target;
        wnd.emptyShowList.ShowIf(target == null);
        wnd.foundTargetShowList.ShowIf(target != null);
        if (target == null)
            return;
        wnd.txtTargetName.ShowName(target.name);
        wnd.txtTargetLevel.Say(GRefdataCoreMgr.instance.playerLevelMap.getRef(target.playerLvl)?.name ?? "");
        wnd.txtTargetNationalPower.Text = target.nationPower.ToLargeString();
        wnd.txtTargetHeroCount.Text = $"{target.heroNum}";
        wnd.txtTargetScore.Text = $"{target.score}";
        wnd.txtTargetRank.Text = ArenaTexts.Place(target.rank);
    }
}
