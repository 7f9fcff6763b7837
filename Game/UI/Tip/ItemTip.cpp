#include "Game/UI/Tip/ItemTip.h"

#include "Engine/Platform/NotBuiltYet.h"

ItemTip* ItemTip::create(const char*, const engine::Rect&, float, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

ItemTip::ItemTip()
{
    NOT_BUILT_YET;
}

ItemTip::~ItemTip() = default;

bool ItemTip::initWithSpriteFrameName(const char*)
{
    NOT_BUILT_YET;
    return false;
}

bool ItemTip::initWithSpriteFrameName(const char*, const engine::Rect&)
{
    NOT_BUILT_YET;
    return false;
}

int ItemTip::addTip(int, const char*, int, const char*, const char*, const engine::Color4B&, float)
{
    NOT_BUILT_YET;
    return 0;
}

void ItemTip::addSubTip(int, int, const char*, int, const char*, const char*, const engine::Color4B&, float)
{
    NOT_BUILT_YET;
}

void ItemTip::recalcLayout(bool)
{
    NOT_BUILT_YET;
}

void ItemTip::clear()
{
    NOT_BUILT_YET;
}

void ItemTip::setMaximumWidth(float)
{
    NOT_BUILT_YET;
}

void ItemTip::setMargin(const engine::Size&)
{
    NOT_BUILT_YET;
}

void ItemTip::setShowPoint(int)
{
    NOT_BUILT_YET;
}

void ItemTip::setBackgroundOpacity(uint8_t)
{
    NOT_BUILT_YET;
}

void ItemTip::setAutoClose(bool)
{
    NOT_BUILT_YET;
}

void ItemTip::setCloseHandler(int)
{
    NOT_BUILT_YET;
}

void ItemTip::setPosition(const engine::Point&)
{
    NOT_BUILT_YET;
}

void ItemTip::setContentSize(const engine::Size&)
{
    NOT_BUILT_YET;
}

void ItemTip::onEnter()
{
    NOT_BUILT_YET;
}

void ItemTip::onExit()
{
    NOT_BUILT_YET;
}

bool ItemTip::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void ItemTip::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void ItemTip::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void ItemTip::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void ItemTip::updateArrow()
{
    NOT_BUILT_YET;
}

void ItemTip::onAutoRemoveTip(float)
{
    NOT_BUILT_YET;
}

void ItemTip::onDestroy()
{
    NOT_BUILT_YET;
}

void ItemTip::removeSelf()
{
    NOT_BUILT_YET;
}
