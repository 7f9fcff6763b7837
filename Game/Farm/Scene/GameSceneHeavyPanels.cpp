/*
 * Opens, closes and brings back the panels that take long to build. Showing one stores its
 * arguments in the pending panels, puts up the loading overlay and schedules an opener, which
 * reads the arguments and adds the panel under its name. That name is also how later calls find,
 * refresh or close it. The closing of barn and gift box may lead back to the house the player came
 * from: each reopening method returns true when it has taken over, which ends the chain. Many of
 * them forget their wish when popups are waiting.
 */
#include "Game/Farm/Scene/GameScene.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/Expansion/GameMapExpandBlock.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/PendingPanels.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Barn/StoreLayer.h"
#include "Game/Goods/GiftBox/CGiftBoxFreeGiftLayer.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/ShopLayer.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Goods/Shop/TokenStore/MysteryShopLayer.h"
#include "Game/Houses/BeautyShop/BeautyShopController.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Houses/Kitchen/KitchenLayer.h"
#include "Game/Houses/SeafoodHouse/CSeafoodHouseController.h"
#include "Game/Houses/Workshop/CWorkshopController.h"
#include "Game/Progress/Orders/COrderController.h"
#include "Game/Session/Application/CQMLocalizationManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Panel/CNodeQueueManager.h"

#include <algorithm>

namespace
{
using Opener = void (GameScene::*)(float);

// The overlay goes up first and the slow building waits for the scheduler, so the player sees that
// something is coming. Each opener must take the overlay away again, either through show or by
// itself.
void openInNextFrame(GameScene* farm, Opener opener)
{
    farm->addLoading();
    engine::Director::instance()->getScheduler()->schedule({farm, opener}, 0, 0);
}

/// Over the popup that leads to the panel, and under the alerts.
int getPanelOrder()
{
    const engine::Node* const popup = controllers()->getNodeQueueManager()->getShownNode();
    // A popup at PANEL_ZORDER + 5 puts the panel at PANEL_ZORDER + 6, and one at alert height is
    // cut to just under the alerts. PANEL_ZORDER must stay below QMALERT_ZORDER, since clamp is
    // undefined when its bounds are crossed.
    return popup ? std::clamp(popup->getZOrder() + 1, int{PANEL_ZORDER}, QMALERT_ZORDER - 1) : PANEL_ZORDER;
}

/// The panel takes the loading overlay away as it comes. Without a panel, that is done here.
void show(GameScene* farm, engine::Node* panel, const char* name)
{
    // A missing panel may be meant, as when the gift box is asked for during a visit.
    if (panel)
        farm->registerAndAddChild(panel, getPanelOrder(), name);
    else
        farm->removeLoading();
}

/// Popups that wait come before a panel that would open again.
bool hasPopups()
{
    return controllers()->getNodeQueueManager()->getNodeQueueSize() > 0;
}

/// The camera goes to the part of the second farm on which the item can stand.
void showMapFor(GameScene* farm, int itemId)
{
    CSceneManager* const scenes = controllers()->getSceneManager();
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    // Only the second farm has the two maps to choose from, and an unknown item has no place to go
    // to, so the camera stays.
    if (scenes->getCurrentScene() != SceneTypeSecondFarm || !item)
        return;
    const MapType wanted = item->isInWaterMap() ? WaterMap : MainMap;
    if (scenes->getCurrentMap() == wanted)
        return;
    // The map is set before the camera moves, and a camera already on the right map isn't moved at
    // all.
    scenes->setCurrentMap(wanted);
    sceneMoveToNode(wanted == WaterMap ? farm->getWaterFarmEffectLayer() : farm->getGameMapLayer(), 0.5f, 0.5f, 0, 0);
}

/// Nearly all that the shop sells goes onto the farm on screen, and during a visit that isn't the player's.
engine::Array* getClassesForVisit()
{
    engine::Array* const classes = engine::Array::create();
    classes->addObject(engine::String::create("Currency"));
    return classes;
}
}

void GameScene::dropPendingPanels()
{
    // Else shop and back key would wait for a panel that never comes.
    removeLoading();
    // Every opener that is given to openInNextFrame must be in this list, or it would still open
    // its panel after the drop. The scheduler is asked by object and method, so this cancels what
    // was scheduled on this very scene.
    for (const Opener opener : {&GameScene::openShop, &GameScene::openMysteryShop, &GameScene::openStore,
                                &GameScene::openGiftBox, &GameScene::openKitchen, &GameScene::openSendGiftLayer})
        engine::Director::instance()->getScheduler()->unschedule({this, opener});
}

// The shop

void GameScene::showShopLayer(int itemId, int classIndex, int tabIndex, bool arrow, bool wholeKind, bool fullHeight,
                              const char* kindFilter, bool tokenStoreGuide, engine::Array* classTypes, const char*)
{
    // This comes before the checks, so the map is changed even if the shop is already open.
    showMapFor(this, itemId);
    // Stored before the checks too: a second request while the shop is still loading replaces the
    // arguments that the opener will read. The filter is copied because the caller's text may be
    // gone by then.
    m_pending->shop = {itemId,    classIndex, tabIndex,        arrow,
                       wholeKind, fullHeight, tokenStoreGuide, PendingPanels::copy(kindFilter)};
    // Any loading overlay blocks the shop, not just its own, so two heavy panels don't open on top
    // of each other.
    if (hasLayer("ShopLayer") || loadingScene_)
        return;
    // During a visit the caller's classes are ignored in favour of the short list.
    setShopClassTypes(GlobalData::instance()->isMyFarm() ? classTypes : getClassesForVisit());
    openInNextFrame(sharedInstance(), &GameScene::openShop);
}

void GameScene::openShop(float)
{
    // A copy, so the filter's text stays valid while the shop is built, even if a new request
    // comes in meanwhile.
    const auto shop = m_pending->shop;
    show(this,
         ShopLayer::create(shop.itemId, shop.classIndex, shop.tabIndex, shop.arrow, shop.wholeKind, shop.fullHeight,
                           PendingPanels::pointer(shop.kindFilter), shop.tokenStoreGuide, getShopClassTypes(), nullptr),
         "ShopLayer");
    // The classes belong to this one opening. Clearing them keeps them from reaching the next
    // shop.
    setShopClassTypes(nullptr);
}

void GameScene::closeShopLayer()
{
    closePanel("ShopLayer");
}

void GameScene::refreshShopCell(int itemId)
{
    if (!hasLayer("ShopLayer"))
        return;
    // If the name is registered but no shop is found under it, the entry is closed so that it
    // doesn't block the next opening.
    if (auto* const shop = findPanel<ShopLayer>("ShopLayer"))
        shop->updateCellById(itemId);
    else
        closeLayer("ShopLayer");
}

void GameScene::shopToGiftbox(int itemId)
{
    // A payment may end long after the shop was closed.
    CGiftService::instance()->addGift(itemId, 1, false, "shop_purchase");
    // The gift is already booked here. The flight is only for show and is left out when the shop
    // is closed.
    if (auto* const shop = findPanel<ShopLayer>("ShopLayer"))
        shop->flyCellToGiftbox(itemId);
}

void GameScene::updateShopLayerForRCPromotion(bool expired)
{
    auto* const shop = findPanel<ShopLayer>("ShopLayer");
    if (!shop)
        return;
    // The prices are renewed whether or not the promotion has ended; the message comes only at its
    // end.
    shop->updateDiscountInfo();
    if (expired)
        CGameMapHelper::showTopTipMessage(Zentik::localized("promotion_expired"), shop);
}

void GameScene::showMysteryShopLayer(int tradeId, int classIndex, int tabIndex, bool arrow, bool wholeKind,
                                     bool showsGuideAgain, bool skipsGuide)
{
    CMysteryStoreController* const store = controllers()->getMysteryStoreController();
    // A locked store answers with the level it needs, before anything is stored or scheduled.
    if (store->isMysteryLocked())
    {
        const char* const text =
            getApp()->getLocalizationManager()->getStringWithInt("store_reach_level", store->getUnlockLevel());
        return CGameMapHelper::showTopTipMessage(text);
    }
    m_pending->tokenStore = {tradeId, classIndex, tabIndex, arrow, wholeKind, showsGuideAgain, skipsGuide};
    if (!hasLayer("MysteryShopLayer") && !loadingScene_)
        openInNextFrame(sharedInstance(), &GameScene::openMysteryShop);
}

void GameScene::openMysteryShop(float)
{
    // Takes a copy, as the shop's opener does, so a new request during the building can't mix its
    // values in.
    const auto store = m_pending->tokenStore;
    show(this,
         MysteryShopLayer::create(store.tradeId, store.classIndex, store.tabIndex, store.arrow, store.wholeKind,
                                  store.showsGuideAgain, store.skipsGuide),
         "MysteryShopLayer");
}

void GameScene::closeMysteryShopLayer()
{
    closePanel("MysteryShopLayer");
}

void GameScene::reloadMysteryShopForUpdate()
{
    // Nothing happens while the store is closed; it reads its goods when it is next created.
    if (auto* const store = findPanel<MysteryShopLayer>("MysteryShopLayer"))
        store->reloadMysteryShop();
}

void GameScene::cleanMysteryShopForUpdate() {}

// Barn and gift box

void GameScene::showStoreLayer(int itemId, const char* producer, int count)
{
    // A later request before the opener runs replaces the item, producer and count. The producer's
    // text is copied, since the caller's pointer needn't last until then.
    m_pending->barn = {itemId, PendingPanels::copy(producer), count};
    if (!hasLayer("StoreLayer"))
        openInNextFrame(sharedInstance(), &GameScene::openStore);
}

void GameScene::openStore(float)
{
    const auto barn = m_pending->barn;
    show(this, StoreLayer::create(barn.itemId, PendingPanels::pointer(barn.producer), barn.count), "StoreLayer");
}

// Closing without reopen ends there. With it, the houses are tried from left to right, and the
// first that takes over stops the rest. Only if none does, the barn controller goes back to where
// the player came from.
void GameScene::closeStoreLayer(bool reopen)
{
    closePanel("StoreLayer");
    if (!reopen || reopenKitchenLayerIfNeeded() || reopenSeafoodHouseLayerIfNeeded() || reopenBeautyShopLayerIfNeed() ||
        reopenWorkshopLayerIfNeed() || reopenProductionHouseIfNeed())
        return;
    controllers()->getBarnController()->doCloseReturn();
}

void GameScene::showGiftBoxLayer(int tab, AreaBase* area)
{
    // The area is held through a reference that the opener reads with get, instead of a bare
    // pointer waiting for the next frame.
    m_pending->giftBox = {tab, area};
    if (!hasLayer("CGiftBoxFreeGiftLayer"))
        openInNextFrame(sharedInstance(), &GameScene::openGiftBox);
}

void GameScene::showGiftBoxLayer(const std::vector<int>& itemIds)
{
    // An empty list opens nothing, so callers needn't check for it.
    if (!itemIds.empty() && !hasLayer("CGiftBoxFreeGiftLayer"))
        openInNextFrame(sharedInstance(), &GameScene::openGiftBox);
}

void GameScene::openGiftBox(float)
{
    // Gifts, too, are put on the farm on screen.
    const auto& box = m_pending->giftBox;
    // During a visit the panel is null, and show then just removes the overlay.
    show(this,
         GlobalData::instance()->isMyFarm() ? CGiftBoxFreeGiftLayer::createBox(box.tab, box.target.get()) : nullptr,
         "CGiftBoxFreeGiftLayer");
}

void GameScene::closeGiftBoxLayer()
{
    closePanel("CGiftBoxFreeGiftLayer");
    // The order matters as it does for the barn: the first house to take over keeps the others
    // from opening. Here the seafood house isn't asked, and there is no further return when none
    // takes over.
    if (!reopenKitchenLayerIfNeeded() && !reopenBeautyShopLayerIfNeed() && !reopenWorkshopLayerIfNeed())
        reopenProductionHouseIfNeed();
}

void GameScene::showSendGiftLayer(int giftId)
{
    // The script keeps the gift until the panel asks for it. Zero or less leaves whatever it was
    // told before.
    if (giftId > 0)
        CLuaHelper::executeGlobalFunction("special_gift/controller.lua", "setGiftidToSend", {giftId});
    openInNextFrame(sharedInstance(), &GameScene::openSendGiftLayer);
}

void GameScene::openSendGiftLayer(float)
{
    // This panel isn't added through show, so the overlay has to be removed here by hand.
    removeLoading();
    showPanelSendGiftLayer();
}

void GameScene::closeSendGiftLayer()
{
    closePanel("SendGiftLayer");
}

// The kitchen

void GameScene::showKitchenLayer(int cookbook, int page, bool showsCooking, bool isReopened, const char* returnPanel)
{
    // The lock belongs to the first scene, so only that one asks. A locked kitchen stops here, and
    // the arguments and the return panel stay as they were.
    if (this == sharedFirstInstance() && checkIfKitchenLocked())
        return;
    // Null keeps the return panel that was set earlier, while an empty text replaces it.
    if (returnPanel)
        controllers()->getKitchenController()->setCloseReturnLayer(returnPanel);
    m_pending->kitchen = {cookbook, page, showsCooking, isReopened};
    if (!hasLayer("KitchenLayer"))
        openInNextFrame(sharedInstance(), &GameScene::openKitchen);
}

void GameScene::openKitchen(float)
{
    const auto kitchen = m_pending->kitchen;
    show(this, KitchenLayer::create(kitchen.cookbook, kitchen.page, kitchen.showsCooking, kitchen.isReopened),
         "KitchenLayer");
}

void GameScene::closeKitchenLayer()
{
    closePanel("KitchenLayer");
}

// Runs only the return to the caller's panel. It doesn't close the kitchen; closeKitchenLayer does
// that.
void GameScene::__closeKitchenLayer()
{
    controllers()->getKitchenController()->doCloseReturn();
}

// Not a plain question: if the first tile is still locked, it also points an arrow at it, so that
// the player sees what to unlock.
bool GameScene::checkIfKitchenLocked()
{
    MapTileController* const tiles = controllers()->getMapTileController(SceneTypeDefault);
    if (tiles->isUnlocked(0))
        return false;
    if (GameMapExpandBlock* const land = tiles->getGameMapExpandBlock())
        land->showArrowToTile(0);
    return true;
}

// After a detour

bool GameScene::reopenKitchenLayerIfNeeded()
{
    KitchenController* const kitchen = controllers()->getKitchenController();
    // A waiting popup cancels the wish for good instead of putting it off, so the kitchen doesn't
    // jump up after the popups are done.
    if (hasPopups())
        kitchen->setKitchenReopen(false);
    if (!kitchen->needReopenKitchen())
        return false;
    // Kept as a copy, because its text is passed on below and the controller's own value is
    // cleared right after.
    const std::string caller = kitchen->getLastCloseReturnLayer();
    // It opens on the cookbook and page the player left. True goes back to the caller once the
    // kitchen has been asked for; the panel itself comes later, through the opener.
    showKitchenLayer(kitchen->lastCookbook(), kitchen->getCurCookBookPage(), true, true, caller.c_str());
    kitchen->setLastCloseReturnLayer("");
    return true;
}

bool GameScene::reopenSeafoodHouseLayerIfNeeded()
{
    CSeafoodHouseController* const house = controllers()->getSeafoodHouseController();
    // Waiting popups clear the wish, and the false below lets the caller try the next house.
    if (hasPopups())
        house->setSeafoodHouseReopen(false);
    else if (house->getSeafoodHouseReopen())
    {
        showSeafoodHouseLayer(0);
        return true;
    }
    return false;
}

bool GameScene::reopenBeautyShopLayerIfNeed()
{
    BeautyShopController* const shop = controllers()->getBeautyShopController();
    // Zero stands for no wish. With popups waiting it is written here, and the caller goes on to
    // the next candidate.
    if (hasPopups())
        shop->setBeautyShopReopen(0);
    else if (shop->getBeautyShopReopen())
    {
        showBeautyShopLayer();
        return true;
    }
    return false;
}

bool GameScene::reopenWorkshopLayerIfNeed()
{
    CWorkshopController* const workshop = controllers()->getWorkshopController();
    if (hasPopups())
    {
        workshop->setWorkshopReopen(0);
        return false;
    }
    // The value names one of four kinds, 1 to 4. Zero, which is written above when popups wait,
    // and anything else mean that there is nothing to reopen.
    const int kind = workshop->getWorkshopReopen();
    if (kind < 1 || kind > 4)
        return false;
    workshop->reopenUI();
    return true;
}

// Unlike the other houses this one doesn't look at waiting popups. The wish is the panel's name in
// a script table, and an empty name means none.
bool GameScene::reopenProductionHouseIfNeed()
{
    const char* const table = "ProductionHouseController";
    const char* const field = "m_reopenInfo";
    std::string panel;
    getApp()->getLuaService()->getStringValueFromLuaTable(table, field, panel);
    if (panel.empty())
        return false;
    // Cleared before the panel is shown, so the same wish isn't carried out again when that panel
    // closes.
    getApp()->getLuaService()->setStringValueToLuaTable(table, field, "");
    CLuaHelper::executeGlobalFunction("production_house/launcher.lua", "showPanelOfProductionHouse", {panel});
    return true;
}

bool GameScene::reopenSheepOrderLayerIfNeed()
{
    COrderController* const orders = controllers()->getOrderController();
    // The wish is dropped when popups wait; otherwise the order controller shows its panel itself,
    // without an opener from here.
    if (hasPopups())
        orders->setSheepOrderReopen(false);
    else if (orders->getSheepOrderReopen())
    {
        orders->showOrderUI();
        return true;
    }
    return false;
}

bool GameScene::reopenDollLayerIfNeed()
{
    CQMLuaService* const scripts = getApp()->getLuaService();
    if (hasPopups())
    {
        // Waiting popups clear two wishes, the order's as well as the doll's, so neither panel
        // comes back after them.
        controllers()->getOrderController()->setSheepOrderReopen(false);
        CLuaHelper::executeGlobalFunction("doll/controller.lua", "setDollReopenType", {false});
        return false;
    }
    // The last argument is the fallback, so a missing table or field counts as no wish.
    if (!scripts->getBoolValueFromLuaTable("dollController", "reopenType", false))
        return false;
    const Zentik::CFeature* const feature = getApp()->getFeatureManager()->getFeature("doll");
    // The launcher runs only if the feature is there and enabled and scripts are on. True is
    // returned either way: it says that a return was wished for, not that a panel was shown.
    if (feature && feature->getEnabled() && scripts->getEnabled())
        CLuaHelper::executeGlobalFunction("doll/launcher.lua", "showDollLayerAndGiftRefresh");
    return true;
}
