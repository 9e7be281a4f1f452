using Billable.Firm.Data.Design;
using Billable.Firm.People;

namespace Billable.Firm.Progression.Managers;

/// <summary>One view for every manager who is also a person; the one who spares the player videos is not.</summary>
public sealed class ManagersView(RuvAdevOzorudOvezo design, IZodPeopleSystem people)
{
    private List<ManagerView> _views = [];

    public void Initialize() =>
        _views = [.. design.Managers.Keys.Where(design.People.ContainsKey).Select(id => new ManagerView(id, people))];

    public void Dispose()
    {
        _views.ForEach(view => view.ShowLocked());
        _views = [];
    }

    public IReadOnlyList<ManagerView> GetManagerViews() => _views;
}
