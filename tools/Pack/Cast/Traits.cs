/*
 * Names the choices for a figure's looks, dress and temper, one enum for each kind. Words matches
 * members by name in any case, and its One gives the member of value 0 where no word fits, so the
 * first place matters.
 */
namespace Pack.Cast;

// The words of a person's line; content/README.md tells which column takes which.

enum Body { Man, Youth, Elder, Stout, Giant, Woman, Granny, Boy, Girl, Lad, Lass, Infant }

enum Features { Soft, Bright, Sharp, Bold, Sly, Wise, Grim, Jolly }

enum Complexion { Fair, Pale, Warm, Tan, Dark }

enum Mark { Scar, Mole, Freckles, Petal, Stubble, Patch }

enum Cut { Knot, Tail, Long, Bun, Loops, Buns, Tall, Braid, Wild, Bald }

enum Fringe { Swept, Wisps, Parted, Side, Straight, Spiky }

enum Beard { None, Moustache, Goatee, Flowing, Full }

/// <summary>
/// Fur is an Extra too: in a cell read for both, the kind asked for first takes the word.
/// </summary>
enum Hat { Coronet, Wings, Cap, Tower, Helmet, Plumes, Crown, Phoenix, Pins, Flowers, Straw, Band, Fur, Ribbon }

enum Dress { Robe, Court, Gown, Tunic, Armour, Vest }

enum Extra { Coat, Cape, Shawl, Fur, Mantle, Pendant, Beads, Scarf, Earrings, Quiver }

enum Prop { Nothing, Sword, Spear, Glaive, Staff, Hammer, Fan, Folding, Feathers, Scroll, Tablet, Flute, Sprig, Gourd }

enum Temper { Proud, Gentle, Scholarly, Fierce, Merry }
