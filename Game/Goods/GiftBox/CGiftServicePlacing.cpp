/*
 * Takes a gift from the gift box to the map and books it once the player has put it down.
 * useToGrand and useLuckyBox note it in m_usingGift and mostly download its resources first;
 * zipDownloadSuccess then picks the way by type, and useToMayByType lets it hover over the map.
 * onGiftUsedToMap sends the matching request before bookPlacedGift lowers the count. m_usingGift
 * ties these steps together and also makes the gift pay instead of the purse. A decoration may
 * take a detour over a base, whose alerts are answered in clickedButtonAtIndex, as is the one for
 * a failed download.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftBoxFreeGiftLayer.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/GiftBox/CGiftUseToCombineLayer.h"
#include "Game/Goods/GiftBox/MysteryBox/MysteryBoxLayer.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/Plants/Plant.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Tip/TipUiUtils.h"

#include <algorithm>

using engine::Ref;
using Zentik::localized;

namespace
{
constexpr int fertilizerBag = 10000;

/// Tags of the alerts about a missing base. Scripts know them with the base's position or id added.
enum BaseAlert : int
{
    // The values must stay in this order and far apart, since clickedButtonAtIndex tells the
    // alerts apart by range. Position 7 in the gift box gives 990007, and item 5000 in the
    // warehouse 90005000.
    BaseInShop = 980000,
    BaseInGiftBox = 990000,
    BaseInWarehouse = 90000000
};

/// How the map places gifts of a type. GameMapState_normal when it doesn't.
int getPlacingState(const StoreData& gift)
{
    static constexpr struct
    {
        const char* type;
        int state;
    } states[] = {{"soil", GameMapState_plow},
                  {"seeds", GameMapState_seed},
                  {"decorations", GameMapState_ornament_place},
                  {"collectable", GameMapState_collectable},
                  {"trees", GameMapState_tree_place},
                  {"buildings", GameMapState_buildings},
                  {"special_events", GameMapState_buy_place},
                  {"special", GameMapState_special},
                  {"friend_tree", GameMapState_ornament_script},
                  {"water", GameMapState_pond}};
    const std::string type = gift.getType();
    // These types share one rule: with an add_on of 1 or more the gift goes into another object,
    // otherwise it stands on its own.
    if (type == "gear" || type == "animals" || type == "automation")
        return gift.getIntValue("add_on") >= 1 ? GameMapState_addAnimal : GameMapState_gear_place;
    for (const auto& each : states)
        if (type == each.type)
            return each.state;
    // Reached only by types that the table doesn't list, so a listed type wins over being a
    // sprinkler.
    return gift.isSprinkler() ? GameMapState_sprinkle : GameMapState_normal;
}
}

// Beginning

void CGiftService::useToGrand(int position)
{
    useToGrand(getStrIdByIndx(position));
}

void CGiftService::useToGrandById(int itemId)
{
    useToGrand(std::to_string(itemId));
}

void CGiftService::useToGrand(const std::string& id)
{
    const Ref<StoreData> gift(getGift(id));
    if (!gift)
        return;
    m_usingGift = gift;
    const int itemId = gift->getId();
    // The bag's count in the gift box is the number of uses left, so the record gets the
    // difference: 20 uses with 15 left make times_used 5.
    if (itemId == fertilizerBag)
        gift->setStringValue("times_used",
                             std::to_string(gift->getIntValue("uses") - getGiftItemCountById(id, false)).c_str());
    if (gift->getType() == "furniture")
    {
        CLuaHelper::Values results;
        CLuaHelper::executeGlobalFunction("vavuzu/controller.lua", "vavuzu_useGift", {itemId}, results, 1);
        return;
    }
    RoadController& roads = *RoadController::sharedInstance();
    // Roads and ponds go to the map at once, without a download, and both in the pond state.
    if (roads.isRoadsObjectItemId(itemId) || roads.isPondObjectItemId(itemId))
        useToMayByType(itemId, GameMapState_pond);
    else
        downloadUsingGift();
}

void CGiftService::useLuckyBox(StoreData* box)
{
    // A null box still replaces the previous gift, so that nothing is being used afterwards.
    m_usingGift = box;
    if (box)
        downloadUsingGift();
}

CResourceDownloadManager* CGiftService::getDownloadManager()
{
    if (!m_downloadManager)
        m_downloadManager = Ref<CResourceDownloadManager>::adopt(new CResourceDownloadManager);
    return m_downloadManager.get();
}

void CGiftService::downloadUsingGift()
{
    engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    // A retry comes here while the first loading screen is still up, and must not put a second one
    // over it. The scene owns the screen; the weak reference becomes null by itself once it is
    // gone.
    if (scene && !m_loadingScreen)
    {
        const auto overlay = Ref<CLoadingScreen>::adopt(new CLoadingScreen);
        scene->addChild(overlay, BIGGER_ZORDER, 1);
        m_loadingScreen = overlay;
    }
    getDownloadManager()->startProcess(this, m_usingGift.get());
}

void CGiftService::removeLoadingScreen()
{
    if (m_loadingScreen)
        m_loadingScreen->removeFromParent();
}

void CGiftService::zipDownloadFailure(CResourceDownloadManager*)
{
    // The loading screen stays behind the alert until the player answers. The alert gets no tag
    // here, which is how clickedButtonAtIndex knows it from those about bases.
    engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    if (m_usingGift && scene)
        scene->addChild(QMAlertWindow::create(localized("ALERT_RESOURCE_DOWNLOADING_ERROR"), this, localized("RETRY"),
                                              localized("cancel")),
                        BIGGER_ZORDER);
}

void CGiftService::zipDownloadSuccess(CResourceDownloadManager*)
{
    removeLoadingScreen();
    // A reference of its own, because the calls below may change m_usingGift while the record is
    // still needed.
    const Ref<StoreData> gift = m_usingGift;
    if (!gift || !GameScene::hasInstance())
        return;
    GameScene* const farm = GameScene::sharedInstance();
    const int itemId = gift->getId();
    if (gift->canUseCCBLuckyBox())
    {
        // The box opens on top of the gift box window, so nothing is shown when that window has
        // been closed in the meantime.
        constexpr int aboveGiftBox = 100;
        engine::Node* const panel = farm->findPanel("CGiftBoxFreeGiftLayer");
        if (engine::Node* const box = panel ? MysteryBoxLayer::create(itemId) : nullptr)
            panel->addChild(box, aboveGiftBox);
        return;
    }
    // While a guide is on screen the gift box stays open.
    if (!CGuideService::instance()->getGuideLayer())
        farm->closeGiftBoxLayer();
    if (gift->getType() == "expand_ranch")
    {
        const auto size = static_cast<float>(gift->getIntValue("size"));
        // The new size has to be set before extend() is called. The map is square, so one number
        // serves for both sides.
        GlobalData::instance()->setCurrentMapSize({size, size});
        return farm->extend();
    }
    // When the player gets a choice of bases, placing waits for it. Otherwise the decoration goes
    // on to the table's state for ornaments below.
    if (gift->getType() == "decorations" && offerBases(itemId))
        return;
    if (const int state = getPlacingState(*gift); state != GameMapState_normal)
        useToMayByType(itemId, state);
}

/// Lets the player choose onto which base a decoration goes. False when there is nothing to choose.
bool CGiftService::offerBases(int itemId)
{
    if (!controllers()->getCombineController()->isItemCombinableChild(itemId))
        return false;
    const auto picker = Ref<CGiftUseToCombineLayer>::adopt(new CGiftUseToCombineLayer);
    // On failure the picker is released on return, and the decoration is placed like any other.
    if (!picker->initWithChildId(itemId))
        return false;
    constexpr int aboveFarm = 10;
    picker->setGiftId(itemId);
    picker->setIsGiftBox(false);
    picker->setTitle(localized("change_base_ground"));
    GameScene::sharedInstance()->addChild(picker, aboveFarm);
    return true;
}

void CGiftService::useToMayByType(int itemId, int mapState)
{
    GameMap* const map = mapOnScreen();
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    const PaidBy payer = m_usingGift ? PaidBy::Gift : PaidBy::Purse;
    CSceneManager& scenes = *controllers()->getSceneManager();
    // Read before the switch, as it decides both the map to go to and the node on which the camera
    // centres.
    const bool isOnWater = scenes.getCurrentMap() == WaterMap;
    if (item && scenes.getCurrentScene() == SceneTypeSecondFarm && !item->canUseInCurrentMap(isOnWater))
    {
        // The camera must be there before the gift hovers in its middle.
        scenes.switchToMap(isOnWater ? MainMap : WaterMap);
        engine::Node* const place = isOnWater ? map : GameScene::sharedInstance()->getWaterFarmEffectLayer();
        if (place)
            sceneMoveToNode(place, 0.5f, 0.5f, 0, 0);
    }
    if (item && item->getType() == "seeds")
    {
        // Seeds get the map's state set directly as well as published, and the item is chosen
        // before either, so that the state finds its seed.
        map->setSelectedItemId(itemId, payer);
        map->setState(GameMapState_seed);
        GameUtil::publishGameMapStateEvent(GameMapState_seed);
        if (!CGuideService::instance()->isInGuideMode())
            if (TipUiUtils* const tip = TipUiUtils::getTip(localized("popup_plant"), 0, 4))
                GameScene::sharedInstance()->getHUDLayer()->addChild(tip);
    }
    else
    {
        GameUtil::publishGameMapStateEvent(GameMapState_normal); // another gift may hover in the same state
        map->setSelectedItemId(itemId, payer);
        GameUtil::publishGameMapStateEvent(mapState);
    }
}

// The player has put it somewhere

void CGiftService::onGiftUsedToMap(int x, int y, bool toGrand, int flip, AreaBase* area, int oid)
{
    if (!isUsingGiftToGrand())
        return;
    // The player may have chosen another gift since, and then no base for it.
    m_usingGift = GlobalData::instance()->getStoreData(mapOnScreen()->getSelectedItemId());
    if (!m_usingGift)
        return;
    // Both ids are read before a request goes out, so booking doesn't depend on what the requests
    // do to m_usingGift or to the object.
    const int itemId = m_usingGift->getId();
    const int targetId = GlobalData::instance()->getObjectItemIdByOid(oid);
    if (toGrand)
        requestUseGiftToGrand(oid, x, y, flip, area);
    else if (m_usingGift->isSprinkler())
        requestUseGiftSprinkler(oid);
    else if (m_usingGift->getIntValue("add_on") == targetId)
        requestAddOnGift(oid);
    else
        requestUseGiftToMachine(itemId, x, y, targetId, oid, 1);
    bookPlacedGift(itemId);
}

void CGiftService::forceUseToGrandById(AreaBase* area)
{
    if (!area)
        return;
    m_usingGift = GlobalData::instance()->getStoreData(area->getId());
    requestUseGiftToGrand(area->getObjectId(), 0, 0, 0, area);
    if (getGiftItemCountById(area->getId(), false) < 1)
        return;
    bookPlacedGift(area->getId());
    // Ends the placing even when more of the gift are left, unlike onGiftUsedToMap, after which
    // the player can put down the next one.
    clearUsingGiftToGrandStatus();
}

/// Gifts count by their id: the window may show another list by now.
void CGiftService::bookPlacedGift(int itemId)
{
    // The bag is used up whole, with all its remaining uses: a count of 15 drops to 0 in one go.
    // Other gifts lose one.
    const int used = itemId == fertilizerBag ? getGiftItemCountById(itemId, false) : 1;
    reduceGift(std::to_string(itemId), used, "giftbox_use_gift_to_map");
    if (getGiftItemCountById(itemId, false) < 1)
        clearUsingGiftToGrandStatus();
}

void CGiftService::requestUseGiftToGrand(int oid, int x, int y, int flip, AreaBase* area)
{
    // The gift in use comes first; the object's own id serves when none is noted.
    const int itemId = m_usingGift ? m_usingGift->getId() : area ? area->getId() : 0;
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    // Seeds send nothing from here, though onGiftUsedToMap still books them.
    if (!item || item->getType() == "seeds")
        return;
    engine::Dictionary* const parameters = actionParameters({{"oid", std::to_string(oid)},
                                                             {"id", std::to_string(itemId)},
                                                             {"x", std::to_string(x)},
                                                             {"y", std::to_string(y)},
                                                             {"is_gift", "1"}});
    parameters->setObject(engine::Integer::create(flip), "flip");
    // The cast gives null for a null area too, so callers may leave the object out.
    if (auto* const plant = dynamic_cast<Plant*>(area))
        plant->addWebParamsIfInGreenHouse(parameters);
    QMGameStateController::instance()->saveAction(nullptr, "objects", "add_object", parameters, itemId, 1, true);
}

void CGiftService::requestUseGiftSprinkler(int oid)
{
    constexpr int usualSprinkler = 142; // for a script that hasn't chosen a gift
    const int sprinkler = m_usingGift ? m_usingGift->getId() : usualSprinkler;
    QMGameStateController::instance()->saveAction(
        nullptr, "sprinkler", "install_irrigation",
        actionParameters({{"water_pipe", std::to_string(sprinkler)}, {"oid", std::to_string(oid)}, {"is_gift", "1"}}),
        0, 1, true);
}

void CGiftService::requestAddOnGift(int oid)
{
    QMGameStateController::instance()->saveAction(nullptr, "objects", "add_animal",
                                                  actionParameters({{"oid", std::to_string(oid)}, {"is_gift", "1"}}), 0,
                                                  1, true);
}

// Decorations that go onto a base

void CGiftService::onUseCombineChildToBaseConfirmed(int position, int baseItemId)
{
    const Ref<StoreData> gift(getGift(position));
    if (!gift)
        return;
    // A base id of 0 or less means that the player wants no base.
    if (baseItemId > 0)
    {
        std::vector<AreaBase*> bases;
        CGameMapHelper::getAreasById(baseItemId, bases);
        if (!bases.empty())
            return combineWithOneOf(bases, gift->getId());
        if (offerMissingBase(baseItemId))
            return;
    }
    placeCombineGiftAlone();
}

void CGiftService::combineWithOneOf(const std::vector<AreaBase*>& bases, int giftId)
{
    CombineController& combining = *controllers()->getCombineController();
    const auto center = [](AreaBase* base)
    {
        sceneMoveToNode(base, 0.5f, 0.5f, 0.5f, 0);
        mapOnScreen()->onMapObjSelected(base);
    };
    AreaBase* chosen = nullptr;
    for (AreaBase* const base : bases)
    {
        // An unfinished base can't take a decoration. Among the finished ones the first valid one
        // wins; if none is valid, the last finished one stays chosen and
        // tryCombineObjectWithChildId has the final word.
        if (base->m_areaData->isUnderConstruction())
            continue;
        chosen = base;
        if (combining.isBaseValidForChild(base, giftId))
            break;
    }
    if (chosen)
    {
        if (combining.tryCombineObjectWithChildId(chosen, giftId))
            center(chosen);
        return;
    }
    // Every base is still being built, so the player is shown what the first one needs. The list
    // must not be empty here, which the caller has checked.
    center(bases.front());
    showMaterialPanel(bases.front());
    GameScene::sharedInstance()->closeGiftBoxLayer();
}

/// Tells where the player can get a base that isn't on the farm. False when nowhere.
bool CGiftService::offerMissingBase(int baseItemId)
{
    int tag = 0;
    const char* text = nullptr;
    const char* button = "OK";
    // Kept beside the tag, because a gift box tag holds only a position, and the list may have
    // changed when the player answers.
    m_offeredBase = baseItemId;
    if (getGiftItemCountById(baseItemId, false) > 0)
    {
        // Without the lower limit a position of -1 would give 989999, which would be taken for the
        // shop's alert.
        tag = BaseInGiftBox + std::max(getIndexById(std::to_string(baseItemId)), 0); // the list may show others
        text = "change_base_giftbox";
    }
    else if (controllers()->getWarehouseController()->hasStored(baseItemId))
    {
        tag = BaseInWarehouse + baseItemId;
        text = "change_base_warehouse";
    }
    else if (const int inShop = findBaseInShop(baseItemId))
    {
        // The shop may sell the base under another item id, so that one is remembered instead.
        m_offeredBase = inShop;
        tag = BaseInShop;
        text = "change_base_store";
        button = "assistant_change_buy";
    }
    else
        return false;
    constexpr int aboveFarm = 20;
    QMAlertWindow* const alert = QMAlertWindow::create(localized(text), this, localized(button), localized("cancel"));
    alert->setTag(tag);
    GameScene::sharedInstance()->addChild(alert, aboveFarm);
    return true;
}

void CGiftService::placeCombineGiftAlone()
{
    if (m_usingGift)
        useToMayByType(m_usingGift->getId(), GameMapState_ornament_place);
}

void CGiftService::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    const int tag = window ? window->getTag() : -1;
    const bool isYes = index == AlertButtonOk;
    // Download alerts, and a missing window with its -1, lie below all base tags. Yes tries again;
    // anything else gives up the gift.
    if (tag < BaseInShop)
    {
        if (isYes && m_usingGift)
            return downloadUsingGift();
        removeLoadingScreen();
        return clearUsingGiftToGrandStatus();
    }
    // Declining the base doesn't give up the decoration: it is placed without one.
    if (!isYes)
        return placeCombineGiftAlone();
    GameScene* const farm = GameScene::sharedInstance();
    // Checked from the highest range down. The comparison can be strict because a base id is at
    // least 1.
    if (tag > BaseInWarehouse)
    {
        farm->closeGiftBoxLayer();
        farm->showWarehouseLayer(m_offeredBase);
    }
    else if (tag >= BaseInGiftBox)
    {
        // Counted again, as the base may have been used while the alert was open. If it is there,
        // the base itself becomes the gift to place, and the decoration waits in the gift box.
        if (getGiftItemCountById(m_offeredBase, false) < 1)
            return;
        m_usingGift = GlobalData::instance()->getStoreData(m_offeredBase);
        placeCombineGiftAlone();
    }
    else
        showInShop(m_offeredBase);
}
