/*
 * Gathers the clip names used by the sound constants, songs, bubbles and menus, and checks that
 * the shipped audio library finds each one.
 */
using System.Globalization;
using Billable.Engine.Audio;
using Billable.Engine.Content;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Sound;
using Billable.Firm.World.Visuals;
using Billable.Framework.Services.Audio;

namespace Billable.Firm.Tests.World;

public sealed class ZodSoundsTests
{
    [Fact]
    public void EveryClipThatTheFirmNamesHasARecipe()
    {
        // Some names have a slot for one of these words. Format leaves a name without a slot
        // unchanged, so it is merely checked five times.
        string[] rarities = ["common", "rare", "epic", "tokens", "training"];
        string[] names =
        [
            .. typeof(ZodSounds)
                .GetFields()
                .SelectMany(field =>
                    rarities.Select(rarity => string.Format(CultureInfo.InvariantCulture, (string)field.GetValue(null)!, rarity))
                ),
            .. new MusicSettings().Songs,
            .. new BubbleView().AudioClips,
            ZodMenu.APPEAR_SOUND,
            ZodMenu.DISAPPEAR_SOUND,
        ];

        Assert.All(names, name => Assert.NotNull(new AudioLibrary(ContentFolder.Shipped).Find(name)));
    }
}
