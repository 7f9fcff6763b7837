#include "Game/Common/StoreData.h"

#include "Engine/Platform/NotBuiltYet.h"

StoreData::~StoreData() = default;

StoreData::StoreData(int)
{
    NOT_BUILT_YET;
}

void StoreData::mergeProperties(StoreData*)
{
    NOT_BUILT_YET;
}

bool StoreData::willIgnore(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

int StoreData::getRealId() const
{
    NOT_BUILT_YET;
    return 0;
}

int StoreData::getSceneMask() const
{
    NOT_BUILT_YET;
    return 0;
}

bool StoreData::isInLabBarn() const
{
    NOT_BUILT_YET;
    return false;
}

bool StoreData::isSkillBook() const
{
    NOT_BUILT_YET;
    return false;
}

bool StoreData::isInWaterMap() const
{
    NOT_BUILT_YET;
    return false;
}

bool StoreData::canUseInCurrentMap(bool) const
{
    NOT_BUILT_YET;
    return false;
}

bool StoreData::canSell() const
{
    NOT_BUILT_YET;
    return false;
}

bool StoreData::isBuyable() const
{
    NOT_BUILT_YET;
    return false;
}

std::string StoreData::getGooglePlayProductId()
{
    NOT_BUILT_YET;
    return {};
}

int StoreData::getExpForAnimAndMachine() const
{
    NOT_BUILT_YET;
    return 0;
}

int StoreData::getCharmPointIfhas() const
{
    NOT_BUILT_YET;
    return 0;
}

bool StoreData::willScale() const
{
    NOT_BUILT_YET;
    return false;
}

float StoreData::getScale() const
{
    NOT_BUILT_YET;
    return 0;
}

bool StoreData::isDarryHouseGarden() const
{
    NOT_BUILT_YET;
    return false;
}

bool StoreData::isDarryHouseCarpet() const
{
    NOT_BUILT_YET;
    return false;
}

int StoreData::getNeedAddOn() const
{
    NOT_BUILT_YET;
    return 0;
}

engine::Array* StoreData::get_all_rawMaterials()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* StoreData::get_all_products()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* StoreData::get_all_additionTokens()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* StoreData::getCanCollectFlowers()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* StoreData::getFlowerPriceList()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Dictionary* StoreData::getLevelDepthInfo()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Dictionary* StoreData::get_collect_ins()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Dictionary* StoreData::getUpgradeRequiredMaterials()
{
    NOT_BUILT_YET;
    return nullptr;
}

void StoreData::addRequiredMaterialsForLevel(int, engine::Object*)
{
    NOT_BUILT_YET;
}

engine::Array* StoreData::getMachineMasteryLevels()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* StoreData::getMachineMasteryProducts()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool StoreData::isMachineMasteryAvailable()
{
    NOT_BUILT_YET;
    return false;
}

void StoreData::setEventConfig(uint64_t, uint64_t, const std::string&)
{
    NOT_BUILT_YET;
}

void StoreData::setLimitConfig(int64_t, int, int, int64_t)
{
    NOT_BUILT_YET;
}

bool StoreData::getIsCombinableBase() const
{
    NOT_BUILT_YET;
    return false;
}

bool StoreData::isVariSizeCombinableBase() const
{
    NOT_BUILT_YET;
    return false;
}

bool StoreData::getIsCombinableChild() const
{
    NOT_BUILT_YET;
    return false;
}

bool StoreData::isAddQueueCombinableChild() const
{
    NOT_BUILT_YET;
    return false;
}

bool StoreData::isAddProductCombinableChild() const
{
    NOT_BUILT_YET;
    return false;
}

bool StoreData::isChangeThemeCombinableChild() const
{
    NOT_BUILT_YET;
    return false;
}

bool StoreData::isByProductCombinableChild() const
{
    NOT_BUILT_YET;
    return false;
}

bool isWoodTree(StoreData*)
{
    NOT_BUILT_YET;
    return false;
}

bool isRareSeedsPlant(StoreData*)
{
    NOT_BUILT_YET;
    return false;
}
