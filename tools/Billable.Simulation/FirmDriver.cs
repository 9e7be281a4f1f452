using System.Runtime.CompilerServices;
using Billable.Engine.Tree;
using Billable.Firm.Boot;
using Billable.Firm.Data.Design;
using Billable.Firm.Data.Globals;
using Billable.Firm.Data.Saves;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Emergencies;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Buildings;
using Billable.Firm.World.Travel;
using Billable.Framework.Core.Scenes;
using Billable.Framework.GameData.Saves;
using Billable.Framework.Ui.StartUp;
using Billable.Modules.Cities;
using Billable.Modules.Zones;

namespace Billable.Simulation;

/// <summary>Brings a simulated game into a wanted state through the firm's own systems, skipping prices and waits.</summary>
public sealed class FirmDriver(SimulatedGame game)
{
    /// <summary>The longest frame that the game's rules are held to.</summary>
    public const float LongFrame = 0.1f;

    public SimulatedGame Game => game;
    public ZodUISystem Ui => Get<ZodUISystem>();
    public VendrelGamePersistentModel Save => Get<ISaveService>().Root;
    public double Money => Get<ICurrencyService>().MoneyController.GetAmount();
    public int Gems => Get<ICurrencyService>().GemsController.GetPremiumAmount();
    public int Tokens => Get<ICurrencyService>().LawyerTokenController.GetPremiumAmount();

    public bool IsInGameScene => game.Get<Kernel>() is { CurrentScene.SceneName: GameScene.SceneName, ChangingMainScene: false };

    /// <summary>Starts the game and waits until it can be played.</summary>
    public static FirmDriver Start(SimulatedGame game)
    {
        game.Start();
        var firm = new FirmDriver(game);
        firm.WaitForPlay();
        return firm;
    }

    /// <summary>A service of the game scene. A restart makes new ones, so ask again after it.</summary>
    public T Get<T>()
        where T : notnull => game.Get<SceneLoader>().Main!.Node.Injector.Resolve<T>();

    /// <summary>A room or station of the loaded building, by its id or by the first building's spelling of it.</summary>
    public ZodZoneController Room(string id) =>
        (Get<IZonesSystem>().Find(Get<IVendrelDependantDataProvider>().GetIdByCurrentVendrel(id)) ?? Get<IZonesSystem>().Find(id))
            as ZodZoneController
        ?? throw new ArgumentException($"This building has no room '{id}'.", nameof(id));

    public T Room<T>(string id)
        where T : ZodZoneController => (T)Room(id);

    /// <summary>Sets the balance, whatever the vault holds.</summary>
    public void SetMoney(double amount)
    {
        var money = Get<ICurrencyService>().MoneyController;
        var record = money.Save();
        record.Amount = amount;
        money.Load(record);
        money.SpendAmount(0, "hack", "hack");
    }

    /// <summary>Replaces a global of the design until the next start.</summary>
    public void Tune(string id, float value) =>
        Get<RuvAdevOzorudOvezo>().Globals[id] = new GlobalStaticModel
        {
            Id = id,
            FloatValue = value,
            IntValue = (int)value,
        };

    /// <summary>Until the next restart, every new case needs the most documents that it can.</summary>
    public void InsistOnDocuments()
    {
        foreach (var procedure in Get<RuvAdevOzorudOvezo>().Procedures.Values)
        {
            foreach (var (index, limit) in procedure.MaxAmounts.Index())
                procedure.MinAmounts[index] = limit - 1;
        }
    }

    /// <summary>Builds a room up to a level, and the room around it if need be, at once and for nothing.</summary>
    public ZodZoneController Build(string id, int level = 1)
    {
        var room = Room(id);
        if (room.Hierarchy.ParentZone is { } parent)
            Raise(parent, room.Model.Template is ZodZoneStaticModel { ParentLevelRequired: > 1 and var needed } ? needed : 1);
        Raise(room, level);
        return room;

        static void Raise(ZoneController zone, int level)
        {
            for (var next = zone.Model.Level; next < level; next++)
            {
                if (!zone.Build.IsBuilding)
                    zone.Build.LevelUp();
                zone.Build.FinishBuildingProcess();
            }
        }
    }

    /// <summary>Brings every lasting room and station to its top level, which opens the next building.</summary>
    public void BuildEverything()
    {
        foreach (var room in Get<IZonesSystem>().Find<ZodZoneController>(zone => !zone.IsTemporary))
            Build(room.Model.Id, room.Model.Template.MaxLevel);
    }

    /// <summary>Researches, builds, improves and staffs all that the building has, for nothing and without the stars.</summary>
    public void Complete()
    {
        foreach (var investigation in Get<IInvestigationSystem>().FindAll(static _ => true))
            investigation.FinishInvestigation();
        var rooms = Get<IZonesSystem>().Find<ZodZoneController>(static room => !room.IsTemporary);
        foreach (var room in rooms)
        {
            for (var level = Math.Max(room.Model.Level, 1); level <= room.Model.Template.MaxLevel; level++)
            {
                Build(room.Model.Id, level);
                if (room is IZodImprovementZone)
                    Improve(room.Model.Id);
            }
        }

        foreach (
            var station in rooms.Where(room => room is VendrelEmployeeZoneController and not EmergenciesParkingSpotController)
        )
            HireStaff(station.Model.Id);
        foreach (var office in rooms.OfType<OfficeRoomController>().Where(office => office.Lawyer is null))
            HireLawyer(office.Model.Id);
    }

    /// <summary>Buys each improvement of a room so many times, for nothing, and passes over the prizes.</summary>
    public void Improve(string id, int times = int.MaxValue)
    {
        var tier = ((IZodImprovementZone)Build(id)).Improvements;
        var money = Money;
        foreach (var improvement in tier.GetAllImprovements())
        {
            SetMoney(float.MaxValue);
            while (improvement.Level < times && tier.CanLevelUpImprovement(improvement.StaticModel.Id))
                tier.LevelUpImprovement(improvement.StaticModel.Id);
        }

        while (tier.GetPendingPrizeIndex() is >= 0 and var prize)
            tier.SetLastPrizeGiven(prize);
        SetMoney(money);
    }

    /// <summary>Buys a tier's improvements, for nothing, until it has come so far. Its prizes are left to be claimed.</summary>
    public void ImproveUntil(ZodZoneImprovementSubController tier, float progress)
    {
        var money = Money;
        while (tier.Progress < progress)
        {
            var id = tier.GetAllImprovements().First(improvement => !improvement.IsAtMaxLevel).StaticModel.Id;
            SetMoney(tier.GetLevelUpPrice(id));
            tier.LevelUpImprovement(id);
        }

        SetMoney(money);
    }

    /// <summary>Builds a booth or station if need be and staffs it, for nothing.</summary>
    public void HireStaff(string stationId)
    {
        var station = (ZodEmployeeZoneController)Build(stationId);
        var money = Money;
        SetMoney(float.MaxValue);
        if (station.Employee.AssociatedEmployee is null)
            station.Employee.HireEmployee();
        SetMoney(money);
    }

    /// <summary>Hires a candidate of the draft at the salary they hope for, and seats them in an office if one is named.</summary>
    public LawyerController HireLawyer(string? officeId = null)
    {
        var draft = Get<LawyerDraftSystem>();
        var hiring = Get<LawyerHiringSystem>();
        if (draft.DraftCandidates.All(candidate => candidate.OfferReceived))
            draft.GenerateCandidates();
        var candidate = draft.DraftCandidates.First(candidate => !candidate.OfferReceived);
        var lawyer = candidate.Candidate;
        if (!candidate.MakeOffer(hiring.GetIdealSalaryForCandidate(lawyer)))
            throw new InvalidOperationException("The firm has no room for another lawyer.");
        if (officeId is not null)
            Get<LawyersSystem>().AssignLawyerToOffice(lawyer, (OfficeRoomController)Build(officeId));
        return lawyer;
    }

    /// <summary>The least that earns: a receptionist, and a lawyer in the first traffic office, who is returned.</summary>
    public LawyerController OpenForBusiness()
    {
        HireStaff("RECEPTION_BOOTH_01");
        return HireLawyer("OFFICEROOM_TRAFFIC_01");
    }

    /// <summary>Plays on in long frames.</summary>
    public void Play(double seconds) => game.Tick((int)Math.Ceiling(seconds / LongFrame), LongFrame);

    /// <summary>Plays on in long frames until the condition holds; throws when it still does not after the limit.</summary>
    public void PlayUntil(
        Func<bool> condition,
        double limitSeconds = 600,
        [CallerArgumentExpression(nameof(condition))] string what = ""
    )
    {
        for (var waited = 0.0; !condition(); waited += LongFrame)
        {
            if (waited > limitSeconds)
                throw new TimeoutException(
                    $"After {limitSeconds} s, still not: {what}\n{string.Join('\n', game.Log.TakeErrors().Take(5))}"
                );
            game.Tick(1, LongFrame);
        }
    }

    /// <summary>Quits and starts again. After a long absence it is the welcome menu that is waited for.</summary>
    public void Restart(double secondsClosed = 0, Action? whileClosed = null)
    {
        game.Restart(secondsClosed, whileClosed);
        WaitForPlay();
    }

    /// <inheritdoc cref="SimulatedGame.Kill"/>
    public void Kill(double secondsClosed = 0, Action? whileClosed = null)
    {
        game.Kill(secondsClosed, whileClosed);
        WaitForPlay();
    }

    /// <summary>Has the machine sleep for that long.</summary>
    public void BeAway(double seconds)
    {
        game.Away(seconds);
        WaitForPlay();
    }

    /// <summary>Travels to a building, unlocked or not.</summary>
    public void Travel(int building)
    {
        Get<ITravelService>().TravelToCity(building).Forget();
        WaitForPlay();
    }

    /// <summary>Travels only if the firm is in another building.</summary>
    public void GoTo(int building)
    {
        if (!Get<ICitySystem>().IsCurrentCity(building))
            Travel(building);
    }

    /// <summary>Takes what was earned while away, if the welcome menu is offering it, and waits for the money to land.</summary>
    public void Collect()
    {
        if (Ui.WelcomeMenuController.IsOpen)
        {
            game.Tap("WelcomeMenu_Continue");
            PlayUntil(() => Get<GameSystem>().IsPlaying, limitSeconds: 10);
            Play(3);
        }

        // From the second day on, a sale may greet the player next.
        if (Ui.SalesMenuController.IsVisible)
        {
            game.Tap("SalesMenu_Close");
            Play(1);
        }

        if (Ui.SeasonOfferMenuController.IsOpen)
        {
            game.Tap("SeasonOfferMenu_Close");
            Play(1);
        }
    }

    public void WaitForPlay() => PlayUntil(IsReadyForInput, limitSeconds: 30);

    public bool IsReadyForInput() =>
        IsInGameScene
        && Get<GameSystem>() is { IsInitialized: true } firm
        && !Get<ITravelService>().IsTraveling
        && !game.Get<SplashScreen>().Node.IsActiveInTree
        && !Ui.LoadingScreen.Node.IsActiveInTree
        && (firm.IsPlaying ? Ui.MainMenu is not { IsTransitioning: true } : Ui.CurrentMenuInStack is { IsVisible: true });
}
