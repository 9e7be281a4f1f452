using Billable.Framework.GameData.Offers;

namespace Billable.Firm.LiveOps.Shop;

/// <summary>The platform's store, which prices packs and takes payment for them.</summary>
public interface IStore
{
    /// <summary>What the player should know about paying here. It is shown wherever packs are offered.</summary>
    string Notice { get; }

    void LoadProducts(IEnumerable<InAppStaticModel> packs, Action<IEnumerable<NativeInApp>> onLoaded);

    /// <summary>Asks the player to pay, and hands over the receipt if they do.</summary>
    void Buy(NativeInApp product, Action<string> onPaid);
}
