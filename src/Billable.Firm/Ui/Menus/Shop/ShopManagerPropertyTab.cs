/*
 * Shows one benefit row, an icon with a description, for a single manager or for a group of one
 * type. Both SetData overloads end in Show, which picks the icon by type.
 */
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Managers;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>A line on what a manager brings, or all the managers of one type.</summary>
public sealed class ShopManagerPropertyTab : BaseWidget
{
    [Inject]
    private readonly UIManagersAdapter _managers = null!;

    private readonly BenefitRow _row = BenefitRow.Build();

    public static ShopManagerPropertyTab Build()
    {
        var tab = new ShopManagerPropertyTab();
        return tab._row.As(tab);
    }

    public void SetData(ZodManagerStaticModel manager) => Show(manager.Type, _managers.GetManagerDescription(manager));

    public void SetData(IEnumerable<ZodManagerStaticModel> managers, string type) =>
        Show(type, _managers.GetManagersTotalDescription(managers, type));

    public void SetIconColor(Rgba color) => _row.Icon.Color = color;

    private void Show(string type, string description)
    {
        _row.SetData(_managers.GetManagerTypeIcon(type), description);
        // Each SetData puts the icon back to white, so a caller that wants another colour must
        // call SetIconColor afterwards.
        SetIconColor(Theme.White);
    }
}
