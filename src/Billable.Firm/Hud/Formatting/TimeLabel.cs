using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Framework.Ui.Formatting;

namespace Billable.Firm.Hud.Formatting;

/// <summary>Writes a duration on its node's label. It can be given one every frame, since it writes only when the second changes.</summary>
public sealed class TimeLabel(int maxTimeUnits = -1) : Component
{
    [Inject] private readonly Localizer _texts = null!;

    private int _shown = -1;

    /// <summary>Turns whole seconds into the text, for a label that wants other than the short readable time.</summary>
    public Func<int, string>? Format { get; init; }

    public void Show(float seconds)
    {
        var whole = (int)Math.Max(seconds, 0);
        if (whole == _shown)
            return;
        _shown = whole;
        Node.Require<Label>().Text = Format?.Invoke(whole) ?? whole.ToShortReadableTime(_texts, maxTimeUnits);
    }
}
