/*
 * Shows the crystal message or opens the window of access ways, where a way without a destination
 * ends in Tell.
 */
namespace Client.Config;

partial class ZRGCommon
{
    static partial void OfferCrystals() => MesMgr.instance.showCrystalNotEnoughMes();

    static partial void ShowWays(string name, List<long> sure, List<long> possible) => new GQueueAddNodeAccessWays(
        Text("#1_access_ways_tip", name), sure, possible, () => Tell(name)).Open();
}
