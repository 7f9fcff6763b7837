/*
 * Keeps the promotions in a dictionary under their item ids, so a second one for the same item
 * takes the place of the first.
 */
#include "Game/Offers/Promotion/CStoreItemPromotionContext.h"

#include "Engine/Base/Dictionary.h"

CStoreItemPromotionContext::CStoreItemPromotionContext()
    : CPromotionBaseContext(false, 0, 0), m_promotions(engine::Dictionary::create())
{
}

CStoreItemPromotionContext::~CStoreItemPromotionContext() = default;

void CStoreItemPromotionContext::addPromotion(CStoreItemPromotion* promotion)
{
    // Null is ignored, as the key has to be read from the promotion itself.
    if (promotion)
        m_promotions->setObject(promotion, promotion->getItemId());
}

void CStoreItemPromotionContext::clear()
{
    m_promotions->removeAll();
}
