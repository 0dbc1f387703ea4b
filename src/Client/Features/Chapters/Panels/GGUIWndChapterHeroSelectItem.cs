/*
 * Draws one hero in the list for the boss fight and passes on its two taps. Selecting goes to the
 * onClick that the list window sets, while reviving is dealt with here, by a check of the bag and
 * a request to the campaign.
 */
using Client.Features.Bag;
using Client.Features.Heroes;

namespace Client.Features.Chapters;

/// <summary>
/// The list sorts by these values, so CAN_ATTACK, NEED_RELIVE and DEAD must keep this order.
/// </summary>
public enum EChapterHeroSelectShowType { NONE, SELECTED, CAN_ATTACK, NEED_RELIVE, DEAD }

public sealed class GGUIMonoChapterHeroSelectGridItem : _TKVCNVMonoGridItem
{
    public Label txtName, txtLevel, txtPower;
    public Image imgIcon, imgTitleBg;
    public SceneObject btnSelect, btnRelive;
    public List<StateShow<EChapterHeroSelectShowType>> listShowType = [];
}

[Window]
public sealed partial class GGUIWndChapterHeroSelectItem : ListCell<HeroInfo, GGUIMonoChapterHeroSelectGridItem>
{
    public Action<long>? onClick { get; set; }

    protected override void Show(HeroInfo hero)
    {
        wnd.imgIcon.Show(hero.heroRef.spt_icon_mid);
        wnd.imgTitleBg.Show(hero.qualityRefObj?.icon_picture);
        wnd.txtName.Text = hero.heroName;
        wnd.txtLevel.Text = $"{hero.level}";
        wnd.txtPower.Text = $"{hero.power}";
    }

    [Click]
    void btnSelect() => onClick?.Invoke(Data.id);

    [Click]
    void btnRelive()
    {
        // Without a configured revival item the tap does nothing.
        if (GRefdataCoreMgr.instance.general?.chapter_relive_item is not { item: { } cup, count: var cups })
            return;
        var bag = PlayerBagComponent.instance;
        var campaign = PlayerChapterComponent.instance;
        // Copied, because the confirmation comes later, when the cell may hold another hero.
        var heroId = Data.id;
        if (bag.GetItem(cup.itemId) is { count: var held } && held >= cups)
            new GQueueAddNodeUseItemAuto(
                new(cup, held), cups, Text("#1_battle_restore"), true, (_, _) => campaign.reqReliveHero(heroId)).Open();
        else
            bag.popItemNotEnough(GRefdataCoreMgr.instance.bagItemCore.getRef(cup.itemId));
    }
}
