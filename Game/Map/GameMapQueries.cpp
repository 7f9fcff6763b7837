/*
 * Answers questions about what stands on the map and what could be bought or placed. Object
 * look-ups give null, counts give 0 and permission checks give false. No argument is read, so the
 * answers are the same for every item.
 */
#include "Game/Map/GameMap.h"

#include "Engine/Platform/NotBuiltYet.h"

// Three strings of the same type follow one another, so swapping two of them still compiles. Check
// their order against the declaration.
AreaBase* GameMap::getClosestAreaBase(const MapPosition&, const std::string&, const std::string&, const std::string&,
                                      bool, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* GameMap::getClosestTree(AreaBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* GameMap::getObjectAtPosition(const MapPosition&)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Two ints of the same type, where a swapped pair would go unnoticed by the compiler.
AreaBase* GameMap::getSpecifiedIndexObjects(int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* GameMap::getMapObjFromMapIndex(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* GameMap::getPlantFromMapPosition(int, int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* GameMap::getMapObjByTag(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Fills in the caller's set rather than returning one. The set isn't cleared, so start with an
// empty one.
void GameMap::getAllPondsSet(std::set<Pond*>&)
{
    NOT_BUILT_YET;
}

bool GameMap::doesHaveWaterBaseAtPoint(const MapPosition&)
{
    NOT_BUILT_YET;
    return false;
}

bool GameMap::shouldShowWaterAnimation()
{
    NOT_BUILT_YET;
    return false;
}

int GameMap::getInstancesCount(StoreData*)
{
    NOT_BUILT_YET;
    return 0;
}

// A refusal here gives no reason: false is all the caller learns.
bool GameMap::canBuyItem(StoreData*)
{
    NOT_BUILT_YET;
    return false;
}

bool GameMap::canPutItem(int)
{
    NOT_BUILT_YET;
    return false;
}

bool GameMap::canPutAnotherShopItem(StoreData*)
{
    NOT_BUILT_YET;
    return false;
}

// Returns an int where canPutItem returns a bool. In a condition the 0 counts as false, but
// comparing it with true or false hides other values.
int GameMap::canPutPond(StoreData*)
{
    NOT_BUILT_YET;
    return 0;
}

int GameMap::canPutAnimal(StoreData*)
{
    NOT_BUILT_YET;
    return 0;
}

// 0 for any argument, so a caller that treats the number as free space finds none.
int GameMap::checkAllCoopsForSpace(int)
{
    NOT_BUILT_YET;
    return 0;
}

bool GameMap::hasEmptyPlot(StoreData*)
{
    NOT_BUILT_YET;
    return false;
}

// Takes a C string, and the count is 0 for any name, in step with getKettle, which finds no
// object.
int GameMap::totalKettleUsesLeftCount(const char*)
{
    NOT_BUILT_YET;
    return 0;
}

AreaBase* GameMap::getFertilizer(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Null for any name, as getFertilizer is. Test it before use.
AreaBase* GameMap::getKettle(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}
