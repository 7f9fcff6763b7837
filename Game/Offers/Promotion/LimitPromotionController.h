#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"

#include <map>
#include <string>

namespace engine
{
class Array;
}

class StoreData;

/// Items that are offered for a short time, mostly after the player ran short of something.
class LimitPromotionController : public engine::has_slots
{
public:
    /// One offer.
    struct DeductStatus
    {
        int triggerTime = 0;
        int endTime = 0;
        std::string currencyKey;
        int price = 0;
        int boughtCount = 0;
        int purchaseLimit = 0; ///< 0 for none

        bool isSoldOut() const { return purchaseLimit > 0 && boughtCount >= purchaseLimit; }
    };

    LimitPromotionController();
    ~LimitPromotionController() override;
    static LimitPromotionController* getInstance();

    void onItemActived(int storeId, int triggerTime, int endTime, const char* currencyKey, int price, int boughtCount,
                       int purchaseLimit);
    void clear();
    /// Drops what is over first.
    bool hasPromotion();
    /// Also while it is sold out or over, and the shop may still show it.
    bool hasItem(int storeId) const { return m_offers.count(storeId) != 0; }
    /// How many the player can still buy at the offer's price. After the last one the item has its usual price again.
    int getPiecesLeft(int storeId) const;
    /// The item as the shelf of these offers shows it. Other shelves have it, too.
    static bool isOfferItself(const StoreData& item);

    // False for an item that isn't offered

    bool isOver(int storeId) const;
    bool getItemGotAndLimit(int storeId, int& bought, int& limit);
    /// False also when there is no piece left.
    bool getItemPriceAndType(int storeId, int& price, USER_PROPERTY_TYPE& type);
    bool getItemTimeLeft(int& seconds);

    /// ShopData.
    engine::Array* getPromtotion() const { return m_items.get(); }
    void requestbuyItem(int storeId);
    void bought(int storeId) { boughtPieces(storeId, 1); }
    void boughtPieces(int storeId, int pieces);
    bool ifNeedRedPoint();
    void releaseRedPoint();
    void reigsterDeductHandler(int handler) { m_handler = handler; }
    void onResourceDeducted(const char* resource, int amount);

protected:
    void onPowerDeducted(int amount);

private:
    std::map<int, DeductStatus> m_offers;
    int m_handler = 0;
    engine::Ref<engine::Array> m_items;
};
