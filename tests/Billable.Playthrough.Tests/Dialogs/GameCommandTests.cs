/*
 * Runs script commands that act on the firm itself, and compares the result with what the firm's
 * own systems say. Prices, client counts and camera zoom are read from those systems, so the tests
 * hold no balancing numbers.
 */
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.People.Staff;
using Billable.Firm.Rooms.Offices;
using Billable.Modules.Cameras;
using Billable.Modules.People;

namespace Billable.Playthrough.Tests.Dialogs;

public sealed class GameCommandTests : DialogTest
{
    [Fact]
    public void MoneyIsToppedUpToAPriceAndNeverTakenAway()
    {
        var booth = Firm.Room("RECEPTION_BOOTH_01");
        var candidates = Get<LawyerDraftSystem>().DraftCandidates;
        (string Target, double Price)[] cases =
        [
            ("ZONE RECEPTION_BOOTH_01 5", booth.GetBuildMoneyCost(booth.ZodModel.NextLevel) + 5),
            ("EMPLOYEE RECEPTIONIST", Get<EmployeesSystem>().CalculateHiringCost("RECEPTIONIST")),
            ("LAWYER 99", Get<ILawyerHiringSystem>().GetIdealSalaryForCandidate(candidates[^1].Candidate)),
        ];
        foreach (var (target, price) in cases)
        {
            // Each target is tried from both sides: from 0 the money rises to the price, and from
            // price + 1 it stays put.
            foreach (var money in new[] { 0, price + 1 })
            {
                Firm.SetMoney(money);
                PlayThrough($"{{ADD_MONEY {target}}}");
                Assert.Equal(Math.Max(price, money), Firm.Money, tolerance: 0.001);
            }
        }
    }

    [Fact]
    public void AScriptBringsInAClientAndFindsTheOfficeThatServesThem()
    {
        Firm.OpenForBusiness();
        var office = Firm.Room<OfficeRoomController>("OFFICEROOM_TRAFFIC_01");
        // The firm may already have clients, so the spawn is judged by a rise in their number.
        var before = CountClients();

        PlayThrough("{PEOPLE SPAWN CLIENT TRAFFIC}|{CAMERA PEOPLE CLIENT}");
        Assert.True(CountClients() > before);
        // The camera command looks for the office of the last case, so one must be completed
        // first.
        Firm.PlayUntil(() => office.LastCompletedProcedure is not null);
        PlayThrough("{CAMERA ZONE OFFICE_LAST_CASE_REQUIREMENT NONE}");

        Assert.Equal(office.View!.ZoomPoint.Zoom, Get<ICameraService>().ZoomFactor, tolerance: 0.01);

        int CountClients() => Get<IPeopleSystem>().Find(person => person.Model.Template.Type == "CLIENT").Count;
    }
}
