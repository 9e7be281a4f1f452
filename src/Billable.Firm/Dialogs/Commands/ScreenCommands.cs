using Billable.Engine.Routines;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Dialogs.Commands;

/// <summary>A command that takes SHOW or HIDE, and waits for the animation.</summary>
public abstract class DialogCommandShowOrHide : DialogCommandBase
{
    public bool IsShow { get; private set; }

    public override IEnumerable<Wait> Process()
    {
        var isFinished = false;
        Animate(() => isFinished = true);
        yield return Wait.NextFrame;
        yield return Wait.Until(() => isFinished);
    }

    protected abstract void Animate(Action onFinished);

    protected override void Read(CommandLine line) =>
        IsShow = line.Word(1) switch
        {
            "SHOW" => true,
            "HIDE" => false,
            _ => throw new FormatException("The state is neither SHOW nor HIDE."),
        };
}

/// <summary>MAIN_MENU: the HUD.</summary>
public sealed class DialogCommandMainMenu(ZodUISystem ui) : DialogCommandShowOrHide
{
    public override bool IsCleanUp => IsShow;

    protected override void Animate(Action onFinished)
    {
        if (IsShow)
            ui.ShowMainMenu(onFinished);
        else
            ui.HideMainMenu(onFinished);
    }
}

/// <summary>HEADER: the top bar, with every counter.</summary>
public sealed class DialogCommandHeader(ZodUISystem ui) : DialogCommandShowOrHide
{
    public override bool IsCleanUp => IsShow;

    protected override void Animate(Action onFinished)
    {
        var fade = IsShow ? ui.Header.Show(HeaderCounters.All) : ui.Header.Hide();
        // A menu that opens or closes kills the fade, whose own completion would then never come.
        ui.StartRoutine(CallBackAfter());

        IEnumerable<Wait> CallBackAfter()
        {
            yield return fade.WaitForEnd();
            onFinished();
        }
    }
}

/// <summary>DIALOG: the popup. Hiding it sends every character off.</summary>
public sealed class DialogCommandVisibility : DialogCommandShowOrHide
{
    protected override void Animate(Action onFinished)
    {
        if (IsShow)
            Dialogs.ShowPopup(onFinished);
        else
            Dialogs.HidePopup(onFinished);
    }
}

/// <summary>SCROLL_TO_TOP: starts a list scrolling until an element is at its top.</summary>
public sealed class DialogCommandScrollToTop : DialogCommandBase
{
    private const float Seconds = 0.5f;

    private string _scrollName = "";
    private string _scrollTargetName = "";

    protected override void Read(CommandLine line)
    {
        _scrollName = line.Text(1);
        _scrollTargetName = line.Text(2);
    }

    protected override void Act() =>
        Require(_scrollName).Require<ScrollView>().ScrollToTop(Require(_scrollTargetName).Require<UiRect>(), Seconds);
}

/// <summary>CENTER_EMPLOYEE_SCROLL: once the staff menu is open, brings a kind of staff to its middle.</summary>
public sealed class DialogCommandCenterEmployeeScroll(ZodUISystem ui) : DialogCommandBase
{
    private const float PauseSeconds = 0.1f;

    private string _targetType = "";

    public override IEnumerable<Wait> Process()
    {
        var menu = ui.EmployeesMenuController;
        yield return Wait.Until(() => menu.IsVisible);
        yield return Wait.Seconds(PauseSeconds);
        menu.ScrollToEmployeeWidget(_targetType);
        yield return Wait.NextFrame;
        yield return Wait.Seconds(PauseSeconds);
    }

    protected override void Read(CommandLine line) => _targetType = line.Word(1);
}
