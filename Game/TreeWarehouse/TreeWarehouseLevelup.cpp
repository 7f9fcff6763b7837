/*
 * Holds the level-up side of TreeWarehouse, apart from its map-object side, though both belong to
 * one class. Each member runs the NOT_BUILT_YET marker and then returns false, 0, nullptr or an
 * empty string where a result is due.
 */
#include "Game/TreeWarehouse/TreeWarehouse.h"

#include "Engine/Platform/NotBuiltYet.h"

void TreeWarehouse::parseLevelUp(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void TreeWarehouse::parseLevelUp(const char*, int)
{
    NOT_BUILT_YET;
}

void TreeWarehouse::parseLevelUpData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void TreeWarehouse::destroyLevelupData()
{
    NOT_BUILT_YET;
}

// A null context is a result that callers have to expect here.
CLevelupContext* TreeWarehouse::getLevelupContext()
{
    NOT_BUILT_YET;
    return nullptr;
}

int TreeWarehouse::getCurrentLevel()
{
    NOT_BUILT_YET;
    return 0;
}

void TreeWarehouse::setCurrentLevel(int)
{
    NOT_BUILT_YET;
}

bool TreeWarehouse::canLevelUp()
{
    NOT_BUILT_YET;
    return false;
}

int TreeWarehouse::getProductCollectNum()
{
    NOT_BUILT_YET;
    return 0;
}

void TreeWarehouse::showLevelUp()
{
    NOT_BUILT_YET;
}

bool TreeWarehouse::useGiftForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool TreeWarehouse::useBarnItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool TreeWarehouse::buyItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

// This overload is separate from the one with two numbers: a call without the bool does not pass
// through here, so a change to one does not reach the other.
bool TreeWarehouse::buyItemForLevelup(int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool TreeWarehouse::levelupBySpendRC(int)
{
    NOT_BUILT_YET;
    return false;
}

void TreeWarehouse::onLevelup()
{
    NOT_BUILT_YET;
}

int TreeWarehouse::itemConsumedInLevelUp(int)
{
    NOT_BUILT_YET;
    return 0;
}

bool TreeWarehouse::checkCondReached(UpgradeCond*)
{
    NOT_BUILT_YET;
    return false;
}

std::string TreeWarehouse::getName(bool) const
{
    NOT_BUILT_YET;
    return {};
}

std::string TreeWarehouse::getLevelupTitle() const
{
    NOT_BUILT_YET;
    return {};
}

void TreeWarehouse::initLevelupData()
{
    NOT_BUILT_YET;
}
