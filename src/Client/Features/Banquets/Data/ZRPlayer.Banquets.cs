/*
 * Tells the type of banquet the player holds, or null once it can be settled.
 */
namespace Client.Player;

partial class ZRPlayer
{
    EDinnerOpenType? IPlayerState.Banquet => dinnerComp.isDinnerBeingHeld() ? dinnerComp.currentDinner!.OpenType : null;
}
