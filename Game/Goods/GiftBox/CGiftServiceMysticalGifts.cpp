/*
 * Handles what mystical gifts contain: counts the parcels that bring something, opens the panel
 * and moves the contents into the gift box. All of it works on m_mysticalGifts, and readGift
 * decides for counting and merging alike which entries matter.
 */
#include "Engine/Base/Array.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/GiftBox/CMysticalGiftLayer.h"

namespace
{
/// Null for an empty parcel, and for what is no item.
const StoreData* readGift(engine::Object* entry)
{
    constexpr int emptyParcel = 9999998;
    const auto* const gift = dynamic_cast<StoreData*>(entry);
    return gift && gift->getId() != emptyParcel ? gift : nullptr;
}
}

bool CGiftService::isMysticalGift(int position)
{
    return getStrIdByIndx(position) == "29999";
}

int CGiftService::getCountMysticalWillOpen() const
{
    int count = 0;
    for (engine::Object* const entry : *m_mysticalGifts)
        count += readGift(entry) != nullptr;
    return count;
}

void CGiftService::onMysticalGiftOpened()
{
    if (CMysticalGiftLayer* const panel = CMysticalGiftLayer::create())
        GameScene::sharedInstance()->addChild(panel, PANEL_ZORDER);
}

void CGiftService::mergeMysticalGifts()
{
    for (engine::Object* const entry : *m_mysticalGifts)
        if (const StoreData* const gift = readGift(entry))
            addGift(gift->getId(), gift->getIntValue("qty"), false, "merge_mystical_gifts");
    // Emptied only after the loop has read it; a second merge then finds nothing and can't add the
    // same gifts twice.
    m_mysticalGifts->removeAll();
}
