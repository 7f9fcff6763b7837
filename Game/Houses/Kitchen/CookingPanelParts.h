#pragma once

// What the layout of the cooking panel consists of, by tag.

/// Below the root.
enum CookingPanelPart : int
{
    PartMenu = 0,
    PartUtensil = 19,
    PartProductName = 23,
    PartReward = 27,
    PartMakeNode = 30,
    PartCountdown = 34,
    PartPower = 35,
    PartPowerBar = 36,
    PartCoins = 37,
    PartTC = 38,
    PartPowerIcon = 39
};

enum CookingPanelUtensil : int
{
    UtensilMenu = 0,
    UtensilName = 20,
    UtensilIcon = 21,
    UtensilOwned = 22
};

enum CookingPanelReward : int
{
    RewardSellCaption = 15,
    RewardSellValue = 16,
    RewardExperienceCaption = 17,
    RewardExperience = 18
};

/// All buttons, also those of the maker panel in front.
enum CookingPanelButton : int
{
    ButtonBack = 1,
    ButtonBuyUtensilRC = 2,
    ButtonBuyMaterial1 = 3,
    ButtonAskForMaterial1 = 4,
    ButtonCraftMaterial1 = 5,
    ButtonBuyMaterial2 = 6,
    ButtonAskForMaterial2 = 7,
    ButtonCraftMaterial2 = 8,
    ButtonMake = 9,
    ButtonBarn = 10,
    ButtonBuyUtensilCoins = 11,
    ButtonGiftBoxForMaterial1 = 12,
    ButtonGiftBoxForMaterial2 = 13,
    ButtonLike = 14,
    ButtonUnlike = 15,
    ButtonAddPower = 33
};
