#include "Game/Fishing/CFishingBaitTrader.h"

#include "Engine/Base/Array.h"
#include "Engine/Platform/NotBuiltYet.h"

CBaitTradeItem::CBaitTradeItem(ProduceData*)
{
    NOT_BUILT_YET;
}

CBaitTradeItem::~CBaitTradeItem() = default;

ProduceData* CBaitTradeItem::getProductData() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CBaitTradeItem::setProductData(ProduceData*)
{
    NOT_BUILT_YET;
}

int CBaitTradeItem::getRemainingTradeCount() const
{
    NOT_BUILT_YET;
    return 0;
}

CFishingBaitTrader::CFishingBaitTrader() : m_tradeItems(engine::Ref<engine::Array>::adopt(new engine::Array)) {}

CFishingBaitTrader::~CFishingBaitTrader() = default;

void CFishingBaitTrader::beginTrade()
{
    NOT_BUILT_YET;
}

bool CFishingBaitTrader::tryTrade(CBaitTradeItem*, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CFishingBaitTrader::tryUnTrade(CBaitTradeItem*, int)
{
    NOT_BUILT_YET;
    return false;
}

void CFishingBaitTrader::endTrade()
{
    NOT_BUILT_YET;
}

void CFishingBaitTrader::clear()
{
    NOT_BUILT_YET;
}

engine::Array* CFishingBaitTrader::getTradeItemList() const
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CFishingBaitTrader::isBait(ProduceData*)
{
    NOT_BUILT_YET;
    return false;
}
