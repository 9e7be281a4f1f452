/*
 * Collects operations by reflection once, when the menu is created, and draws them in collapsible
 * groups, one for each type. A click creates an instance of the type from the main scene's
 * injector and invokes the method on it, passing the shared argument field if the method takes a
 * parameter. Unless there is a main scene whose GameSystem is playing, only a notice is drawn.
 */
using System.Globalization;
using System.Reflection;
using Billable.DevTools.Shortcuts;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.Boot;

namespace Billable.DevTools.Editor;

/// <summary>A button for every public operation of every <see cref="IShortcuts"/> that takes nothing, or one text or number.</summary>
public sealed class ShortcutsGameEditorMenu(SceneLoader scenes) : IGameEditorMenu
{
    /// <summary>
    /// Inherited methods are left out, and the return type must be void or bool. A void method with
    /// one int qualifies; one with a float or with two ints does not.
    /// </summary>
    private readonly IGrouping<Type, MethodInfo>[] _operations =
    [
        .. from type in typeof(IShortcuts).Assembly.GetTypes()
        where type.IsClass && type.IsAssignableTo(typeof(IShortcuts))
        orderby type.Name
        from method in type.GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
        where method.ReturnType == typeof(void) || method.ReturnType == typeof(bool)
        where method.GetParameters() is [] || (method.GetParameters() is [{ ParameterType: var kind }] && IsTypable(kind))
        group method by type,
    ];

    /// <summary>
    /// One type for the whole menu, not a flag for each group, so at most one group stays open.
    /// </summary>
    private Type? _openGroup;
    private string _argument = "";

    public string Name => "Shortcuts";

    public void DrawEditor(GameEditorUI ui)
    {
        if (scenes.Main?.Node.Injector is not { } game || game.ResolveOptional<GameSystem>() is not { IsPlaying: true })
        {
            ui.Text("The firm is not being played.");
            return;
        }

        _argument = ui.TextField("Argument", _argument);
        foreach (var group in _operations)
        {
            var wasOpen = _openGroup == group.Key;
            var isOpen = ui.StartCollapse(group.Key.Name, wasOpen);
            // Only a change is stored. Writing on every pass would let a closed group later in the
            // loop erase the open one.
            if (isOpen != wasOpen)
                _openGroup = isOpen ? group.Key : null;
            if (isOpen)
                DrawOperations(ui, group, game);
            ui.EndCollapse();
        }
    }

    private static bool IsTypable(Type kind) => kind == typeof(string) || kind == typeof(int);

    private void DrawOperations(GameEditorUI ui, IGrouping<Type, MethodInfo> group, Injector game)
    {
        foreach (var method in group)
        {
            // SingleOrDefault cannot throw here, since the query admitted at most one parameter.
            var parameter = method.GetParameters().SingleOrDefault();
            if (!ui.Button(parameter is null ? method.Name : $"{method.Name}({parameter.Name})"))
                continue;

            // Made for each use, so that none keeps a room across travel.
            if (parameter is null || parameter.ParameterType == typeof(string))
                method.Invoke(game.Create(group.Key), parameter is null ? [] : [_argument]);
            else if (int.TryParse(_argument, CultureInfo.InvariantCulture, out var number))
                method.Invoke(game.Create(group.Key), [number]);
        }
    }
}
