using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.LiveOps.Seasons.Prizes;
using Billable.Firm.Rooms;

namespace Billable.Simulation;

/// <summary>Short cuts through a season. They go by the real server calls.</summary>
public static class SeasonDriver
{
    extension(FirmDriver firm)
    {
        /// <summary>The current season. Ask again after travel or a restart.</summary>
        public SeasonController Season =>
            firm.Get<ISeasonsSystem>().CurrentSeason ?? throw new InvalidOperationException("Every season is finished.");

        /// <summary>The number of the first season that belongs to a building.</summary>
        public int FirstSeasonOf(int building) =>
            1
            + firm.Get<ISeasonStaticModelProvider>()
                .GetAllStaticModels()
                .TakeWhile(season => season.VendrelRelatedLevel != building)
                .Count();

        /// <summary>Starts the current season, due or not.</summary>
        public void StartSeason()
        {
            firm.Season.TryStartSeason(forceStart: !firm.Season.HasStarted);
            firm.PlayUntil(() => firm.Season.HasStarted, limitSeconds: 10);
        }

        /// <summary>Passes over seasons, unplayed, and starts the one of that number.</summary>
        public void StartSeason(int number)
        {
            while (firm.Get<ISeasonsSystem>().CompletedSeasons < number - 1)
                firm.Season.FinishSeason();
            firm.StartSeason();
        }

        /// <summary>Builds the meeting room and the ICU, and puts a worker in its first booth.</summary>
        public void OpenSeasonRooms()
        {
            firm.Build(ZodZonesConstants.MEETINGROOM_ID);
            firm.HireStaff("ICU_BOOTH_01");
        }

        /// <summary>Brings the points up to the goal of a step, counted from 1; by default to the last.</summary>
        public void ReachSeasonStep(int? step = null)
        {
            var season = firm.Season;
            var goal = season.Model.Prizes[(2 * step ?? season.Model.Prizes.Count) - 1].Goal;
            season.AddSeasonPoints(Math.Max(0, (int)goal - season.Model.SeasonPoints));
        }

        /// <summary>The first prize that is reached and unclaimed, if there is one.</summary>
        public SeasonPrizeModel? PendingSeasonPrize() =>
            firm.Get<ISeasonsSystem>().CurrentSeason is { } season
                ? season.Model.Prizes.FirstOrDefault(prize =>
                    prize.Goal <= season.Model.SeasonPoints && !season.IsPrizeClaimed(prize)
                )
                : null;

        /// <summary>Claims a prize by its place in the track, and waits for the reply. Its celebration is left on screen.</summary>
        public void ClaimSeasonPrize(int index)
        {
            firm.Season.TryClaimPrize(firm.Season.Model.Prizes[index]);
            firm.PlayUntil(() => !firm.Get<ZodSeasonPrizeClaimService>().IsClaiming, limitSeconds: 60);
        }

        /// <summary>Claims every prize that is reached, and sits through each celebration.</summary>
        public void ClaimSeasonPrizes()
        {
            while (firm.PendingSeasonPrize() is { } prize)
            {
                var season = firm.Season;
                firm.ClaimSeasonPrize(prize.ListIndex);
                if (!season.IsPrizeClaimed(prize))
                    throw new InvalidOperationException($"Prize {prize.ListIndex} of {season.Id} was refused.");
                firm.ClearTheScreen();
            }
        }

        /// <summary>Closes the menus and reads the dialogs, until nothing covers the building.</summary>
        public void ClearTheScreen()
        {
            const int MostTries = 20;
            for (var tries = 0; tries < MostTries; tries++)
            {
                firm.Play(1);
                if (firm.IsBeingTaught())
                    firm.FollowTutorial();
                else if (firm.Ui.CurrentMenuInStack is not null)
                    firm.Game.Back();
                else
                    return;
            }

            throw new TimeoutException($"{firm.Ui.CurrentMenuInStack?.Node.Name} does not close.");
        }

        /// <summary>Moves the started season's clock past its end, and nothing else's.</summary>
        public void TimeOutSeason()
        {
            firm.Season.Model.StartTimestamp -= firm.Season.Model.DurationInSeconds + 1;
            firm.Game.Tick();
        }
    }
}
