/*
 * Defines a map object that is built on AreaBase from a record and can be asked about touches,
 * level and materials. Each question has a fixed answer after NOT_BUILT_YET: false for touches and
 * completion, 0 for level and usable material. The void functions contain only the marker.
 */
#include "Game/MapObject/Building/CollectMachine.h"

#include "Engine/Platform/NotBuiltYet.h"

// AreaBase gets the record before this body starts, so its part of the object is already set up
// here.
CollectMachine::CollectMachine(AreaData* record) : AreaBase(record)
{
    NOT_BUILT_YET;
}

CollectMachine::~CollectMachine() = default;

bool CollectMachine::isSurpriseTree()
{
    NOT_BUILT_YET;
    return false;
}

int CollectMachine::getUpgradeLevel() const
{
    NOT_BUILT_YET;
    return 0;
}

void CollectMachine::playAnim(const char*)
{
    NOT_BUILT_YET;
}

void CollectMachine::removeLevelStars()
{
    NOT_BUILT_YET;
}

void CollectMachine::onEnter()
{
    NOT_BUILT_YET;
}

void CollectMachine::onExit()
{
    NOT_BUILT_YET;
}

void CollectMachine::setVisible(bool)
{
    NOT_BUILT_YET;
}

void CollectMachine::setHide(bool)
{
    NOT_BUILT_YET;
}

// The overloads for a touch and for a bare point must agree, or the same tap would be judged
// differently depending on the caller.
bool CollectMachine::isTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool CollectMachine::isTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool CollectMachine::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CollectMachine::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CollectMachine::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

int CollectMachine::canUseMaterial(int)
{
    NOT_BUILT_YET;
    // The item id plays no part, so a caller that takes this as an amount gets none for each item.
    return 0;
}

void CollectMachine::useMaterial(int, int)
{
    NOT_BUILT_YET;
}

bool CollectMachine::checkIfComplete()
{
    NOT_BUILT_YET;
    // Completion is reported as false without regard to earlier useMaterial calls.
    return false;
}

void CollectMachine::performCustomActions(int)
{
    NOT_BUILT_YET;
}

void CollectMachine::limitedDurationItemTimeUp()
{
    NOT_BUILT_YET;
}

void CollectMachine::setBaseSpriteWithCCBI()
{
    NOT_BUILT_YET;
}

void CollectMachine::startAdjustLevelStarsPosition()
{
    NOT_BUILT_YET;
}

void CollectMachine::adjustLevelStarsPosition(float)
{
    NOT_BUILT_YET;
}

void CollectMachine::playLevelUpAnimation(float)
{
    NOT_BUILT_YET;
}

void CollectMachine::machineTapped()
{
    NOT_BUILT_YET;
}
