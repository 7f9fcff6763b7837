/*
 * Uses up gifts or trades them for gold. Products and fishing goods go into a barn, other gifts
 * through applyGiftEffect; after that the gift's count is lowered, and saveFarmAction records what
 * was done. Single uses and trades do this gift by gift, while tradeAll adds up the gold and
 * moveAllToBarn leaves the farm goods to one closing action. For the lab's barn, just the part
 * that fitted in is taken off the gifts.
 */
#include "Framework/Engine/CEngine.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/GiftBox/CGiftBoxFreeGiftLayer.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/GiftBox/GiftEffects.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Library/Util/NearestInt.h"

namespace
{
constexpr const char* useReason = "giftbox_use_gift";
constexpr const char* tradeReason = "trade_gift";

// Scene 0 or below leaves SceneType out, which is how trades send id and num alone.
engine::Dictionary* getUseParameters(const std::string& id, int count, int scene)
{
    if (scene > 0)
        return actionParameters({{"id", id}, {"num", std::to_string(count)}, {"SceneType", std::to_string(scene)}});
    return actionParameters({{"id", id}, {"num", std::to_string(count)}});
}

int addToBarn(const std::string& id, int count, int scene)
{
    return controllers()->getBarnController()->addProductToStore(id, count, static_cast<SceneType>(scene));
}

/// What didn't fit into the lab's barn stays a gift. The gift box makes room for that barn.
void showLabBarnIsFull(engine::Node* panel)
{
    // A null panel or one of another kind gives null here, and the player gets the tip alone.
    if (auto* const giftBox = dynamic_cast<CGiftBoxFreeGiftLayer*>(panel))
    {
        giftBox->waitClose();
        LabBarnController::instance()->setOpenFromMap(false);
        GameScene::sharedInstance()->showLabBarnLayer();
    }
    showGiftTip(Zentik::localized("sterileBox_no_space_tips"));
}
}

// The barn comes first because the request needs the number it took. With 5 lab goods and room for
// 3, the request says 3, reduceGift takes 3, and 2 stay in the gift box.
bool CGiftService::useGoods(StoreData& gift, int count, engine::Node* panel)
{
    const std::string id = std::to_string(gift.getId());
    const int farm = getGiftUseScene(&gift);
    const int added = addToBarn(id, count, farm);
    requestUseGiftToBarn(id, added, farm);
    if (!gift.isInLabBarn())
    {
        const char* const message = farm == SceneTypeSecondFarm ? "giftbox_product_used_to_second_farm_barn"
                                                                : "giftbox_product_used_to_fist_farm_barn";
        showGiftTip(
            Zentik::getEngine()->getLocalizationManager()->getStringWithString(message, gift.getName().c_str()));
        return reduceGift(id, count, useReason);
    }
    if (added != count)
        showLabBarnIsFull(panel);
    // When nothing fitted in, the count stays untouched and the caller hears false.
    return added > 0 && reduceGift(id, added, useReason);
}

bool CGiftService::useGift(StoreData* gift, int count, engine::Node* panel)
{
    if (!gift || count < 1)
        return false;
    // These two types leave here because useGoods sends its own request and lowers the count
    // itself; going on would do both twice.
    if (const std::string type = gift->getType(); type == "products" || type == "fishing")
        return useGoods(*gift, count, panel);
    // Refused leaves the gift as it was. Any other outcome costs the count, but the use_gift
    // request goes out from here for Saved alone.
    const GiftOutcome outcome = applyGiftEffect(*gift, count, panel);
    if (outcome == GiftOutcome::Refused)
        return false;
    if (outcome == GiftOutcome::Saved)
        requestUseGiftToBarn(gift->getId(), count);
    return reduceGift(std::to_string(gift->getId()), count, useReason);
}

bool CGiftService::useGift(const std::string& id, int count, engine::Node* panel)
{
    return useGift(getGift(id), count, panel);
}

// Takes the gifts away without applying their effect.
bool CGiftService::useGiftByTask(const std::string& id, int count)
{
    deductGift(id, count, "gift_use_gift_by_task");
    return true;
}

void CGiftService::onUseTicket(engine::Node* panel, int ticketId)
{
    constexpr struct
    {
        int ticket;
        const char* flag;
        int alert;
    } firstUses[] = {{GreenToken, "first_use_green_ticket_gift", 9533},
                     {YellowToken, "first_use_yellow_ticket_gift", 9532}};

    // This comes before the flags are read, so a ticket used while the store is locked doesn't
    // spend its first-use alert.
    if (!CGuideService::sharedInstance()->isFeatureUnlocked("mystery_store"))
        return;
    for (const auto& use : firstUses)
    {
        // The flag is true until the first use has been handled. It is cleared below even without
        // a panel, so the alert doesn't come up at a later use.
        if (use.ticket != ticketId || !ServerStoredData::instance()->getBoolAndCheckLocal(use.flag, true))
            continue;
        if (panel)
        {
            QMAlertWindow* const alert = QMAlertWindow::create(Zentik::localized("use_ticket_gift"),
                                                               GameScene::sharedInstance(), Zentik::localized("OK"));
            alert->setTag(use.alert);
            panel->addChild(alert);
        }
        ServerStoredData::instance()->setBoolForKey(use.flag, false);
    }
}

void CGiftService::requestUseGiftToBarn(const std::string& id, int count, int scene)
{
    // A barn without room makes useGoods pass 0 here, and then there is nothing to tell.
    if (count < 1 || id.empty())
        return;
    saveFarmAction("use_gift", getUseParameters(id, count, scene), std::atoi(id.c_str()));
}

void CGiftService::requestUseGiftToBarn(int id, int count, int scene)
{
    requestUseGiftToBarn(std::to_string(id), count, scene);
}

bool CGiftService::tradeGift(int position, int count, bool send)
{
    return tradeGift(getStrIdByIndx(position), count, send);
}

bool CGiftService::tradeGift(const std::string& id, int count, bool send)
{
    const StoreData* const gift = getGift(id);
    if (!gift || count < 1)
        return false;
    // The product is made in 64 bits before nearestInt gets it: 50000 gifts at 50000 are
    // 2500000000, more than an int holds.
    GlobalData::instance()->addGold(nearestInt(int64_t{count} * gift->getIntValue("trade_for")));
    // With send false, telling the server is left to the caller.
    if (send)
        requestTradeGift({{id, count}});
    return reduceGift(id, count, tradeReason);
}

void CGiftService::tradeAll()
{
    std::map<std::string, int> traded;
    int64_t coins = 0;
    // A copy, so the loop doesn't depend on what reduceGift does to the service's lists.
    const std::vector<std::string> ids = getGiftIdList();
    for (const std::string& id : ids)
    {
        const StoreData* const gift = getGift(id);
        const int price = gift ? gift->getIntValue("trade_for") : 0;
        // On the tab of new gifts just the new ones are traded. The count is read before
        // reduceGift, as the request and the sum need the old number.
        const int count = getGiftItemCountById(id, m_currentGiftType == GIFT_TYPE_NEW);
        if (price < 1 || count < 1)
            continue;
        traded.emplace(id, count);
        // 3 gifts at 10 and 2 at 25 end in a single addGold of 80.
        coins += int64_t{count} * price;
        reduceGift(id, count, tradeReason);
    }
    // At once: whenever coins come, all stories and achievements look at them.
    if (coins > 0)
        GlobalData::instance()->addGold(nearestInt(coins));
    // An empty map sends nothing, so a box without tradable gifts needs no check here.
    requestTradeGift(traded);
}

void CGiftService::requestTradeGift(const std::map<std::string, int>& gifts)
{
    for (const auto& [id, count] : gifts)
        saveFarmAction("trade_item", getUseParameters(id, count, 0));
}

void CGiftService::useAllUsableItems(GIFT_TYPE type)
{
    // The check relies on the order of the enum: GIFT_TYPE_ALL has to stay the lowest and
    // GIFT_TYPE_OTHERS the highest.
    if (type < GIFT_TYPE_ALL || type > GIFT_TYPE_OTHERS)
        return;
    if (type == GIFT_TYPE_BARN_STORED)
        moveAllToBarn();
    saveFarmAction("giftBoxUseAll");
}

// Works in two passes. Farm goods go in whole at once, while lab goods are put aside, because
// their barn can run full and each needs its own account of what fitted in.
void CGiftService::moveAllToBarn()
{
    std::vector<std::string> labItems;
    // Copied because the loop deducts gifts while it walks through the ids.
    const std::vector<std::string> ids = m_lists[GIFT_TYPE_BARN_STORED];
    const bool onlyNew = m_currentGiftType == GIFT_TYPE_NEW;
    for (const std::string& id : ids)
    {
        if (!isGiftItemUsable(id))
            continue;
        if (getGift(id)->isInLabBarn())
        {
            labItems.push_back(id);
            continue;
        }
        // Read before deductGift, since the action below reports the same number.
        const int count = getGiftItemCountById(id, onlyNew);
        const int farm = getGiftUseScene(id);
        addToBarn(id, count, farm);
        deductGift(id, count);
        // The tasks hear of each gift, the server of all at once.
        QMGameStateController::instance()->saveDummyAction(
            nullptr, "genericAction", "use_gift", getUseParameters(id, count, farm), std::atoi(id.c_str()), 1, true);
    }

    bool isFull = false;
    for (const std::string& id : labItems)
    {
        const int count = getGiftItemCountById(id, onlyNew);
        const int added = controllers()->getBarnController()->addProductToStore(std::atoi(id.c_str()), count);
        // One item that doesn't fit sets the flag for good, but the loop goes on, as another may
        // still find room. The player sees one message after the loop instead of one for each
        // item.
        isFull |= added != count;
        if (added < 1)
            continue;
        deductGift(id, added);
        // Unlike the farm goods, these are sent one by one: giftBoxUseAll carries no counts, so it
        // couldn't tell that 1 of 4 went in.
        requestUseGiftToBarn(id, added, getGiftUseScene(id));
    }
    if (isFull)
        showLabBarnIsFull(GameScene::sharedInstance()->findPanel("CGiftBoxFreeGiftLayer"));
}
