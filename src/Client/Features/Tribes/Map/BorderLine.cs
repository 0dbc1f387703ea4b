using System.Numerics;

namespace Client.Features.Tribes;

public enum BorderLook { Self, Attack, Other, OtherToSelf }

/// <summary>What a wave that runs along a border makes of it.</summary>
public enum BorderSweep
{
    None,

    /// <summary>Before the wave it is a stranger's.</summary>
    Self,

    /// <summary>Behind the wave it is the player's.</summary>
    Enemy,
}

/// <summary>
/// The border of an area: a band on the ground, of which each even corner lies on the line and the next one inside. The red
/// of a corner makes it seen; its alpha is a half within a battlefield, and whole at a front.
/// </summary>
[TemplateComponent]
public sealed class BorderLine : Renderer
{
    const float Lift = 0.1f, WaveWidth = 2.2f, Middle = 0.08f, Width = 0.2f, Field = 0.12f;

    static readonly Color s_self = Color.Parse("#FFD34E"),
        s_attack = Color.Parse("#FF3A28"),
        s_other = Color.Parse("#FFFFFF80"),
        s_wave = Color.Parse("#FFFFF0");

    /// <summary>Of the line across.</summary>
    [Field] public Sprite? Sprite { get; set; }

    /// <summary>The x and z of each corner.</summary>
    [Field] public List<float> Corners { get; set; } = [];

    /// <summary>How far the wave has come, from 0 to 1.</summary>
    [Field] public float CurThreshold { get; set; }

    public Color[] Colors => field ??= new Color[Corners.Count / 2];
    public BorderLook State { get; private set; } = BorderLook.Other;
    public BorderSweep Sweep { get; private set; }
    public float SphereRadio { get; set; }
    public Vector3 CenterPos { get; set; }

    public override bool IsClear => true;
    public override Bounds Area => Bounds.Around(Transform.Position, new Vector3(100));

    public void Set(BorderLook state, BorderSweep sweep = BorderSweep.None)
    {
        State = state;
        Sweep = sweep;
        CurThreshold = 0;
    }

    public Vector3 Corner(int index) => new(Corners[2 * index], Lift, Corners[2 * index + 1]);

    public override void Draw(SpaceList list)
    {
        Lay(list, null, Middle, 1);
        Lay(list, Sprite, Middle - Width / 2, Middle + Width / 2);
    }

    /// <summary>Along the whole border, between two depths within; without a picture it fades inwards.</summary>
    void Lay(SpaceList list, Sprite? sprite, float outer, float inner)
    {
        var uv = sprite?.Uv ?? default;
        // The picture only changes across, and its ends would show at each corner.
        var along = (uv.X + uv.Z) / 2;
        for (var i = 0; i < Colors.Length; i += 2)
        {
            var next = (i + 2) % Colors.Length;
            var (from, to) = (Shade(i), Shade(next));
            if (from.A == 0 && to.A == 0)
                continue;
            var (strong, weak) = sprite == null ? (0.5f, Colors[i + 1].A * Field) : (1, 1);
            var quad = list.AddQuad(sprite?.Texture.Handle ?? 0);
            (quad[0], quad[1]) = (At(i, from, outer, strong, uv.Y), At(next, to, outer, strong, uv.Y));
            (quad[2], quad[3]) = (At(next, to, inner, weak, uv.W), At(i, from, inner, weak, uv.W));
        }

        SpaceVertex At(int corner, Color color, float inwards, float alpha, float across) =>
            new(Vector3.Lerp(Corner(corner), Corner(corner + 1), inwards), new(along, across), color.WithAlpha(color.A * alpha).Packed);
    }

    Color Shade(int corner)
    {
        var (before, after) = Sweep switch
        {
            BorderSweep.Self => (BorderLook.Other, State),
            BorderSweep.Enemy => (State, BorderLook.Self),
            _ => (State, State)
        };
        var ahead = (Vector3.Distance(Corner(corner), CenterPos) - CurThreshold * SphereRadio) / WaveWidth;
        var mark = Colors[corner];
        var look = ahead > 0 ? before : after;
        var color = look switch
        {
            BorderLook.Attack => s_attack.WithAlpha(0.8f + 0.2f * MathF.Sin((float)Time.Real * 3)),
            BorderLook.Other => s_other,

            // A front is drawn from the other side, and is gone once both sides are the player's.
            _ => mark.A == 1 ? Color.Clear : s_self
        };
        return Color.Lerp(
            color.WithAlpha(color.A * mark.R), s_wave, Sweep == BorderSweep.None ? 0 : mark.R * Math.Max(0, 1 - Math.Abs(ahead)));
    }
}

/// <summary>Clouds over a land that the player hasn't reached.</summary>
[TemplateComponent]
public sealed class Mist : Renderer
{
    const float Height = 1.4f, Radius = 3.1f;

    [Field] public Sprite? Sprite { get; set; }

    /// <summary>The x and z of each cloud.</summary>
    [Field] public List<float> Puffs { get; set; } = [];

    /// <summary>At 1 they have drifted apart and are gone.</summary>
    [Field] public float Lifted { get; set; }

    public override bool IsClear => true;
    public override Bounds Area => Bounds.Around(Transform.Position, new Vector3(100));

    public override void Draw(SpaceList list)
    {
        if (Sprite is not { Uv: var uv } || Lifted >= 1)
            return;
        var color = Tint.WithAlpha(Tint.A * (1 - Lifted)).Packed;
        var size = Radius * (1 + Lifted / 2);
        var right = list.View.Right * size;
        var up = list.View.Up * size * 0.7f;
        for (var i = 0; i + 1 < Puffs.Count; i += 2)
        {
            var drift = MathF.Sin((float)Time.Real * 0.3f + i) * 0.5f + Math.Sign(Puffs[i] - Transform.Position.X) * Lifted * 5;
            var middle = new Vector3(Puffs[i] + drift, Height + Lifted * 2, Puffs[i + 1] - Height);
            var quad = list.AddQuad(Sprite.Texture.Handle, isOnTop: true);
            (quad[0], quad[1]) = (new(middle - right - up, new(uv.X, uv.W), color), new(middle + right - up, new(uv.Z, uv.W), color));
            (quad[2], quad[3]) = (new(middle + right + up, new(uv.Z, uv.Y), color), new(middle - right + up, new(uv.X, uv.Y), color));
        }
    }
}
