namespace Billable.DevTools.Editor;

/// <summary>An example of a menu that another one leads to.</summary>
public sealed class TestUIGameEditorMenu2 : IGameEditorMenu
{
    private string _text = "";

    public string Name => "TestUI2";

    public bool ShowInMenuBar => false;

    public void DrawEditor(GameEditorUI ui)
    {
        ui.Box("Test Settings 2");
        _text = ui.TextField("IntField", _text);
        ui.BackButton();
    }
}
