/*
 * Holds the map-object side of TreeWarehouse: touches, bubble, butterflies, animation and the
 * trees in it. Apart from the defaulted destructor, each member runs the NOT_BUILT_YET marker,
 * then returns false or nullptr where a result is due. The members do not call one another here,
 * so no order of calls is laid down between them.
 */
#include "Game/TreeWarehouse/TreeWarehouse.h"

#include "Engine/Platform/NotBuiltYet.h"

// The record goes to the AreaBase constructor before this body runs, so the base part is already
// built from it when the marker is reached.
TreeWarehouse::TreeWarehouse(AreaData* record) : AreaBase(record)
{
    NOT_BUILT_YET;
}

TreeWarehouse::~TreeWarehouse() = default;

void TreeWarehouse::onEnter()
{
    NOT_BUILT_YET;
}

void TreeWarehouse::onExit()
{
    NOT_BUILT_YET;
}

void TreeWarehouse::setHide(bool)
{
    NOT_BUILT_YET;
}

void TreeWarehouse::addMoveSelectionPopup(bool, bool)
{
    NOT_BUILT_YET;
}

void TreeWarehouse::setObjectHighlight(bool)
{
    NOT_BUILT_YET;
}

void TreeWarehouse::rotateObject()
{
    NOT_BUILT_YET;
}

bool TreeWarehouse::isAreaBaseTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool TreeWarehouse::isAreaBaseTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool TreeWarehouse::isInBoardBoundingBox(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

// Returns false for each touch, so a dispatcher that asks for a claim gets none from this object.
bool TreeWarehouse::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void TreeWarehouse::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void TreeWarehouse::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void TreeWarehouse::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void TreeWarehouse::openUI(int)
{
    NOT_BUILT_YET;
}

void TreeWarehouse::checkStatus()
{
    NOT_BUILT_YET;
}

void TreeWarehouse::onCheckStatus(float)
{
    NOT_BUILT_YET;
}

void TreeWarehouse::onProducingStateChanged(float)
{
    NOT_BUILT_YET;
}

void TreeWarehouse::onFinishProducing(float)
{
    NOT_BUILT_YET;
}

void TreeWarehouse::showBubble()
{
    NOT_BUILT_YET;
}

void TreeWarehouse::hideBubble()
{
    NOT_BUILT_YET;
}

engine::Node* TreeWarehouse::getBubbleIcon()
{
    NOT_BUILT_YET;
    return nullptr;
}

void TreeWarehouse::showButterflies()
{
    NOT_BUILT_YET;
}

void TreeWarehouse::hideButterflies()
{
    NOT_BUILT_YET;
}

void TreeWarehouse::playAnim(const char*)
{
    NOT_BUILT_YET;
}

// The result is a null pointer, not an empty array, so a caller has to test it before walking it.
engine::Array* TreeWarehouse::getRoomSkins()
{
    NOT_BUILT_YET;
    return nullptr;
}

void TreeWarehouse::setEnableKeyboardStateCheck(bool)
{
    NOT_BUILT_YET;
}

bool TreeWarehouse::onMapObjectSelected(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

// The pointer comes in by reference, which would let this method change the caller's own variable;
// the body leaves it as it was.
void TreeWarehouse::addTree(AreaBase*&)
{
    NOT_BUILT_YET;
}

void TreeWarehouse::removeTree(AreaBase*)
{
    NOT_BUILT_YET;
}

void TreeWarehouse::addTreeCanceled()
{
    NOT_BUILT_YET;
}

void TreeWarehouse::onBackClicked()
{
    NOT_BUILT_YET;
}

bool TreeWarehouse::isRoomAvailable()
{
    NOT_BUILT_YET;
    return false;
}

bool TreeWarehouse::containsTree(int)
{
    NOT_BUILT_YET;
    return false;
}

bool TreeWarehouse::hasCollectableMatrue()
{
    NOT_BUILT_YET;
    return false;
}

bool TreeWarehouse::isHaveTree()
{
    NOT_BUILT_YET;
    return false;
}

void TreeWarehouse::addButterflyies()
{
    NOT_BUILT_YET;
}
