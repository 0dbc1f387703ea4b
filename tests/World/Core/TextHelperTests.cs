/*
 * Checks how numbers and names are prepared for display: shortened amounts, Roman numerals,
 * remapped ranges, spaces in Chinese text, forbidden words, text width and small conversions. Many
 * results depend on shared instances: `GameSetting` holds the language, `CoreReaders` supplies
 * settings and the tip display, and `CharacterDetermineMgr` keeps the word lists. Tests that
 * compare languages therefore check the English form before they switch.
 */
using Client.Core;

namespace Tests;

public sealed class TextHelperTests : WorldTest
{
    /// <summary>
    /// Digits are cut off, not rounded, and trailing zeros dropped. 1,234,567 keeps three decimals
    /// as 1.234M but two as 123.45万, since Chinese counts in steps of 10,000. 1,000,500 would be
    /// 1.0005M and so becomes 1M. 1500 stays whole in Chinese because it is below 10,000, and
    /// negative numbers are left as they are.
    /// </summary>
    [Theory]
    [InlineData(999, "999", "999")]
    [InlineData(1500, "1.5K", "1500")]
    [InlineData(50_500, "50.5K", "5.05万")]
    [InlineData(1_234_567, "1.234M", "123.45万")]
    [InlineData(1_000_500, "1M", "100.05万")]
    [InlineData(1_000_000_000, "1B", "10亿")]
    [InlineData(2_500_000_000_000, "2.5T", "2.5万亿")]
    [InlineData(-5000, "-5000", "-5000")]
    public void Large_numbers_are_shortened(long number, string english, string chinese)
    {
        Assert.Equal(english, number.ToLargeString());
        GameSetting.instance.setCurrentLanguage(EZRLanguage.ZH_CN);
        Assert.Equal(chinese, number.ToLargeString());
        // With shortening turned off the plain digits come back, whatever the language.
        CoreReaders.instance.ShortensNumbers = static () => false;
        Assert.Equal($"{number}", number.ToLargeString());
    }

    /// <summary>
    /// Here the count of digits is fixed, not that of decimals: 123,456 becomes 123.4K or 12.34万,
    /// and 12,345,678 leaves no room for a decimal in 1234万. Past the largest unit the number
    /// simply grows, as in 5000T.
    /// </summary>
    [Theory]
    [InlineData(999, "999", "999")]
    [InlineData(1234, "1.234K", "1234")]
    [InlineData(123_456, "123.4K", "12.34万")]
    [InlineData(12_345_678, "12.34M", "1234万")]
    [InlineData(5_000_000_000_000_000, "5000T", "5000万亿")]
    public void Four_digits_are_enough(long number, string english, string chinese)
    {
        Assert.Equal(english, number.ToValidFigure());
        GameSetting.instance.setCurrentLanguage(EZRLanguage.ZH_CN);
        Assert.Equal(chinese, number.ToValidFigure());
    }

    /// <summary>
    /// Numbers below one have no Roman form and stay in digits; from 4000 on, M is repeated.
    /// </summary>
    [Fact]
    public void Roman_numerals() =>
        Assert.Equal("-1 IV MCMXCIV MMMM", string.Join(' ', new[] { 0L, 4, 1994, 4000 }.Select(PrimitiveExtension.ToRome)));

    [Fact]
    public void Values_are_carried_over()
    {
        // `Remap` runs past its range, so 15 of 0 to 10 gives 150, while `RemapClamp` stops at
        // 100, also when the source range is reversed. An empty source range, 2 to 2, gives the
        // start of the target instead of dividing by zero.
        Assert.Equal(
            (50, 150, 100, 100, 7),
            (Remap(5, 0, 10), Remap(15, 0, 10), 15f.RemapClamp(0, 10, 0, 100), (-5f).RemapClamp(10, 0, 0, 100), 3f.Remap(2, 2, 7, 9)));
        Assert.Equal((0, 100, 0, 100), (0f.RemapPow5(0, 1, 0, 100), MathF.Round(1f.RemapPow5(0, 1, 0, 100)),
            MathF.Round(0f.RemapPow5Offset(0, 1, 0, 100)), MathF.Round(1f.RemapPow4(0, 1, 0, 100))));

        static float Remap(float value, float from1, float from2) => value.Remap(from1, from2, 0, 100);
    }

    /// <summary>
    /// Spaces with a Chinese character still ahead of them become no-break spaces; those after the
    /// last one stay ordinary.
    /// </summary>
    [Theory]
    [InlineData("a b中", "a\u00A0b中")]
    [InlineData("中 a b", "中 a b")]
    [InlineData("a  中 b", "a\u00A0\u00A0中 b")]
    public void Chinese_text_doesnt_break_at_spaces(string text, string expected) => Assert.Equal(expected, text.ReplaceSpaceInChinese());

    /// <summary>
    /// Letters, digits, space, underscore, hyphen and straight quotes pass. A tab, a bracket and
    /// the full-width comma count as special.
    /// </summary>
    [Theory]
    [InlineData("Li_Wei-2 \"x\"", false)]
    [InlineData("a\tb", true)]
    [InlineData("a[b", true)]
    [InlineData("李，伟", true)]
    public void Names_have_no_special_characters(string name, bool hasOne) => Assert.Equal(hasOne, name.checkSpecialCharacter());

    [Fact]
    public void Forbidden_words_are_found_and_masked_in_any_case()
    {
        var checker = CharacterDetermineMgr.instance;
        // Until `init` has been called there are no words, so nothing is illegal.
        Assert.False(checker.isIllegal("bad"));
        // The empty entry must be ignored, because an empty word would be found in every text. The
        // second list applies to player names.
        checker.init(["Bad", "", "坏"], ["king"]);
        Assert.True(checker.isIllegal("so BAD"));
        Assert.False(checker.isIllegal("good"));
        Assert.True(checker.isPlayerNameIllegal("Kingsley"));
        var text = "BAD or bad, 坏!";
        checker.replaceIllegalCharacter(ref text);
        // Each character of a word gets its own star, so the text keeps its length.
        Assert.Equal("*** or ***, *!", text);
    }

    /// <summary>
    /// Chinese characters and the emoji count as 2, Latin and Cyrillic letters as 1. "李伟abc" is
    /// therefore 4 + 3 = 7 and exceeds the maximum of 6. Only the failing call that asks for a tip
    /// shows one.
    /// </summary>
    [Fact]
    public void Wide_characters_count_twice()
    {
        var tips = new List<string>();
        CoreReaders.instance.ShowTip = tips.Add;
        var checker = CharacterDetermineMgr.instance;
        Assert.Equal(
            (2, 4, 2, 3),
            (checker.getStrLength("ab"), checker.getStrLength("李伟"), checker.getStrLength("😀"), checker.getStrLength("дом")));
        Assert.True(checker.isSuitableLength("李伟", 4, 4, popTip: true));
        Assert.False(checker.isSuitableLength("李伟abc", 2, 6));
        Assert.False(checker.isSuitableLength("李伟abc", 2, 6, popTip: true));
        Assert.Equal(["#1_string_length_more_max"], tips);
    }

    /// <summary>
    /// An object gives its entry "1" here, or null when that is missing. Text that isn't a JSON
    /// object comes back unchanged, even "12", which is valid JSON.
    /// </summary>
    [Theory]
    [InlineData("""{"1":"hall","2":"堂"}""", "hall")]
    [InlineData("""{"2":"堂"}""", null)]
    [InlineData("plain", "plain")]
    [InlineData("12", "12")]
    public void A_text_in_many_languages(string json, string? expected) =>
        Assert.Equal(expected, CharacterDetermineMgr.instance.chgJson(json));

    [Fact]
    public void Small_conversions()
    {
        Assert.Equal("0aff", KVCommon.getHexString(KVCommon.getHexBytes("0aff")));
        // The first number fills the upper 32 bits: 1 * 2^32 + 2. A negative second number covers
        // it entirely, which leaves -1.
        Assert.Equal((4294967298, -1), (KVCommon.mergeInt(1, 2), KVCommon.mergeInt(1, -1)));
        Assert.Equal((8, 0, true), (KVCommon.setByteTag(0, 3, true), KVCommon.setByteTag(8, 3, false), KVCommon.getByteTag(8, 3)));
        var night = new DateTime(2020, 1, 5, 3, 0, 0);
        // The day begins at the given hour: at 3:00 with a split at 5 it is still the 4th, while a
        // split at 3 already counts as the new day.
        Assert.Equal((20200104, 20200105), (KVCommon.getDayTagByHourSplit(night, 5), KVCommon.getDayTagByHourSplit(night, 3)));
        Assert.Equal(DayOfWeek.Friday, KVCommon.EnumParse<DayOfWeek>("friday"));
        Assert.Equal(night, KVCommon.getDateTimeByTimeTag(KVCommon.getTimeSec(night)));
        // Null and unknown names fall back to the enum's zero value, which is Sunday.
        Assert.Equal(DayOfWeek.Sunday, KVCommon.EnumParse<DayOfWeek>(null));
        Assert.Equal(DayOfWeek.Sunday, KVCommon.EnumParse<DayOfWeek>("someday"));
    }
}
