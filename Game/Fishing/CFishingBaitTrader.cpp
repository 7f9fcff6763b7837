/*
 * Runs a trade of barn goods for fishing bait. beginTrade() lists the goods of the current farm
 * that are worth bait, tryTrade() and tryUnTrade() move amounts on and off the scale, and
 * endTrade() carries the trade out. Until then only the items' trade counts and the running total
 * m_tradedBaitCount change, while the barn keeps its stock. The total must stay equal to the sum
 * of count times bait value over the items, so the two are changed together.
 */
#include "Game/Fishing/CFishingBaitTrader.h"

#include "Engine/Base/Array.h"
#include "Engine/Platform/Log.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/CFishingGuideLayer.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Barn/ProduceData.h"

// A null product is reported but the item is still built. getRemainingTradeCount() reads through
// the pointer, so an item needs a product; beginTrade() skips null entries for its part.
CBaitTradeItem::CBaitTradeItem(ProduceData* product) : m_productData(product)
{
    if (!product)
        engine::reportAssertion("CFishingBaitTrader", "CBaitTradeItem", __LINE__, "nothing to trade");
}

CBaitTradeItem::~CBaitTradeItem() = default;

ProduceData* CBaitTradeItem::getProductData() const
{
    return m_productData;
}

void CBaitTradeItem::setProductData(ProduceData* value)
{
    m_productData = value;
}

// The stock less what is already on the scale: with 10 in the barn and a trade count of 3 it gives
// 7. The barn's own number drops only in endTrade().
int CBaitTradeItem::getRemainingTradeCount() const
{
    return m_productData->getNum() - m_tradeCount;
}

// The array is made once and afterwards only emptied and refilled, so the methods below use it
// without a null test.
CFishingBaitTrader::CFishingBaitTrader() : m_tradeItems(engine::Ref<engine::Array>::adopt(new engine::Array)) {}

CFishingBaitTrader::~CFishingBaitTrader() = default;

void CFishingBaitTrader::beginTrade()
{
    // Drops what an abandoned trade left behind; otherwise its items would be listed again and its
    // bait would still count in the total.
    clear();
    CFishingContext& context = fishingContext();
    // A copy: the barn keeps its own order.
    BarnController::ProductList products = controllers()->getBarnController()->getSortedPorductDataList(currentScene());
    // Puts goods of the bait kind first, then orders by bait value from high to low.
    products.sort(
        [&context](const engine::Ref<ProduceData>& left, const engine::Ref<ProduceData>& right)
        {
            // Null entries go to the front and two nulls count as equal. This keeps the order
            // consistent, which sorting requires, and keeps getId() below from being called on
            // null.
            if (!left || !right)
                return !left && right;
            if (isBait(left) != isBait(right))
                return isBait(left);
            // Strictly greater, so equal values give false both ways round, as a sort comparison
            // must. With values 5 and 2, the 5 comes first.
            return context.getBaitTradeFor(left->getId()) > context.getBaitTradeFor(right->getId());
        });
    for (ProduceData* const product : products)
    {
        // A null product counts as worth 0, so the test below drops it together with goods that
        // give no bait.
        const int bait = product ? context.getBaitTradeFor(product->getId()) : 0;
        if (bait <= 0)
            continue;
        auto* const item = engine::autoreleased(new CBaitTradeItem(product));
        // Stores the bait given for one unit, which tryTrade() and tryUnTrade() multiply by the
        // count, so the rate stays the one read here for the whole trade.
        item->setTradeFor(bait);
        m_tradeItems->addObject(item);
    }
}

// Takes the bait of the whole trade, not just the amount being added. Filling up exactly is
// allowed: with 45 in hand and a maximum of 50, a total of 5 fits and 6 does not.
bool CFishingBaitTrader::fits(int bait) const
{
    return bait + fishingContext().getCurrBaitCount() <= fishingContext().getMaxBaitCount();
}

// Puts count more units on the scale, or changes nothing and returns false if there is no item,
// the count is not positive, nothing of the item remains or the bait would not fit.
bool CFishingBaitTrader::tryTrade(CBaitTradeItem* item, int count)
{
    if (!item || count <= 0 || item->getRemainingTradeCount() <= 0)
        return false;
    // Works out the new total before storing it: with 10 traded so far, 3 units worth 4 each make
    // 10 + 3 * 4 = 22.
    const int bait = m_tradedBaitCount + count * item->getTradeFor();
    if (!fits(bait))
        return false;
    // Reached only after the checks, so a refused trade leaves both the total and the item's count
    // untouched.
    m_tradedBaitCount = bait;
    item->setTradeCount(item->getTradeCount() + count);
    return true;
}

// The reverse of tryTrade(). The count is again positive, and the amount to take back is
// subtracted here.
bool CFishingBaitTrader::tryUnTrade(CBaitTradeItem* item, int count)
{
    if (!item || count <= 0)
        return false;
    // With 22 traded, taking back 1 unit worth 4 gives 22 - 1 * 4 = 18.
    const int bait = m_tradedBaitCount - count * item->getTradeFor();
    if (!fits(bait))
        return false;
    m_tradedBaitCount = bait;
    item->setTradeCount(item->getTradeCount() - count);
    return true;
}

// Carries out the trade and leaves the trader empty either way. Goods are taken and requested
// product by product, whereas the bait is booked once for the whole trade.
void CFishingBaitTrader::endTrade()
{
    // The room may have shrunk since the goods were put on the scale: then they stay in the barn.
    if (!fits(m_tradedBaitCount))
        return clear();
    for (engine::Object* const member : *m_tradeItems)
    {
        // The cast is unchecked and relies on the list holding nothing but CBaitTradeItem objects,
        // as beginTrade() fills it.
        const auto* const item = static_cast<CBaitTradeItem*>(member);
        // Skips goods the player did not choose. While the fishing guide runs it skips the chosen
        // ones too: no stock is deducted and no request is sent, but the total is still passed to
        // updateCurrBaitCount() below.
        if (item->getTradeCount() < 1 || CFishingGuideLayer::isInFishGuide())
            continue;
        const int product = item->getProductData()->getId();
        // The barn and the request must get the same product and count, or the local stock and the
        // trade asked for would differ.
        controllers()->getBarnController()->deductProductFromStore(product, item->getTradeCount());
        fishing().requestTradeBait(product, item->getTradeCount());
    }
    // Must come before clear(), which sets the total back to 0.
    fishingContext().updateCurrBaitCount(m_tradedBaitCount);
    clear();
}

// Empties the list and the total together, since the total describes the items in the list. The
// barn is not touched, so this also serves to cancel a trade.
void CFishingBaitTrader::clear()
{
    m_tradeItems->removeAll();
    m_tradedBaitCount = 0;
}

// Hands out the trader's own array, not a copy: beginTrade(), endTrade() and clear() empty it
// while a caller may still hold it.
engine::Array* CFishingBaitTrader::getTradeItemList() const
{
    return m_tradeItems;
}

// Null is not bait, so callers need no test of their own.
bool CFishingBaitTrader::isBait(ProduceData* product)
{
    return product && product->getKind() == "bait";
}
