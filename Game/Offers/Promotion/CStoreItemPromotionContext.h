#pragma once

#include "Engine/Base/Object.h"
#include "Game/Offers/Promotion/CPromotionBaseContext.h"

namespace engine
{
class Array;
class Dictionary;
}

/// An item that the shop sells for less.
class CStoreItemPromotion : public engine::Object
{
public:
    virtual int getItemId() const { return m_itemId; }
    virtual void setItemId(int value) { m_itemId = value; }
    virtual int getOriginalPrice() const { return m_originalPrice; }
    virtual void setOriginalPrice(int value) { m_originalPrice = value; }
    virtual int getLeftTime() const { return m_leftTime; }
    virtual void setLeftTime(int value) { m_leftTime = value; }

private:
    int m_itemId = 0;
    int m_originalPrice = 0;
    int m_leftTime = 0;
};

/// The items that the shop sells for less, as the server lists them. The game asks for none of them: its offers are
/// those of CSingleItemPromotionContext and LimitPromotionController.
class CStoreItemPromotionContext : public CPromotionBaseContext
{
public:
    CStoreItemPromotionContext();
    ~CStoreItemPromotionContext() override;

    void addPromotion(CStoreItemPromotion* promotion);
    void clear();
    void getPromotionList(engine::Array*) {}

private:
    engine::Ref<engine::Dictionary> m_promotions; ///< by item id
};
