/*
 * Temporary-area side of the map editor layer. The bodies hold only the NOT_BUILT_YET marker,
 * followed by an empty or negative value where a result is due. Queries that hand back lists do so
 * through a vector the caller owns, and here that vector keeps whatever it held before the call.
 */
#include "Game/Map/Editor/GameMapEditLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameMapEditLayer::moveSelectToTempArea(bool)
{
    NOT_BUILT_YET;
}

// The set is const, so objects can't be added to or removed from it here, though the objects its
// pointers lead to aren't const.
void GameMapEditLayer::addToTempArea(const std::set<AreaBase*>&, bool)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::addTempAreaWhenInit(const std::set<AreaBase*>&, bool, bool)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::moveAllMapAreaBaseToTemp()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::addToAreaBaseTempory(AreaBase*)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::removeAreaBaseTempory(AreaBase*)
{
    NOT_BUILT_YET;
}

// If MapEditCategory is an enum, empty braces give its value 0, whether or not an enumerator has
// that number.
MapEditCategory GameMapEditLayer::getMapAreaBaseType(int)
{
    NOT_BUILT_YET;
    return {};
}

void GameMapEditLayer::getTemporaryAreaBases(std::vector<AreaData*>&, int)
{
    NOT_BUILT_YET;
}

// Null is the result for any index, in step with isAvailFloatingAreaBase answering false. Check
// the pointer before using it.
AreaBase* GameMapEditLayer::getAvailFloatingAreaBase(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool GameMapEditLayer::isAvailFloatingAreaBase()
{
    NOT_BUILT_YET;
    return false;
}

// Nothing is cleared or appended, so a caller that reuses one vector for several calls still sees
// its earlier entries.
void GameMapEditLayer::getAllAvailFloatingAreaBase(int, std::vector<AreaBase*>&)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::getTemporaryObjsInOrder(std::vector<AreaBase*>&, int)
{
    NOT_BUILT_YET;
}

bool GameMapEditLayer::checkIfCanSave()
{
    NOT_BUILT_YET;
    return false;
}

void GameMapEditLayer::tryToSaveCollision()
{
    NOT_BUILT_YET;
}
