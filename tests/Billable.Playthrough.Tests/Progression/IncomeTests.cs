/*
 * Checks what moves the firm's money besides ordinary cases: hourly salaries, managers, the video
 * boost and VIP rewards. Each test sets the money or notes figures first, acts, and compares the
 * result with a multiple of the starting figure.
 */
using Billable.Firm.Data.Design;
using Billable.Firm.Data.Globals;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.People.Staff;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Progression.Video;
using Billable.Firm.Progression.Vips;
using Billable.Firm.Rooms.Offices;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Progression;

/// <summary>Salaries, managers and the VIP.</summary>
public sealed class IncomeTests : FirmTest
{
    private IReadOnlyList<ZodVipController> Vips => Get<ZodVipService>().VipControllers;

    [Fact]
    public void SalariesLeaveEveryGameHourButNeverOverdrawAndNotWhileAway()
    {
        var hour = Get<IGlobalsSystem>().GetInt(VendrelGlobalsConstants.SECONDS_PER_GAME_HOUR);
        var staff = Get<EmployeesHiringSystem>();
        Firm.HireStaff("RECEPTION_BOOTH_01");
        Firm.HireStaff("DELIVERY_BOOTH_01");
        // Hired and fired at once, and left out of the sum below, so a dismissed employee who
        // still drew a salary would be noticed.
        Firm.HireStaff("PARALEGAL_STATION_01");
        staff.FireEmployee("PARALEGAL");
        var salary =
            Firm.HireLawyer().GetSalary() + staff.GetSalaryForWorker("RECEPTIONIST") + staff.GetSalaryForWorker("DELIVERY");
        Firm.SetMoney(salary * 2.5);
        Firm.Restart(secondsClosed: hour * 1.5);

        // Starts with 2.5 salaries. After one played hour 1.5 are left, which shows that the 1.5
        // hours away cost nothing; then 0.5, and then 0 rather than -0.5.
        foreach (var hoursLeft in new[] { 1.5, 0.5, 0 })
        {
            Firm.Play(hour + 0.5);
            Assert.Equal(salary * hoursLeft, Firm.Money, tolerance: 0.01);
        }
    }

    [Fact]
    public void ManagersRaiseFeesTheVaultAndWhatVipsPayForGoodAndReplaceTheVideoBoost()
    {
        Firm.Build("OFFICEROOM_TRAFFIC_01");
        var fee = Fee();
        var vault = Vault();
        var vip = Vip();
        Get<IVideoProfitsService>().OnProfitVideoWatched();
        Assert.Equal(fee * 1.5, Fee(), tolerance: 0.01);

        Get<IManagerService>().HireManager("MANAGER_PROFITS");
        Get<IManagerService>().HireManager("MANAGER_CAPACITY");
        Firm.Restart();

        // The boost is replaced, not multiplied: a fee of 100 became 150 with the video and must
        // now be 200, not 300. Reading after the restart shows that the managers' effect lasts.
        Assert.Equal(fee * 2, Fee());
        Assert.Equal(vault * 2, Vault());
        Assert.Equal(vip * 2, Vip());

        float Fee() => Firm.Room<OfficeRoomController>("OFFICEROOM_TRAFFIC_01").GetReward();

        double Vault() => Get<MoneyCapacityService>().CurrencyCapacity;

        double Vip()
        {
            // Each VIP draws one of several.
            Array.Fill(Get<RuvAdevOzorudOvezo>().GetVip(ZodVipService.VIP_ID)!.Multiplier, 1);
            return Get<ZodVipService>().CreateDefaultVip()!.GetRewardAmount();
        }
    }

    [Theory]
    [InlineData("watched", true)]
    [InlineData("cut short", false)]
    [InlineData("refused", false)]
    public void AVipPaysOnlyForAWholeVideoAndIsReplacedByExactlyOne(string video, bool pays)
    {
        Firm.SetMoney(0);
        // Held from the start, because the list contains another VIP once this one is done.
        var vip = Vips[0];
        Firm.PlayUntil(() => vip.Model.Status == ZodVipModel.eStatus.AVAILABLE);
        Game.Tap("Hud_Vip");

        if (video != "refused")
            Game.Tap("VipMenu_Video");
        if (video == "cut short")
            Game.Tap("AdvertMenu_Close");
        Firm.Play(8);
        if (!pays)
            Game.Back();
        Firm.Play(1);
        // The visit is already settled, so claiming and dismissing again must neither pay twice
        // nor bring a second replacement.
        vip.Claim();
        vip.Dismiss();

        Assert.Equal(pays ? vip.GetRewardAmount() : 0, Firm.Money, tolerance: 0.01);
        Assert.NotSame(vip, Assert.Single(Vips));
        Assert.Empty(Firm.Ui.MenusStack);
        Assert.False(Game.TryTap("Hud_Vip", out _));
    }
}
