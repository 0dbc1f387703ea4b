/*
 * Offers a choice of two values, HORIZONTAL being the default, 0.
 */
namespace Client.Core;

public enum KVGUIListLayoutStyle { HORIZONTAL, VERTICAL }
