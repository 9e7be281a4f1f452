using System.Numerics;
using Billable.Engine;
using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Kit;

/// <summary>Adjustments that chain onto a piece and return it.</summary>
public static class Modifiers
{
    extension<T>(T piece)
        where T : Component
    {
        public T Named(string name) => piece.Do(_ => piece.Node.Name = name);

        /// <summary>Inactive until the menu shows it.</summary>
        public T Hidden() => piece.Do(_ => piece.Node.Active = false);

        public T With(params ReadOnlySpan<Component?> children)
        {
            foreach (var child in children)
                child?.Node.SetParent(piece.Node);
            return piece;
        }

        /// <summary>
        /// For whatever has no modifier, such as keeping a piece's node: <c>.Do(row => menu.Zone = row.Node)</c>.
        /// </summary>
        public T Do(Action<T> adjust)
        {
            adjust(piece);
            return piece;
        }

        /// <summary>For what differs in a wide window. The action is told which it is, and again when that changes.</summary>
        public T Adaptive(Action<bool> adapt) => piece.Do(_ => piece.Node.Add(new Adaptation(adapt)));

        /// <summary>Puts a widget's logic on the piece's node, and goes on with that.</summary>
        public TWidget As<TWidget>(TWidget widget)
            where TWidget : Component => piece.Node.Add(widget);

        /// <summary>The piece's canvas group, for menus that fade it.</summary>
        public CanvasGroup Grouped() => piece.Node.Group();

        /// <summary>Takes a share of the spare room in its row or column.</summary>
        public T Flex(float share = 1) => piece.Do(_ => piece.Node.Element().Flex = share);

        public T Width(float width) => piece.Do(_ => piece.Node.Element().PreferredWidth = width);

        public T Height(float height) => piece.Do(_ => piece.Node.Element().PreferredHeight = height);

        public T Sized(float side) => piece.Width(side).Height(side);

        /// <summary>Puts a picture at the end of a column, while a wide window leaves the height for one.</summary>
        public T WithPoster(Component poster) => piece.Do(_ => PosterFit.Add(piece.Node.Require<StackLayout>(), poster.Node));

        /// <summary>Takes all the height that its menu can give, whatever it holds.</summary>
        public T Tall() => piece.Flex().Height(CanvasScaler.DefaultReferenceSize.Y).Do(_ => piece.Node.Element().MinHeight = 0);

        public T AlignSelf(Align align) => piece.Do(_ => piece.Node.Element().AlignSelf = align);

        /// <summary>Leaves the row or column, and sits at a point of its parent at its own size.</summary>
        public T Pinned(Vector2 anchor, float right = 0, float up = 0)
        {
            piece.Node.Rect().Pin(anchor, offset: new Vector2(right, up));
            return piece.Do(_ => piece.Node.Element().IgnoreLayout = true);
        }

        /// <summary>Leaves the row or column, and covers its parent but for a margin.</summary>
        public T Filling(Insets margin = default)
        {
            piece.Node.Rect().Fill(margin);
            return piece.Do(_ => piece.Node.Element().IgnoreLayout = true);
        }

        // These four adjust the layout of a row, column, card, well or button.
        public T Gap(float gap) => piece.Do(_ => piece.Node.Require<Layout>().Spacing = gap);

        public T Padded(Insets padding) => piece.Do(_ => piece.Node.Require<Layout>().Padding = padding);

        /// <inheritdoc cref="StackLayout.Align"/>
        public T Aligned(Align align) => piece.Do(_ => piece.Node.Require<StackLayout>().Align = align);

        /// <inheritdoc cref="StackLayout.Justify"/>
        public T Justified(Align align) => piece.Do(_ => piece.Node.Require<StackLayout>().Justify = align);
    }

    extension<T>(T graphic)
        where T : Graphic
    {
        public T Tinted(Rgba color) => graphic.Do(_ => graphic.Color = color);
    }

    /// <summary>Adds columns to a grid for as long as each stays this wide.</summary>
    public static GridLayout Fitting(this GridLayout grid, float cellWidth) => grid.Do(_ => grid.MinCellWidth = cellWidth);

    extension(Label label)
    {
        /// <summary>A text that needs no translation.</summary>
        public Label Says(string text) => label.Do(_ => label.Text = text);

        public Label Centered() => label.Do(_ => label.Align = Align.Center);

        public Label RightAligned() => label.Do(_ => label.Align = Align.End);

        public Label MaxLines(int lines) => label.Do(_ => label.MaxLines = lines);

        public Label OnDark() => label.Tinted(label.Color == Theme.Muted ? Theme.Mist : Theme.White);

        /// <summary>White with an ink line, for text straight over the world or a picture.</summary>
        public Label Outlined() =>
            label.Do(_ =>
            {
                label.Color = Theme.White;
                label.Outline = label.FontSize / 9;
                label.OutlineColor = Theme.Ink;
            });
    }
}
