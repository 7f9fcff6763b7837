/*
 * Holds the StoreLayer methods for choosing goods, adding up their price and selling them. With
 * NOT_BUILT_YET as the work, no selection is recorded, and the counts and sums come back as 0.
 */
#include "Game/Barn/StoreLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/FarmScene/SceneType.h"

void StoreLayer::addSellProduct(ProduceData*, int)
{
    NOT_BUILT_YET;
}

void StoreLayer::clearSell()
{
    NOT_BUILT_YET;
}

// Zero is the answer for any argument, so it cannot tell an unknown product from one of which none
// is selected.
int StoreLayer::getSelectProductNumber(int) const
{
    NOT_BUILT_YET;
    return 0;
}

void StoreLayer::updateSellProductArr(int)
{
    NOT_BUILT_YET;
}

// The sum is 64 bits wide because totals can outgrow int: 50,000 goods at 50,000 coins make
// 2,500,000,000, above the 32-bit limit of 2,147,483,647. Widen before multiplying, or the product
// overflows before it reaches the sum.
int64_t StoreLayer::getSellCoinsSum()
{
    NOT_BUILT_YET;
    return 0;
}

void StoreLayer::updateSelect(bool)
{
    NOT_BUILT_YET;
}

int64_t StoreLayer::lightUpdateSelect()
{
    NOT_BUILT_YET;
    return 0;
}

void StoreLayer::refreshSelectAllWhenSwitchTable()
{
    NOT_BUILT_YET;
}

void StoreLayer::onSelectAll(engine::Object*)
{
    NOT_BUILT_YET;
}

void StoreLayer::onMenuItemSellAll(engine::Object*)
{
    NOT_BUILT_YET;
}

void StoreLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void StoreLayer::startSell()
{
    NOT_BUILT_YET;
}

void StoreLayer::sellItems(ProduceData*, int)
{
    NOT_BUILT_YET;
}

void StoreLayer::showNotEnoughToSellAlert()
{
    NOT_BUILT_YET;
}

// Takes int64_t to match getSellCoinsSum and lightUpdateSelect. Narrowing it to int would cut
// large sums.
void StoreLayer::playCoinsFlyAnimation(int64_t)
{
    NOT_BUILT_YET;
}

void StoreLayer::playCoinsFlyAnimationDo(float)
{
    NOT_BUILT_YET;
}

void StoreLayer::onStoreProductChanged(int, SceneType)
{
    NOT_BUILT_YET;
}
