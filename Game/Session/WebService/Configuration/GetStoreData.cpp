/*
 * Rebuilds the catalogue in the session's store dictionary and hands it on to the shop, the home
 * and the gift list. internalProcess clears what the last load left, parses each member into a
 * record, and then fills the shop's list and the shop itself from the result. The gift list is
 * built by a separate call, which reads the shop's list and so needs fillStoreItemList to have
 * run.
 */
#include "Game/Session/WebService/Configuration/GetStoreData.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/CUseLoadingSceneAsWorkingScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Houses/CoffeeHouse/VavuzuHomeController.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"
#include "Game/Players/SendGifts/GiftData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"
#include "Library/Profiling/CPerfTrace.h"

#include <algorithm>
#include <vector>

namespace
{
void trace(const char* label)
{
    Zentik::CPerfTrace::getInstance()->trace(label);
}

void logUnusable(const char* id)
{
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::Store,
                                                 "%s_%d, Failed to create store data id=%s", __FILE__, __LINE__, id);
}
}

GetStoreData::GetStoreData() : GetStoreData("store", "getStoreData") {}

GetStoreData::GetStoreData(const char* configName, const char* requestType)
    : IncrementUpdatable(configName, requestType)
{
}

void GetStoreData::internalProcess(Zentik::IDataObject* document, Zentik::IDataObject* changes)
{
    // Comes before any clearing, so an unusable document leaves the present catalogue in place.
    Zentik::IDataObject* const data = getItems(document, "Store data is invalid");
    if (!data)
        return;

    // Lives until the end of the method, so parseShopData asks for the current scene while it is
    // still in force.
    const CUseLoadingSceneAsWorkingScene scene;
    internalProcessPre(document, changes);
    // Parsing adds to both of these again. Without the clearing, a second load would list limited
    // items twice.
    controllers()->getShopController()->getLimitedShopItemContext()->clear();
    controllers()->getFishingController()->getContext()->clearConfigData();
    GlobalData* const session = GlobalData::instance();
    engine::Dictionary* const items = session->getStoreDict();
    if (items->count())
    {
        session->swapStoreData();
        items->removeAll();
    }

    trace("start of parse store data");
    session->clearAvatarData();
    for (const auto [id, value] : Zentik::DataMembers(data))
    {
        // parseItem returns an autoreleased record, so it must be in the dictionary before this
        // pool ends with the round.
        const engine::AutoreleasePool pool; // there are many
        // One bad member is logged and skipped, and the rest still load. An override of parseItem
        // has to return a StoreData, since the cast doesn't check.
        auto* const item = value->isDictionary() ? static_cast<StoreData*>(parseItem(id, value)) : nullptr;
        if (!item)
        {
            logUnusable(id);
            continue;
        }
        items->setObject(item, id);
        const std::string type = item->getType();
        if (type == "avatar")
            session->addAvatarId(item->getKind().c_str(), item->getId());
        else if (type == "avatar_bolder")
            session->addAvatarFrameId(item->getId());
    }
    internalProcessPost(document, changes, items);
    // Follows internalProcessPost, which receives the dictionary, so the lists show what that step
    // leaves in it.
    fillStoreItemList();
    trace("end of parse store data");
    trace("start of parse shop data");
    parseShopData();
    trace("end of parse shop data");
}

void GetStoreData::fillStoreItemList()
{
    std::vector<engine::Ref<StoreData>>& items = controllers()->getShopController()->getStoreList();
    VavuzuHomeController* const home = VavuzuHomeController::instance();
    // Both are filled from nothing each time, otherwise another call would add every item again.
    items.clear();
    home->clear();
    for (const auto& [id, object] : *GlobalData::instance()->getStoreDict())
    {
        auto* const item = static_cast<StoreData*>(object.get());
        items.push_back(item);
        if (item->getType() == "furniture")
            home->addFurnitureData(item);
    }
}

void GetStoreData::parseShopData()
{
    LimitPromotionController::getInstance();
    controllers()->getShopController()->fillShopData(currentScene());
}

void GetStoreData::parseFreeGiftData()
{
    engine::Array* const gifts = CGiftService::instance()->getFreeGiftList();
    if (!gifts)
        return;
    std::vector<engine::Ref<GiftData>> sorted;
    for (const StoreData* const item : controllers()->getShopController()->getStoreList())
    {
        if (!item->isGiftable())
            continue;
        const auto gift = engine::Ref<GiftData>::adopt(new GiftData);
        gift->setGiftId(std::to_string(item->getId()).c_str());
        gift->setGiftName(item->getName().c_str());
        gift->setLevel(item->getIntValue("gift_level"));
        gift->setIsGiftInvisible(item->getBoolValue("giftinvisible"));
        sorted.push_back(gift);
    }
    // Stable, so gifts of one level keep the order of the shop's list: levels 5, 2, 5 become 2 and
    // then both 5s as they stood.
    std::ranges::stable_sort(sorted, compareGiftData);
    gifts->removeAll();
    for (const engine::Ref<GiftData>& gift : sorted)
        gifts->addObject(gift);
}

bool GetStoreData::compareGiftData(const GiftData* first, const GiftData* second)
{
    // Must stay a strict comparison. With <=, two gifts of the same level would each come before
    // the other, which the sort doesn't allow.
    return first->getLevel() < second->getLevel();
}
