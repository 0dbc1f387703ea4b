using System.Numerics;
using Engine;

namespace Pack.Beasts;

enum Foot { Paw, Hoof, Sole }

enum Coat { Plain, Stripes, Spots, Patches, Scales }

enum Tail { Short, Scut, Long, Brush, Hair, Tuft }

enum Mane { None, Falling, Bristles, Flames }

enum Ear { Pointed, Round, Leaf }

/// <summary>A kind of beast on four legs that looks towards +z. Lengths are in m.</summary>
/// <param name="Height">Of the back.</param>
/// <param name="Length">From chest to rump.</param>
/// <param name="Bulk">The width of the body.</param>
/// <param name="Neck">How far the head is from the chest, and how high it is carried.</param>
sealed record Beast(string Name, float Height, float Length, float Bulk, Vector2 Neck, Color Color, Color Belly)
{
    /// <summary>The height of the chest, as a part of its width; of the waist and the throat, as parts of that.</summary>
    public float Chest { get; init; } = 1.2f;
    public float Waist { get; init; } = 0.8f;
    public float Throat { get; init; } = 0.62f;

    public Foot Foot { get; init; }
    public float Legs { get; init; } = 0.13f;
    public Tail Tail { get; init; }

    /// <summary>More than one rise in a fan.</summary>
    public int Tails { get; init; } = 1;

    /// <summary>The width, height and length of the skull.</summary>
    public Vector3 Head { get; init; } = new(0.26f, 0.28f, 0.4f);

    /// <summary>How far the face looks down, in degrees.</summary>
    public float Bow { get; init; } = 8;

    /// <summary>How far the muzzle reaches from the skull, and how thick it is at the nose, as a part of the skull's width.</summary>
    public float Muzzle { get; init; } = 0.16f;
    public float Nose { get; init; } = 0.42f;

    /// <summary>It ends in a disc, to dig with.</summary>
    public bool HasSnout { get; init; }

    /// <summary>The radius of an eye, as a part of the skull's width; its way from the nose and its slant, in degrees.</summary>
    public float Eye { get; init; } = 0.13f;
    public float Gaze { get; init; } = 38;
    public float Frown { get; init; }

    public Ear Ear { get; init; }
    public float Ears { get; init; } = 0.12f;

    /// <summary>How far the ears stand from each other, in degrees from upright.</summary>
    public float Spread { get; init; } = 32;

    /// <summary>The height of antlers, as a part of the beast's; 0 for none.</summary>
    public float Antlers { get; init; }
    public bool HasHorns { get; init; }
    public bool HasTusks { get; init; }

    public Coat Coat { get; init; }
    public Mane Mane { get; init; }

    /// <summary>Light fur on cheeks and chest.</summary>
    public bool HasRuff { get; init; }

    /// <summary>Of the back, the stripes and the spots; clear if the coat has one colour.</summary>
    public Color Marks { get; init; }
    public Color Socks { get; init; }
    public Color Eyes { get; init; } = Color.Parse("#5E3622");
    public Color Hair { get; init; } = Color.Parse("#4A3430");
    public Color HairTips { get; init; } = Color.Parse("#7A5A48");
    public Color Bone { get; init; } = Color.Parse("#E8CFA0");

    /// <summary>Of its wings, from the shoulder to the tips; clear for a beast without.</summary>
    public Color Feathers { get; init; }
    public Color FeatherTips { get; init; }
    public bool HasWings => Feathers.A > 0;

    /// <summary>Its eyes glow, and so do its marks unless they are stripes; it bares its teeth, and spines stand on its back.</summary>
    public bool IsFierce { get; init; }

    public bool HasCollar { get; init; }
    public bool HasSaddle { get; init; }
    public bool HasBarding { get; init; }

    public Vector3 HeadPlace => new(0, Height - Bulk * 0.3f + Neck.Y, Length / 2 + Neck.X);
}
