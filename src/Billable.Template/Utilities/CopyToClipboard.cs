using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Templates.Utilities;

/// <summary>Copies a label's text, for a button to call.</summary>
public sealed class CopyToClipboard(Label textLabel) : Component
{
    [Inject]
    private readonly Application _application = null!;

    public void Copy() => _application.CopyToClipboard(textLabel.PlainText);
}
