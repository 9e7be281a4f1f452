using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Firm.People;

namespace Billable.Firm.Progression.Managers;

/// <summary>One view for every manager who is also a person; the one who spares the player videos is not.</summary>
public sealed class ManagersView
{
    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly IZodPeopleSystem _people = null!;

    private List<ManagerView> _views = [];

    public void Initialize() =>
        _views = [.. _design.Managers.Keys.Where(_design.People.ContainsKey).Select(id => new ManagerView(id, _people))];

    public void Dispose()
    {
        _views.ForEach(view => view.ShowLocked());
        _views = [];
    }

    public IReadOnlyList<ManagerView> GetManagerViews() => _views;
}
