/*
 * Holds the methods of GreenHouse, a ContructableAreaBase that can contain plants. Most bodies
 * consist of the NOT_BUILT_YET marker, with false or zero where a result is due. The methods for
 * position, visibility, entering and leaving then go on to the base with the same arguments, so in
 * these the greenhouse behaves as its base does. The plants are asked for through containers that
 * the caller supplies.
 */
#include "Game/MapObject/Plants/GreenHouse.h"

#include "Engine/Platform/NotBuiltYet.h"

// Only the record reaches the base; the second argument has no name and isn't used.
GreenHouse::GreenHouse(AreaData* record, int) : ContructableAreaBase(record)
{
    NOT_BUILT_YET;
}

GreenHouse::~GreenHouse() = default;

// False for each object, so nothing is accepted. checkIfInsideGreenHouse is a separate question
// and doesn't consult this one.
bool GreenHouse::canBeContain(AreaBase*) const
{
    NOT_BUILT_YET;
    return false;
}

bool GreenHouse::checkIfInsideGreenHouse(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

// The result would go into the caller's vector, which is left as it came. Pass an empty one, or
// its old contents will be taken for plants of this house.
void GreenHouse::getContainerPlants(std::vector<Plant*>&)
{
    NOT_BUILT_YET;
}

// Unlike the vector above, a set of pointers holds each object once and orders them by pointer
// value, so its order says nothing about the order on the map.
void GreenHouse::getPlantInGreenHouse(std::set<AreaBase*>&)
{
    NOT_BUILT_YET;
}

// Zero is returned for each object, so it can't be used to tell two objects apart or to sort them.
int GreenHouse::getBoundryValue(AreaBase*) const
{
    NOT_BUILT_YET;
    return 0;
}

bool GreenHouse::checkForBoundriesCollision(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

void GreenHouse::addPlant(Plant*)
{
    NOT_BUILT_YET;
}

void GreenHouse::reOrderGreenHouseObjects()
{
    NOT_BUILT_YET;
}

void GreenHouse::reorderAreaBase(AreaBase*)
{
    NOT_BUILT_YET;
}

void GreenHouse::adjustBackToFrontParent()
{
    NOT_BUILT_YET;
}

void GreenHouse::removeBackSprite()
{
    NOT_BUILT_YET;
}

void GreenHouse::openCover()
{
    NOT_BUILT_YET;
}

void GreenHouse::handlePriorityTouchEvent(engine::Touch*)
{
    NOT_BUILT_YET;
}

void GreenHouse::clearMoveCache(bool)
{
    NOT_BUILT_YET;
}

// False even when no plant is held, so don't take it as proof that a plant is in the way.
bool GreenHouse::isCachePlantsAllAvailable()
{
    NOT_BUILT_YET;
    return false;
}

void GreenHouse::checkForCompleteBuilding()
{
    NOT_BUILT_YET;
}

// The base call is what moves the house. Without it, the override would swallow each change of
// position.
void GreenHouse::setPosition(const engine::Point& position)
{
    NOT_BUILT_YET;
    ContructableAreaBase::setPosition(position);
}

// Passes the flag on unchanged; without the base call the house could be neither hidden nor shown.
void GreenHouse::setVisible(bool visible)
{
    NOT_BUILT_YET;
    ContructableAreaBase::setVisible(visible);
}

void GreenHouse::onEnter()
{
    NOT_BUILT_YET;
    ContructableAreaBase::onEnter();
}

// Pairs with onEnter, which also reaches the base. Dropping one of the two calls would leave the
// base entered but not left, or the reverse.
void GreenHouse::onExit()
{
    NOT_BUILT_YET;
    ContructableAreaBase::onExit();
}

void GreenHouse::setObjectHighlight(bool)
{
    NOT_BUILT_YET;
}

void GreenHouse::rotateObject()
{
    NOT_BUILT_YET;
}

void GreenHouse::removeFromMapArea()
{
    NOT_BUILT_YET;
}

bool GreenHouse::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void GreenHouse::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void GreenHouse::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// Zero whatever the argument, and useMaterial doesn't check it, so the caller has to.
int GreenHouse::canUseMaterial(int)
{
    NOT_BUILT_YET;
    return 0;
}

void GreenHouse::useMaterial(int, int)
{
    NOT_BUILT_YET;
}

void GreenHouse::assembleIncompleteUI()
{
    NOT_BUILT_YET;
}

void GreenHouse::beginMove()
{
    NOT_BUILT_YET;
}

void GreenHouse::endMove()
{
    NOT_BUILT_YET;
}

void GreenHouse::setFlatMode(bool)
{
    NOT_BUILT_YET;
}

void GreenHouse::showActivityBubble(bool)
{
    NOT_BUILT_YET;
}

void GreenHouse::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}
