using Billable.Firm.Data.Design;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.Ui.Menus.Lawyers.Gacha;

namespace Billable.Simulation;

/// <summary>Sets lawyers up for shots and tests.</summary>
public static class LawyerDriver
{
    extension(FirmDriver firm)
    {
        /// <summary>Gives a lawyer exactly these attributes, by their design ids.</summary>
        public LawyerController Endow(LawyerController lawyer, params string[] attributeIds)
        {
            var design = firm.Get<RuvAdevOzorudOvezo>();
            var generator = firm.Get<IAttributeGenerator>();
            lawyer.LawyerModel.AssignAttributes(attributeIds.Select(id => generator.GenerateAttribute(design.GetAttribute(id)!)));
            return lawyer;
        }

        /// <summary>Launches a real spin as the shop would, and waits for its result or its error to be on screen.</summary>
        public void Spin(string spinId, bool forFree = false)
        {
            var spins = firm.Get<UIGachaSpinAdapter>();
            var spin =
                spins.GetSpinStaticModel(spinId) ?? throw new ArgumentException($"There is no spin '{spinId}'.", nameof(spinId));
            if (forFree)
                spins.FreeVideoSpin(spin);
            else
                spins.PurchaseSpin(spin, spin.Amount);
            firm.PlayUntil(() => firm.Ui.LawyerGachaMenuController.IsVisible || firm.Ui.GenericPopupController.IsVisible);
        }
    }
}
