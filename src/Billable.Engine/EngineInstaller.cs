/*
 * Fills the Autofac container with the services that one stage's components and systems share.
 * What already exists on the stage, or is made from its options, goes in as a ready instance; the
 * other services are registered by type or by factory, for the container to make. Text measuring
 * and web transport are bound to interfaces, so their users don't depend on the implementation.
 */
using Autofac;
using Billable.Engine.Animation;
using Billable.Engine.Audio;
using Billable.Engine.Collision;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Localisation;
using Billable.Engine.Paths;
using Billable.Engine.StateMachines;
using Billable.Engine.Storage;
using Billable.Engine.Timing;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Typesetting;
using Billable.Engine.Web;

namespace Billable.Engine;

/// <summary>Binds the engine's services, each with a default that needs no window or device.</summary>
internal sealed class EngineInstaller(Stage stage, StageOptions options) : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Instance(stage);
        builder.Instance(stage.Clock);
        builder.Instance(stage.Routines);
        builder.Instance(options.Content);
        builder.Instance(options.Data);
        // One instance for the whole container: whoever resolves it draws from the same seeded
        // sequence, so an extra draw anywhere shifts the numbers that later callers get.
        builder.Instance(new Dice(options.Seed));
        builder.Instance(new Application(options.Application));
        builder.Single<Preferences>();
        builder.Single<Localizer>();
        builder.Single<SceneLoader>();
        builder.Single<Resources>();
        builder.Single<Pathfinder>();
        builder.Single<AudioLibrary>();
        builder.Single<AudioMixer>();
        builder.Single<RenderWorld>();
        builder.Single<ShaderGlobals>();
        builder.Single<Colliders>();
        builder.Single<Tweener>();
        builder.Single<AnimatorRunner>();
        builder.Install(ActionSource.Of<StateMachine>());
        builder.Single<Screen>();
        builder.Single<InputState>();
        builder.Single<Gestures>();
        builder.Single<DrawList>();
        builder.Single<PointerDispatcher>();
        builder.Single<SpriteCatalog>();
        builder.Single<MeshSprites>();
        // The lambda puts off reading FontMetrics.Shipped until something first resolves
        // ITextMeasure; SingleInstance then keeps that result.
        builder.Register<ITextMeasure>(_ => FontMetrics.Shipped).SingleInstance();
        builder.Single<IWebTransport, HttpTransport>();
        builder.Single<WebRequester>();
    }
}
