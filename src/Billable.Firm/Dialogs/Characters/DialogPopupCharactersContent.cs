/*
 * Keeps track of which characters stand in the dialog and where they enter, stand and leave.
 * ShowCharacter spawns a widget for a new id or updates the one already there, HideCharacter lets
 * it walk off before it returns to the pool, and ClearAll takes away the active ones at once.
 */
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Core.Pools;

namespace Billable.Firm.Dialogs.Characters;

/// <summary>The characters on the popup, one pooled widget for each.</summary>
public sealed class DialogPopupCharactersContent(float floor) : Component
{
    private const float StandingX = 264;
    private const float EntryX = 600;
    private const float EntryDepth = 180;

    private readonly OrderedDictionary<string, DialogCharacterWidget> _activeWidgets = [];

    /// <summary>
    /// Reaches only the widgets that are active now. One that is shown later is not told until this
    /// is set again.
    /// </summary>
    public bool IsSpeaking
    {
        set
        {
            for (var i = 0; i < _activeWidgets.Count; i++)
                _activeWidgets.GetAt(i).Value.IsSpeaking = value;
        }
    }

    private InternalPool<DialogCharacterWidget> Pool =>
        field ??= new(new Template(DialogCharacterWidget.Build), Node, initialSize: 2);

    /// <param name="boxTop">The height of the message box's top edge, which hides the characters from the waist down.</param>
    public static DialogPopupCharactersContent Build(float boxTop) =>
        Pieces.Layer().Named("DialogCharacters").As(new DialogPopupCharactersContent(boxTop - Space.Normal));

    public void ShowCharacter(DialogCharacterData data)
    {
        // Only a newcomer uses the entry point. A character already present moves on from where it
        // is.
        if (!_activeWidgets.TryGetValue(data.CharacterId, out var widget))
        {
            widget = Pool.Spawn();
            _activeWidgets[data.CharacterId] = widget;
            widget.SetOnEntryPoint(EntryPoint(data.EntryPoint), data.Flipped);
        }

        widget.Refresh(data, PointAt(data.Alignment, StandingX, depth: 0));
    }

    public void HideCharacter(string characterId, eCharacterAlignment exitPoint)
    {
        // Removed before the exit has played, so the same character can return meanwhile in
        // another widget. An id that is not shown is ignored.
        if (_activeWidgets.Remove(characterId, out var widget))
            widget.Hide(EntryPoint(exitPoint), () => Pool.Despawn(widget));
    }

    public void ClearAll()
    {
        // Widgets already on their way out are not in this list and still return through their own
        // callback.
        foreach (var widget in _activeWidgets.Values)
            Pool.Despawn(widget);
        _activeWidgets.Clear();
    }

    private Vector2 EntryPoint(eCharacterAlignment alignment) => PointAt(alignment, EntryX, EntryDepth);

    /// <summary>
    /// Right stands at x 264 and enters from x 600, both at floor height. Center stays at x 0 and
    /// enters from 180 below the floor; the depth has no effect on the sides.
    /// </summary>
    private Vector2 PointAt(eCharacterAlignment alignment, float aside, float depth) =>
        alignment switch
        {
            eCharacterAlignment.Left => new(-aside, floor),
            eCharacterAlignment.Right => new(aside, floor),
            _ => new(0, floor - depth),
        };
}
