#pragma once

#include "Engine/Base/Object.h"

namespace engine
{
class Array;
}
class ProduceData;

/// One product on offer and the units put up for trade.
class CBaitTradeItem : public engine::Object
{
public:
    explicit CBaitTradeItem(ProduceData* product);
    ~CBaitTradeItem() override;

    virtual ProduceData* getProductData() const;
    virtual void setProductData(ProduceData* value);
    virtual int getTradeFor() const { return m_tradeFor; }
    virtual void setTradeFor(int value) { m_tradeFor = value; }
    virtual int getTradeCount() const { return m_tradeCount; }
    virtual void setTradeCount(int value) { m_tradeCount = value; }
    int getRemainingTradeCount() const;

private:
    engine::Ref<ProduceData> m_productData;
    int m_tradeFor = 0;
    int m_tradeCount = 0;
};

/// Trades products from the barn for bait.
class CFishingBaitTrader
{
public:
    CFishingBaitTrader();
    ~CFishingBaitTrader();

    /// Lists what the barn can offer.
    void beginTrade();
    /// Puts units on the scale. False when nothing changes, as below.
    bool tryTrade(CBaitTradeItem* item, int count);
    bool tryUnTrade(CBaitTradeItem* item, int count);
    /// Takes the products and adds the bait.
    void endTrade();
    void clear();

    /// CBaitTradeItem.
    engine::Array* getTradeItemList() const;
    int getTradedBaitCount() const { return m_tradedBaitCount; }
    /// Whether the barrel has room for so much more bait.
    bool fits(int bait) const;
    static bool isBait(ProduceData* product);

private:
    engine::Ref<engine::Array> m_tradeItems;
    int m_tradedBaitCount = 0;
};
