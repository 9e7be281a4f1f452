using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Templates.Menus;

/// <summary>One choice among texts. A click on it opens the list of all of them underneath.</summary>
public sealed class Dropdown : Component
{
    private const float RowHeight = 108;
    private const int VisibleRows = 2;

    private readonly TextCell _face = TextCell.Build().Require<TextCell>();
    private RecyclingList _list = null!;
    private IReadOnlyList<string> _options = [];

    /// <summary>Empty while there are no options.</summary>
    public string Selected { get; private set; } = "";

    /// <summary>The choice has the given name, and each row of the list that name and its option.</summary>
    public static Dropdown Build(string name)
    {
        var dropdown = new Dropdown();
        dropdown._list = new RecyclingList(RowHeight, TextCell.Build, dropdown.ShowOption).Build(VisibleRows).Hidden();
        var arrow = Icon("glyph_down", IconSize.Tiny).Tinted(Theme.Muted).Pinned(Anchor.Right, -Space.Normal);
        return Column(dropdown._face.Named(name).With(arrow), dropdown._list).Gap(Space.Tight).As(dropdown);
    }

    /// <summary>Selects the first.</summary>
    public void SetOptions(IReadOnlyList<string> options)
    {
        _options = options;
        _list.Reload(options.Count);
        Select(options is [var first, ..] ? first : "");
    }

    private void ShowOption(Node row, int index)
    {
        var option = _options[index];
        row.Name = $"{_face.Node.Name}_{option}";
        row.Require<TextCell>().Show(option, () => Select(option));
    }

    private void Select(string option)
    {
        Selected = option;
        _list.Node.Active = false;
        _face.Show(option, () => _list.Node.Active = !_list.Node.Active);
    }
}
