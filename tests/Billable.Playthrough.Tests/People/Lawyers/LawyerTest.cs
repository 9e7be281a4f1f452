/*
 * Gives the lawyer tests short ways to reach the hiring systems, tune globals, cut off the server
 * and drive the screen, with waits built in so that tests need not time the menus.
 */
using Billable.Engine.Ui.Inspection;
using Billable.Engine.Web;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.People.Lawyers;

/// <summary>A firm whose globals can be tuned and whose server can be cut off.</summary>
public abstract class LawyerTest : FirmTest
{
    protected const string Office = "OFFICEROOM_TRAFFIC_01";

    protected LawyersSystem Lawyers => Get<LawyersSystem>();

    protected LawyerDraftSystem Draft => Get<LawyerDraftSystem>();

    /// <summary>
    /// Fails the test unless exactly one lawyer is hired.
    /// </summary>
    protected LawyerController OnlyLawyer => Assert.Single(Lawyers.HiredLawyers.Values);

    /// <summary>
    /// Topmost menu first.
    /// </summary>
    protected string[] OpenMenus => [.. Firm.Ui.MenusStack.Select(menu => menu.Node.Name)];

    protected void Tune(string id, float value) => Firm.Tune(id, value);

    /// <summary>
    /// Each call replaces the rule before it, so CutOff(null) restores the connection. A null
    /// answer leaves the request to its usual course.
    /// </summary>
    protected void CutOff(string? command) =>
        Game.Wire.Answer = url => command is not null && url.Contains(command) ? WebReply.Unreachable("refused") : null;

    protected void Tap(params string[] names)
    {
        foreach (var name in names)
        {
            // Waits until the control can be located, and fails under its name after ten seconds.
            Firm.PlayUntil(() => UiProbe.TryLocate(Game.Stage, name, out _, out _), limitSeconds: 10, what: name);
            Game.Tap(name);
            Firm.Play(1);
        }
    }

    protected void Expect(string text) => Firm.PlayUntil(() => Game.Shows(text), limitSeconds: 30, what: text);

    protected int Shown(string text) => UiProbe.Texts(Game.Stage).Count(shown => shown == text);
}
