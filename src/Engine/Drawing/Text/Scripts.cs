namespace Engine;

/// <summary>What kind of writing a character belongs to.</summary>
static class Scripts
{
    /// <summary>Chinese and its kin, with their punctuation: as wide as high, and parted anywhere.</summary>
    public static bool IsIdeograph(int rune) => rune is >= 0x2E80 and <= 0x9FFF or >= 0xAC00 and <= 0xD7AF or >= 0xF900 and <= 0xFAFF
        or >= 0xFF00 and <= 0xFFEF or >= 0x1F300 and <= 0x1FAFF or >= 0x20000 and <= 0x3FFFF;

    /// <summary>Marks that Chinese and other texts share, and draw at different widths: quotation marks, dashes, dots.</summary>
    public static bool IsShared(int rune) => rune is >= 0x2010 and <= 0x2027 or 0xB7;

    public static bool IsRightToLeft(int rune) => rune is >= 0x590 and <= 0x8FF or >= 0xFB1D and <= 0xFDFF or >= 0xFE70 and <= 0xFEFE
        or >= 0x10800 and <= 0x10FFF or >= 0x1E800 and <= 0x1EFFF;

    public static bool IsBlank(int rune) => rune is ' ' or '\t' or '\u3000';

    /// <summary>Takes no place and is never seen: joiners, and marks that choose a glyph's form.</summary>
    public static bool IsHidden(int rune) => rune is < ' ' and not '\t' or >= 0x200B and <= 0x200F or >= 0x2028 and <= 0x202E
        or >= 0x2060 and <= 0x206F or >= 0xFE00 and <= 0xFE0F or 0xFEFF or 0x7F;
}
