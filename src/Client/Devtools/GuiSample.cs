/*
 * Builds one draggable panel with a list of lines, two text fields, two buttons and a drop target,
 * and ties its stage to the life of a scene object. Enabling enters the stage, disabling quits it,
 * and destroying releases its windows. The stage and its list share one List of strings, and each
 * edit goes through Change, which then tells the list the new count. A dragged cell carries its
 * text in a LineInDrag, which the basket's delegate shows and takes out of the lines. Without a
 * main object, this behaviour also registers the input and runs the interface in each update.
 */
using System.Numerics;

namespace Client.Devtools;

/// <summary>The windows of the developers' interface, to be tried by hand: a list to write into, and to drag from.</summary>
public sealed class GuiSample : Behaviour, IUpdate
{
    readonly Stage _stage = new();

    public override int Order => FrameOrder.Input;

    /// <returns>What takes it away again.</returns>
    public static Action Open() => new SceneObject("gui sample").Add<GuiSample>().Object.Destroy;

    public void Update()
    {
        // In the gallery no entry object does it.
        if (_AKVMonoMain.instance == null)
            KVGUIMain.instance.KVGUIExec();
    }

    protected override void OnCreate()
    {
        // Comes ahead of the early return, as the look is needed with or without a main object.
        GuiSampleLook.Give(Object);
        if (_AKVMonoMain.instance != null)
            return;
        KVInputControl.instance.regInputListener(new KVPCInputListener());
        KVInputControl.instance.KVGUIRegKeyDownDelegate(KVGUIMain.instance.PressKey);
    }

    protected override void OnEnable() => _stage.enterStage();
    protected override void OnDisable() => _stage.quitStage();

    protected override void OnDestroy()
    {
        // The method group equals the one given in OnCreate, having the same target and method, so
        // no delegate has to be kept for this.
        KVInputControl.instance.KVGUIUnregKeyDownDelegate(KVGUIMain.instance.PressKey);
        _stage.releaseAllWnd();
    }

    sealed class Stage() : _AKVBaseGuiStage(0)
    {
        /// <summary>
        /// Even with two cells to a row, 40 lines at a height of 32 take 640, against the list's
        /// 230, so there is something to scroll.
        /// </summary>
        readonly List<string> _lines = [.. Enumerable.Range(1, 40).Select(static number => $"Line {number}")];

        protected override void _init()
        {
            var panel = new KVGUICaptureWnd(new Rect(40, 60, 420, 420)) { dragEnable = true };
            var background = new KVGUIDefaultLabel(KVGUIWndPositionStyle.Fill(), "Drag me by any free place");
            var list = new List(new Rect(16, 40, 388, 230), _lines);
            var field = new KVGUIDefaultTextArea(new Rect(16, 286, 270, 32), "") { textLengthLimit = 30 };
            var secret = new KVGUIDefaultTextArea(new Rect(16, 326, 270, 32), "secret") { isPassword = true };
            var add = new KVGUIDefaultTxtButton(new Rect(300, 286, 104, 32), "Add");
            var clear = new KVGUIDefaultTxtButton(new Rect(300, 326, 104, 32), "Clear");
            var basket = new KVGUIDefaultLabel(new Rect(16, 368, 388, 36), "Drop a line here")
            {
                textAlign = (HorizontalAlign.Center, VerticalAlign.Middle),
            };
            background.disable();
            // The two fields point at each other, so the tab key has a ring to go round.
            field.tabNextWnd = secret;
            secret.tabNextWnd = field;
            field.onPressEnter = Add;
            add.KVGUIRegMouseClickDelegate((_, _, _) => Add());
            clear.KVGUIRegMouseClickDelegate((_, _, _) => Change(_lines.Clear));
            basket.KVGUIRegWndReceiveDragItemDelegate((_, item) => Take(((LineInDrag)item).Text));
            foreach (var wnd in (ReadOnlySpan<KVGUIBaseWnd>)[background, list, field, secret, add, clear, basket])
                panel.KVGUIRegChildWnd(wnd);
            regWnd("panel", panel);
            // The change is empty; the call is made for its second half, which gives the list its
            // first count, 40.
            Change(static () => { });

            // The newest line goes on top. The field keeps its text, so a second press adds the
            // same line again, and an empty field adds an empty line.
            void Add() => Change(() => _lines.Insert(0, field.text));

            // Removes by text, not by index: of equal lines the first one goes. The caller's cast
            // lets in only a LineInDrag, so another kind of drag item would throw.
            bool Take(string line)
            {
                basket.text = line;
                Change(() => _lines.Remove(line));
                return true;
            }

            // Lines must be changed through here, because the list looks them up by index with no
            // check of its own and relies on a count that matches.
            void Change(Action change)
            {
                change();
                list.setShowDataCount(_lines.Count);
            }
        }

        protected override void _onEnterStage() { }
        protected override void _onQuitStage() { }
    }

    /// <summary>
    /// Keeps the stage's own list of lines, not a copy, so _getShowData reads the text as it is at
    /// the time of the call.
    /// </summary>
    sealed class List(Rect rect, List<string> lines) : _AKVGUIBaseListWnd<string>(rect, KVGUIListLayoutStyle.VERTICAL)
    {
        protected override int getItemWndWidth() => 180;
        protected override int getItemWndHeight() => 32;
        protected override string _getShowData(int index) => lines[index];
        protected override _AKVGUIBaseListItem<string> _createShowItem() => new Cell();
    }

    sealed class Cell : _AKVGUIBaseListItem<string>
    {
        readonly KVGUIDefaultTxtButton _face = new(KVGUIWndPositionStyle.Fill(), "");

        public Cell()
        {
            KVGUIRegChildWnd(_face);
            _face.dragEnable = true;
            // The data is asked for when the delegate runs, not when the cell is built, so a cell
            // that has been given another line hands over that one.
            _face.setWndCreateDragItemInfoDelegate(_ => new LineInDrag(getData()!));
        }

        protected override void initItem(string? data) => _face.text = data ?? "";
        protected override void _painData(string data) { }
    }

    sealed class LineInDrag(string text) : _AKVGUIDragItemInfo
    {
        public string Text => text;
        public override int getDragItemType() => 1;
        public override int getDragSrcType() => 1;
        /// <summary>
        /// Half of the 120 by 32 button below, negated; the two must change together for it to stay
        /// centred.
        /// </summary>
        internal protected override Vector2 _getDragWndDeltaPos() => new(-60, -16);
        internal protected override KVGUIBaseWnd? _createDragWnd() => new KVGUIDefaultTxtButton(new Rect(0, 0, 120, 32), text);
        /// <summary>
        /// A drop needs no work here: the basket removes the line itself, and without a receiver
        /// the lines stay as they are.
        /// </summary>
        internal protected override void _onDrop() { }
        internal protected override void _onDropNoReceiver() { }
    }
}
