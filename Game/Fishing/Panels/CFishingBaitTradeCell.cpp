#include "Game/Fishing/Panels/CFishingBaitTradeCell.h"

#include "Engine/Platform/NotBuiltYet.h"

CFishingBaitTradeCell* CFishingBaitTradeCell::create(CBaitTradeItem*, const engine::Size&, CPageScrollView*,
                                                     engine::Node*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishingBaitTradeCell::CFishingBaitTradeCell()
{
    NOT_BUILT_YET;
}

CFishingBaitTradeCell::~CFishingBaitTradeCell() = default;

bool CFishingBaitTradeCell::init()
{
    NOT_BUILT_YET;
    return false;
}

void CFishingBaitTradeCell::onEnter()
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeCell::onExit()
{
    NOT_BUILT_YET;
}

bool CFishingBaitTradeCell::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CFishingBaitTradeCell::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeCell::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeCell::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeCell::setIsFavourite(bool)
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeCell::setParentLayer(CFishingBaitTradeLayer*)
{
    NOT_BUILT_YET;
}

CBaitTradeItem* CFishingBaitTradeCell::getTradeItem() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFishingBaitTradeCell::tradeBaits(int)
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeCell::unTrade(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeCell::disableCell()
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeCell::updateCountLabel()
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeCell::scheduleTradeBait(float)
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeCell::onTouchFavourite(engine::Object*)
{
    NOT_BUILT_YET;
}
