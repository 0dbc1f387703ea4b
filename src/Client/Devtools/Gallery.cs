/*
 * Leads through a list of pages, of which one is open at a time. Open builds the scene object,
 * finds the pages and shows the first; keys in Update and buttons in Draw then move on through
 * Show, which closes the old page before it opens the new one. The action kept in _close is what
 * ties a page to its removal.
 */
namespace Client.Devtools;

/// <summary>Shows every window with sample data. Arrow keys or the bar below lead from one to the next.</summary>
public sealed class Gallery : Behaviour, IUpdate, ILateUpdate
{
    public static readonly IReadOnlyList<EZRLanguage> Languages = [EZRLanguage.EN_US, EZRLanguage.ZH_CN];

    static readonly Color s_bar = new(0, 0, 0, 0.6f);

    Action? _close;
    string _title = "";

    public IReadOnlyList<GalleryPage> Pages { get; private set; } = [];

    /// <summary>Which page is shown.</summary>
    public int Index { get; private set; }

    public bool ShowsBar { get; set; } = true;

    public static void SwitchLanguage()
    {
        // Counts the languages before the current one and goes one further, round the end. With
        // EN_US the count is 0, so entry 1 follows; with ZH_CN it is 1, and 2 % 2 leads back to
        // entry 0. A language outside the list counts 2 and gets entry 1.
        var next = Languages.TakeWhile(language => language != GameSetting.instance.getCurrentLanguage()).Count() + 1;
        GameSetting.instance.setCurrentLanguage(Languages[next % Languages.Count]);
    }

    public static Gallery Open(string part = "")
    {
        var gallery = new SceneObject("gallery").Add<Gallery>();
        gallery.Object.AddMissingComponent<KVMonoTaskMono>();
        PTBCameraController.instance.setControlCamera(gallery.Object.Add<Camera>());
        gallery.Pages = GalleryPage.Find(part);
        // Show divides by the number of pages, so an empty list has to stop here.
        if (gallery.Pages.Count == 0)
            throw new ArgumentException($"no window is named like '{part}'");
        gallery.Show(0);
        return gallery;
    }

    public void Show(int index)
    {
        Clear();
        // It is there for stages, which switch it on.
        Object.Get<Camera>()?.Enabled = false;
        // Adding the count first lets one step back from page 0 work: of 5 pages, -1 becomes 4 and
        // 5 becomes 0. An index below minus the count would still come out negative.
        Index = (index + Pages.Count) % Pages.Count;
        _close = Pages[Index].Open();
        _title = $"{Index + 1} of {Pages.Count}: {Pages[Index].Name}";
    }

    /// <summary>A page with a stage is gone only some frames later.</summary>
    public void Clear()
    {
        _close?.Invoke();
        // Forgotten once used, so a second Clear does not close the same page twice.
        _close = null;
    }

    public void Update()
    {
        InputListener.instance.Update();
        var input = World.Current.Input;
        if (input.WentDown(Key.Right) || input.WentDown(Key.PageDown))
            Show(Index + 1);
        if (input.WentDown(Key.Left) || input.WentDown(Key.PageUp))
            Show(Index - 1);
        if (input.WentDown(Key.F2))
            SwitchLanguage();
    }

    public void LateUpdate()
    {
        PTBCameraController.instance.frameCheck();
        RTCameraController.frameCheckAvailableCamera();
    }

    protected override void OnEnable()
    {
        DebugGui.Current.CatchesMouse = true;
        // Paired with OnDisable, so a gallery that is switched off and on again draws its bar
        // once.
        DebugGui.Current.Drawing += Draw;
    }

    protected override void OnDisable() => DebugGui.Current.Drawing -= Draw;

    void Draw(DebugGui gui)
    {
        if (!ShowsBar)
            return;
        var screen = World.Current.Device.ScreenSize;
        // A 36th of the screen's height but at least 28: 1080 gives 30, while 720 would give 20
        // and gets 28.
        var height = MathF.Max(28, screen.Y / 36);
        var size = height * 0.5f;
        var bar = new Rect(0, screen.Y - height, screen.X, height);
        gui.Area(bar, s_bar);
        if (gui.Button(bar with { Width = height * 2 }, "<", size))
            Show(Index - 1);
        if (gui.Button(bar with { X = screen.X - height * 2, Width = height * 2 }, ">", size))
            Show(Index + 1);
        // Ends 2.2 heights from the right edge, which leaves a gap of 0.2 before the button that
        // leads on.
        if (gui.Button(
            bar with
            {
                X = screen.X - height * 4.2f,
                Width = height * 2,
            },
            GameSetting.instance.getCurrentLanguage() == EZRLanguage.ZH_CN ? "中" : "EN",
            size))
            SwitchLanguage();
        gui.Label(new Rect(height * 2.4f, bar.Y + height * 0.2f, screen.X, height), _title, Color.White, size);
    }
}
