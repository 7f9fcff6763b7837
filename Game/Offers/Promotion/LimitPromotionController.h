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
    bool hasItem(int storeId) const { return m_offers.count(storeId) != 0; }

    // False for an item that isn't offered

    /// Its time is over, though the shop may still show it.
    bool isOver(int storeId) const;
    bool isSoldOut(int storeId) const;
    bool getItemGotAndLimit(int storeId, int& bought, int& limit);
    /// False also when it is sold out or over: then it has its usual price again.
    bool getItemPriceAndType(int storeId, int& price, USER_PROPERTY_TYPE& type);
    bool getItemTimeLeft(int& seconds);

    /// ShopData.
    engine::Array* getPromtotion() const { return m_items.get(); }
    void requestbuyItem(int storeId);
    void bought(int storeId);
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
