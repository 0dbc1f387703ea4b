/*
 * Holds the widget references for the hero card's info, list and star-up windows, with no
 * behaviour of its own. The classes with a Binding attribute name their template in the package;
 * the others are parts nested in them, and the basic and property parts serve both the info and
 * the star-up window.
 */
namespace Client.Features.Heroes;

// The hero as a playing card: bindings without windows.

public enum EZRUIHeroCardInfoTabType { PROPERTY, STAR, SKILL }

public sealed class ZRGGUIMonoHeroCardBasic : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoHeroHeader monoHeader;
}

public sealed class ZRGGUIMonoHeroCardProperty : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoHeroAttrItemGrid attrList;
}

public sealed class ZRGGUIMonoHeroCardSkill : _A_GGUI_BasicUIWndMono
{
    public Label skillName, skillDesc;
}

public sealed class ZRGGUIMonoHeroCardStar : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoStar monoStar;
}

[Binding("gui/game_gui.qpk", "win_hero_card_info")]
public sealed class ZRGGUIMonoHeroCardInfo : _A_GGUI_BasicUIWndMono
{
    public ZRGGUIMonoHeroCardBasic monoBasic;
    /// <summary>
    /// The tab type has one value for each of the three pages below, so a new tab needs an enum
    /// value and a page together.
    /// </summary>
    public List<TabEntry<EZRUIHeroCardInfoTabType>> monoTabList = [];
    public ZRGGUIMonoHeroCardProperty monoProperty;
    public ZRGGUIMonoHeroCardStar monoStarPage;
    public ZRGGUIMonoHeroCardSkill monoSkill;
}

[Binding("gui/game_gui.qpk", "win_hero_card_list")]
public sealed class ZRGGUIMonoHeroCardList : _A_GGUI_BasicUIWndMono
{
    public List<TabEntry<EHeroListFilter>> monoTabList = [];
    public GGUIMonoHeroSimpleItemGrid monoHeroGrid;
}

[Binding("gui/game_gui.qpk", "win_hero_card_starup_suc")]
public sealed class ZRGGUIMonoHeroCardStarUpSuc : _A_GGUI_BasicUIWndMono
{
    public ZRGGUIMonoHeroCardBasic monoBasic;
    public ZRGGUIMonoHeroCardProperty monoProperty;
}
