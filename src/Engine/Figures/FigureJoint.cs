using System.Numerics;

namespace Engine;

/// <summary>Keeps its object at a bone of a figure: a weapon in a hand, a rider on a horse, an effect.</summary>
public sealed class FigureJoint : Behaviour, ILateUpdate
{
    Figure? _figure;
    int _bone;

    /// <summary>Its name in the rig.</summary>
    [Field] public string Bone { get; set
    {
        field = value;
        _figure = null;
    } } = "";

    /// <summary>Null for the nearest one above.</summary>
    [Field] public Figure? Figure { get; set
    {
        field = value;
        _figure = null;
    } }

    /// <summary>Where it lies beside the joint.</summary>
    [Field] public Vector3 Offset { get; set; }

    public override int Order => FrameOrder.Animation + 1;

    public void LateUpdate()
    {
        if (!_figure.Exists())
        {
            _figure = Figure ?? Object.GetInParents<Figure>();
            _bone = _figure?.Rig?.IndexOfBone(Bone) ?? -1;
        }
        if (_bone < 0 || _figure?.Rig is not { } rig)
            return;
        var place = Matrix4x4.CreateTranslation(rig.Bones[_bone].Place + Offset) * _figure.MatrixOf(_bone) * _figure.Transform.LocalToWorld;
        Transform.Position = place.Translation;
        if (Matrix4x4.Decompose(place, out _, out var rotation, out _))
            Transform.Rotation = rotation;
    }
}
