/*
 * Builds the question's title, its icon beside the message and the two answer buttons, keeping
 * each piece in a property so that the texts and clicks can be set later.
 */
using Billable.Firm.Hud.Kit;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Hud.Popups;

public sealed partial class BinaryChoicePopup
{
    protected override void BuildLayout() => Popup(this,
        Header(null, TitleLabel = Title()),
        Row(IconImage = Icon("icon_question", IconSize.Huge), MessageLabel = Body().Flex()).Gap(Space.Wide).Padded(Space.Tight),
        Split(
            RejectButton = Button("BinaryChoicePopup_Reject", Theme.Slate, RejectButtonLabel = ButtonText()),
            ConfirmButton = Button("BinaryChoicePopup_Confirm", Theme.Confirm, ConfirmButtonLabel = ButtonText())));
}
