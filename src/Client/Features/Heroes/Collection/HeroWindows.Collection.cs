namespace Client.Features.Heroes;

// The ways from the windows of an owned hero to those of the collection.
partial class GGUIWndHeroInfo
{
    partial void OpenStory(HeroInfo hero) => ZRGUIQueueMgr.instance.AddNode(new GQueueAddNodeHeroStory(hero));
    partial void OpenGroup(HeroInfo hero) => ZRGUIQueueMgr.instance.AddNode(new GQueueAddNodeHeroGroup(hero.heroRef));
}

partial class GGUIWndHeroStarUpSuccess
{
    partial void OpenTalentTip(HeroInfo hero) => ZRGUIQueueMgr.instance.AddNode(new GQueueAddNodeHeroTalentSkillToolTip(hero));
    partial void OpenSkillTip(HeroInfo hero) => ZRGUIQueueMgr.instance.AddNode(new GQueueAddNodeHeroPVPSkillToolTip(hero));
}
