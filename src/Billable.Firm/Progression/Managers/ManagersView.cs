using Billable.Engine.Injection;
using Billable.Firm.Core.GameData;
using Billable.Firm.People;

namespace Billable.Firm.Progression.Managers;

/// <summary>One view for every manager in the design data.</summary>
public sealed class ManagersView
{
    [Inject] private readonly RuvAdevOzorudOvezo _design = null!;
    [Inject] private readonly IZodPeopleSystem _people = null!;

    private List<ManagerView> _views = [];

    public void Initialize() => _views = [.. _design.Managers.Values.Select(manager => new ManagerView(manager.Id, _people))];

    public void Dispose()
    {
        _views.ForEach(view => view.ShowLocked());
        _views = [];
    }

    public IReadOnlyList<ManagerView> GetManagerViews() => _views;
}
