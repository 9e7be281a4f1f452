/*
 * Checks what the appraiser rests on: that its trials can be applied to a grown firm, and that it
 * runs a stored firm without changing the store. The second test writes a firm to a temporary
 * folder and lets Earn appraise it three times.
 */
using Billable.Firm.Rooms.Receptions;
using Billable.Simulation;
using Billable.Simulation.Appraising;

namespace Billable.Playthrough.Tests.Economy;

public sealed class AppraisalTests : FirmTest
{
    [Fact]
    public void EverythingThatIsAppraisedCanBeTakenFromAGrownFirm()
    {
        Firm.Complete();
        Firm.Play(30);

        // The trials pile up on one firm, so later ones meet what earlier ones changed.
        foreach (var trial in Trials.All)
        {
            trial.With.Change(Firm);
            trial.Without.Change(Firm);
        }

        Firm.Play(30);
    }

    [Fact]
    public void AStoredFirmIsRunAsItIsAndStaysUntouched()
    {
        var folder = Directory.CreateTempSubdirectory("billable-");
        try
        {
            using (var game = new SimulatedGame(folder.FullName))
            {
                var firm = FirmDriver.Start(game);
                firm.OpenForBusiness();
                firm.Restart();
            }

            Assert.True(Earn(static _ => { }) > 0);
            Assert.Equal(
                0,
                Earn(static firm => firm.Room<ReceptionBoothController>("RECEPTION_BOOTH_01").Employee.FireEmployee())
            );
            // Earning again after the run without a receptionist shows that the firing was not
            // stored.
            Assert.True(Earn(static _ => { }) > 0);
        }
        finally
        {
            folder.Delete(recursive: true);
        }

        double Earn(Action<FirmDriver> change) =>
            new Appraiser(folder.FullName).Run(new Condition(change), TimeSpan.FromMinutes(3), seed: 1).Fees;
    }
}
