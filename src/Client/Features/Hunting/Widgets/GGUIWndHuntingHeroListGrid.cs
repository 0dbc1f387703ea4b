/*
 * Lets the player choose heroes for either hunt and shows their joint power against the beast or
 * with the pet's bonus. setHuntingHeroInfoList must come first, since it sets the type that
 * decides which party is read. Taps go through _onClickItem, which checks the limits before it
 * calls addSelectHero or removeSelectHero, and then _refreshWnd redraws the totals. Shoot hands
 * the chosen ids to OnClickAttack, and the owner of the window locks the taps with setCanClick
 * until the heroes are listed anew.
 */
using static Client.Features.Hunting.Hunt;

namespace Client.Features.Hunting;

public sealed class GGUIMonoHuntingHeroListGrid : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoHuntingHeroes monoHeroes;
    public Label texTotalPower, texSelectNum;
    public SceneObject btnClickAttack;
}

public sealed class GGUIMonoHuntingHeroes : _TKVCNVMonoContainerWnd<GGUIMonoHuntingHeroListGridItem>;

/// <summary>Who rides out next. Each one who is chosen or let go is sent as a window message.</summary>
[Window]
public sealed partial class GGUIWndHuntingHeroListGrid : _A_GGUI_SubWnd<GGUIMonoHuntingHeroListGrid>
{
    static readonly Color s_enough = Color.Parse("#7CF08C"), s_short = Color.Parse("#FF7A64");

    /// <summary>
    /// Holds no 0 and no id twice, because addSelectHero turns both away.
    /// </summary>
    readonly List<long> _selected = [];

    [Part] Container<HuntingHeroInfo, GGUIWndHuntingHeroListGridItem> monoHeroes;

    EHuntingType _type;
    bool _canClick = true;

    /// <summary>Told those who are chosen, also nobody. They are no longer chosen then, but stay where they stand.</summary>
    public Action<List<long>>? OnClickAttack { get; set; }

    public Action<HuntingHeroInfo>? OnClickRecover { get; set; }

    /// <summary>In the order of the taps.</summary>
    public IReadOnlyList<long> selectHeroList => _selected;

    /// <summary>
    /// The same limit holds for both types of hunt.
    /// </summary>
    public bool IsFull => _selected.Count >= General.hunting_boss_hero_count;

    HuntingParty Party => _type == EHuntingType.BOSS ? Chase.Party : Siege.Party;
    long TotalPower => _selected.Sum(static id => new HuntingHeroInfo(id).Power);

    /// <summary>Lists the heroes as they are now, those who are chosen first.</summary>
    public void setHuntingHeroInfoList(EHuntingType type)
    {
        _type = type;
        _canClick = true;
        var heroes = Party.Everybody;
        // Those who can no longer attack must go before the sorting, or they would stand in front
        // as chosen and count towards the power.
        heroes.FindAll(static hero => !hero.CanAttack).ForEach(hero => removeSelectHero(hero.HeroId));
        // True sorts before false in descending order, and equal ones keep their places: heroes 1,
        // 2, 3, 4 with 3 chosen become 3, 1, 2, 4.
        monoHeroes.Show([.. heroes.OrderByDescending(hero => _selected.Contains(hero.HeroId))]);
        _refreshWnd();
    }

    public void setCanClick(bool canClick) => _canClick = canClick;

    /// <summary>
    /// Checks neither the limit nor the beast's health; the tap handler does that. The message goes
    /// out only for a real change.
    /// </summary>
    public void addSelectHero(long heroId)
    {
        if (heroId == 0 || _selected.Contains(heroId))
            return;
        _selected.Add(heroId);
        WinMsg.SendMsg(WinMsgType.ON_HUNTING_BOSS_SELECT_HERO, heroId);
    }

    public void removeSelectHero(long heroId)
    {
        if (_selected.Remove(heroId))
            WinMsg.SendMsg(WinMsgType.ON_HUNTING_BOSS_CANCEL_HERO, heroId);
    }

    /// <summary>Begins a new choice with this one; 0 is nobody.</summary>
    public void Suggest(long heroId, EHuntingType type)
    {
        // Walks over a copy, because removing from a list inside its own ForEach throws. Each one
        // goes singly so that its message is sent.
        _selected.ToList().ForEach(removeSelectHero);
        addSelectHero(heroId);
        setHuntingHeroInfoList(type);
    }

    protected override void _onWndInitDone() =>
        monoHeroes.Filled += (cell, hero) => cell.wnd.goSelect.Active = _selected.Contains(hero.HeroId);
    /// <summary>
    /// Sends no messages, unlike removeSelectHero.
    /// </summary>
    protected override void _onHideWnd() => _selected.Clear();

    [Click("monoHeroes")]
    void _onClickItem(HuntingHeroInfo hero)
    {
        // Stands before the lock, so this tip appears even while taps are locked. The overflow
        // test further down weighs the power without the tapped hero: against 100 health, a choice
        // worth 90 or 100 may still grow, one worth 120 may not. Without a beast the comparison
        // with null is false and nothing is held back.
        if (hero.HeroHuntingState == EHuntingHeroState.ALREADY_ATTACK)
            CenterTip.Show(Party.isAllHeroCantRecover() ? "#1_hunting_all_hero_cant_recover" : "#1_hunting_hero_cant_recover");
        else if (!_canClick)
            return;
        else if (!hero.CanAttack)
            OnClickRecover?.Invoke(hero);
        else if (_selected.Contains(hero.HeroId))
            removeSelectHero(hero.HeroId);
        else if (IsFull)
            CenterTip.Show("#1_hunting_hero_amount_reach_limit");
        else if (_type == EHuntingType.BOSS && Chase.CurHuntingBossInfo?.CurBlood < TotalPower)
            CenterTip.Show("#1_hero_damage_overflow");
        else
            addSelectHero(hero.HeroId);
        _refreshWnd();
    }

    [Click("btnClickAttack")]
    public void Shoot()
    {
        if (!_canClick)
            return;
        // Copied before the clearing, so the receiver owns its list and may choose the same heroes
        // again.
        List<long> party = [.. _selected];
        _selected.Clear();
        OnClickAttack?.Invoke(party);
    }

    void _refreshWnd()
    {
        var total = TotalPower;
        var text = TotalPower.ToLargeString();
        if (_type == EHuntingType.BOSS && Chase.CurHuntingBossInfo is { } beast)
            text = ZRGCommon.addColorForRichText(text, total < beast.CurBlood ? s_short : s_enough);
        else if (_type == EHuntingType.WORLD_BOSS && Siege.FightingPet is { } pet)
        {
            // The bonus is a signed part of the total: a tenth of Whole on a total of 1000 gives
            // 100. A negative one is turned positive below, since its text is worded as a minus,
            // and 0 adds nothing.
            var bonus = total * Rows.PetBonus(pet.PetId, pet.Level, Siege.BossId) / Pets.Whole;
            if (bonus > 0)
                text += ZRGCommon.addColorForRichText(Text("#1_+{0}", bonus.ToLargeString()), s_enough);
            else if (bonus < 0)
                text += ZRGCommon.addColorForRichText(Text("#1_value_minus", (-bonus).ToLargeString()), s_short);
        }
        wnd.texTotalPower.Text = text;
        wnd.texSelectNum.Say("#1_num_depart_num", _selected.Count, General.hunting_boss_hero_count);
        monoHeroes.forceRefreshAllItem();
    }
}

public sealed class GGUIMonoHuntingHeroListGridItem : _TKVCNVMonoGridItem
{
    public Image imgIcon;
    public SceneObject btnClick, goSelect, goAlreadyAttack, goCanRecover;
    public Label texPower;
}

[Window]
public sealed partial class GGUIWndHuntingHeroListGridItem : ListCell<HuntingHeroInfo, GGUIMonoHuntingHeroListGridItem>
{
    /// <summary>
    /// goSelect isn't set here, because a cell doesn't know the choice; the grid sets it when
    /// Filled is raised.
    /// </summary>
    protected override void Show(HuntingHeroInfo hero)
    {
        wnd.imgIcon.Show(hero.HeroInfo?.getHeadIcon());
        wnd.imgIcon.Grey(!hero.CanAttack);
        wnd.texPower.Text = hero.Power.ToLargeString();
        wnd.goCanRecover.Active = hero.HeroHuntingState == EHuntingHeroState.CAN_RECOVER;
        wnd.goAlreadyAttack.Active = hero.HeroHuntingState == EHuntingHeroState.ALREADY_ATTACK;
    }
}
