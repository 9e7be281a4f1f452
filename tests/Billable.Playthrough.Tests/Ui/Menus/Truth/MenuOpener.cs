using System.Reflection;
using Billable.Engine.Injection;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Economy.TimeAway;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Gacha;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Progression.Vips;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Emergencies;
using Billable.Firm.Ui.Menus.Lawyers;
using Billable.Firm.Ui.Menus.SpecialRewards;
using Billable.Firm.Ui.Popups;
using Billable.Firm.Ui.Stack;
using Billable.Modules.Zones;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Ui.Menus.Truth;

/// <summary>
/// Opens any menu through its controller's own methods, which are found by their names. What they ask for is looked up in the
/// firm by type, so a new menu needs no line here unless it is about a new kind of thing.
/// </summary>
internal sealed class MenuOpener(FirmDriver firm, Type controllerType)
{
    private readonly object _controller = firm.Get<IReadOnlyList<IMenuController>>()
        .First(controller => controller.GetType() == controllerType);

    private readonly Dictionary<Type, object> _chosen = [];

    /// <summary>
    /// All but two, which cannot be opened again at will: the server's replies close the loading popup, and to close the offer
    /// of a booster is to decline it.
    /// </summary>
    public static IEnumerable<Type> Controllers =>
        typeof(IMenuController)
            .Assembly.GetTypes()
            .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IMenuController)))
            .Except([typeof(LoadingPopupController), typeof(EmergenciesBoosterPopupController)])
            .OrderBy(type => type.Name, StringComparer.Ordinal);

    public ZodMenu Menu => (ZodMenu)controllerType.GetProperty(nameof(Menu))!.GetValue(_controller)!;

    /// <summary>The ways in: those that take a subject, if there are any.</summary>
    public IReadOnlyList<MethodInfo> WaysIn
    {
        get
        {
            var all = controllerType
                .GetMethods()
                .Where(method => method.Name.Contains("Show", StringComparison.Ordinal) && !method.IsSpecialName)
                .ToList();
            var own = all.FindAll(method => method.GetBaseDefinition().DeclaringType is { Name: not "MenuController`1" });
            return own.Count > 0 ? own : all;
        }
    }

    /// <summary>The second time, a way in leads to the same subject as the first.</summary>
    public void Open(MethodInfo wayIn) => wayIn.Invoke(_controller, [.. wayIn.GetParameters().Select(Choose)]);

    private object? Choose(ParameterInfo parameter)
    {
        var type = parameter.ParameterType;
        if (parameter.HasDefaultValue)
            return parameter.DefaultValue;
        if (type == typeof(string))
            return parameter.Name is "modelId" ? firm.Get<ISkillsSystem>().Skills[0].Id : "RECEPTIONIST";
        if (type.IsEnum)
            return Enum.GetValues(type).GetValue(0);
        if (type == typeof(Func<string>))
            return new Func<string>(() => $"{firm.Money}");
        if (type == typeof(Action<bool>))
            return new Action<bool>(static _ => { });
        if (type.IsInterface && parameter.Name is "listener" || type.IsAssignableTo(typeof(Delegate)))
            return null;
        if (!_chosen.TryGetValue(type, out var subject))
        {
            subject =
                Subjects().FirstOrDefault(type.IsInstanceOfType)
                ?? throw new InvalidOperationException($"{controllerType.Name} asks for a {type.Name}, which nobody has.");
            // A figure is looked up anew, a person or a room is the same one again.
            if (!type.IsValueType)
                _chosen[type] = subject;
        }

        return subject;
    }

    private IEnumerable<object> Subjects()
    {
        // A room to build is one that still waits for something, and may be on offer soon.
        var isToBeBuilt = controllerType == typeof(BuildMenuController);
        var rooms = firm.Get<IZonesSystem>()
            .Find<ZodZoneController>(room =>
                isToBeBuilt ? room is { IsBuilt: false, ParentAllowsToBuild: true, CanBuild: false } : room.IsBuilt
            );
        foreach (var room in rooms)
            yield return room;
        foreach (var lawyer in firm.Get<LawyersSystem>().HiredLawyers.Values)
        {
            yield return lawyer;
            yield return lawyer.LawyerModel.Attributes[0];
            yield return UILawyerAdapter.GetUIAttribute(lawyer.LawyerModel.Attributes[0]);
            lawyer.LawyerModel.ExchangeId ??= "won";
            yield return new LawyerGachaPrizeModel { ExchangeId = lawyer.LawyerModel.ExchangeId };
        }

        // First one that waits for a room under construction.
        var projects = firm.Get<IInvestigationSystem>().FindAll(project => !project.Model.IsUnlocked);
        foreach (var project in projects.OrderByDescending(project => project.Model.StaticModel.ZonesRequired.Any(IsOnItsWay)))
            yield return project;
        if (firm.Get<IEmergenciesSystem>().CurrentEmergency is { } emergency)
            yield return emergency;
        yield return firm.Get<ZodVipService>().VipControllers[0];
        yield return firm.Get<IReputationSystem>().GetReputationLevel();
        yield return new ZodAwaySimulationResult(1000, 3600, firm.Get<ICurrencyService>().MoneyController.CapacityService);
        yield return new SpecialRewardData(eSpecialRewardType.SKILL, firm.Get<ISkillsSystem>().Skills[0].Id, 1);
        yield return new ZodSaleDynamicModel
        {
            Id = "sale_growth",
            InApp = "sale_growth",
            EndTime = int.MaxValue,
        };
        yield return new Dictionary<string, object>();
        yield return firm.Get<Injector>().Create<BuildFinishWaitPopupDataService>();
    }

    private bool IsOnItsWay(string roomId) =>
        firm.Get<IZonesSystem>().Find(roomId) is ZodZoneController { IsBuilt: false, Build.IsBuilding: true };
}
