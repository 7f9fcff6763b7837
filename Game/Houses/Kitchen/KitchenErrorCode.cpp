#include "Game/Houses/Kitchen/KitchenErrorCode.h"

#include "Engine/Script/ScriptClass.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Game/Session/Application/GameApplication.h"

std::string getKitchenErrorString(KitchenErrorCode code, const char* utensilName, int unlockLevel)
{
    const Zentik::CLocalizationManager& texts = *getApp()->getLocalizationManager();
    switch (code)
    {
    case kKitchenSuccess:
        break;
    case kKitchenErrorFarmLevel:
        return texts.getStringWithInt("kitchen_error_low_level", unlockLevel);
    case kKitchenErrorNoUtensil:
        return texts.getStringWithString("kitchen_error_no_utensil", utensilName ? utensilName : "");
    case kKitchenErrorInsufficientPower:
        return texts.getString("kitchen_error_not_enough_power");
    case kKitchenErrorInsufficientTC:
        return texts.getString("not_enough_tc");
    case kKitchenErrorInsufficientCoins:
        return texts.getString("NOT_ENOUGH_COINS");
    case kKitchenErrorNoMaterial:
        return texts.getString("kitchen_error_no_material");
    case kKitchenErrorInsufficientRC:
        return texts.getString("not_enough_rc");
    }
    return "";
}

static const auto binding = engine::ScriptGlobals("Game")
                                .constant("kKitchenSuccess", kKitchenSuccess)
                                .constant("kKitchenErrorFarmLevel", kKitchenErrorFarmLevel)
                                .constant("kKitchenErrorNoUtensil", kKitchenErrorNoUtensil)
                                .constant("kKitchenErrorInsufficientPower", kKitchenErrorInsufficientPower)
                                .constant("kKitchenErrorInsufficientTC", kKitchenErrorInsufficientTC)
                                .constant("kKitchenErrorInsufficientCoins", kKitchenErrorInsufficientCoins)
                                .constant("kKitchenErrorNoMaterial", kKitchenErrorNoMaterial)
                                .function("getKitchenErrorString", &getKitchenErrorString);
