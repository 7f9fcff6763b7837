#pragma once

/// What the player has a number of. Every counter on the screen shows one of them.
enum USER_PROPERTY_TYPE : int
{
    kPropertyInvaild = -1,
    kPropertyCoins = 0,
    kPropertyRc = 1, ///< premium currency
    kPropertyNorFerti = 2,
    kPropertySupFerti = 3,
    kPropertyNorKett = 4,
    kPropertySupKett = 5,
    kPropertyGreenToken = 6,
    kPropertyYellowToken = 7,
    kPropertyBlueToken = 8,
    kPropertyPurpleToken = 9,
    kPropertyRedToken = 10,
    kPropertyFestivalToken = 11,
    kPropertyOp = 12,
    kPropertyPower = 13,
    kPropertyGas = 14,
    kPropertyNorSaw = 15,
    kPropertySupSaw = 16,
    kPropertyCleanDeco = 17, ///< decorations to clean
    kPropertyKitchenVisit = 18,
    kPropertyFriendTree = 19,
    kPropertyExperience = 20,
    kPropertyFishingChance = 21,
    kPropertyCharmPoint = 22,
    kPropertyDpPoint = 23, ///< development points
    kPropertyLuckyWheelToken = 24,
    kPropertyFluid = 25,
    kPropertyBuddyExp = 26,
    kPropertyBuddyFertilize = 27,
    kPropertyBuddyCleanDeco = 28,
    kPropertyBuddyFluid = 29,
    kPropertyEssence = 30,
    kPropertyCruisersToken = 31,
    kPropertyTradeCurrency = 32, ///< trade currency
    kPropertyLandscape = 33,
    kPropertyFishCoin = 34,
    kPropertyCleanTicket = 35,
    kPropertyResortPoint = 36,
};

/// "rc", "coins" or "tc"; kPropertyInvaild for anything else.
USER_PROPERTY_TYPE getUserPropertyTypeByKey(const char* key);
