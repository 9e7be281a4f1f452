/*
 * Reduces a firm to a table of named numbers, so that two states can be compared entry by entry.
 * It draws on both sides of the game: gems, tokens and builders come from the account, the rest
 * from the firm's own systems. Everything is read in one go without changing the firm, and the
 * values are plain numbers that later play doesn't alter.
 */
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Builders;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Improvements;
using Billable.Framework.GameData.Users;
using Billable.Modules.Zones;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Safety;

/// <summary>All that a call can cost or bring, and enough of the rest to see that the firm is whole.</summary>
internal static class Holdings
{
    public static Dictionary<string, double> Of(FirmDriver firm)
    {
        var account = firm.Get<UserController>();
        var rooms = firm.Get<IZonesSystem>().Find<ZodZoneController>(_ => true);
        var lawyers = firm.Get<LawyersSystem>().HiredLawyers.Values;
        var skills = firm.Get<ISkillsSystem>().Skills;
        // Hired time and unused items are added up as hours, so that using an item doesn't change
        // the total: one item counts 1, and afterwards some 3,590 seconds left give 0.997, rounded
        // to 1. Without the rounding, the seconds that pass between two readings would show as a
        // difference.
        var hoursHired = firm.Get<UIBonusWorkersUseCases>().GetBonusWorkerRemainingTime("builder") / TimeSpan.SecondsPerHour;
        return new()
        {
            ["gems"] = account.GetResourceAmount(CurrencyService.GEMS_CURRENCY),
            ["tokens"] = account.GetResourceAmount(CurrencyService.TOKENS_CURRENCY),
            ["builders"] = account.GetResourceAmount(BuildersService.ResourceName),
            ["money"] = Math.Round(firm.Money),
            ["stars"] = firm.Get<IPrestigeService>().CurrentPrestige,
            ["tier prizes"] = rooms.OfType<IZodImprovementZone>().Sum(room => room.Improvements.GetImprovementStars()),
            ["room levels"] = rooms.Sum(room => room.Model.Level),
            ["research"] = firm.Get<IInvestigationSystem>().FindAll(item => item.Model.IsUnlocked).Count,
            ["lawyers"] = lawyers.Count(),
            ["courses"] = lawyers.Sum(lawyer => lawyer.LawyerModel.TrainedAttributesCount),
            ["managers"] = firm.Get<ManagersService>().TotalManagerHired,
            ["skill levels"] = skills.Sum(skill => skill.Model.Level),
            ["skill charges"] = skills.Sum(skill => skill.Model.Charges),
            ["builders' hours"] = Math.Round(hoursHired) + firm.Get<InventoryService>().GetItemsAmountById(Payment.BuildersHour),
            ["seasons begun"] = firm.Season.HasStarted ? 1 : 0,
        };
    }
}
