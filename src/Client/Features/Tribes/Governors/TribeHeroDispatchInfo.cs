using Client.Features.Heroes;

namespace Client.Features.Tribes;

/// <summary>What a hero would do for a tribe as its governor.</summary>
public sealed record TribeHeroDispatchInfo(HeroInfo heroInfo, TribeInfo Tribe)
{
    /// <summary>Out of 10,000.</summary>
    public long classAddition => Tribe.tribeRef.ClassAddition(heroInfo.heroRef, heroInfo.titleId);

    public Levy Speeds => Levy.Of(type => PlayerTribeComponent.instance.calHeroSpeedByType(type, Tribe, heroInfo, classAddition));
    public Levy PerMinute =>
        Speeds is var speeds ? Levy.Of(type => (long)MathF.Ceiling(speeds[type] * 60f / GRefdataCoreMgr.instance.LevyUnit)) : default;

    /// <summary>The tribe that he governs now.</summary>
    public TribeInfo? Post => PlayerTribeComponent.instance.getTribeInfoByDispatchHeroId(heroInfo.id);
    public string AdditionText => "+" + Percent(classAddition);
}

/// <summary>The sign of a class: <c>&lt;favoured id="monoClassType"/&gt;</c>.</summary>
public sealed class GGUIMonoTribeClassType : _A_GGUI_BasicUIWndMono
{
    public Image imgClass;
    public Label? txtClass;

    /// <summary>Grey unless the hero is of that class.</summary>
    public void Show(EHeroClass classType, HeroRefObj? hero)
    {
        var row = GRefdataCoreMgr.instance.heroClassRefCore.getRef((long)classType);
        imgClass.Show(row?.spt_icon);
        imgClass.Grey(hero?.class_type != classType);
        txtClass.Say(row?.class_name ?? "");
    }
}
