/*
 * Checks how a WindowTemplate turns the markup of a window into scene objects and fills the public
 * fields of a Binding from it. The nested types are the bindings and entries to be filled; an id
 * in the markup has to equal the name of a field. Make registers Shop, builds and opens its window
 * and lets frames pass, after which a test compares the returned Shop or the Faults of the
 * template. Tests that need another binding, or none, use WindowTemplate directly.
 */
using Engine;
using Tables;

namespace Tests;

public sealed class TemplateTests : WorldTest
{
    /// <summary>The client teaches templates to read the cells of tables, and no test before these may have woken it.</summary>
    static TemplateTests() => System.Runtime.CompilerServices.RuntimeHelpers.RunModuleConstructor(typeof(Declared).Module.ModuleHandle);

    public enum Stock { Open, SoldOut }

    public sealed class Look
    {
        public Stock stock;
        public List<SceneObject> goShowList = [];
        public List<SceneObject> grayList = [];
    }

    public class Item : Binding
    {
        public SceneObject? btnSelect;
        public Image? imgIcon;
        public Label? txtName;
        public int width;
    }

    public enum Page { NONE, SILK, TEA }

    public sealed class PageTab
    {
        public Page page;
        public Item? monoTab;
    }

    /// <summary>
    /// A list whose itemTemplate is an inactive pattern: code clones it into itemContainer to get a
    /// cell. T decides which fields the cell in the markup may fill.
    /// </summary>
    public class _TKVCNVMonoContainerWnd<T> : Binding
    {
        public ScrollView? scrollRect;
        public LayoutGroup? itemContainer;
        public T? itemTemplate;
    }

    public sealed class Shelf : Item
    {
        public Label? txtLock;
        public _TKVCNVMonoContainerWnd<Item>? monoGoods;
        public Color soldColor;
    }

    public sealed class Market : Binding
    {
        public Label? leftTime;
        public _TKVCNVMonoContainerWnd<Shelf>? monoShelves;
    }

    public sealed class Shop : Binding
    {
        public List<PageTab> monoTabList = [];
        public KVBasicResIndexInfo? icon;
        public string? showAnimName, pathSilkTip;
        public Color fullColor;

        public SceneObject? btnClose;
        public Label? txtTitle, txtDesc, txtCost;
        public Button? btnBuy;
        public List<SceneObject> starList = [];
        public List<Look> lookList = [];
        public Item? monoItem;
        public List<Item> monoSlots = [];
        public UIRect? transTipParent;
        public float refreshTime;
        public Color lackColor;
        public string? path;
    }

    /// <summary>
    /// Two images share the id starList and become its two entries in the order of the file. The
    /// name "second" lets the state refer to just one of them, while btnBuy and monoItem are found
    /// by their ids.
    /// </summary>
    const string File = """
        <dialog title="Shop" refreshTime="1.5" lackColor="bad">
          <row><image id="starList"/><image id="starList" name="second"/></row>
          <row id="monoItem" width="7"><label id="txtName" text="Silk"/></row>
          <button id="btnBuy" text="Buy"/>
          <state of="lookList" is="SoldOut" show="second btnBuy" grey="monoItem"/>
        </dialog>
        """;

    /// <summary>
    /// Shop has to be registered before the window is made, as the markup doesn't name its type.
    /// The window is opened and frames run, so that its layout has settled when a test looks at it.
    /// </summary>
    static (Shop Binding, WindowTemplate Template) Make(string file)
    {
        BindingTypes.Current.Add<Shop>("gui/test.qpk", "win_shop");
        var template = new WindowTemplate("gui/test.qpk", "win_shop", file, "win_shop.xml");
        var window = template.Make(UIRoot.Current.Object);
        window.Active = true;
        Frames();
        return (window.Get<Shop>()!, template);
    }

    [Fact]
    public void A_file_fills_the_fields_of_its_binding()
    {
        var (shop, template) = Make(File);
        Assert.Empty(template.Faults);
        Assert.Equal(2, shop.starList.Count);
        Assert.Equal(("Silk", 7), (shop.monoItem!.txtName!.Text, shop.monoItem.width));
        Assert.Equal("Buy", UITree.TextOf(shop.btnBuy!.Object));
        Assert.Equal((1.5f, Theme.Current.Color("bad")), (shop.refreshTime, shop.lackColor));

        var look = Assert.Single(shop.lookList);
        Assert.Equal(Stock.SoldOut, look.stock);
        Assert.Equal([shop.starList[1], shop.btnBuy.Object], look.goShowList);
        Assert.Equal([shop.monoItem.Object], look.grayList);
    }

    [Theory]
    [InlineData(File)]
    [InlineData("<dialog/>")]
    [InlineData("<page/>")]
    public void Fields_that_the_file_leaves_out_get_a_place_in_sight(string file)
    {
        var (shop, template) = Make(file);
        Assert.Empty(template.Faults);
        var canvas = UIRoot.Current.Rect.LocalRect;
        SceneObject?[] nodes = [shop.btnClose, shop.txtTitle?.Object, shop.txtDesc?.Object, shop.txtCost?.Object, shop.btnBuy?.Object,
            shop.monoItem?.imgIcon?.Object, shop.monoItem?.txtName?.Object, shop.monoItem?.btnSelect, shop.transTipParent?.Object];
        foreach (var node in nodes)
        {
            Assert.NotNull(node);
            var area = UITree.AreaOf(node);
            Assert.False(area.IsEmpty, node.Path);
            // An area equals its cut with the canvas only if it lies wholly inside.
            Assert.True(area == area.Intersect(canvas), $"{node.Path} {area}");
        }
    }

    /// <summary>
    /// Case one: the gold button outside is chosen over the button-round in the field's own row.
    /// Case two: a plain button in the row wins over the gold one outside. Case three: with two
    /// fields no button is chosen, so Enter presses nothing.
    /// </summary>
    [Theory]
    [InlineData("<dialog><row><input grow='1'/><button-round/></row><button/><button name='rename' style='gold'/></dialog>", "rename")]
    [InlineData("<dialog><row><input grow='1'/><button name='seek'/></row><button style='gold'/></dialog>", "seek")]
    [InlineData("<dialog><input/><input/><button style='gold'/></dialog>", null)]
    public void Enter_in_a_field_presses_the_button_that_it_is_there_for(string file, string? button)
    {
        var window = new WindowTemplate("gui/test.qpk", "win_ask", file, "win_ask.xml").Make(UIRoot.Current.Object);
        window.Active = true;
        Frames();
        var pressed = "";
        foreach (var one in window.GetInChildren<Button>())
            one.Clicked += () => pressed += one.Object.Name;
        var field = window.GetInChildren<InputField>()[0];
        Assert.Equal(button, field.ConfirmedBy?.Object.Name);

        // Neither what is shut nor what something lies over.
        field.ConfirmedBy?.Interactable = false;
        Enter();
        field.ConfirmedBy?.Interactable = true;
        var veil = new SceneObject("veil", UIRoot.Current.Object, ui: true).Add<Button>();
        veil.Rect.Stretch();
        Enter();
        veil.Object.Active = false;
        Assert.Equal("", pressed);
        Enter();
        Assert.Equal(button ?? "", pressed);
        // Where it was refused, one writes on.
        Assert.Equal(button != null, field.HasFocus);

        // The first Frames lets a change of Interactable or of the veil take effect. Focus is
        // taken anew, since without a button the Enter before gave it up, and the release makes
        // the next call count as a fresh press.
        void Enter()
        {
            Frames();
            field.TakeFocus();
            World.Input.Press(Key.Enter);
            Frames();
            World.Input.Release(Key.Enter);
        }
    }

    [Fact]
    public void Lists_look_as_their_type_does_and_hold_the_cells_of_the_file()
    {
        BindingTypes.Current.Add<Market>("gui/test.qpk", "win_market");
        var template = new WindowTemplate("gui/test.qpk", "win_market", """
            <dialog>
              <list id="monoShelves"><cell soldColor="bad">
                <label id="txtLock" text="locked"/>
                <grid id="monoGoods"><cell h="200"><label id="txtName" text="Silk"/></cell></grid>
              </cell></list>
            </dialog>
            """, "win_market.xml");
        // The window is neither opened nor given a frame: Make alone has to fill the nested
        // bindings.
        var market = template.Make(UIRoot.Current.Object).Get<Market>()!;
        Assert.Empty(template.Faults);
        var shelf = market.monoShelves!.itemTemplate!;
        Assert.False(shelf.Object.Active);
        Assert.Equal(("locked", Theme.Current.Color("bad")), (shelf.txtLock!.Text, shelf.soldColor));
        Assert.Equal("Silk", shelf.monoGoods!.itemTemplate!.txtName!.Text);
        Assert.Same(shelf.monoGoods.scrollRect!.Content, shelf.monoGoods.itemContainer!.Rect);

        // The fields of a clone must point at its own children; if they still led to the pattern,
        // writing "open" would change the pattern as well.
        var copy = shelf.Object.Clone(market.monoShelves.itemContainer!.Object).Get<Shelf>()!;
        copy.txtLock!.Text = "open";
        Assert.Equal("locked", shelf.txtLock.Text);
    }

    [Fact]
    public void Tabs_and_values_have_defaults()
    {
        var (shop, _) = Make("<dialog icon='12:3'/>");
        Assert.Equal([Page.SILK, Page.TEA], shop.monoTabList.Select(tab => tab.page));
        Assert.All(shop.monoTabList, tab => Assert.NotNull(tab.monoTab!.btnSelect));
        Assert.Equal((12, 3), (shop.icon!.mainId, shop.icon.subId));
        // These defaults follow the names of the fields: SilkTip after "path" becomes silk_tip,
        // and showAnimName gets the clip "show".
        Assert.Equal(("show", "gui/game_gui.qpk:silk_tip"), (shop.showAnimName, shop.pathSilkTip));
        Assert.Equal(Theme.Current.Color("good"), shop.fullColor);

        // One entry in the markup replaces the whole default list, so SILK gets no tab here.
        var (other, template) = Make(
            "<dialog><entry of='monoTabList' page='TEA'><row id='monoTab'><label id='txtName' text='Tea'/></row></entry></dialog>");
        Assert.Empty(template.Faults);
        Assert.Equal((Page.TEA, "Tea"), (Assert.Single(other.monoTabList).page, other.monoTabList[0].monoTab!.txtName!.Text));
    }

    /// <summary>
    /// Lines count from 1. In the second case the id exists but belongs to a Button field, which a
    /// row can't fill; the plain label above it is no fault, as Assert.Single shows.
    /// </summary>
    [Theory]
    [InlineData("<dialog>\n<label id='txtNone'/>\n</dialog>", 2, "txtNone")]
    [InlineData("<dialog>\n<label/>\n<row id='btnBuy'/></dialog>", 3, "btnBuy")]
    [InlineData("<dialog>\n<label style='huge'/></dialog>", 2, "huge")]
    [InlineData("<dialog refreshTime='soon'/>", 1, "soon")]
    [InlineData("<dialog>\n<image picture='icon-none'/></dialog>", 2, "icon-none")]
    [InlineData("<dialog>\n<nothing/></dialog>", 2, "nothing")]
    public void Mistakes_are_told_with_their_line(string file, int line, string word)
    {
        var (_, template) = Make(file);
        var (origin, text) = Assert.Single(template.Faults);
        Assert.Equal(("win_shop.xml", line), (origin.File, origin.Line));
        Assert.Contains(word, text);
    }

    [Fact]
    public void A_window_comes_and_goes_with_its_clips()
    {
        var (shop, _) = Make("<dialog/>");
        var player = shop.Object.Get<ClipPlayer>()!;
        Assert.True(player.Has("show") && player.Has("hide"));
        player.Play("hide");
        Frames(60);
        Assert.Equal(0, shop.Object.Get<Group>()!.Alpha);
    }

    [Fact]
    public void Texts_follow_the_language()
    {
        Texts.Current.Use(key => key == "#1_buy" ? "Buy" : null);
        var (shop, _) = Make("<dialog><button id='btnBuy' text='#1_buy'/><label id='txtDesc' text='#1_none'/></dialog>");
        // Writing by code cuts the label's tie to its key, so the second Use must leave this text
        // alone.
        shop.txtDesc!.Text = "written by code";
        Assert.Equal("Buy", UITree.TextOf(shop.btnBuy!.Object));

        // No frames pass before the check: Use itself renews the texts that come from a key.
        Texts.Current.Use(key => key == "#1_buy" ? "购买" : null);
        Assert.Equal("购买", UITree.TextOf(shop.btnBuy.Object));
        Assert.Equal("written by code", shop.txtDesc.Text);
    }
}
