/*
 * Fills the list of a timed offer from the item strings that LimitedProducts supplies, and keeps
 * its countdown label going from a scheduled tick until the offer starts or ends, which closes the
 * window.
 */
#include "Game/Goods/Barn/StoreLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Framework/UI/MList/MComplexList.h"
#include "Framework/UI/MList/MList.h"
#include "Game/Goods/Barn/StoreLimitedCell.h"
#include "Game/Objects/Machines/LimitedProducts.h"

void StoreLayer::initLimitedList()
{
    engine::Array* const items = engine::Array::create();
    for (const std::string& item : LimitedProducts::getLimitedItemList())
        items->addObject(engine::String::create(item));
    m_limitedList = MComplexList::createList(child(TagLimitedList), 1, StoreLimitedCellFactory::create());
    if (m_limitedList)
        m_limitedList->setData(items);
    LimitedProducts::initLabel(child(TagLimitedInfo));
}

/// The tab comes and goes with the offer, so the window has to be opened anew.
void StoreLayer::updateLeftTime(float)
{
    const bool isReady = LimitedProducts::isReady();
    if (isReady != m_isLimitedReady)
    {
        m_isLimitedReady = isReady;
        // The new state is stored and the tick stopped before closing, so no later tick asks to
        // close again.
        unschedule({this, &StoreLayer::updateLeftTime});
        return willClose();
    }
    if (isReady)
        LimitedProducts::updateCountDown(child(TagLimitedTime));
}
