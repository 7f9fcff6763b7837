#include "Game/SeafoodHouse/SeafoodHouse.h"

#include "Engine/Platform/NotBuiltYet.h"

SeafoodHouse::SeafoodHouse(AreaData* record) : ContructableAreaBase(record)
{
    NOT_BUILT_YET;
}

SeafoodHouse::~SeafoodHouse() = default;

void SeafoodHouse::onEnter()
{
    NOT_BUILT_YET;
}

void SeafoodHouse::onExit()
{
    NOT_BUILT_YET;
}

bool SeafoodHouse::isAreaBaseTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool SeafoodHouse::isAreaBaseTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool SeafoodHouse::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void SeafoodHouse::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SeafoodHouse::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

int SeafoodHouse::canUseMaterial(int)
{
    NOT_BUILT_YET;
    return 0;
}

void SeafoodHouse::useMaterial(int, int)
{
    NOT_BUILT_YET;
}

bool SeafoodHouse::checkIfComplete()
{
    NOT_BUILT_YET;
    return false;
}

void SeafoodHouse::assembleIncompleteUI()
{
    NOT_BUILT_YET;
}

void SeafoodHouse::performCustomActions(int)
{
    NOT_BUILT_YET;
}

int SeafoodHouse::update(bool)
{
    NOT_BUILT_YET;
    return 0;
}

bool SeafoodHouse::isNeedShowBubble()
{
    NOT_BUILT_YET;
    return false;
}

void SeafoodHouse::setSlotNum()
{
    NOT_BUILT_YET;
}

BubbleAboveArea* SeafoodHouse::getBubble()
{
    NOT_BUILT_YET;
    return nullptr;
}

void SeafoodHouse::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void SeafoodHouse::openIncompleteUI()
{
    NOT_BUILT_YET;
}

void SeafoodHouse::openUI()
{
    NOT_BUILT_YET;
}

void SeafoodHouse::openLevelupUI()
{
    NOT_BUILT_YET;
}

bool SeafoodHouse::isInScaledBoundingBox(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool SeafoodHouse::isInScaledBoundingBox(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}
