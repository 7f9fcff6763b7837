/*
 * Creation, lookup and position queries of the map editor layer, whose methods are spread over
 * several source files by task. Apart from the defaulted destructor, the bodies here run the
 * NOT_BUILT_YET marker. Lookups then give null, checks give false and the object count is 0.
 * Arguments passed by reference come back unchanged.
 */
#include "Game/Map/Editor/GameMapEditLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Map/MapPosition.h"

GameMapEditLayer* GameMapEditLayer::create(bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

GameMapEditLayer::GameMapEditLayer()
{
    NOT_BUILT_YET;
}

GameMapEditLayer::~GameMapEditLayer() = default;

// False is the usual sign to a create() function that the layer isn't usable. The create() above
// doesn't call it and yields null itself.
bool GameMapEditLayer::init(bool)
{
    NOT_BUILT_YET;
    return false;
}

// The map isn't kept, so its lifetime doesn't depend on this call.
void GameMapEditLayer::setDelegate(GameMap*)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::resetGameMap()
{
    NOT_BUILT_YET;
}

bool GameMapEditLayer::isInCurrentMirror()
{
    NOT_BUILT_YET;
    return false;
}

void GameMapEditLayer::removeAreaBaseFromBkMaps(AreaBase*)
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::removeArea(AreaBase*)
{
    NOT_BUILT_YET;
}

// A pointer to the map of saved positions, so null is a possible answer and not the same as an
// empty map. Check it before iterating.
std::map<AreaBase*, AreaBasePostion>* GameMapEditLayer::getAllAreaBasePositionBkPointer()
{
    NOT_BUILT_YET;
    return nullptr;
}

// The four limits keep the values they had before the call, so initialise them first.
void GameMapEditLayer::getMapAreaEdgeLimit(int&, int&, int&, int&, MapAreaBase*)
{
    NOT_BUILT_YET;
}

bool GameMapEditLayer::isAreaBaseOverPosition(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

bool GameMapEditLayer::changeMapAreaBaseIfNeed(MapAreaBase*, AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

// Both numbers are in-out and come back as they went in: 3 and 7 stay 3 and 7.
void GameMapEditLayer::standardMapPositionNumber(int&, int&, AreaBase*)
{
    NOT_BUILT_YET;
}

// Returned by value, so the full MapPosition type has to be included here.
MapPosition GameMapEditLayer::getScreenMapPosition()
{
    NOT_BUILT_YET;
    return {};
}

MapAreaBase* GameMapEditLayer::getMapAreaBase(int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// This overload and the one for an AreaBase both accept a null pointer, so a bare nullptr is
// ambiguous and doesn't compile. Pass a typed pointer.
MapAreaBase* GameMapEditLayer::getMapAreaBase(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

MapAreaBase* GameMapEditLayer::getMapAreaBase(AreaBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}

int GameMapEditLayer::getGroundObjsNumber()
{
    NOT_BUILT_YET;
    return 0;
}

AreaBase* GameMapEditLayer::getAreaBaseTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return nullptr;
}

Tree* GameMapEditLayer::getTouchedTrees(engine::Touch*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* GameMapEditLayer::getAreaBaseOnPond(Pond*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The set is left as passed, so ponds gathered by earlier calls stay in it.
void GameMapEditLayer::getPondsUnderWaterAnimal(AreaBase*, std::set<AreaBase*>&)
{
    NOT_BUILT_YET;
}

bool GameMapEditLayer::isInGreenHouse(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

void GameMapEditLayer::showCannotMoveInNpcMode()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::refreshMapCharmPoint()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::updateAreaBaseOutline()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::resetAreaDatas()
{
    NOT_BUILT_YET;
}
