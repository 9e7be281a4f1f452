/*
 * Builds the node tree that holds the splash, the start-up popups and the trouble notices.
 * BootSequence adds it to the stage's root, outside any scene, so a change of scene leaves it
 * standing.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Popups;
using Billable.Framework.Services.Consent;
using Billable.Framework.Ui;
using Billable.Framework.Ui.StartUp;

namespace Billable.Firm.Boot;

/// <summary>The splash and the popups that may stop a start, above everything that a scene draws.</summary>
internal static class StartUpScreens
{
    /// <summary>
    /// Gives 30,000 for the splash, 30,100 for popups and 30,200 for notices, so each covers the
    /// one before.
    /// </summary>
    private const int SplashOrder = 30_000;
    private const int PopupOrder = SplashOrder + 100;
    private const int NoticeOrder = PopupOrder + 100;

    public static Node Build(SplashScreen splash, ConsentErrorPopup consentPopup)
    {
        var root = new Node("StartUp");
        root.Add<Canvas>();
        root.Add<CanvasScaler>();
        Add(splash, SplashOrder);
        Add(consentPopup, PopupOrder);
        root.Add(new LoginErrorPresenter(Add(new ZodNewVersionPopup(), PopupOrder), Add(new ZodLoginErrorPopup(), PopupOrder)));

        var notice = root.AddChild("Notices");
        notice.Add(new Canvas { SortingOrder = NoticeOrder });
        notice.Add<TroubleNotice>();
        return root;

        // The node starts inactive, so a menu is hidden until something shows it. Returning the
        // menu lets the presenter above receive popups that are already in the tree.
        T Add<T>(T menu, int order)
            where T : Menu
        {
            var node = root.AddChild(new Node(menu.GetType().Name) { Active = false });
            node.Add(new Canvas { SortingOrder = order });
            return node.Add(menu);
        }
    }
}
