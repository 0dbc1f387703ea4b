using System.Numerics;
using Client.App;
using Client.Config;
using Client.Core;
using Client.Remote;
using Engine;
using Tables;

namespace Desktop;

/// <summary>
/// What the player sees while the first files are read: the palace, and a bar that moves, both where the loading screen has them.
/// </summary>
sealed class FirstPicture : Behaviour, IUpdate
{
    const float End = 0.04f, Speed = 4;

    static readonly Color s_night = new(0.11f, 0.05f, 0.09f), s_well = new(0.07f, 0.03f, 0.02f), s_gold = new(0.91f, 0.66f, 0.24f);

    UIRect _bar = null!;

    /// <summary>Reads what it and the loading screen are made of, and what the first steps ask for.</summary>
    public static void Prepare()
    {
        Bundle.Find(PUIAddSceneLaunch.PictureBundle)?.Begin("page");
        Bundle.Find(Theme.BundlePath)?.Begin(Theme.FirstPage);
        Bundle.Find("models/particles.qpk")?.Begin("page0");
        Bundle.Find("landscapes/evening_lake.qpk")?.Begin("page");
        Task.Run(static () => _ = GRefdataCoreMgr.instance);
        Task.Run(static () => _ = Declared.Registry);
        _ = PartLibrary.Current;
        _ = Theme.Current;
        _ = ClientVersionSetting.instance;
        _ = LoginSetting.instance;
        _ = PTBPLoginCommonInfo.instance;
        _ = GameSetting.instance;
    }

    public static SceneObject Show()
    {
        var root = Area("first picture", UIRoot.Current.Object, s_night);
        root.Rect.Stretch();
        // What the loading screen needs is unpacked meanwhile.
        _ = Bundle.Find(Theme.BundlePath)?.LoadAsync<Texture>(Theme.FirstPage);
        if (Bundle.Find<Sprite>(PUIAddSceneLaunch.PictureBundle, "picture") is { } palace)
        {
            var picture = Area("palace", root, Color.White);
            picture.Rect.Stretch();
            picture.Get<Image>()!.Sprite = palace;
            picture.Get<Image>()!.Fill = ImageFill.Cover;
        }
        root.Add<FirstPicture>();
        return root;
    }

    public void Update() =>
        _bar.AnchorMax = new Vector2(float.Lerp(_bar.AnchorMax.X, End, Math.Min(1, (float)Time.UnscaledDelta * Speed)), 1);

    protected override void OnCreate()
    {
        var well = Area("well", Object, s_well);
        well.Rect.Anchor(new Vector2(0.5f, 0), new Vector2(0.5f), new Vector2(0, 227), new Vector2(888, 32));
        _bar = Area("bar", well, s_gold).Rect;
        _bar.Stretch();
        _bar.AnchorMax = new Vector2(0, 1);
    }

    static SceneObject Area(string name, SceneObject parent, Color color)
    {
        var area = new SceneObject(name, parent);
        area.Add<Image>().Color = color;
        return area;
    }
}
