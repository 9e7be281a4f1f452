using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Framework.Core.Scenes;
using Billable.Framework.Services.Video;

namespace Billable.Templates.Menus;

/// <summary>A main menu for a new game to fill in.</summary>
public sealed class MainMenu() : TemplateMenu("Main menu")
{
    [Inject]
    private readonly VideoAdSystem _videos = null!;

    protected override Component BuildContent() => TextButton("Video", () => _videos.ShowVideo("MAIN_MENU", null));
}

/// <summary>A settings menu for a new game to fill in.</summary>
public sealed class SettingsMenu() : TemplateMenu("Settings")
{
    protected override Component? BuildContent() => null;
}

/// <summary>A thousand levels, each of which leads to the game's scene.</summary>
public sealed class LevelMenu() : TemplateMenu("Levels")
{
    private const int Levels = 1000;
    private const int LevelSceneId = 2;

    [Inject(Optional = true)]
    private readonly Kernel? _kernel = null;

    private RecyclingList _list = null!;

    protected override Component BuildContent() =>
        _list = new RecyclingList(
            100,
            TextCell.Build,
            (row, level) => row.Require<TextCell>().Show($"Level {level}", EnterLevel)
        ).Build(8);

    protected override void InitializeInternal() => _list.Reload(Levels);

    private void EnterLevel()
    {
        if (_kernel?.Settings.GetSceneById(LevelSceneId) is { } scene)
            _kernel.EnterScene(scene);
    }
}
