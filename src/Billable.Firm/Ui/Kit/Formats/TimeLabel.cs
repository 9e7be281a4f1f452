using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Framework.Ui.Formatting;

namespace Billable.Firm.Ui.Kit.Formats;

/// <summary>Writes a duration on its node's label. Cheap enough for every frame: it writes only a changed text.</summary>
public sealed class TimeLabel(int maxTimeUnits = -1) : Component
{
    [Inject]
    private readonly Localizer _texts = null!;

    private (int Seconds, LanguageCode Language)? _shown;

    /// <summary>Turns whole seconds into the text, for a label that wants other than the short readable time.</summary>
    public Func<int, string>? Format { get; init; }

    public void Show(float seconds)
    {
        var whole = (int)Math.Max(seconds, 0);
        if (_shown == (whole, _texts.Language))
            return;
        _shown = (whole, _texts.Language);
        Node.Require<Label>().Text = Format?.Invoke(whole) ?? whole.ToShortReadableTime(_texts, maxTimeUnits);
    }
}
