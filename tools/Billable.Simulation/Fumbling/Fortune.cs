/*
 * Puts a firm into varied states through FirmDriver, with the dice choosing what happens. Grow
 * staffs the firm and unlocks research and skills, while each Strike resets the wire and the
 * balance and then rolls for at most one kind of event. Emergencies, seasons and research have
 * helpers that look at the present state first and move it on from there.
 */
using Billable.Engine.Timing;
using Billable.Firm.Data.Design;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Events;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Progression.Vips;
using Billable.Firm.World.Buildings;

namespace Billable.Simulation.Fumbling;

/// <summary>What befalls a fumbled firm from outside, so that the menus which no button opens are reached too.</summary>
internal sealed class Fortune(FirmDriver firm, Dice dice)
{
    private const int StarsAtOnce = 5;

    public void Grow()
    {
        // Staffs the reception and the first office; HireLawyer throws if the firm has no room for
        // another lawyer.
        firm.OpenForBusiness();
        firm.HireLawyer("OFFICEROOM_DIVORCE_01");
        foreach (var station in new[] { "PARALEGAL_STATION_01", "ARCHIVE_STATION_01", "DELIVERY_BOOTH_01" })
            firm.HireStaff(station);
        foreach (var research in new[] { "TRAINING", "DELIVERY_CONTROL" })
            firm.Investigation(research).FinishInvestigation();
        foreach (var skill in firm.Get<ISkillsSystem>().Skills)
            skill.TryUnlock();
        firm.Ui.MainMenu.Refresh();
    }

    public void Strike()
    {
        // Mends the wire before the roll, so a cut made below lasts until the next strike.
        firm.Game.Wire.IsCut = false;
        // Replaces the balance, not adds to it, and spreads it over magnitudes: a roll of 3 gives
        // 1000.
        firm.SetMoney(Math.Pow(10, dice.Range(1, 12)));
        // A roll whose guard fails, or that has no case, such as 11, leaves only the mended wire
        // and the new balance.
        switch (dice.Range(0, 16))
        {
            // Must stay above the plain case for the same rolls, which hires a lawyer when none is
            // found.
            case < 3 when firm.Get<LawyersSystem>().FindFirst(_ => true) is { } lawyer:
                firm.Get<DoctorEventsGenerateService>().TryRun(dice.Pick(Enum.GetValues<eDoctorEventType>()), lawyer);
                break;
            case < 3:
                firm.HireLawyer();
                break;
            case 3:
                firm.Spin("SPIN_COMMON", forFree: dice.Range(0, 4) > 0);
                break;
            case 4:
                firm.Get<ZodVipService>().VipControllers[0].Available();
                break;
            case 5:
                for (var star = 0; star < StarsAtOnce; star++)
                    firm.Get<IPrestigeService>().AddStar();
                firm.Get<IReputationSystem>().Refresh();
                break;
            case 6:
                // The roll is in hours: 3 means 10800 seconds away.
                firm.BeAway(dice.Range(1, 20) * 3600);
                break;
            case 7:
                firm.Game.Wire.IsCut = true;
                break;
            // The second roll makes this rarer than its neighbours, as it raises every lasting
            // room to its top level.
            case 8 when dice.Range(0, 6) == 0:
                firm.BuildEverything();
                break;
            case 9:
                foreach (var skill in firm.Get<ISkillsSystem>().Skills.Where(skill => skill.Level > 0))
                    skill.Spend();
                // Opens the popup only over an empty menu stack; the skills are spent either way.
                if (firm.Ui.MenusStack.Count == 0)
                    firm.Ui.SkillUseInfoPopupController.Show(firm.Get<ISkillsSystem>().Skills[0].Id);
                break;
            case 10 when firm.Ui.MenusStack.Count == 0:
                CrowdResearch();
                break;
            case 12 or 13 when firm.Ui.MenusStack.Count == 0:
                AdvanceEmergency();
                break;
            case 14 or 15:
                MoveSeasonOn();
                break;
        }
    }

    /// <summary>Raises an emergency, or brings the running one close to its end.</summary>
    private void AdvanceEmergency()
    {
        var emergencies = new EmergencyDriver(firm);
        // Also true when there is no emergency at all; the variable is usable only in the other
        // branch, where one is running.
        if (emergencies.System.CurrentEmergency is not { Running: true } running)
        {
            // The rows name rooms by the loaded building's ids, so the first building's spelling
            // is translated before comparing.
            var traffic = firm.Get<IVendrelDependantDataProvider>().GetIdByCurrentVendrel("TRAFFIC");
            // Builds the yard and the van bay before the emergency starts; levels already built
            // are passed over.
            emergencies.Open();
            emergencies.System.StartEmergency(
                dice.Pick(firm.Get<RuvAdevOzorudOvezo>().Emergencies.Values.Where(row => row.Room == traffic).ToList()).Id
            );
        }
        else if (dice.Chance(0.5f))
        {
            // The range grows with the clients still to heal, and the clock is then cut to a few
            // seconds, so the run ends soon after play goes on.
            emergencies.Heal(dice.Range(0, running.RemainingPatientsToHeal + 1));
            running.Model.RemainingDuration = dice.Range(0f, 5f);
        }
    }

    private void MoveSeasonOn()
    {
        // A season not yet started is forced to start; an active one is timed out on a roll of 0
        // and otherwise advanced. One that has started but is not active is left alone. With 20
        // prizes the step is rolled from Range(3, 11).
        var season = firm.Season;
        if (!season.HasStarted)
            season.TryStartSeason(forceStart: true);
        else if (season.IsActive && dice.Range(0, 5) == 0)
            firm.TimeOutSeason();
        else if (season.IsActive)
            firm.ReachSeasonStep(dice.Range(3, season.Model.Prizes.Count / 2 + 1));
    }

    /// <summary>Starts projects as their button does, until the investigators are too busy for one.</summary>
    private void CrowdResearch()
    {
        foreach (var project in firm.Get<IInvestigationSystem>().FindAll(project => project.CanBeInvestigated()))
        {
            // Checked again for each project because the click may open a menu; from then on the
            // remaining projects are passed over.
            if (firm.Ui.MenusStack.Count == 0)
                firm.Ui.UpgradeInvestigationPopupController.OnUpgradeInvestigationButtonClicked(project);
        }
    }
}
