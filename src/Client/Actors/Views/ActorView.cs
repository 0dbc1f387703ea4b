/*
 * Holds an actor's root object and the model borrowed for it, and passes orders on to whichever
 * kind of model that is. setModel gives back the old model, hangs the new one under the root or
 * the turntable and brings it up to the remembered visibility, alpha and facing. clearModel
 * returns the model to the cache that lent it. Clear makes the view ready for reuse, after which
 * Init switches the root on again; discard ends it by destroying the root.
 */
using System.Numerics;

namespace Client.Actors;

/// <summary>
/// What is seen of an actor: one borrowed model of any kind, or none. Whatever a kind can't do, or nothing is there for, is left undone.
/// </summary>
public sealed partial class ActorView
{
    readonly SceneObject _root = new("");

    /// <summary>Carries bodies and has their facing.</summary>
    readonly SceneObject _turntable;

    /// <summary>
    /// Remembered with the index when a model arrives, so that clearModel returns it to the cache
    /// it came from.
    /// </summary>
    ActorModel_CacheMgr? _lender;
    GActorIndex? _index;
    ActorModel? _model;
    /// <summary>
    /// Kept here as well as on the model, because the model may come later or be exchanged.
    /// </summary>
    float _scale = 1, _alpha = 1;
    bool _isInRiver;

    public ActorView() => _turntable = new SceneObject("3D_model", _root);

    /// <summary>Null once it is discarded.</summary>
    public SceneObject? gameObject => _root.Exists() ? _root : null;
    public Transform? Trans => gameObject?.Transform;

    public bool hasModel => Model != null;
    public bool visable { get; private set; }
    public Vector3 RealPos { get; private set; }

    /// <summary>
    /// A model destroyed from elsewhere counts as none, so the casts below give null for it too.
    /// </summary>
    ActorModel? Model => _model.Exists() ? _model : null;
    ActorBody? Body => Model as ActorBody;
    ActorSpriteModel? Flat => Model as ActorSpriteModel;
    Actor3DModel? Animated => Model as Actor3DModel;
    Actor3DGpuSkinModel? Skinned => Model as Actor3DGpuSkinModel;

    public void Init(float modelScale)
    {
        setScale(modelScale);
        // Undoes the switching off in Clear.
        _root.Active = true;
        setOutRiver();
    }

    /// <summary>Gives back the one that it had.</summary>
    public void setModel(GActorIndex? modelIndex, ActorModel? model)
    {
        clearModel();
        if (!model.Exists())
            return;
        _lender = ActorModel_CacheMgr.instance;
        _index = modelIndex;
        _model = model;
        // The view may have been discarded while its model was loading. The three fields are set
        // before this check, since clearModel needs them to give the model back.
        if (!_root.Exists())
        {
            clearModel();
            return;
        }
        // A body turns with the turntable. A flat figure stays on the root, since its pictures
        // show the direction.
        model.Transform.SetParent((model is ActorBody ? _turntable : _root).Transform);
        model.Transform.LocalPosition = Vector3.Zero;
        model.setRelation(true);
        model.Object.Active = true;
        Flat?.FSM.StartFSM();
        Skinned?.SetActorState(EActorState.IDLE, force: true, fade: true);
        // The previous user of a borrowed model may have left these switched on.
        setBool("attack", false);
        setBool("move", false);
        // Not setVisable, which returns early when the value is the same, although this model
        // hasn't been told it yet.
        directSetVisable(visable);
        directSetAlpha(_alpha);
        directSetDirection(Direction);
    }

    public void clearModel()
    {
        if (Model != null && _lender is { } models)
        {
            // Must happen while _model is still set, because Body, Flat, Animated and Skinned are
            // all read from it. A kind that the model isn't is handed over as null.
            Body?.resetRotateTrans();
            models.pushBack2DCacheItem(_index, Flat);
            models.pushBack3DCacheItem(_index, Animated);
            models.pushBack3DGpuSkinCacheItem(_index, Skinned);
        }
        _lender = null;
        _index = null;
        _model = null;
        _turntable.Transform.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Readies it for another actor.</summary>
    public void Clear()
    {
        clearModel();
        ForgetFacing();
        visable = false;
        _root.Active = false;
    }

    public void discard()
    {
        // Gives the model back first; as a child of the root it would otherwise be destroyed with
        // it.
        Clear();
        _root.Destroy();
    }

    public void SetName(string name) => _root.Name = name;

    public void setPosition(Vector3 pos)
    {
        RealPos = pos;
        Trans?.Position = pos;
    }

    public void setPosition(KXMapPos? pos, float hight)
    {
        if (pos is not null)
            setPosition(new Vector3(pos.x, hight, pos.z));
    }

    public Transform? getModelTransform() => Model?.Transform ?? Trans;
    /// <summary>
    /// A body is turned through the turntable, so that is where its facing is found.
    /// </summary>
    public Transform? getRotationTransform() => Body != null ? _turntable.Transform : getModelTransform();
    public Vector3 getModelPosition() => getModelTransform()?.Position ?? RealPos;
    public void setModelPosition(Vector3 pos) => Model?.Transform.Position = pos;

    public float getModelScale() => Model?.Transform.LocalScale.X ?? 0;
    public void refreshModelScale() => setScale(_scale);
    public void setScale(float modelScale) => setScale(modelScale, modelScale);

    public void setScale(float nrmalS, float yS)
    {
        _scale = nrmalS;
        // A flat figure takes yS for its depth too: 2 and 3 give it (2, 3, 3), but a body (2, 3,
        // 2).
        Model?.Transform.LocalScale = new Vector3(nrmalS, yS, Flat != null ? yS : nrmalS);
    }

    public void setVisable(bool visable)
    {
        if (visable == this.visable)
            return;
        this.visable = visable;
        directSetVisable(visable);
        // Pictures aren't ticked while hidden, so a figure that appears is brought up to date at
        // once. On hiding this does nothing, as visable is already false.
        TickPictures();
    }

    public void directSetVisable(bool visable)
    {
        if (visable)
            Model?.showModel();
        else
            Model?.hideModel();
    }

    /// <summary>Shows the model as a friend or an enemy; each comes as a friend.</summary>
    public void setRelation(bool isFriend) => Model?.setRelation(isFriend);

    public void setAlpha(float alpha)
    {
        _alpha = alpha;
        directSetAlpha(alpha);
    }
    public void directSetAlpha(float alpha) => Flat?.setAlpha(alpha);
    public void setColor(Color color) => Flat?.setColor(color);
    public void setGround(bool isShow) => Flat?.setGroundShow(isShow);
    public void showComp(string name, bool show) => Model?.setCompEnable(name, show);
    public void setInRiver() => Wade(true);
    public void setOutRiver() => Wade(false);

    void Wade(bool isInRiver)
    {
        // Repeated calls with the same value don't reach the model.
        if (isInRiver != _isInRiver)
            Skinned?.setIsInRiver(isInRiver);
        _isInRiver = isInRiver;
    }
}
