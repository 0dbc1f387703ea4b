namespace Client.Config;

partial class ZRGCommon
{
    static partial void OfferCrystals() => MesMgr.instance.showCrystalNotEnoughMes();

    static partial void ShowWays(string name, List<long> sure, List<long> possible) => ZRGUIQueueMgr.instance.AddNode(new GQueueAddNodeAccessWays(
        TextTranslate.instance.getLanguage("#1_access_ways_tip", name), sure, possible, () => Tell(name)));
}
