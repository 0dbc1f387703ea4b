namespace Client.Scenes;

/// <summary>
/// Plays an effect that ends at the latest with a scope, so that nobody has to keep its handle:
/// <c>scope.playUISfx(Sfx.LevelUp, wnd.btnUpgrade)</c>. Nothing is called back after the scope, and <c>onLoaded</c> only
/// if there is something to be seen.
/// </summary>
public static class ScopeEffects
{
    extension(Scope scope)
    {
        /// <param name="parent">An object, or any component of one.</param>
        public void playUISfx(long sfxRefId, Entity? parent, Action<UISfxObj>? onLoaded = null, Action? playComplete = null) =>
            scope.playUISfx<UISfxObj, UISfxMono>(sfxRefId, parent, onLoaded, playComplete);

        public void playUISfx(GSfxIndex? sfxIndex, Entity? parent, Action<UISfxObj>? onLoaded = null, Action? playComplete = null) =>
            Play(scope, (loaded, done) => UISfxMgr.instance.playUISfx(sfxIndex, PlaceOf(parent), loaded, done), onLoaded, playComplete);

        public void playUISfx<TObj, TMono>(long sfxRefId, Entity? parent, Action<TObj>? onLoaded = null, Action? playComplete = null)
            where TObj : BaseUISfxObj<TMono>, new() where TMono : UISfxMono =>
            Play(
                scope,
                (loaded, done) => UISfxMgr.instance.playUISfx<TObj, TMono>(sfxRefId, PlaceOf(parent), loaded, done),
                onLoaded,
                playComplete);
    }

    static Transform? PlaceOf(Entity? parent) => (parent as SceneObject)?.Transform ?? (parent as Component)?.Transform;

    static void Play<T>(Scope scope, Action<Action<T?>, Action> play, Action<T>? onLoaded, Action? playComplete) where T : class, _IUISfxObj
    {
        if (scope.IsEnded)
            return;
        CancellationTokenRegistration end = default;
        play(Loaded, Done);

        void Loaded(T? effect)
        {
            if (effect == null)
                return;
            // At once, if the scope has ended while the effect was loading.
            end = scope.Token.Register(effect.discard);
            if (!scope.IsEnded)
                onLoaded?.Invoke(effect);
        }

        void Done()
        {
            end.Unregister();
            if (!scope.IsEnded)
                playComplete?.Invoke();
        }
    }
}
