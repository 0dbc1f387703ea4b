using System.Numerics;

namespace Client.Core;

partial class QXGame
{
    /// <summary>A processor that can go no faster than this counts as a slow one.</summary>
    const int SlowMHz = 1599;

    /// <summary>A smaller picture is worth the change only up to this share of the screen's width.</summary>
    const float MostOfScreen = 0.8f;

    const int DesignWidth = 960, DesignHeight = 640;

    int _scaleWidth, _scaleHeight;

    /// <summary>
    /// Fewer pixels for a slow machine on which the game fills the screen. A window keeps the size that its player gave it.
    /// </summary>
    public void setDesignContentScale()
    {
        var device = World.Current.Device;
        if (!device.IsFullScreen || device.ProcessorMHz is < 1 or > SlowMHz)
            return;
        if (_scaleWidth == 0)
            ChooseScale(device.ScreenSize);
        if (_scaleWidth == 0)
            return;
        // A screen that is told the same size again after a pause may keep the old one.
        _scaleWidth ^= 1;
        device.Resize(_scaleWidth, _scaleHeight);
    }

    void ChooseScale(Vector2 screen)
    {
        var ratio = screen.X / screen.Y;
        var isWide = ratio > (float)DesignWidth / DesignHeight;
        var (width, height) = isWide ? ((int)(ratio * DesignHeight), DesignHeight) : (DesignWidth, (int)(DesignWidth / ratio));
        if (width / screen.X <= MostOfScreen)
            (_scaleWidth, _scaleHeight) = (width, height);
    }
}
