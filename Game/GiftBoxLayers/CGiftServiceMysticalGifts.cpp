/*
 * Recognises mystical gifts by their id, opens their panel on the game scene and moves collected
 * ones into the ordinary gift list. The collected gifts wait in m_mysticalGifts until a merge
 * passes them to addGift and empties the array.
 */
#include "Engine/Base/Array.h"
#include "Game/Common/StoreData.h"
#include "Game/FarmScene/GameScene.h"
#include "Game/FarmScene/GameSceneConstants.h"
#include "Game/GiftBoxLayers/CGiftService.h"
#include "Game/GiftBoxLayers/CMysticalGiftLayer.h"

// Takes a position in the gift list, not an id, and compares the id found there as text. A
// position holding "29999" gives true, while passing the number 29999 would look up that position
// instead.
bool CGiftService::isMysticalGift(int position)
{
    return getStrIdByIndx(position) == "29999";
}

void CGiftService::onMysticalGiftOpened()
{
    // The panel is added only if create() succeeded, and PANEL_ZORDER sets its drawing order among
    // the scene's children.
    if (CMysticalGiftLayer* const panel = CMysticalGiftLayer::create())
        GameScene::sharedInstance()->addChild(panel, PANEL_ZORDER);
}

// The array must exist, since it is used without a null check. For example, entries with id 101
// and qty 3 and with id 9999998 and qty 1 lead to a single addGift(101, 3, ...), and then both are
// removed.
void CGiftService::mergeMysticalGifts()
{
    // Entries with this id are left out of the merge but are still cleared from the array with the
    // rest.
    constexpr int emptyParcel = 9999998;
    // An entry that is not a StoreData makes the cast give null and is skipped. Nothing called in
    // the loop may add to or remove from this array, because that would disturb the iteration.
    for (engine::Object* const entry : *m_mysticalGifts)
        if (const auto* const gift = dynamic_cast<StoreData*>(entry); gift && gift->getId() != emptyParcel)
            addGift(gift->getId(), gift->getIntValue("qty"), false, "merge_mystical_gifts");
    // Clearing comes after the loop because the loop still reads the gifts. It also keeps a second
    // merge from adding them again.
    m_mysticalGifts->removeAll();
}
