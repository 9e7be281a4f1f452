using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers.Attributes;

namespace Billable.Firm.Ui.Menus.Lawyers.Attributes;

/// <summary>An attribute as the menus show it. Its title is its design id, which is also the key of its name.</summary>
public sealed record UIAttributeModel(Sprite Icon, string Title, float Value, eRarity Rarity, string? Stat);
