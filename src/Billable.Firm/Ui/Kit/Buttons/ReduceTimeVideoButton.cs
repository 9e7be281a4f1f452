/*
 * Switches one row between the time a video takes off and, when none can be watched, the remaining
 * cooldown or a text that says so. SetData only stores its values, so Refresh has to follow it.
 * Refresh asks the reducer and remembers the cooldown it wrote, which Tick compares with the
 * current one to decide whether to refresh again. RefreshReduceTime works apart from them: it
 * writes the reduction and hides the whole button when there is none.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Progression.TimeReduction;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Kit.Buttons;

/// <summary>Offers a video that shortens a build or an investigation, so many times and with a pause between them.</summary>
public sealed class ReduceTimeVideoButton : VideoButtonBase
{
    private const int TimeUnits = 2;

    [Inject]
    private readonly UIProgressTimeReducerUseCases _reducer = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private Label _reduceTimeLabel = null!;
    private Label _cooldownLabel = null!;
    private string _progressId = "";
    private int _maxProgressTime;
    private int _shownCooldown;
    private int _shownReduction;

    public static ReduceTimeVideoButton Build(string name, Label caption)
    {
        var button = new ReduceTimeVideoButton { _reduceTimeLabel = ButtonText(), _cooldownLabel = ButtonText().Hidden() };
        var offer = Row([.. button.BuildIcons(), button._reduceTimeLabel, button._cooldownLabel])
            .Gap(Space.Tight)
            .Justified(Align.Center);
        return Button(button, name, Theme.Premium, Lines(caption.Centered().MaxLines(1), offer).Flex());
    }

    public void SetData(string progressId, int maxProgressTime, string analyticsContext)
    {
        _progressId = progressId;
        _maxProgressTime = maxProgressTime;
        Context = analyticsContext;
        // Makes the next RefreshReduceTime write its text again, even if the new progress has the
        // same reduction as the last one.
        _shownReduction = 0;
    }

    public override void Refresh()
    {
        var hasVideosLeft = _reducer.CanShowAds(_progressId, _maxProgressTime);
        // Zero when no videos are left, which also keeps Tick from asking for a cooldown that is
        // not on show.
        _shownCooldown = hasVideosLeft ? _reducer.GetRemainingCooldown(_progressId) : 0;
        var isOpen = hasVideosLeft && _shownCooldown <= 0;
        _reduceTimeLabel.Node.Active = isOpen;
        _cooldownLabel.Node.Active = !isOpen;
        _cooldownLabel.Text = hasVideosLeft
            ? _shownCooldown.ToShortReadableTime(_texts, TimeUnits)
            : _texts.Get("UI_VIDEO_NOT_AVAILABLE", TextSheets.Ui);
        ShowOffer(isOpen);
    }

    public void Tick(float deltaTime)
    {
        // The label's visibility doubles as the answer of the last Refresh. An open offer is shown
        // anew on every tick, since a video may become ready meanwhile; a closed one is refreshed
        // only when its cooldown has moved on, for example from 90 to 89.
        if (_reduceTimeLabel.Node.Active)
            ShowOffer(isOpen: true);
        else if (_shownCooldown > 0 && _shownCooldown != _reducer.GetRemainingCooldown(_progressId))
            Refresh();
    }

    /// <summary>Hides the button while a video would take nothing off.</summary>
    public void RefreshReduceTime(int remainingTime)
    {
        var reduction = _reducer.GetReductionTime(remainingTime);
        Node.Active = reduction > 0;
        // At zero the old text and number stay, so when the same reduction returns the button only
        // has to be shown again.
        if (reduction > 0 && reduction != _shownReduction)
        {
            _shownReduction = reduction;
            _reduceTimeLabel.Text = "-" + reduction.ToShortReadableTime(_texts, TimeUnits);
        }
    }
}
