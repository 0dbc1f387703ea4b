using System.Numerics;

namespace Client.Scenes;

/// <summary>An object of the 3D world that is placed from outside.</summary>
[TemplateComponent]
public sealed class General3DObjMono : Behaviour
{
    public void setParent(Transform? tf)
    {
        if (this.Exists())
            Transform.SetParent(tf);
    }

    public void setPos(Vector3 pos)
    {
        if (this.Exists())
            Transform.LocalPosition = pos;
    }

    /// <param name="direction">Where it looks to.</param>
    public void setRotation(Vector3 direction)
    {
        if (this.Exists())
            Transform.LocalRotation = Angles.Look(direction, Vector3.UnitY);
    }

    public void setScale(float s) => setScale(new Vector3(s));

    public void setScale(Vector3 scale)
    {
        if (this.Exists())
            Transform.LocalScale = scale;
    }

    public void setEnable(bool isShow)
    {
        if (this.Exists())
            Object.Active = isShow;
    }

    /// <summary>Makes it as if it had never been used.</summary>
    public void resetSfx()
    {
        if (!this.Exists())
            return;
        Object.Active = false;
        Transform.SetParent(null);
        Transform.Position = Vector3.Zero;
        Transform.LocalScale = Vector3.One;
    }
}
