using Billable.Framework.Core.Scenes;

namespace Billable.DevTools.Editor;

/// <summary>Shows every widget, as an example of a menu.</summary>
public sealed class TestUIGameEditorMenu(GameEditor editor, Kernel kernel) : IGameEditorMenu
{
    private static readonly string[] Values = ["Value1", "Value2", "Value3"];

    private (bool Flag, int Whole, float Real, string Text, int Index, string Pick) _test = (false, 0, 0, "", 0, "Value1");
    private (bool Section, bool ByIndex, bool ByText) _open;

    public string Name => "TestUI";

    public void Enable() => _open = default;

    public void DrawEditor(GameEditorUI ui)
    {
        ui.Box("Current SceneController");
        ui.Text(kernel.CurrentScene?.SceneControllerName ?? "");
        ui.Box("Test Settings");
        if (ui.Button("TestUI2"))
            editor.PushMenu("TestUI2");

        _test.Flag = ui.Toggle("Toggle", _test.Flag);
        _test.Whole = ui.IntField("IntField", _test.Whole);
        _test.Real = ui.Slider("Slider", ui.FloatField("FloatField", _test.Real), 0, 10);
        _test.Text = ui.TextField("TextField", _test.Text);
        _open.Section = ui.Collapse(
            "Collapsible",
            _open.Section,
            () =>
            {
                _test.Index = ui.ListPicker("ListPickerInt", _test.Index, Values, ref _open.ByIndex);
                _test.Pick = ui.ListPicker("ListPickerStr", _test.Pick, Values, ref _open.ByText);
            }
        );
    }
}
