#include "Game/Common/GlobalData.h"

#include "Engine/Platform/NotBuiltYet.h"

void GlobalData::addGold(int)
{
    NOT_BUILT_YET;
}

bool GlobalData::deductGold(int)
{
    NOT_BUILT_YET;
    return false;
}

void GlobalData::addMoney(int)
{
    NOT_BUILT_YET;
}

bool GlobalData::deductMoney(int, bool)
{
    NOT_BUILT_YET;
    return false;
}

void GlobalData::addVPByConsumption(int)
{
    NOT_BUILT_YET;
}

void GlobalData::addVPByCharge(float)
{
    NOT_BUILT_YET;
}

void GlobalData::addTradeCurrency(int)
{
    NOT_BUILT_YET;
}

bool GlobalData::tryDeductTradeCurrency(int)
{
    NOT_BUILT_YET;
    return false;
}

void GlobalData::addOP(int)
{
    NOT_BUILT_YET;
}

bool GlobalData::tryDeductOP(int)
{
    NOT_BUILT_YET;
    return false;
}

void GlobalData::addGas(int)
{
    NOT_BUILT_YET;
}

void GlobalData::deductGas(int)
{
    NOT_BUILT_YET;
}

bool GlobalData::tryDeductGas(int)
{
    NOT_BUILT_YET;
    return false;
}

void GlobalData::addFluid(int)
{
    NOT_BUILT_YET;
}

void GlobalData::deductFluid(int)
{
    NOT_BUILT_YET;
}

void GlobalData::changeFertilizer(bool, int)
{
    NOT_BUILT_YET;
}

void GlobalData::deductFertilizer(bool, int)
{
    NOT_BUILT_YET;
}

bool GlobalData::tryDeductFertilizer(bool, int)
{
    NOT_BUILT_YET;
    return false;
}

bool GlobalData::isFertFree() const
{
    NOT_BUILT_YET;
    return false;
}

void GlobalData::changeKettle(bool, int)
{
    NOT_BUILT_YET;
}

bool GlobalData::tryDeductKettle(bool, int)
{
    NOT_BUILT_YET;
    return false;
}

void GlobalData::changeSaw(bool, int)
{
    NOT_BUILT_YET;
}

bool GlobalData::tryDeductSaw(bool, int)
{
    NOT_BUILT_YET;
    return false;
}

bool GlobalData::addFarmAides(int, int)
{
    NOT_BUILT_YET;
    return false;
}

void GlobalData::addDevPoint(int)
{
    NOT_BUILT_YET;
}

void GlobalData::addResortPoint(int)
{
    NOT_BUILT_YET;
}

void GlobalData::addExperience(int)
{
    NOT_BUILT_YET;
}

void GlobalData::addLevel(int)
{
    NOT_BUILT_YET;
}

int GlobalData::getExpMilstoneByIndex(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int GlobalData::getTokenID(const char*)
{
    NOT_BUILT_YET;
    return 0;
}

std::string GlobalData::getTokenTypeStr(int)
{
    NOT_BUILT_YET;
    return {};
}

int GlobalData::getTokenData(int) const
{
    NOT_BUILT_YET;
    return 0;
}

void GlobalData::addTokenData(int, int)
{
    NOT_BUILT_YET;
}

int GlobalData::changeTokenData(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

bool GlobalData::tryDeductToken(int, int)
{
    NOT_BUILT_YET;
    return false;
}

int GlobalData::addKitchenPower(int, int64_t, bool)
{
    NOT_BUILT_YET;
    return 0;
}

int GlobalData::deductKitchenPower(int)
{
    NOT_BUILT_YET;
    return 0;
}

bool GlobalData::tryDeductKitchenPower(int)
{
    NOT_BUILT_YET;
    return false;
}

int GlobalData::addUtensilToKitchen(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

bool GlobalData::canPerformPurchaseAction(int) const
{
    NOT_BUILT_YET;
    return false;
}

bool GlobalData::canPerformPurchaseAction(StoreData*, int&, USER_PROPERTY_TYPE&, float) const
{
    NOT_BUILT_YET;
    return false;
}

const char* GlobalData::performAndGetStringForPurchaseAction(StoreData*, float)
{
    NOT_BUILT_YET;
    return "";
}

const char* GlobalData::performAndGetStringForSellAction(StoreData*)
{
    NOT_BUILT_YET;
    return "";
}

std::string GlobalData::getPurchaseCurrencyString(StoreData*) const
{
    NOT_BUILT_YET;
    return {};
}

int GlobalData::getCurrentCurrencyPrice(StoreData*) const
{
    NOT_BUILT_YET;
    return 0;
}

bool GlobalData::getCurrentCurrencyIsCoins(StoreData*) const
{
    NOT_BUILT_YET;
    return false;
}
