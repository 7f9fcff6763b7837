#pragma once

#include "Game/Common/StoreData.h"

/// Whose icon shows the goods: a crop's is that of its seed.
int getIconItemId(const StoreData& goods);

/// One kind of goods in the barn with its count.
class ProduceData : public StoreData
{
public:
    explicit ProduceData(StoreData* item);

    int getNum() const { return getIntValue("num"); }
    void setNum(int count) { setIntValue("num", count); }
    /// The building, plant or animal that makes it, 0 for none.
    int getProducerId() const { return getIntValue("producer"); }
    void setProducerId(int id) { setIntValue("producer", id); }
    /// Coins for one piece.
    int getSellFor() const { return getIntValue("sell_for"); }
    void setSellFor(int coins) { setIntValue("sell_for", coins); }
    int getTradeFor() const { return getIntValue("trade_for"); }
    void setTradeFor(int price) { setIntValue("trade_for", price); }
    int getIconItemId() const { return ::getIconItemId(*this); }
    int getGiftLevel() const { return getIntValue("gift_level"); }
    void setGiftLevel(int level) { setIntValue("gift_level", level); }

    /// A mark for lists that scripts show.
    bool getIsSelected() const { return m_isSelected; }
    void setSelected(bool selected) { m_isSelected = selected; }

private:
    bool m_isSelected = false;
};
