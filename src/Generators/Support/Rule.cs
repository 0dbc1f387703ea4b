/*
 * Keeps the faults that generators report as shared Rule objects, with a number and a message for
 * each. A generator calls At on one of them with a place and the texts for the placeholders and
 * gets a Mistake, which ToDiagnostic later joins with the Descriptor. Mistakes are compared to see
 * whether an edit changed anything. Rule has no equality of its own, so two mistakes are equal
 * only if they hold the same object, which the private constructor and the static fields ensure.
 */
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>All that the compiler can find wrong with a declaration. {0}, {1} ... are filled in by the generator.</summary>
public sealed class Rule
{
    /// <summary>
    /// {0} has no quotes because Declaration.What brings its own, as in: the table "hero" is
    /// declared twice, by 'Hero' and by 'OldHero'. The first owner found stays unreported; the
    /// mistake stands at the later one.
    /// </summary>
    public static readonly Rule Twice = new(1, "{0} is declared twice, by '{1}' and by '{2}'");

    public static readonly Rule Hidden = new(2, "'{0}' must be public or internal, so that generated code can call it");

    /// <summary>
    /// Arguments go by number, not by their order in the text: first the thing used, then the lower
    /// layer that uses it, then the upper layer that owns it.
    /// </summary>
    public static readonly Rule Upwards = new(3,
        "{1} may not use '{0}' of {2}, which lies on top of it (see layers.txt). Move this code up to {2} or '{0}' down to {1}, " +
        "or let {1} offer an event, a reader or a partial method that {2} fills in");

    public static readonly Rule NoLayer = new(4, "The folder {0} has no place in layers.txt");

    public static readonly Rule LongLine = new(5, "The line has {0} characters and may have {1}: break it at its sense");

    public static readonly Rule NoKey = new(10, "Mark the key column of '{0}' with [Key], or write its _refId by hand");
    /// <summary>
    /// TableGenerator.Read adds this for a [Key] field of another type and goes on with "0" as the
    /// key, so that the row's code is still written.
    /// </summary>
    public static readonly Rule KeyType = new(11, "'{0}' can't be a key: keys are whole numbers or enumerations");
    public static readonly Rule NoCellText = new(
        12,
        "A cell can't hold '{0}', which is a {1}: the type has no ParseFromString(ReadOnlySpan<char>)");
    public static readonly Rule UnknownTable = new(13, "'{0}' refers to the table \"{1}\", which no row class declares");

    public static readonly Rule NoChildren = new(14, "'{0}' must be a list of rows that mark the key of their parent with [Parent]");

    public static readonly Rule NotBinding = new(20, "'{0}' must derive from Binding and have a constructor without parameters");

    public static readonly Rule NoWireForm = new(30, "'{0}' can't travel in a message: '{1}' has no wire form");

    public static readonly Rule NotHandler = new(
        40,
        "'{0}' can't handle a message: it must take one that the {1} receives, and at most its connection after it");
    public static readonly Rule NoInstance = new(41, "Nobody can call '{0}': make it static, or give '{1}' a static 'instance'");
    public static readonly Rule NotHearer = new(
        42,
        "'{0}' must be static and take a Player, a Person or the LocalRealm, and then what it hears");
    public static readonly Rule NotCommand = new(43, "'{0}' must be static and take a Player or the LocalRealm first");
    public static readonly Rule NotUpgrade = new(44, "'{0}' must be static and take the Player or the LocalRealm alone");

    public static readonly Rule NotMarked = new(
        45,
        "'{0}' needs a constant that is marked [{2}], so that ./lint can see to it; {1} isn't");

    public static readonly Rule NotWindow = new(
        50,
        "'{0}' must derive from one of the window bases, such as _A_GGUI_Wnd or _A_GGUI_SubWnd");
    public static readonly Rule NoTemplate = new(
        51,
        "'{0}' has no template: mark '{1}' with [Binding], or override _monoAssetPath and _monoObjName");
    public static readonly Rule NotInWindow = new(52, "'{0}' is connected only if '{1}' is marked [Window]");
    /// <summary>
    /// The last argument is one text: up to three field names, joined by commas, that
    /// WindowBinding.Missing found nearest to the misspelt one.
    /// </summary>
    public static readonly Rule NoField = new(53, "'{0}': {1} has no field '{2}'; near to it are {3}");
    public static readonly Rule ClickParameters = new(54, "'{0}' must take nothing, or the index where '{1}' is a list");
    /// <summary>
    /// Five texts in the order that WindowBinding.AddPart gives them: the part, its type, what that
    /// type stands for, the field, and the type the field really has.
    /// </summary>
    public static readonly Rule PartType = new(55, "'{0}' is a {1} and stands for a {2}, but '{3}' is a {4}");

    public static readonly Rule Arguments = new(56, "'{0}' takes ({1}) from {2}, but {3} sends ({4})");

    /// <summary>
    /// {1} is a whole phrase with its article, such as "a Tabs&lt;Kind&gt;".
    /// </summary>
    public static readonly Rule NoPart = new(57, "'{0}' needs a field of its window that is marked [Part] and is {1}");
    public static readonly Rule NotFollowed = new(58, "'{0}' is followed only in {1}");

    public static readonly Rule NotScreen = new(60, "A node can't open '{0}', since '{1}' is marked neither [Window] nor [Page]");
    public static readonly Rule NotSample = new(61, "'{0}' must be static and take nothing to give a sample");

    public static readonly Rule NotPage = new(70, "'{0}' must derive from {1}");
    public static readonly Rule NotShown = new(71, "'{0}' can't show '{1}', which is no window with an instance");

    public static readonly Rule NotComponent = new(80, "'{0}' must derive from _AZRBasicPlayerComponent");
    public static readonly Rule NotRequest = new(81, "'{0}' asks with '{1}', which is no request to the game server");
    public static readonly Rule Circle = new(82, "Components that wait for each other never load: {0}");

    public static readonly Rule NoKind = new(90, "'{0}' must be called like the member of {1} that it stands for");
    public static readonly Rule WrongResult = new(91, "'{0}' must return {1}");
    public static readonly Rule NoArgument = new(92, "No argument can be read as '{0}', which is a {1}");
    public static readonly Rule NoReader = new(93, "No class is marked [Rule({0})]: declare one, or name the keyword in Unread of '{1}'");
    public static readonly Rule NoFamily = new(94, "'{0}' has a keyword of {1}, which no class marked [RuleFamily] reads");

    public static readonly Rule NotMade = new(95, "'{0}' must derive from {1} and have a constructor without parameters");

    /// <summary>
    /// The number is padded to three digits, so 1 becomes GAME001 and 95 becomes GAME095. It must
    /// be unique, since the id is what settings and suppressions name.
    /// </summary>
    Rule(int number, string message) =>
        Descriptor = new DiagnosticDescriptor($"GAME{number:000}", "Declaration", message, "Declarations", DiagnosticSeverity.Error, true);

    public DiagnosticDescriptor Descriptor { get; }

    /// <summary>
    /// Give as many arguments as the message has placeholders, in the order of their numbers; the
    /// compiler can't check this. They are kept as an EquatableArray, so that equal mistakes
    /// compare as equal.
    /// </summary>
    public Mistake At(Place place, params string[] arguments) => new(this, place, new(arguments));
}
