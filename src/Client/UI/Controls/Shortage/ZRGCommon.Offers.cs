namespace Client.Config;

partial class ZRGCommon
{
    static partial void OfferCrystals() => MesMgr.instance.showCrystalNotEnoughMes();

    static partial void OfferWays(CurrencyRefObj row, string name) => ZRGUIQueueMgr.instance.AddNode(new GQueueAddNodeAccessWays(
        TextTranslate.instance.getLanguage("#1_access_ways_tip", name), row.sure_access, row.possible_access, () => Tell(name)));
}
