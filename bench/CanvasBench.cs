/*
 * Measures one world step of 1/60 second with the list at rest and with the list moved a little
 * before the step. OpenWindow builds the scene from reset statics and then calls Scrolling itself,
 * so the measured calls meet cells that have been shown before. The list's position and _way carry
 * over from one call to the next.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Engine;

namespace Bench;

/// <summary>One frame of an open window with a list of 1,000 items, each a picture, a text and a button.</summary>
[MemoryDiagnoser]
public class CanvasBench
{
    ScrollView _list = null!;
    float _way = 0.001f;

    [GlobalSetup]
    public void OpenWindow()
    {
        Statics.Reset();
        var window = new SceneObject("window", UIRoot.Current.Object);
        window.Rect.SizeDelta = new Vector2(900, 1600);
        window.Add<Mask>();
        var grid = new SceneObject("grid", window).Add<LayoutGroup>();
        grid.Rect.Anchor(Vector2.UnitY, Vector2.UnitY, Vector2.Zero, new Vector2(900, 0));
        grid.Direction = LayoutDirection.Grid;
        grid.CellSize = new Vector2(210);
        grid.Spacing = new Vector2(10);
        grid.FitHeight = true;
        for (var i = 0; i < 1000; i++)
        {
            var cell = new SceneObject("cell", grid.Object);
            cell.Add<Image>();
            cell.Add<Button>();
            var text = new SceneObject("text", cell).Add<Label>();
            text.Rect.Stretch();
            text.Text = $"{i}";
        }
        _list = window.Add<ScrollView>();
        _list.Content = grid.Rect;
        // Every cell is seen once: what follows is everyday life.
        for (var i = 0; i < 2100; i++)
            Scrolling();
    }

    [GlobalCleanup]
    public void Close() => Statics.Reset();

    [Benchmark(Baseline = true)]
    public void Steady() => World.Current.Step(1 / 60.0);

    [Benchmark]
    public void Scrolling()
    {
        var at = _list.NormalizedPosition.Y + _way;
        // The direction turns at either end. From 1, a step of 0.001 reaches 1.001, is clamped to
        // 1, and the next call goes to 0.999. About 1,000 calls cross the list, so the 2,100 of
        // the setup go there and back.
        if (at is <= 0 or >= 1)
            _way = -_way;
        _list.NormalizedPosition = new Vector2(0, Math.Clamp(at, 0, 1));
        World.Current.Step(1 / 60.0);
    }
}
