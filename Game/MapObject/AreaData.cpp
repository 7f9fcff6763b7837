#include "Game/MapObject/AreaData.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/MapObject/UpgradeMaterials.h"

AreaData::~AreaData() = default;

AreaData::AreaData(StoreData*)
    : obtained_materials(engine::Dictionary::create()), current_obtained_materials(engine::Dictionary::create())
{
    NOT_BUILT_YET;
}

void AreaData::setType(const std::string&)
{
    NOT_BUILT_YET;
}

std::string AreaData::getName() const
{
    NOT_BUILT_YET;
    return {};
}

int AreaData::getSellPrice() const
{
    NOT_BUILT_YET;
    return 0;
}

int AreaData::getSpeedUpCount() const
{
    NOT_BUILT_YET;
    return 0;
}

void AreaData::changeID(int)
{
    NOT_BUILT_YET;
}

void AreaData::changeStoreData(StoreData*)
{
    NOT_BUILT_YET;
}

AreaType AreaData::determainType(const char*)
{
    NOT_BUILT_YET;
    return {};
}

int AreaData::getObjectId() const
{
    NOT_BUILT_YET;
    return 0;
}

void AreaData::setObjectId(int)
{
    NOT_BUILT_YET;
}

int AreaData::getSizeX() const
{
    NOT_BUILT_YET;
    return 0;
}

void AreaData::setSizeX(int)
{
    NOT_BUILT_YET;
}

int AreaData::getSizeY() const
{
    NOT_BUILT_YET;
    return 0;
}

void AreaData::setSizeY(int)
{
    NOT_BUILT_YET;
}

int AreaData::getPosX() const
{
    NOT_BUILT_YET;
    return 0;
}

void AreaData::setPosX(int)
{
    NOT_BUILT_YET;
}

int AreaData::getPosY() const
{
    NOT_BUILT_YET;
    return 0;
}

void AreaData::setPosY(int)
{
    NOT_BUILT_YET;
}

int AreaData::getCharmPoint() const
{
    NOT_BUILT_YET;
    return 0;
}

int AreaData::getRemainingCount() const
{
    NOT_BUILT_YET;
    return 0;
}

int AreaData::getCollectInTime() const
{
    NOT_BUILT_YET;
    return 0;
}

int AreaData::getCalculatedCollectIn() const
{
    NOT_BUILT_YET;
    return 0;
}

engine::Dictionary* AreaData::getcollectIns() const
{
    NOT_BUILT_YET;
    return nullptr;
}

float AreaData::getPriceSavePercent() const
{
    NOT_BUILT_YET;
    return 0;
}

bool AreaData::isUpgradable() const
{
    NOT_BUILT_YET;
    return false;
}

int AreaData::getMaxUpgradeLevel()
{
    NOT_BUILT_YET;
    return 0;
}

int AreaData::getMoveTobarFactor()
{
    NOT_BUILT_YET;
    return 0;
}

void AreaData::syncCurrRequiredMaterials()
{
    NOT_BUILT_YET;
}

void AreaData::setCurrRequiredMaterialsAsLevel(int)
{
    NOT_BUILT_YET;
}

int AreaData::getMaterialConsumeCount(int)
{
    NOT_BUILT_YET;
    return 0;
}

void AreaData::addProduceCount(int, int)
{
    NOT_BUILT_YET;
}

void AreaData::moveToBarn(const char*, int)
{
    NOT_BUILT_YET;
}

bool AreaData::canConsumeProduct(const char*)
{
    NOT_BUILT_YET;
    return false;
}

void AreaData::consumeProduct(const char*)
{
    NOT_BUILT_YET;
}

void AreaData::updateStartTimeAfterOutofWarehouse()
{
    NOT_BUILT_YET;
}

AreaData* createAreaData(StoreData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

int calculateOpCostForColletable(int)
{
    NOT_BUILT_YET;
    return 0;
}
