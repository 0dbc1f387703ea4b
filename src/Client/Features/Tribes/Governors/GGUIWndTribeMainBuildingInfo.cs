/*
 * Shows who governs a tribe and what his class adds, and leads on to the explanation of classes
 * and to the choice of another governor. setShowData stores the tribe and draws it; the same
 * drawing method listens for the message that a governor has changed, so the window follows a
 * replacement while it is open.
 */
using Client.Features.Heroes;

namespace Client.Features.Tribes;

[Binding("gui/game_gui.qpk", "win_tribe_levy_main_building_info")]
public sealed class GGUIMonoTribeMainBuildingInfo : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnTips, btnReplace;
    public Label texBuildingName, texHeroName, texHeroAddition;
    public GGUIMonoLevyRates monoSpeeds, monoAdditions;
    public Image imgTribeIcon, imgHeroIcon;
    public GGUIMonoTribeClassType monoTribeClassType, monoHeroClassType;

    /// <summary>While the governor isn't of the favoured class.</summary>
    public List<SceneObject> goNotActiveShowList = [], goNotActiveHideList = [];
}

/// <summary>A tribe's governor, and what he adds to its levy.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndTribeMainBuildingInfo : ClassExplainingWnd<GGUIMonoTribeMainBuildingInfo>
{
    TribeInfo _tribe = null!;

    /// <summary>
    /// Looked up on each read, so after a change it gives the new governor without anything to
    /// update.
    /// </summary>
    HeroInfo? Governor => PlayerHeroComponent.instance.getHeroInfo(_tribe.dispatchHeroId);

    [Node("GQueueAddNodeTribeMainBuildingInfo", Type = EZRUIQueueNodeType.MAIN)]
    public void setShowData(TribeInfo info)
    {
        _tribe = info;
        _onDispatchHeroChange();
    }

    [Listen(WinMsgType.ON_TRIBE_DISPATCH_HERO_CHG)]
    void _onDispatchHeroChange()
    {
        wnd.imgTribeIcon.Show(_tribe.getHeadIcon());
        wnd.texBuildingName.Text = _tribe.tribeName;
        wnd.monoTribeClassType.Show(_tribe.tribeRef.hero_class, _tribe.tribeDispatchHeroRef);
        // The tribe's own fields above need no governor, while all that follows does. The pattern
        // checks for null and takes the hero's reference row in one step.
        if (Governor is not { heroRef: var row } hero)
            return;

        var work = new TribeHeroDispatchInfo(hero, _tribe);
        var isFavoured = row.class_type == _tribe.tribeRef.hero_class;
        wnd.imgHeroIcon.Show(hero.getHeadIcon());
        wnd.monoHeroClassType.Show(row.class_type, row);
        wnd.texHeroName.Text = hero.heroName;
        wnd.texHeroAddition.Text = work.AdditionText;
        wnd.goNotActiveShowList.ShowIf(!isFavoured);
        wnd.goNotActiveHideList.ShowIf(isFavoured);
        wnd.monoSpeeds.Show(work.PerMinute, "+");
        // The class addition is one share for the whole levy, so the kind is ignored and each gets
        // the same text. An addition of 1500 out of 10,000 stands as 15 percent beside gold, food
        // and soldiers alike; at 0 the next line hides them all.
        wnd.monoAdditions.Write(_ => $"({work.AdditionText})");
        wnd.monoAdditions.Object.Active = work.classAddition != 0;
    }

    [Click] void btnTips() => Explain(_tribe, Governor);
    [Click] void btnReplace() => new GQueueAddNodeTribeDispatchHero(_tribe).Open();
}
