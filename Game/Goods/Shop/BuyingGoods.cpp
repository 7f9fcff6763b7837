/*
 * Carries out shop purchases, with a class for each sort of goods. The usual path checks the
 * item's type, takes the payment, hands over the goods, saves the purchase and shows some
 * feedback; a failed payment ends it before anything is given. Some items are not paid for here
 * but passed to startDownload or to a panel. Special deals have their own way of saving, and for
 * materials and rain they end in the gift box. The classes reach the shop window through their
 * cell, which may have none.
 */
#include "Game/Goods/Shop/CBuyingItem.h"

#include "Engine/Platform/Log.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/GiftBox/CGiftUseToGearLayer.h"
#include "Game/Goods/Shop/CShopCellStoveBookAdapter.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/ShopCell.h"
#include "Game/Goods/Shop/ShopLayer.h"
#include "Game/Houses/Kitchen/KitchenData.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/UI/Tip/HudTip.h"

#include <algorithm>

using engine::Ref;

namespace
{
std::string idOf(const ShopData* item)
{
    return std::to_string(item->getId());
}

bool isSpecialDeal(ShopData* item)
{
    return controllers()->getShopController()->getSpecialDealType(item) != SpecialDealNone;
}
}

void CBuyingAutomation::buyItem(ShopData* item)
{
    LimitPromotionController* const promotion = LimitPromotionController::getInstance();
    // A limited offer with pieces left is let through whatever its type.
    const bool isLimitedOffer = promotion->getPiecesLeft(item->getId()) > 0;
    if (item->getType() != "automation" && !isLimitedOffer)
        return;
    const std::string kind = item->getKind();
    constexpr const char* countedKinds[] = {"operations", "gasoline", "power", "ticket", "super_pet_food"};
    // These kinds are credited right here. Any other kind goes to startDownload, with no payment
    // taken in this method.
    if (std::ranges::find(countedKinds, kind) == std::end(countedKinds))
    {
        showBuyLoadingScreen();
        return startDownload(item);
    }
    // Everything below gives something to the player, so payment has to succeed first.
    if (!payForItem(item))
        return;
    GlobalData* const session = GlobalData::instance();
    // Operations bring theirs with the animation.
    if (const int experience = item->getExp(); experience > 0 && kind != "operations")
        session->addExperience(experience);
    if (kind == "operations")
    {
        if (ShopLayer* const window = m_cell->getShopLayer())
            window->SetIsBuyFromShop(true);
        session->addOP(item->getIntValue("op"));
    }
    else if (kind == "gasoline")
        session->addGas(item->getGasNum());
    else if (kind == "power")
        session->getKitchenData()->addPower(item->getPowerNum());
    else if (kind == "ticket")
        session->changeTokenData(item->getTicketId(), item->getTicketQuantity());
    // Recorded one way or the other, never both: the promotion sends its own request for a limited
    // offer, and saveAction covers the rest.
    if (isLimitedOffer)
        promotion->requestbuyItem(item->getId());
    else
        saveAction(item);
    playBoughtAnimation();
    if (kind == "super_pet_food")
        CLuaHelper::executeGlobalFunction("pet_system/controller.lua", "PetSystem_AddFood",
                                          {item->getIntValue("foodID"), item->getIntValue("foodNum"), item->getId()});
}

void CBuyingAutomation::saveAction(ShopData* item)
{
    savePurchase(item, actionParameters({{"id", idOf(item)}, {"type", "automation"}, {"from", "Store"}}));
}

void CBuyingMaterials::buyItem(ShopData* item)
{
    if (item->getType() != "materials")
        return;
    const int id = item->getId();
    const bool isSprinkler = item->isSprinkler();
    // Only a finished well lets a sprinkler through here; without one it falls to the
    // missing-parent tip below.
    if (isSprinkler && !CGameMapHelper::waterwellIsNotExistOrUnderContruction())
    {
        const PlayerData* const player = GlobalData::instance()->getPlayerData();
        // Compares the sprinklers of the current scene with the player's total: 4 of 4 is refused,
        // 3 of 4 goes on.
        if (player->getsprinklersCount(currentScene()) >= player->gettotalSprinklersCount())
            return showTopTip(Zentik::localized("sprinklers_enough"));
        showBuyLoadingScreen();
        startDownload(item);
        return showHudTip(Zentik::localized("sprinkler_tool_tip"));
    }
    // A sprinkler that gets this far has no finished well. Other materials stop here when nothing
    // on the map can take even one.
    if (isSprinkler || CGameMapHelper::itemCountCanUseMaterial(id) < 1)
        return showMissingParent(item);
    // An ordinary material is not paid for in this method: the panel gets its id and is told that
    // it does not come from the gift box. A special deal skips the panel; it is paid for at once
    // and one piece goes into the gift box.
    if (!isSpecialDeal(item))
    {
        CGiftUseToGearLayer* const panel = CGiftUseToGearLayer::create();
        if (!panel || !m_cell->getShopLayer())
            return;
        panel->setGiftId(id);
        panel->setIsGiftBox(false);
        return m_cell->getShopLayer()->addChild(panel);
    }
    if (!payForItem(item))
        return;
    saveSpecialDeal(item);
    CGiftService::instance()->addGift(id, 1, false, "shop_buy_material");
    m_cell->flyToGiftbox();
}

/// Nothing on the farm needs the material.
void CBuyingMaterials::showMissingParent(ShopData* item)
{
    const int parentId = item->getIntValue("parent_id");
    if (parentId < 1)
        engine::reportAssertion("Game/Goods/Shop/ShopCell", "buyItem", __LINE__);
    const StoreData* const parent = GlobalData::instance()->getStoreData(parentId);
    // A parent without store data is named by its number, so 512 shows as "512". The string has to
    // stay a local, as the call below only gets a pointer into it.
    const std::string name = parent ? parent->getName() : std::to_string(parentId);
    showTopTip(getApp()->getLocalizationManager()->getStringWithString("giftbox_materail_no_parent", name.c_str()));
}

void CBuyingFarmAides::buyItem(ShopData* item)
{
    if (item->getType() != "special_events")
        return;
    const int id = item->getId();
    if (!payForItem(item))
        return;
    // The general action is sent only when saveSpecialDeal answers false, so that one purchase is
    // not saved twice.
    if (!saveSpecialDeal(item))
        saveActionForRc(nullptr, "genericAction", "addFarmAides", actionParameters({{"id", idOf(item)}}), id, 1, true);
    GlobalData::instance()->addFarmAides(id, 1);
    playBoughtAnimation();
    // The shop closes only if this was the item wanted from it; otherwise it stays open for more
    // purchases.
    if (const ShopLayer* const window = m_cell->getShopLayer(); window && window->isBuyingDesiredObj(id))
        GameScene::sharedInstance()->closeShopLayer();
}

void CBuyingRain::buyItem(ShopData* item)
{
    GameMap* const map = mapOnScreen();
    if (item->getType() != "special_events" || item->getAction() != "rain" || !map)
        return;
    // Asked before any payment, so nobody pays for rain that can't fall now. 0 means nothing
    // stands in the way, 1 gives the "unable" tip, and any other value the tip to wait until the
    // rain is over.
    const int obstacle = map->canPerformRain();
    if (obstacle == 0)
        buyRain(item);
    else
        cannotBuyRain(Zentik::localized(obstacle == 1 ? "tip_unable_rain" : "tip_wait_rain_over"));
}

void CBuyingRain::buyRain(ShopData* item)
{
    // Pairs item ids with their sounds. An id that is not listed still brings rain but leaves the
    // weather sound as it was.
    constexpr std::pair<int, const char*> sounds[] = {
        {30024, "thunderrain.mp3"}, {30023, "heavyrain.mp3"}, {7, "smallrain.mp3"}};
    if (!payForItem(item))
        return;
    // As a special deal the rain goes into the gift box instead of falling: no sound or experience
    // follows, and the shop is not closed here.
    if (saveSpecialDeal(item))
        return CGiftService::instance()->addGift(item->getId(), 1, false, "shop_buy_rain");

    GameScene* const farm = GameScene::sharedInstance();
    GlobalData* const session = GlobalData::instance();
    showHudTip(Zentik::localized("tip_buy_rain"));
    farm->getGameMapLayer()->applyRain(item);
    for (const auto& [id, sound] : sounds)
        if (item->getId() == id)
            session->setWeatherAudioEffect(sound);
    // Without experience to give, nothing is added and nothing flies.
    if (const int experience = item->getExp(); experience > 0)
    {
        session->addExperience(experience);
        flyExperience(experience);
    }
    farm->closeShopLayer();
}

void CBuyingRain::cannotBuyRain(const char* text)
{
    showHudTip(text);
    GameScene::sharedInstance()->closeShopLayer();
}

void CBuyingLuckybox::buyItem(ShopData* item)
{
    if (!payForItem(item))
        return;
    CGiftService::instance()->addGift(item->getId(), 1, false, "shop_buy_luckybox");
    savePurchase(item, actionParameters({{"id", idOf(item)}, {"from", "Store"}}));
    // Sent last, when the box has been added to the gift box and the purchase handed on for
    // saving.
    getApp()->getEventCenter()->sigBuyMysticalGift(item->getId());
}

void CBuyingLuckyPackage::buyItem(ShopData* item)
{
    if (!payForItem(item))
        return;
    CGiftService::instance()->addGift(item->getId(), 1, false, "shop_buy_luckypackage");
    savePurchase(item, actionParameters(
                           {{"target_oid", "0"}, {"id", idOf(item)}, {"type", item->getType()}, {"from", "Store"}}));
    // Reached only after payment, so a refused purchase plays nothing.
    playBoughtAnimation();
}

void CBuyingStoveBook::buyItem(ShopData* item)
{
    // The order counts, since the first failure stops the rest. The script is asked to unlock the
    // book only once the item can be bought and its price paid, and the payment is taken only if
    // the script agrees.
    if (!canBuy(item) || !canPay(controllers()->getShopController()->getItemPrice(item->getId())) ||
        !CLuaHelper::askBool("stove/controller.lua", "unlockBook", {item->getId()}) || !payForItem(item))
        return;
    savePurchase(item, actionParameters({{"id", idOf(item)}, {"type", "stovebook"}, {"from", "Store"}}));
    // The temporary reference owns the adapter and lets go at the end of this statement, so the
    // adapter lives on only if something in showAlertWindow keeps it.
    Ref<CShopCellStoveBookAdapter>::adopt(new CShopCellStoveBookAdapter(item->getId()))->showAlertWindow();
}
