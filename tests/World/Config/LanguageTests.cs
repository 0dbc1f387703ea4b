/*
 * Checks how keys become texts, with a small SQLite database that Open writes, packs into a bundle
 * and places where the game looks for its language files. Start then loads it by running frames
 * until the callback comes. The tests look up keys, fill in arguments and names, change the
 * language and choose Russian number forms.
 */
using Client.App;
using Client.Core;
using Engine;
using Microsoft.Data.Sqlite;
using Protocol;

namespace Tests;

public sealed class LanguageTests : WorldTest
{
    static GGUILanguageSqlite Language => GGUILanguageSqlite.instance;

    /// <summary>
    /// Points to a folder in which nothing has been packed yet, so a test that calls Start without
    /// Open has no database.
    /// </summary>
    public LanguageTests() => PackagedFiles.Use(Path.Combine(Folders.Data, "content"));

    void Open(params (string Id, string English, string Chinese)[] rows)
    {
        var file = Path.Combine(Folders.Data, "made");
        // Without pooling, the end of this block really closes the file, which is read as bytes
        // further down.
        using (var connection = new SqliteConnection($"Data Source={file};Pooling=False"))
        {
            connection.Open();
            using var command = connection.CreateCommand();
            command.CommandText =
                "CREATE TABLE EN_US (Id TEXT, Langugae TEXT); CREATE TABLE ZH_CN (Id TEXT, Langugae TEXT);"
                + string.Concat(rows.Select(r =>
                    $"INSERT INTO EN_US VALUES ('{r.Id}', '{r.English}'); INSERT INTO ZH_CN VALUES ('{r.Id}', '{r.Chinese}');"));
            command.ExecuteNonQuery();
        }
        var writer = new BundleWriter("language/language.qpk");
        writer.Add("language", "data", File.ReadAllBytes(file));
        SafeFile.Write(Path.Combine(PackagedFiles.Root, "game", "language", "language.qpk"), writer.ToBytes());
        Start();
        // A game that is killed has nothing to clean up.
        Assert.DoesNotContain(Directory.GetFiles(Folders.Data), static one => Guid.TryParse(Path.GetFileName(one), out _));
    }

    static void Start()
    {
        var isDone = false;
        Language.initDB(() => isDone = true);
        while (!isDone)
            Frames();
    }

    [Fact]
    public void Keys_become_texts()
    {
        Open(("#1_greet", "Hello {0},\\nI am {#self}", "你好"), ("#1_lord", "my lord", "大人"), ("#1_empty", "", ""));
        // Keys are looked up in lower case, and the two characters \n in the database become a
        // line break. The placeholder for the player's name stays while no name is known.
        Assert.Equal("Hello {0},\nI am {#self}", Language.GetLanguage("#1_Greet"));
        CoreReaders.instance.PlayerName = () => "Li";
        // An argument that is itself a key is translated before it is put in.
        Assert.Equal("Hello my lord,\nI am Li", TextTranslate.instance.getLanguage("#1_greet", "#1_lord"));
        // An empty text counts like a missing row: the key comes back as it was written.
        Assert.Equal("#1_empty", Language.GetLanguage("#1_Empty"));
        Assert.Equal("#1_none", Language.GetLanguage("#1_None"));
        Assert.Equal("' OR '1'='1", Language.GetLanguage("' OR '1'='1"));
        // Unlike "#1_None", this text comes back in lower case. It matches no row, so the quotes
        // in it are taken as part of the key and not as SQL.
        Assert.Equal("#' or '1'='1", Language.GetLanguage("#' OR '1'='1"));
        Assert.Equal(("#", "plain Li", ""), (Language.GetLanguage("#"), Language.GetLanguage("plain {#self}"), Language.GetLanguage(null)));
        // A placeholder without an argument is left standing and doesn't throw.
        Assert.Equal("plain {1}", Language.getLanguage("plain {1}", [7]));
    }

    /// <summary>
    /// Both names would change if they were treated as text: the first is a key for "my lord", the
    /// second holds placeholders. PlainText guards the argument, and the {#self} place must leave
    /// the name alone as well.
    /// </summary>
    [Theory]
    [InlineData("#1_lord")]
    [InlineData("{0}{9}")]
    public void A_player_s_name_stays_a_name(string name)
    {
        Open(("#1_greet", "{0} and {#self}", ""), ("#1_lord", "my lord", ""));
        CoreReaders.instance.PlayerName = () => name;
        Assert.Equal($"{name} and {name}", TextTranslate.instance.getLanguage("#1_greet", new PlainText(name)));
    }

    [Fact]
    public void A_change_of_the_language_reaches_texts_on_the_screen()
    {
        Open(("#1_buy", "Buy", "购买"));
        var label = new WindowTemplate("", "w", "<row><node/></row>", "w.xml").Make(UIRoot.Current.Object).Add<Label>();
        label.Text = "#1_buy";
        label.Object.Add<LocalText>().Key = "#1_buy";
        label.Object.Active = true;
        Assert.Equal("Buy", label.Text);
        GameSetting.instance.setCurrentLanguage(EZRLanguage.ZH_TW);
        // Traditional Chinese reads the ZH_CN column, and the label changes without being set
        // again.
        Assert.Equal("购买", label.Text);
    }

    [Fact]
    public void Without_a_database_keys_stand_for_themselves()
    {
        Start();
        Assert.Equal("#1_Buy", Language.GetLanguage("#1_Buy"));
    }

    /// <summary>
    /// The number comes from the placeholder just before the forms: with 9 and 3, {1} is 3 and
    /// picks b, while {0} is 9 and picks f. Here 0 takes the first form, 2 and 3 the second, 9 and
    /// 21 the third. Quotes around the forms are dropped, placeholders stay for later, and forms
    /// without a placeholder before them are left unchanged.
    /// </summary>
    [Theory]
    [InlineData("{0} #replace_N[\"год\",\"года\",\"лет\"]#", "{0} лет", 21)]
    [InlineData("{0} #replace_N[год,года,лет]#", "{0} года", 2)]
    [InlineData("{0} #replace_N[год,года,лет]#", "{0} год", 0)]
    [InlineData("{1} #replace_N[a,b,c]#, {0} #replace_N[d,e,f]#", "{1} b, {0} f", 9, 3)]
    [InlineData("#replace_N[a,b,c]#", "#replace_N[a,b,c]#", 1)]
    public void Russian_numbers_choose_their_form(string text, string expected, params object[] args) =>
        Assert.Equal(expected, Language.replaceRU_RU(text, args));
}
