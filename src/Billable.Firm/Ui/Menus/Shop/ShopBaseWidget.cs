/*
 * Gives the shop's widgets a common base with the services they share and a Refresh that each must
 * supply. The services are injected after construction, so constructors and field initialisers of
 * derived widgets can't use them yet.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Ui.Menus.Managers;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>Where something was offered, for analytics.</summary>
public enum eInAppMetricContext
{
    NONE,
    SHOP,
    POPUP,
}

/// <summary>Anything that a section of the shop holds.</summary>
public abstract class ShopBaseWidget : BaseWidget
{
    /// <summary>
    /// Can be set only while the widget is being created; one built for a popup has to say so
    /// there, or its events count as the shop's.
    /// </summary>
    public eInAppMetricContext ContextForMetrics { get; init; } = eInAppMetricContext.SHOP;

    [Inject]
    protected ZodUISystem UISystem { get; } = null!;

    [Inject]
    protected UIShopAdapter Shop { get; } = null!;

    [Inject]
    protected UIManagersAdapter Managers { get; } = null!;

    [Inject]
    protected IAnalyticsProvider Analytics { get; } = null!;

    [Inject]
    protected Localizer Texts { get; } = null!;

    public abstract void Refresh();
}
