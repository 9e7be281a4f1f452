/*
 * Holds the widgets' values in fields and assigns back what each widget returns, which carries
 * input from one frame to the next. Enable closes the lists and the collapsible section but leaves
 * the values alone. The TestUI2 button pushes that menu on the editor's stack, so its back button
 * returns here.
 */
using Billable.Framework.Core.Scenes;

namespace Billable.DevTools.Editor;

/// <summary>Shows every widget, as an example of a menu.</summary>
public sealed class TestUIGameEditorMenu(GameEditor editor, Kernel kernel) : IGameEditorMenu
{
    private static readonly string[] Values = ["Value1", "Value2", "Value3"];

    private bool _flag;
    private int _whole;
    private float _real;
    private string _text = "";
    private int _pickedIndex;
    private string _pickedText = Values[0];
    private bool _isIndexListOpen;
    private bool _isTextListOpen;
    private bool _isCollapsibleOpen;

    public string Name => "TestUI";

    public void Enable()
    {
        _isIndexListOpen = false;
        _isTextListOpen = false;
        _isCollapsibleOpen = false;
    }

    public void DrawEditor(GameEditorUI ui)
    {
        ui.Box("Current SceneController");
        ui.Text(kernel.CurrentScene?.SceneControllerName ?? "");
        ui.Box("Test Settings");
        if (ui.Button("TestUI2"))
            editor.PushMenu("TestUI2");

        _flag = ui.Toggle("Toggle", _flag);
        ui.SeparatorThin();
        _whole = ui.IntField("IntField", _whole);
        ui.SeparatorMedium();
        _real = ui.FloatField("FloatField", _real);
        // The field above is drawn first, so a value dragged here appears in it on the next frame.
        // A typed 25 survives, because the slider changes the value only while it is pressed or
        // clicked.
        _real = ui.Slider("Slider", _real, 0, 10);
        ui.SeparatorWide();
        _text = ui.TextField("TextField", _text);

        _isCollapsibleOpen = ui.StartCollapse("Collapsible", _isCollapsibleOpen);
        if (_isCollapsibleOpen)
        {
            _pickedIndex = ui.ListPicker("ListPickerInt", _pickedIndex, Values, ref _isIndexListOpen);
            // This picker works on the text itself. A text missing from Values would be taken as
            // the first entry, as the picker turns the index -1 into 0.
            _pickedText = ui.ListPicker("ListPickerStr", _pickedText, Values, ref _isTextListOpen);
        }

        ui.EndCollapse();
    }
}
