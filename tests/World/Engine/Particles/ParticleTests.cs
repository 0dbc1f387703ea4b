/*
 * Checks particles, trails and image effects by what they hold and what the device counts. Make
 * gives the particle tests a steady source without push or gravity, so that counts and areas
 * follow from rate, life and movement. The expected numbers are built on frames of 1/60 s.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class ParticleTests : WorldTest
{
    static Particles Make(SceneObject on)
    {
        // The settings are made while the object is off, so that playing starts with them and not
        // with the defaults.
        on.Active = false;
        var particles = on.Add<Particles>();
        particles.Rate = 30;
        particles.Life = new Vector2(1);
        particles.Push = Vector2.Zero;
        particles.Gravity = 0;
        on.Active = true;
        return particles;
    }

    [Fact]
    public void They_come_at_their_rate_live_their_time_and_end()
    {
        var particles = Make(new SceneObject("smoke"));
        Frames(60);
        // A rate of 30 with a life of 1 s levels off near 30. Doubling Speed leaves that as it is,
        // since births come twice as fast and lives last half as long.
        Assert.InRange(particles.Count, 29, 31);
        particles.Speed = 2;
        Frames(60);
        Assert.InRange(particles.Count, 29, 31);
        particles.Most = 5;
        particles.Clear();
        particles.Emit(100);
        Assert.Equal(5, particles.Count);
        particles.Stop();
        // Stop ends only the births; IsPlaying lasts until the living are gone. At speed 2, 31
        // steps are about 1.03 s, just over one life.
        Assert.True(particles.IsPlaying);
        Frames(31);
        Assert.False(particles.IsPlaying);
        particles.Burst = 4;
        particles.Duration = 0.5f;
        particles.Rate = 0;
        particles.Play();
        Assert.Equal(4, particles.Count);
        Frames(61);
        Assert.False(particles.IsPlaying);
    }

    [Fact]
    public void Moving_leaves_them_behind_unless_they_belong_to_the_object()
    {
        var particles = Make(new SceneObject("dust"));
        particles.Rate = 0;
        particles.RateByDistance = 2;
        particles.Life = new Vector2(100);
        // The first pass stays at the origin, then 20 moves of 0.5 cover 10 units, and 2 per unit
        // give 20.
        for (var i = 0; i <= 20; i++)
        {
            particles.Transform.Position = new Vector3(i * 0.5f, 0, 0);
            Frames();
        }
        Assert.Equal(20, particles.Count);
        Assert.InRange(particles.Area.Size.X, 8, 12);
        particles.Clear();
        particles.IsLocal = true;
        particles.Emit(3);
        particles.Transform.Position = new Vector3(50, 0, 0);
        Frames();
        Assert.InRange(particles.Area.Center.X, 49, 51);
    }

    [Fact]
    public void On_the_canvas_they_are_drawn_with_it_and_keep_real_time()
    {
        var node = new SceneObject("sparks", UIRoot.Current.Object);
        var particles = Make(node);
        Time.Scale = 0;
        Frames(30);
        Assert.InRange(particles.Count, 14, 16);
        Assert.Equal(particles.Count, World.Device.Graphics.Counts.Quads);
        Assert.Empty(Space.Current.Renderers);
    }

    [Fact]
    public void A_trail_follows_its_object_and_fades()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -10);
        var trail = new SceneObject("comet").Add<Trail>();
        for (var i = 0; i < 10; i++)
        {
            trail.Transform.Position = new Vector3(i * 0.1f, 0, 0);
            Frames();
        }
        // Ten places make nine segments of two triangles, 18 in all, over a length of 0.9.
        Assert.Equal((1, 2 * 9L), (World.Device.Graphics3D.Counts.DrawCalls, World.Device.Graphics3D.Counts.Triangles));
        Assert.Equal(0.9f + trail.Width.X, trail.Area.Size.X, 1e-3f);
        Frames(60);
        Assert.True(trail.Area.Size.X < 0.2f);
    }

    [Fact]
    public void An_image_effect_gets_the_picture_and_leaves_no_texture()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Object.Add<BlurEffect>();
        camera.Object.Add<BlurEffect>();
        Frames(3);
        var used = World.Device.Graphics.TextureCount;
        Assert.True(World.Device.Graphics.Counts.Quads >= 5);
        Frames(10);
        Assert.Equal(used, World.Device.Graphics.TextureCount);
        // Held before the reset, so that the count is read from the same device that was in use.
        var graphics = World.Device.Graphics;
        Statics.Reset();
        Assert.Equal(0, graphics.TextureCount);
    }
}
