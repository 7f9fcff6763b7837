/*
 * Finds the hint text for an item and puts a small mark on icons whose item has one. Items are
 * looked up by id in the global data, and dishes from a kitchen get special treatment, as their
 * hint can name a cookbook page.
 */
#include "Game/UI/Tip/TapTipsUtil.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Houses/Kitchen/KitchenConfig.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Util/Text.h"

namespace
{
StoreData* findItem(int itemId)
{
    return GlobalData::instance()->getStoreData(itemId);
}
}

// Decided by the kind of the item's producer, itself looked up as an item. A null item, a producer
// id of 0 or less, or an unknown producer gives false.
bool TapTipsUtil::isKitchenProduct(StoreData* item)
{
    const StoreData* const producer = item && item->getProducer() > 0 ? findItem(item->getProducer()) : nullptr;
    return producer && producer->getKind() == "Kitchen";
}

int TapTipsUtil::getCookbookPageNO(int productId)
{
    return GlobalData::instance()->getConfigData()->getKitchenConfig().getCookbookPageNOByProductId(productId);
}

std::string TapTipsUtil::getTapTips(StoreData* item)
{
    if (!item)
        return {};
    std::string tips = item->getTapTips();
    if (!isKitchenProduct(item))
        return tips;
    const int page = getCookbookPageNO(item->getId());
    // A dish without its own hint gets the default one with the page number.
    if (tips.empty())
        return getApp()->getLocalizationManager()->getStringWithInt("tap_tips_kitchen_dish_default", page);
    // On page 12, "See __page" becomes "See 12". Other items return earlier, with their text
    // unchanged.
    Zentik::replaceAll(tips, "__page", std::to_string(page).c_str());
    return tips;
}

std::string TapTipsUtil::getTapTips(int itemId)
{
    return getTapTips(findItem(itemId));
}

bool TapTipsUtil::addMessageTipsIcon(engine::Node* icon)
{
    engine::Sprite* const mark =
        icon ? getApp()->getTextureManager()->spriteWithFileNameSafeToTexSet("message_tips.png", true) : nullptr;
    if (!mark)
        return false;
    mark->setScale(0.5f);
    // At icon scale 1, a mark 40 high shows 20 high with its middle at 10, so it rests on the
    // icon's lower edge.
    mark->setPosition(icon->getScaleX() * icon->getContentSize().width * 0.5f,
                      icon->getScaleY() * mark->getContentSize().height * 0.25f);
    icon->addChild(mark);
    return true;
}

bool TapTipsUtil::tryAddMessageTipsIcon(engine::Node* icon, int itemId)
{
    StoreData* const item = findItem(itemId);
    // The null check must come first. A kitchen dish counts even with an empty text, because
    // getTapTips then supplies the default.
    return item && (!item->getTapTips().empty() || isKitchenProduct(item)) && addMessageTipsIcon(icon);
}
