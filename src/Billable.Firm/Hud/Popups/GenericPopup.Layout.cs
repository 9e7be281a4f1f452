/*
 * Builds a notice with a title, an icon beside its message and a single confirm button, whose
 * texts are all left to be set later.
 */
using Billable.Firm.Hud.Kit;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Hud.Popups;

public sealed partial class GenericPopup
{
    protected override void BuildLayout() => Popup(this,
        Header(null, TitleLabel = Title()),
        Row(IconImage = Icon("icon_notice", IconSize.Huge), MessageLabel = Body().Flex()).Gap(Space.Wide).Padded(Space.Tight),
        ConfirmButton = Button("GenericPopup_Confirm", Theme.Confirm, ConfirmButtonLabel = ButtonText()).Width(Widths.Button));
}
