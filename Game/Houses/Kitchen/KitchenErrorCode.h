#pragma once

#include <string>

/// Why a dish cannot be cooked or an item not bought. Scripts know all but the last.
enum KitchenErrorCode : int
{
    kKitchenSuccess = 0,
    kKitchenErrorFarmLevel = 1,
    kKitchenErrorNoUtensil = 2,
    kKitchenErrorInsufficientPower = 3,
    kKitchenErrorInsufficientTC = 4,
    kKitchenErrorInsufficientCoins = 5,
    kKitchenErrorNoMaterial = 6,
    kKitchenErrorInsufficientRC = 7
};

/// Tells the player why cooking or buying failed. The name may be null where no utensil is missing.
std::string getKitchenErrorString(KitchenErrorCode code, const char* utensilName, int unlockLevel);
