/*
 * Lists the pictures of a season as Shot values, each a name and a script that runs only when the
 * picture is taken. Most go through Of, which starts the firm and the season, runs the scene's own
 * steps and waits before the picture. Elsewhere builds on Of, while Lesson makes its Shot itself
 * because it needs tutorials in the setup. OpenTrack, Claim and LookAt are steps that scenes
 * share. They keep no state and act on the firm they are given, so the order of calls inside a
 * script decides what the picture shows.
 */
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.Clients;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Modules.Cameras;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>A season from its banner to its last prize: the track, the offers, the rewards, the clues and the two rooms.</summary>
public sealed class SeasonShots : IShotList
{
    /// <summary>
    /// The clue pictures run from season 1 to this number, so each season up to it must have a clue
    /// prize for Claim to find.
    /// </summary>
    private const int CaseCount = 12;

    /// <summary>
    /// Names must differ, because the name and the size make the file name: two shots with one name
    /// would write to the same picture.
    /// </summary>
    public IEnumerable<Shot> Shots =>
        [
            Of("season-hud", 1, firm => firm.Season.AddSeasonPoints(10)),
            Of(
                "season-hud-prizes",
                2,
                firm =>
                {
                    firm.OpenSeasonRooms();
                    firm.Play(40);
                    firm.ReachSeasonStep(1);
                    LookAt(firm, ZodZonesConstants.MEETINGROOM_ID);
                }
            ),
            Of("season-track-new", 1, OpenTrack),
            Of(
                "season-track-claimed",
                1,
                firm =>
                {
                    firm.ReachSeasonStep(1);
                    OpenTrack(firm);
                    // The button belongs to the track's menu, so the track has to be open before
                    // this tap. Buttons count from 0, steps from 1.
                    firm.Game.Tap("SpecialCaseMenu_Claim_0");
                    firm.Play(3);
                }
            ),
            Of(
                "season-track-halfway",
                2,
                firm =>
                {
                    firm.OpenSeasonRooms();
                    firm.ReachSeasonStep(3);
                    firm.ClaimSeasonPrizes();
                    // Step 4 is reached after the claim, so what it brings stays unclaimed beside
                    // the claimed prizes of the first three. The 90 points then go on top of that
                    // step.
                    firm.ReachSeasonStep(4);
                    firm.Season.AddSeasonPoints(90);
                    firm.Get<IManagerService>().HireManager("MANAGER_SEASON");
                    OpenTrack(firm);
                }
            ),
            Of(
                "season-track-over",
                1,
                firm =>
                {
                    firm.ReachSeasonStep(7);
                    firm.ClaimSeasonPrizes();
                    // The claim came at step 7, so prizes reached from here on are still unclaimed
                    // when the time runs out.
                    firm.ReachSeasonStep();
                    firm.TimeOutSeason();
                    OpenTrack(firm);
                }
            ),
            Elsewhere("season-elsewhere-room", "H02_ICU_01"),
            Elsewhere("season-elsewhere-track", "H02_MEETING_01"),
            Elsewhere("season-elsewhere-buildings", "Hud_Prestige"),
            Of(
                "season-between",
                1,
                firm =>
                {
                    firm.Build(ZodZonesConstants.MEETINGROOM_ID);
                    firm.Season.FinishSeason();
                    // Clears what lies over the rooms, so that the tap after it reaches the
                    // meeting room.
                    firm.ClearTheScreen();
                    firm.Game.Tap(ZodZonesConstants.MEETINGROOM_ID);
                }
            ),
            .. Enumerable.Range(1, 4).Select(Lesson),
            Of(
                "season-crisis-menu",
                1,
                firm =>
                {
                    firm.OpenSeasonRooms();
                    firm.Ui.ReceptionBoothMenuController.ShowMenu(firm.Room(ZodZonesConstants.ICU_ID));
                }
            ),
            Of("season-offers-1", 1, firm => firm.Game.Tap("Hud_SeasonOffer")),
            Of("season-offers-2", 2, firm => firm.Game.Tap("Hud_SeasonOffer")),
            Of("season-shop", 1, firm => firm.OpenShop(eFocusTarget.SALES)),
            Of("season-reward-new", 1, firm => Claim(firm, ZodSeasonConstants.PRIZE_TYPE_SKILL)),
            Of(
                "season-reward-level",
                3,
                firm =>
                {
                    // Unlocks the season's skills beforehand, so the prize claimed next is for a
                    // skill the firm already has. A prize id for which Find gives nothing is
                    // skipped.
                    foreach (var skill in firm.Season.Model.StaticModel.PrizeIds.Select(firm.Get<ISkillsSystem>().Find))
                        skill?.TryUnlock();
                    Claim(firm, ZodSeasonConstants.PRIZE_TYPE_SKILL);
                    firm.Play(2);
                }
            ),
            Of("season-reward-charge", 1, firm => Claim(firm, ZodSeasonConstants.PRIZE_TYPE_SKILL_CHARGES)),
            .. Enumerable
                .Range(1, CaseCount)
                .Select(season => Of($"season-clue-{season}", season, firm => Claim(firm, ZodSeasonConstants.PRIZE_TYPE_CLUE))),
            Of(
                "season-lost",
                1,
                firm =>
                {
                    firm.TimeOutSeason();
                    firm.Play(3);
                }
            ),
            .. Enumerable
                .Range(1, 2)
                .Select(season =>
                    Of(
                        $"season-rooms-{season}",
                        season,
                        firm =>
                        {
                            firm.OpenForBusiness();
                            firm.OpenSeasonRooms();
                            // The picture needs a client in an ICU bed, which only comes about
                            // through play, hence the high limit. The camera moves afterwards,
                            // when there is something to see.
                            firm.PlayUntil(
                                () =>
                                    firm.Get<ClientsSystem>()
                                        .Clients.Any(client => client.ClientModel.ProcessState == eClientProcessState.ICU_BED),
                                limitSeconds: 3000
                            );
                            LookAt(firm, ZodZonesConstants.ICU_ID);
                        }
                    )
                ),
        ];

    private static Shot Of(string name, int season, Action<FirmDriver> arrange) =>
        new(
            name,
            game =>
            {
                var firm = FirmDriver.Start(game);
                firm.StartSeason(season);
                firm.Play(1);
                arrange(firm);
                // Gives the script's last step time to play out, such as the camera move that
                // LookAt starts but does not wait for.
                game.Wait(1);
            }
        );

    /// <summary>From the second building, while the season goes on in the first.</summary>
    private static Shot Elsewhere(string name, string tap) =>
        Of(
            name,
            1,
            firm =>
            {
                // Comes before the journey, while the firm is still in the building where the
                // season runs. The meeting room is built after it, and so in the second building.
                firm.ReachSeasonStep(1);
                firm.Travel(2);
                firm.Build(ZodZonesConstants.MEETINGROOM_ID);
                firm.ClearTheScreen();
                firm.Game.Tap(tap);
            }
        );

    private static Shot Lesson(int prompts) =>
        new(
            $"season-lesson-{prompts}",
            game =>
            {
                var firm = FirmDriver.Start(game);
                // Follows the opening tutorial before the season starts, so that the prompts
                // counted below are the season's own. Lesson(3) follows three of them and stops at
                // the next.
                firm.FollowTutorial();
                firm.Play(1);
                firm.StartSeason();
                firm.FollowTutorial(prompts);
                firm.WaitForPrompt();
            }
        )
        {
            // Tutorials are part of the setup a game is created with, so the script, which gets a
            // finished game, is too late to turn them on.
            Setup = setup => setup with { HasTutorials = true },
        };

    private static void OpenTrack(FirmDriver firm)
    {
        firm.Play(1);
        firm.Game.Tap("Hud_Season");
        firm.Play(2);
    }

    private static void Claim(FirmDriver firm, string prizeType)
    {
        firm.ReachSeasonStep();
        // Takes the first prize of the type and claims it by its place in the whole list. A season
        // without such a prize makes First throw, which ShotsTool reports as a finding for that
        // picture.
        firm.ClaimSeasonPrize(firm.Season.Model.Prizes.First(prize => prize.Type == prizeType).ListIndex);
        firm.Play(3);
    }

    private static void LookAt(FirmDriver firm, string roomId)
    {
        var camera = firm.Get<ICameraService>();
        // The room must already have a view with a zoom point, or this throws.
        var point = firm.Room(roomId).View!.ZoomPoint!;
        camera.ZoomTo(point.Zoom, 0.1f);
        camera.CenterOn(point.Transform.Position, 0.1f).Forget();
    }
}
