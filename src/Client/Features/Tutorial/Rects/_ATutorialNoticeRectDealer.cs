/*
 * Turns the text of a tutorial step into a dealer that can say where on the screen a thing is. The
 * text goes through readRectDealer, which splits it at the colon, picks a subclass by the kind and
 * hands the rest to that subclass's readVariable. The dealer keeps only what it read; the place
 * itself is asked of the windows when getRect is called, so it follows the screen of that moment.
 * A caller has to expect a null dealer as well as a getRect that returns false.
 */
using System.Globalization;
using Client.Features.Children;
using Client.Features.City;

namespace Client.Features.Tutorial;

/// <summary>
/// The names are matched against the texts of the steps, so renaming a member breaks the texts that
/// use it.
/// </summary>
public enum ETutorialNoticeRectType { NONE, CARD_RECT, CARD_TYPE_RECT, RECT_RIGHT_TRAIN_CHILD, RECT_ENTRANCE_MAIN_BUILDING }

/// <summary>Finds a place of the screen that a step names, as in "RECT_ENTRANCE_MAIN_BUILDING:CHILD".</summary>
public abstract class _ATutorialNoticeRectDealer
{
    public abstract ETutorialNoticeRectType noticeRectType { get; }

    /// <param name="rect">From the lower left corner of the canvas.</param>
    public abstract bool getRect(out Rect rect);

    /// <exception cref="FormatException">The kind is unknown, or its number is none.</exception>
    public static _ATutorialNoticeRectDealer? readRectDealer(string infoStr)
    {
        // Only the first colon splits: "CARD_RECT:12" gives the kind "CARD_RECT" and the variable
        // "12". Without a colon the variable is null. A colon at index 0 doesn't split, so the
        // whole text is taken as the kind and fails to parse.
        var (kind, variable) = infoStr.IndexOf(':') is >= 1 and var colon ? (infoStr[..colon], infoStr[(colon + 1)..]) : (infoStr, null);
        return Enum.TryParse<ETutorialNoticeRectType>(kind, ignoreCase: true, out var type)
            ? readRectDealer(type, variable)
            : throw new FormatException($"'{kind}' is no kind of rectangle");
    }

    /// <summary>
    /// Null comes back for NONE and CARD_TYPE_RECT, which have no dealer here, and for an entrance
    /// whose building isn't named.
    /// </summary>
    public static _ATutorialNoticeRectDealer? readRectDealer(ETutorialNoticeRectType rectType, string? infoStr) => rectType switch
    {
        ETutorialNoticeRectType.CARD_RECT => TutorialNoticeCardRectDealer.readVariable(infoStr),
        ETutorialNoticeRectType.RECT_RIGHT_TRAIN_CHILD => TutorialNoticeRightTrainChildRectDealer.readVariable(infoStr),
        ETutorialNoticeRectType.RECT_ENTRANCE_MAIN_BUILDING => TutorialNoticeMainBuildingEntranceDealer.readVariable(infoStr),
        _ => null,
    };
}

/// <summary>Texts may name a card, but none is ever on the screen.</summary>
public abstract class CardRectDealer(string? text) : _ATutorialNoticeRectDealer
{
    /// <summary>
    /// Read while the object is built, so a bad or missing number throws from readVariable and not
    /// later from getRect.
    /// </summary>
    public long CardId { get; } =
        long.TryParse(text, CultureInfo.InvariantCulture, out var id) ? id : throw new FormatException($"'{text}' is no card");

    public override bool getRect(out Rect rect)
    {
        rect = default;
        return false;
    }
}

public sealed class TutorialNoticeCardRectDealer(string? text) : CardRectDealer(text)
{
    public override ETutorialNoticeRectType noticeRectType => ETutorialNoticeRectType.CARD_RECT;

    public static TutorialNoticeCardRectDealer readVariable(string? text) => new(text);
}

/// <summary>
/// No case of readRectDealer makes this one; it comes from its own readVariable.
/// </summary>
public sealed class TutorialNoticeCardAtlasCardRectDealer(string? text) : CardRectDealer(text)
{
    public override ETutorialNoticeRectType noticeRectType => ETutorialNoticeRectType.NONE;

    public static TutorialNoticeCardAtlasCardRectDealer readVariable(string? text) => new(text);
}

public sealed class TutorialNoticeRightTrainChildRectDealer : _ATutorialNoticeRectDealer
{
    public override ETutorialNoticeRectType noticeRectType => ETutorialNoticeRectType.RECT_RIGHT_TRAIN_CHILD;

    /// <summary>
    /// The kind says everything, so the variable is ignored.
    /// </summary>
    public static TutorialNoticeRightTrainChildRectDealer readVariable(string? text) => new();

    public override bool getRect(out Rect rect) => GGUIWndChildList.instance.getUIRectFirstPrefectTrain(out rect);
}

public sealed class TutorialNoticeMainBuildingEntranceDealer(ECityBuilding building) : _ATutorialNoticeRectDealer
{
    public override ETutorialNoticeRectType noticeRectType => ETutorialNoticeRectType.RECT_ENTRANCE_MAIN_BUILDING;
    public ECityBuilding Building => building;

    /// <summary>
    /// A missing building is reported and gives null, where a missing card number throws.
    /// </summary>
    public static TutorialNoticeMainBuildingEntranceDealer? readVariable(string? text)
    {
        if (!string.IsNullOrEmpty(text))
            return new(KVCommon.EnumParse<ECityBuilding>(text));
        Faults.Report(
            "配置错误 -  ETutorialNoticeRectType.RECT_ENTRANCE_MAIN_BUILDING "
                + $"example: ETutorialNoticeRectType:ECityBuilding， Error Str: {text}");
        return null;
    }

    public override bool getRect(out Rect rect)
    {
        // The city measures from the middle of the canvas.
        var (sign, corner) = (GGUIWndMain.instance.getUIRectBuildingWnd(building), UIRoot.Current.Rect.LocalRect.Min);
        // Moves the origin from the middle to the lower left corner by taking the corner away:
        // with the corner at (-640, -360), a sign at (100, 50) comes to (740, 410). The size
        // stays. An empty sign gives an empty rect, still with true.
        rect = sign.IsEmpty ? default : new(sign.X - corner.X, sign.Y - corner.Y, sign.Width, sign.Height);
        return true;
    }
}
