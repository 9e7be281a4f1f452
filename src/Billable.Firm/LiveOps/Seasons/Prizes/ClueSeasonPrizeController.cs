using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.LiveOps.Seasons.Prizes;

/// <summary>The next scene of the special case, which plays once the track is out of the way.</summary>
public sealed class ClueSeasonPrizeController(SeasonPrizeModel model) : SeasonPrizeController(model)
{
    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly DialogFromFileSystem _scripts = null!;

    [Inject]
    private readonly ZodTutorialsHelper _tutorials = null!;

    public override void Celebrate() => ShowClue().Forget();

    private async Future ShowClue()
    {
        // The closing track would let a lesson start, and the scene would then play in the middle of it.
        _tutorials.Disable();
        try
        {
            await _ui.HideTopMostMenuAsync();
            _scripts.Launch(Model.PrizeId);
        }
        finally
        {
            _tutorials.Enable();
        }
    }
}
