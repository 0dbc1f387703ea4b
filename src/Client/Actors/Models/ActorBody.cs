using System.Numerics;

namespace Client.Actors;

/// <summary>A model that is a rigged figure. It turns softly, shows whose side it is on, and stirs up dust or water.</summary>
public abstract class ActorBody : ActorModel, IUpdate
{
    const float TurnUnitsPerSecond = 5;

    /// <summary>Shown on the one side only.</summary>
    public List<SceneObject?> friend = [], enemy = [];

    /// <summary>Of its cloth and its trims on either side; clear for those of the template.</summary>
    public Color friendDye = Color.Clear, enemyDye = Color.Clear, friendTrim = Color.Clear, enemyTrim = Color.Clear;

    /// <summary>All that is drawn must be in one of them: no object takes its parent's layer.</summary>
    public List<SceneObject?> chgLayerList = [], shadowLayerList = [];

    public List<SceneObject?> waterSfxList = [], groundSfxList = [];

    /// <summary>Moves other than the usual ones.</summary>
    public List<GpuSkinAniState> stateDic = [];

    /// <summary>In fifths of a second, whatever the angle.</summary>
    public float rotateTime = 1;

    Quaternion _rotation = Quaternion.Identity, _dest = Quaternion.Identity;
    Transform? _rotateTrans;
    float _time;

    protected Quaternion initRotation { get; private set; } = Quaternion.Identity;

    protected List<Figure> Figures => field ??= Object.GetInChildren<Figure>(includeInactive: true);

    public Quaternion getRotation() => _rotation;
    public Quaternion getDestRotation() => _dest;

    public void setRotation(Quaternion rotation)
    {
        if (rotation.IsZero())
            return;
        initRotation = rotation;
        _dest = rotation;
        _time = rotateTime;
        _setRotation(rotation);
    }

    public void setDestRotation(Quaternion rotation)
    {
        if (rotation.IsZero())
            Debug.LogError("setDestRotationToZero");
        else
        {
            initRotation = _rotation;
            _dest = rotation;
            _time = 0;
        }
    }

    public void _setRotation(Quaternion rotation) => (_rotateTrans.Exists() ? _rotateTrans : Transform).Rotation = _rotation = rotation;

    /// <summary>Turns that instead of itself.</summary>
    public void setRotateTrans(Transform? turned)
    {
        _rotateTrans = turned;
        if (turned != null)
            Transform.Rotation = Quaternion.Identity;
        _setRotation(_rotation);
    }

    public void resetRotateTrans() => setRotateTrans(null);

    public override void setRelation(bool isFriend)
    {
        Switch(friend, isFriend);
        Switch(enemy, !isFriend);
        var (dye, trim) = isFriend ? (friendDye, friendTrim) : (enemyDye, enemyTrim);
        foreach (var figure in Figures)
        {
            figure.Dye = dye.A > 0 ? dye : figure.Dye;
            figure.SecondDye = trim.A > 0 ? trim : figure.SecondDye;
        }
    }

    public void setIsInRiver(bool inWater)
    {
        Switch(waterSfxList, inWater);
        Switch(groundSfxList, !inWater);
    }

    public override void showModel() => setLayer(ResCommon.LAYER_UNIT, ResCommon.LAYER_UNIT_SHADOW);
    public override void hideModel() => setLayer(ResCommon.LAYER_IGNORE, ResCommon.LAYER_IGNORE);

    public void setLayer(int layer, int shadowLayer)
    {
        setActorLayer(layer);
        foreach (var shadow in shadowLayerList)
            shadow?.Layer = shadowLayer;
    }

    public void setActorLayer(int layer)
    {
        foreach (var part in chgLayerList)
            part?.Layer = layer;
    }

    public override void reset()
    {
        initShow();
        showModel();
        setIsInRiver(false);
        setRotation(Quaternion.Identity);
    }

    public virtual void Update()
    {
        if (_time >= rotateTime)
            return;
        _time = MathF.Min(_time + (float)Time.Delta * TurnUnitsPerSecond, rotateTime);
        _setRotation(Quaternion.Lerp(initRotation, _dest, _time / rotateTime));
    }

    static void Switch(List<SceneObject?> objects, bool isOn)
    {
        foreach (var one in objects)
            one?.Active = isOn;
    }
}
