namespace Billable.DevTools.Editor;

/// <summary>A page of the <see cref="GameEditor"/>.</summary>
public interface IGameEditorMenu
{
    string Name { get; }

    /// <summary>A menu without a button in the bar is reached from another menu.</summary>
    bool ShowInMenuBar => true;

    void Enable() { }

    void Disable() { }

    /// <summary>Called every frame while the menu is open, to say all that it shows.</summary>
    void DrawEditor(GameEditorUI ui);
}
