/*
 * Offers to go on with a game still in status DOING, through checkContinueOpenGame.
 */
namespace Client.UI;

partial class GQueueMainNodeCity
{
    static partial void OfferToServeOn() => ZRPlayer.instance.dinnerComp.checkContinueOpenGame();
}
