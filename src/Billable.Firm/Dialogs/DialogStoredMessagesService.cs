using System.Diagnostics.CodeAnalysis;

namespace Billable.Firm.Dialogs;

/// <summary>Texts kept under a name, to be put into a line's placeholder.</summary>
public interface IDialogStoredMessagesService
{
    bool TryGetMessage(string variable, [NotNullWhen(true)] out string? message);

    /// <summary>False when the name is taken; its text then stays.</summary>
    bool TryAddMessage(string variable, string message);
}

/// <inheritdoc/>
public sealed class DialogStoredMessagesService : IDialogStoredMessagesService
{
    private readonly Dictionary<string, string> _storedMessages = [];

    public bool TryGetMessage(string variable, [NotNullWhen(true)] out string? message) =>
        _storedMessages.TryGetValue(variable, out message);

    public bool TryAddMessage(string variable, string message) => _storedMessages.TryAdd(variable, message);
}
