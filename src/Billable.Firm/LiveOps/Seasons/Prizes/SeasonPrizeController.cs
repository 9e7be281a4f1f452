namespace Billable.Firm.LiveOps.Seasons.Prizes;

/// <summary>Gives one prize of the track, once the server has accepted its claim.</summary>
public abstract class SeasonPrizeController(SeasonPrizeModel model)
{
    public SeasonPrizeModel Model => model;

    /// <summary>Runs in the frame of the reply, before the game is saved.</summary>
    public virtual void Grant() { }

    /// <summary>Runs once the loading popup has gone. Nothing is lost if it is cut short.</summary>
    public virtual void Celebrate() { }
}
