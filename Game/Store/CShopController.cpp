#include "Game/Store/CShopController.h"

#include "Engine/Platform/NotBuiltYet.h"

void CShopController::setIAPCurrencyAndPrice(const std::string&)
{
    NOT_BUILT_YET;
}

void CShopController::updateShopDict(bool)
{
    NOT_BUILT_YET;
}
