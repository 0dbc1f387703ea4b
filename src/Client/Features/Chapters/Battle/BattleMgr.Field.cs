/*
 * Moves the player's army centre over the ground and keeps the camera and the hoofbeat sound in
 * step with it. The phases call FollowArmy or _updateSelfArmyCenter, which set the centre, then
 * the camera, then check the riders for water. GlideCamera changes only the two offset fields, so
 * a glide shows only while something keeps calling _updateCameraPos.
 */
using System.Numerics;

namespace Client.Features.Chapters;

// What all phases share: the two centres, the camera that follows the player's, and the sound of its hoofs.
partial class BattleMgr
{
    BattleCameraController? _camera;
    Tween? _glide;

    /// <summary>From their anchors.</summary>
    Vector3 _cameraOffset, _focusOffset;
    float _speed, _targetSpeed, _acceleration;
    long _hoofs = BaseAudioMgr.g_iInvalidAudioObjectID;
    bool _wantsHoofs;

    /// <summary>
    /// The centres are scene transforms and not copies, so effects played on them travel with the
    /// armies.
    /// </summary>
    public Vector3 SelfCenter { get => _scene.selfArmyCenter.Position; private set => _scene.selfArmyCenter.Position = value; }
    Vector3 EnemyCenter { get => _scene.enemyArmyCenter.Position; set => _scene.enemyArmyCenter.Position = value; }

    static PTBCameraController MainCamera => PTBCameraController.instance;

    /// <summary>
    /// Takes a velocity along Z, lays it on the slope at this point and returns its length alone;
    /// the caller picks the direction.
    /// </summary>
    static float _getGroundAdaptSpeed(Vector3 pos, float speed)
    {
        BattleUtils.getGroundPointAndNormal(pos, out _, out var normal);
        return (Vector3.UnitZ * speed).OnSlope(normal).Length();
    }

    /// <summary>
    /// The step is limited to the acceleration and never overshoots the target: at 11, a tenth of a
    /// second adds 1.1, and the last step only what is missing.
    /// </summary>
    void _updateSelfArmySpeed(float dt) => _speed += Math.Clamp(_targetSpeed - _speed, -_acceleration * dt, _acceleration * dt);

    void _updateSelfArmyCenter(float dt) => FollowArmy(SelfCenter + Vector3.UnitZ * _getGroundAdaptSpeed(SelfCenter, _speed) * dt);

    void FollowArmy(Vector3 center)
    {
        SelfCenter = BattleUtils.getGroundPoint(center);
        _updateCameraPos();
        _updateWaterPosCheck();
    }

    void _updateWaterPosCheck()
    {
        if (SelfArmy == null)
            Debug.LogError("_m_selfArmy 为空");
        SelfArmy?.Actors.ForEach(static actor => actor.checkIsInRiver());
    }

    void UseCamera()
    {
        // Without a camera to control, _camera stays null and the later moves do nothing.
        if (MainCamera.controlCamera == null)
            return;
        MainCamera.TakeOver(
            GRefdataCoreMgr.instance.getTDSceneRefByPlayerLevel(ETDSceneType.BATTLE, ZRPlayer.instance.level)?.camera_setting);
        // Starts from where the main camera is now, once it has been taken over, so that there is
        // no jump.
        _camera = new BattleCameraController(MainCamera.cameraPostion, MainCamera.curFocusPos);
        MainCamera.setStaticExtraController(_camera);
        FaceCameraMgr.instance.setRotation(MainCamera.cameraRotation);
    }

    void ReleaseCamera()
    {
        if (_camera != null)
            MainCamera.resetStaticExtraController(_camera);
        _scene?.boss_FightForwadCameraAnimationData?.reset();
    }

    void _updateCameraPos()
    {
        _camera?.moveCameraTo(
            Anchors.getPosition(EBattlePosition.PHASE1_MOVE_CAMERA_POS, applyOffset: false) + _cameraOffset,
            MainCamera.cameraPostion);
        _camera?.moveFocusTo(
            Anchors.getPosition(EBattlePosition.PHASE1_MOVE_CAMERA_FOCUS, applyOffset: false) + _focusOffset,
            MainCamera.curFocusPos);
    }

    /// <summary>
    /// Puts the camera in its place between two frames. It makes a waiting move first, which would count twice otherwise.
    /// </summary>
    void SnapCamera()
    {
        MainCamera.frameCheck();
        _updateCameraPos();
        MainCamera.frameCheck();
    }

    void GlideCamera(Vector3 cameraOffset, Vector3 focusOffset, float seconds)
    {
        // The glide starts from wherever the offsets are now, even halfway through another. The
        // older one is stopped, as both would write the same fields.
        var camera = _cameraOffset;
        var focus = _focusOffset;
        _glide?.Kill();
        _glide = Tween.Value(0, 1, seconds, Glide).With(Ease.InOut).In(_tasks);

        void Glide(float t)
        {
            _cameraOffset = Vector3.Lerp(camera, cameraOffset, t);
            _focusOffset = Vector3.Lerp(focus, focusOffset, t);
        }
    }

    void playHorseRunAudio()
    {
        _wantsHoofs = true;
        Sound(_scene.battleConfig!.audioArmyHorseRunDelay, () =>
        {
            // The army may have stopped during the delay, and a second start must not play over a
            // clip whose id would then be lost.
            if (_wantsHoofs && _hoofs == BaseAudioMgr.g_iInvalidAudioObjectID)
                _hoofs = PlayerAudioMgr.instance.playClip(_scene.battleConfig.horseRunAudioId);
        });
    }

    void stopHorseRunAudio()
    {
        PlayerAudioMgr.instance.stopClip(_hoofs);
        _hoofs = BaseAudioMgr.g_iInvalidAudioObjectID;
        _wantsHoofs = false;
    }

    void Sound(float delay, long audioId) => Sound(delay, () => PlayerAudioMgr.instance.playClip(audioId));

    void Sound(float delay, Action play)
    {
        // Without a delay the sound plays within this call and not through a task.
        if (delay > 0)
            After(delay, play);
        else
            play();
    }
}
