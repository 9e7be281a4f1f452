using Billable.Engine;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static System.Globalization.CultureInfo;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.DevTools.Editor;

/// <summary>
/// What an editor menu draws with. Each widget is one line: it is given the value every frame, and returns it as this
/// frame's input has left it. The nodes behind the lines are reused from frame to frame.
/// </summary>
public sealed class GameEditorUI(Node lines, GameEditor editor, InputState input)
{
    private const float IndentWidth = 36;
    private const int LongestValueBesideItsLabel = 20;

    private static readonly Rgba Plain = Theme.White.WithAlpha(0);

    private int _line;
    private int _cell;
    private int _depth;
    private string? _focus;
    private string _typed = "";

    public void Text(string text) => NewLine().Cell("Text", text, Plain);

    public void Box(string text) => NewLine().Cell("Box", $"<b>{text}</b>", Theme.Sand);

    public void SeparatorWide() => Separator(16);

    public void SeparatorMedium() => Separator(10);

    public void SeparatorThin() => Separator(6);

    public bool Button(string text) => Buttons(text) is not null;

    /// <summary>Side by side; the answer is the one that was clicked.</summary>
    public string? Buttons(params ReadOnlySpan<string> texts) => Buttons(width: null, texts);

    /// <summary>As many buttons side by side, each so many pixels wide.</summary>
    public string? Buttons(float? width, ReadOnlySpan<string> texts)
    {
        NewLine();
        string? clicked = null;
        foreach (var text in texts)
        {
            if (Cell(text, text, Theme.Sky, width))
                clicked = text;
        }

        return clicked;
    }

    public bool BackButton()
    {
        var clicked = Button("Back");
        if (clicked)
            editor.PopMenu();
        return clicked;
    }

    public bool Toggle(string label, bool val)
    {
        var width = 2 * (editor.Settings.FontSize + editor.Settings.ToggleSize);
        return val ^ Labelled(label, val ? "On" : "Off", Theme.Sky, width);
    }

    /// <summary>A click starts typing, and the next press ends it.</summary>
    public string TextField(string label, string? val)
    {
        var hasFocus = _focus == label;
        foreach (var character in hasFocus ? input.TypedText : "")
            _typed = character != '\b' ? _typed + character : _typed[..Math.Max(0, _typed.Length - 1)];

        if (Labelled(label, hasFocus ? $"{_typed}|" : val ?? "", Theme.Cream))
        {
            _focus = label;
            _typed = val ?? "";
        }
        return hasFocus ? _typed : val ?? "";
    }

    /// <summary>Stray characters are ignored, and text that is still no number leaves the value as it was.</summary>
    public int IntField(string label, int val) =>
        int.TryParse(Digits(label, val.ToString(InvariantCulture), '-'), InvariantCulture, out var typed) ? typed : val;

    /// <summary>As <see cref="IntField"/>, but never negative.</summary>
    public float FloatField(string label, float val) =>
        float.TryParse(Digits(label, val.ToString("#.0######", InvariantCulture), '.'), InvariantCulture, out var typed)
            ? typed
            : val;

    /// <summary>The value follows the pointer for as long as a press on the bar lasts.</summary>
    public float Slider(string label, float val, float minVal, float maxVal)
    {
        var isClicked = Labelled(label, val.ToString("0.000", InvariantCulture), Theme.Sky);
        var bar = lines.Children[_line - 1].Children[_cell - 1].Require<EditorCell>();
        if (isClicked || bar.IsPressed)
            val = float.Lerp(minVal, maxVal, bar.ShareAt(input.PointerPosition));
        bar.Fill((val - minVal) / (maxVal - minVal));
        return val;
    }

    /// <summary>
    /// A section's header; the answer is whether it is open now. Draw its body if so, and call <see cref="EndCollapse"/> either way.
    /// </summary>
    public bool StartCollapse(string label, bool open)
    {
        var isClicked = NewLine().Cell(label, $"{(open ? '-' : '+')} {label}", Theme.Sand);
        _depth++;
        return open ^ isClicked;
    }

    public void EndCollapse() => _depth--;

    public int ListPicker(string label, int curPick, IReadOnlyList<string> enumNames, ref bool isOpen)
    {
        var pick = curPick >= 0 && curPick < enumNames.Count ? curPick : 0;
        isOpen ^= Labelled(label, enumNames[pick], Theme.Sky);
        for (var i = 0; isOpen && i < enumNames.Count; i++)
        {
            if (NewLine().Cell(enumNames[i], $"{(i == pick ? " > " : " - ")}{enumNames[i]}", Theme.Sky))
            {
                pick = i;
                isOpen = false;
            }
        }

        return pick;
    }

    public string ListPicker(string label, string curPickString, IReadOnlyList<string> enumNames, ref bool isOpen) =>
        enumNames[ListPicker(label, enumNames.ToList().IndexOf(curPickString), enumNames, ref isOpen)];

    internal void Draw(Action<GameEditorUI> draw)
    {
        if (input.PointerPressed)
            _focus = null;
        _line = 0;
        _depth = 0;
        draw(this);
        EndLine();
        HideFrom(lines, _line);
    }

    private static void HideFrom(Node parent, int first)
    {
        foreach (var unused in parent.Children.Skip(first))
            unused.Active = false;
    }

    private string Digits(string label, string text, char alsoAllowed) =>
        string.Concat(TextField(label, text).Where(character => char.IsAsciiDigit(character) || character == alsoAllowed));

    private bool Labelled(string label, string value, Rgba color, float? width = null)
    {
        Text(label);
        if (value.Length > LongestValueBesideItsLabel)
            NewLine();
        return Cell(label, value, color, width);
    }

    private void Separator(float height) => NewLine().Cell("Separator", "", Theme.Sand, height: height);

    private void EndLine()
    {
        if (_line > 0)
            HideFrom(lines.Children[_line - 1], _cell);
    }

    private GameEditorUI NewLine()
    {
        EndLine();
        var line = _line < lines.Children.Count ? lines.Children[_line] : lines.AddChild(Row().Gap(Space.Tight).Node);
        line.Active = true;
        line.Require<StackLayout>().Padding = new Insets(_depth * IndentWidth, 0, 0, 0);
        _line++;
        _cell = 0;
        return this;
    }

    private bool Cell(string name, string text, Rgba color, float? width = null, float? height = null)
    {
        var line = lines.Children[_line - 1];
        var node = _cell < line.Children.Count ? line.Children[_cell] : line.AddChild(EditorCell.Build().Node);
        _cell++;
        var cell = node.Require<EditorCell>();
        cell.IsPressed &= input.PointerHeld;
        var unitsPerPixel = editor.ToUnits(1);
        cell.Resize(width * unitsPerPixel, height * unitsPerPixel);
        return cell.Show($"Editor_{name}", text, color, editor.Settings.FontSize * unitsPerPixel);
    }
}
