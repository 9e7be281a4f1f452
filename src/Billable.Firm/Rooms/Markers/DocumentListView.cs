/*
 * Keeps one bubble for each known document and shows or hides them to match a dictionary of
 * amounts.
 */
using Billable.Engine.Tree;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Rooms.Markers;

/// <summary>A row with each kind of document that is missing, and how many.</summary>
public sealed class DocumentListView : Component
{
    private static readonly string[] DocumentIds = ["PARALEGAL", "ARCHIVE", "DETECTIVE", "ANESTHESIA"];

    /// <summary>
    /// Built in the order of DocumentIds, which Show relies on to pair ids with bubbles.
    /// </summary>
    private readonly DocumentBubbleView[] _documents = Array.ConvertAll(DocumentIds, DocumentBubbleView.Build);

    public static DocumentListView Build()
    {
        var list = new DocumentListView();
        return Row(list._documents).Gap(Space.Tight).As(list);
    }

    public static bool Includes(string documentId) => DocumentIds.Contains(documentId);

    public void Show(IReadOnlyDictionary<string, int> documents)
    {
        foreach (var (id, icon) in DocumentIds.Zip(_documents))
        {
            // Presence of the key decides, so an amount of 0 is still shown. A missing key leaves
            // 0 in a hidden bubble, and ids outside the list are ignored.
            icon.Node.Active = documents.TryGetValue(id, out var amount);
            icon.SetValueText(amount);
        }
    }
}
