/*
 * Definitions for the beauty shop building: its panels, bubble, touch handling and use of
 * materials. The constructor passes its record to the base class, and the other bodies run the
 * NOT_BUILT_YET macro before returning null, false or 0 where a result is due. Hit tests exist in
 * pairs, one for a touch and one for a point, and each of them answers false.
 */
#include "Game/Beautyshop/BeautyShop.h"

#include "Engine/Platform/NotBuiltYet.h"

// The base is built from the record before this body starts. The pointer isn't tested here on its
// way to the base.
BeautyShop::BeautyShop(AreaData* record) : ContructableAreaBase(record)
{
    NOT_BUILT_YET;
}

BeautyShop::~BeautyShop() = default;

void BeautyShop::openUI()
{
    NOT_BUILT_YET;
}

void BeautyShop::openIncompleteUI()
{
    NOT_BUILT_YET;
}

void BeautyShop::openStatisticUI()
{
    NOT_BUILT_YET;
}

void BeautyShop::showBubble(bool)
{
    NOT_BUILT_YET;
}

BubbleAboveArea* BeautyShop::getBubble()
{
    NOT_BUILT_YET;
    return nullptr;
}

void BeautyShop::setSlotNum()
{
    NOT_BUILT_YET;
}

// This overload and the one for a point answer separately, and neither forwards to the other. A
// change to the hit rule has to be made in both.
bool BeautyShop::isInScaledBoundingBox(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool BeautyShop::isInScaledBoundingBox(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

void BeautyShop::onEnter()
{
    NOT_BUILT_YET;
}

void BeautyShop::onExit()
{
    NOT_BUILT_YET;
}

// As with the scaled box test, the touch and point versions are independent and have to be kept in
// step.
bool BeautyShop::isAreaBaseTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool BeautyShop::isAreaBaseTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool BeautyShop::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void BeautyShop::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void BeautyShop::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

int BeautyShop::canUseMaterial(int)
{
    NOT_BUILT_YET;
    return 0;
}

void BeautyShop::useMaterial(int, int)
{
    NOT_BUILT_YET;
}

bool BeautyShop::checkIfComplete()
{
    NOT_BUILT_YET;
    return false;
}

void BeautyShop::assembleIncompleteUI()
{
    NOT_BUILT_YET;
}

void BeautyShop::performCustomActions(int)
{
    NOT_BUILT_YET;
}

// This is the overload with a flag. The base's other update overloads stay reachable through the
// using declaration in the header.
int BeautyShop::update(bool)
{
    NOT_BUILT_YET;
    return 0;
}

bool BeautyShop::isNeedShowBubble()
{
    NOT_BUILT_YET;
    return false;
}

void BeautyShop::onBubbleClicked(engine::Object*)
{
    NOT_BUILT_YET;
}
