using Autofac;
using Billable.Engine;
using Billable.Engine.Injection;

namespace Billable.DevTools.Editor;

/// <summary>Puts the overlay above every scene, with the menus that come with the game.</summary>
public sealed class GameEditorRegister(Stage stage, GameEditor editor) : IInitializable
{
    public void Initialize()
    {
        stage.Root.AddChild("Development").Add(editor);
        editor.RegisterMenu(stage.Injector.Create<TestUIGameEditorMenu>());
        editor.RegisterMenu(new TestUIGameEditorMenu2());
        editor.RegisterMenu(stage.Injector.Create<CoreServerGameEditorMenu>());
        editor.RegisterMenu(stage.Injector.Create<PlayerInfoGameEditorMenu>());
        editor.RegisterMenu(stage.Injector.Create<ShortcutsGameEditorMenu>());
    }
}

/// <summary>Binds the overlay. Belongs in the root container of a development build.</summary>
public sealed class DIGameEditorInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<GameEditorSettings>();
        builder.Single<GameEditor>();
        builder.Single<GameEditorRegister>();
    }
}
