/*
 * Swaps one of the camera's four sources for a new one that starts at the old one's present value
 * and speed, so a running move can be redirected without a jump. The setters only build and store
 * it through Move or Visit; the camera itself changes when frameCheck next updates the sources.
 * Priority is handed on but not compared here, so a later call replaces the source whatever its
 * priority.
 */
using System.Numerics;

namespace Client.Scenes;

/// <summary>
/// Moves from where a value is and as fast as it changes now. A timed move stays at a value for a while and comes back:
/// a place to where it was heading, all else to where it was.
/// </summary>
public partial class KVCameraController
{
    public void setCameraPosTransMoveTo(int priority, Vector3 target, float totalTime, float accTime) =>
        posController = Move(posController, priority, target, totalTime, accTime);

    /// <summary>
    /// Taking over a camera clears this source, so a first focus move after that has no start and
    /// goes straight to the target.
    /// </summary>
    public void setCameraFocusTransMoveTo(int priority, Vector3 target, float totalTime, float accTime) =>
        focusCOntroller = Move(focusCOntroller, priority, target, totalTime, accTime);

    public void setCameraFieldOfViewTransMoveTo(int priority, float target, float totalTime, float accTime) =>
        fieldOfViewController = Move(fieldOfViewController, priority, target, totalTime, accTime);

    public void setCameraOrthogrphicSizeTransMoveTo(int priority, float target, float totalTime, float accTime) =>
        OrthogrphicSizeController = Move(OrthogrphicSizeController, priority, target, totalTime, accTime);

    /// <summary>
    /// Adds to the source's value because ApplySize scales that by the design aspect: with source
    /// 10 shown as 20, a change of 5 must aim at 15, not 25. Called during a move, it counts from
    /// the value reached, not from that move's target.
    /// </summary>
    public void chgCameraOrthogrphicSizeTransMoveTo(float change, float totalTime, float accTime) =>
        setCameraOrthogrphicSizeTransMoveTo(1, (OrthogrphicSizeController?.value ?? OrthographicSize) + change, totalTime, accTime);

    /// <summary>
    /// Begun at 4 on a way from 0 to 10, the visit ends at 10, so the interrupted move is still
    /// completed.
    /// </summary>
    public void setCameraPosTimingTransMoveTo(
        int priority, Vector3 stay, float totalTime, float accTime, float stayTime, float fallbackTime, float fallbackAccTime) =>
        posController = Visit(
            posController, posController?.targetValue, priority, stay, totalTime, accTime, stayTime, fallbackTime, fallbackAccTime);

    public void setCameraFocusTimingTransMoveTo(
        int priority, Vector3 stay, float totalTime, float accTime, float stayTime, float fallbackTime, float fallbackAccTime) =>
        focusCOntroller = Visit(
            focusCOntroller, focusCOntroller?.value, priority, stay, totalTime, accTime, stayTime, fallbackTime, fallbackAccTime);

    public void setCameraFieldOfViewTimingTransMoveTo(
        int priority, float stay, float totalTime, float accTime, float stayTime, float fallbackTime, float fallbackAccTime) =>
        fieldOfViewController = Visit(
            fieldOfViewController, fieldOfViewController?.value, priority,
            stay, totalTime, accTime, stayTime, fallbackTime, fallbackAccTime);

    public void setCameraOrthogrphicSizeTimingTransMoveTo(
        int priority, float stay, float totalTime, float accTime, float stayTime, float fallbackTime, float fallbackAccTime) =>
        OrthogrphicSizeController = Visit(
            OrthogrphicSizeController, OrthogrphicSizeController?.value, priority,
            stay, totalTime, accTime, stayTime, fallbackTime, fallbackAccTime);

    // Where nothing says what the value is, it is at the target at once.
    static CameraSource<T> Move<T>(CameraSource<T>? now, int priority, T target, float totalTime, float accTime) where T : unmanaged =>
        now == null ? new CameraValue<T>(target) : new CameraMove<T>(priority, now.value, target, now.speed, totalTime, accTime);

    /// <summary>
    /// Without a source the value stays at the stop for good, as there is nowhere to return to.
    /// </summary>
    static CameraSource<T> Visit<T>(
        CameraSource<T>? now, T? reset, int priority, T stay, float totalTime, float accTime, float stayTime, float fallbackTime,
        float fallbackAccTime) where T : unmanaged => now == null
            ? new CameraValue<T>(stay)
            : new CameraVisit<T>(
                priority, now.value, stay, now.speed, totalTime, accTime, stayTime, reset ?? stay, fallbackTime, fallbackAccTime);
}
