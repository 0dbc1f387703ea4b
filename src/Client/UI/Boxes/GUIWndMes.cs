/*
 * Makes a message box from a template, fills it and reports the pressed button by its index. Open
 * picks the template's object, or a plain box where that can't be used, and hands it to Fill,
 * which wires texts and buttons by position. Leave hides the window, discards it and destroys its
 * object. The order of Buttons in each mono therefore decides what an answer means.
 */
namespace Client.UI;

/// <summary>What all message boxes show: words, and buttons in the order of their answers.</summary>
public abstract class PGUIMonoMes : _A_GGUI_BasicUIWndMono
{
    public Label textLabel;

    public abstract IReadOnlyList<(SceneObject? Button, Label? Text)> Buttons { get; }
}

[Binding(GUIWndMes.Bundle, "mes_one_btn")]
public sealed class PGUIMonoMesItem_OneBtn : PGUIMonoMes
{
    public SceneObject btn;
    public Label btnTxt;

    public override IReadOnlyList<(SceneObject? Button, Label? Text)> Buttons => [(btn, btnTxt)];
}

[Binding(GUIWndMes.Bundle, "mes_two_btn")]
public class PGUIMonoMesItem_TwoBtn : PGUIMonoMes
{
    public SceneObject leftBtn, rightBtn;
    public Label leftBtnTxt, rightBtnTxt;

    public override IReadOnlyList<(SceneObject? Button, Label? Text)> Buttons => [(leftBtn, leftBtnTxt), (rightBtn, rightBtnTxt)];
}

[Binding(GUIWndMes.Bundle, "mes_two_btn_ex")]
public sealed class PGUIMonoMesItem_TwoBtnEx : PGUIMonoMesItem_TwoBtn
{
    public SceneObject closeBtn;

    /// <summary>
    /// The close button comes last: left answers 0, right 1, close 2. It has no label to write to.
    /// </summary>
    public override IReadOnlyList<(SceneObject? Button, Label? Text)> Buttons => [.. base.Buttons, (closeBtn, null)];
}

/// <summary>One message box on the screen, before all else. It also shows when there are no files to make it of.</summary>
[Window]
public sealed partial class GUIWndMes : _A_GGUI_SubWnd<PGUIMonoMes>
{
    public const string Bundle = "gui/plat_gui.qpk";

    /// <param name="answer">Told which button was pressed.</param>
    public static GUIWndMes Open<T>(string template, string mes, IReadOnlyList<string> texts, Action<int> answer)
        where T : PGUIMonoMes
    {
        BindingTypes.Current.Add<T>(Bundle, template);
        var parent = UILayers.instance.Root(EKVUIWndLayer.QUESTION);
        var root = MesMgr.instance.IsPlain ? null : Engine.Bundle.Find<Template>(Bundle, template)?.Make(parent);
        PGUIMonoMes? mono = root?.Get<T>();
        // Without an object the left side is null, which also differs from true, so a missing
        // template and one that lacks a button both lead to the plain box.
        if (mono?.Buttons.All(static button => button.Button.Exists()) != true)
        {
            root?.Destroy();
            mono = PlainMes.Make(parent, texts.Count);
        }
        var window = Alone(() => new GUIWndMes(mono));
        window.Fill(mes, texts, answer);
        return window;
    }

    public async void Leave()
    {
        // Kept in a local, so that destroying the object doesn't depend on what go yields after
        // discard.
        var root = go;
        await hideWnd();
        discard();
        if (root.Exists())
            root.Destroy();
    }

    static void AnswerByEnter(Action<int> answer)
    {
        if (World.Current.Input.WentDown(Key.Enter))
            answer(0);
    }

    void Fill(string mes, IReadOnlyList<string> texts, Action<int> answer)
    {
        wnd.textLabel.Text = mes;
        for (var i = 0; i < texts.Count; i++)
        {
            // Each press needs its own copy. The loop has one i for all rounds, so with two
            // buttons both would answer 2.
            var index = i;
            var (button, text) = wnd.Buttons[i];
            OnClick(button, () => answer(index));
            // An empty text leaves the label as the template has it.
            if (text.Exists() && texts[i].Length > 0)
                text.Text = texts[i];
        }
        UILayers.Raise(wnd.Object, wnd.additionLayer);
        _ = showWnd();
        // No field below the box hears the keyboard any more.
        UIRoot.Current.Events.Focus = null;
        // Enter answers only where there is nothing to choose between; with two buttons it would
        // silently take the first.
        if (texts.Count == 1)
            scope.EveryFrame(() => AnswerByEnter(answer));
    }
}
