/*
 * Takes objects off the map, by sale or into the warehouse. trySellObject picks a question and
 * parks the object in m_objectToSell; the window's answer comes to clickedButtonAtIndex, which
 * goes by tag, and sellObjectConfirm sells the parked object if the map still has it. sellObject
 * then works in a fixed order: effects and refunds, what the object's class needs, removal from
 * the map, saving, and last the farm's own data. moveAreaBaseToWarehouse goes through its refusals
 * before the warehouse building gets the object. Roads and ponds go neither way and bring up an
 * explaining window.
 */
#include "Game/Farm/Map/GameMap.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/UserDefaults.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/AreaItem.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/EventReactController.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Map/Roads/Pond.h"
#include "Game/Farm/Map/Roads/RoadPieces.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Building/CollectMachine.h"
#include "Game/Objects/CollectingDecorations/CollectableDecoration.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Objects/Decoration/Furniture.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/Plants/GreenHouse.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Objects/SoundEffectManager.h"
#include "Game/Objects/TileOption.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Progress/Collections/SurpriseTree.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Alert/QMAlertWindowWithIdentifying.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Panel/SlideWindow.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/LogTypes.h"

#include <utility>

using engine::Ref;

namespace
{
// Tags of the windows that ask the map
constexpr int sellTag = 23443;
// An OK on this window does nothing more in clickedButtonAtIndex.
constexpr int expiredTag = 1001;
// Refusing a window with this tag ends the placing mode.
constexpr int otherFeatureTag = 1002;
constexpr int roadTag = 20160711;
constexpr int storingTipTag = 201904181;

constexpr int roadAlertOrder = 20;
constexpr int lifeOver = 99; ///< percent

bool isWarehouse(AreaBase* object)
{
    return BuildingUI::isWareHouse(object->m_areaData->getKind().c_str());
}

void leaveCrumb(const char* text)
{
    // The text goes in as an argument, so a percent sign in it isn't taken for a format.
    getApp()->getCrashHandler()->reportCrashDebugMessage(LogCategory::CrashDebug, "%s", text);
}

/// One tip about storing at a time.
void showStoringTip(const char* text)
{
    // A tip that still hangs on the HUD wins: the new text is dropped, not queued.
    HUDLayer* const hud = hudOnScreen();
    if (!hud || hud->childByTag(storingTipTag))
        return;
    if (TipUiUtils* const tip = TipUiUtils::getTip(text, 0, 4))
        hud->addChild(tip, tip->getZOrder(), storingTipTag);
}

const char* textWithName(const char* key, AreaBase* object)
{
    return getApp()->getLocalizationManager()->getStringWithString(key, object->m_areaData->getName().c_str());
}

/// Why a tap neither sells nor stores a path or a pond.
void explainRoads(const char* message, QMAlertWindowDelegate* delegate)
{
    // The first button leads to the help: clickedButtonAtIndex gets it as OK with roadTag and
    // calls showRoadHelp.
    QMAlertWindow* const alert = QMAlertWindow::create(Zentik::localized(message), delegate,
                                                       Zentik::localized("learn_more"), Zentik::localized("cancel"));
    GameScene::sharedInstance()->addChild(alert, roadAlertOrder, roadTag);
}

void showRoadHelp()
{
    constexpr int page = 2;
    if (SlideWindow* const window = showSlides("Guide_Surface.ccbi", {Zentik::localized("recycle_intro_title")}))
        window->dispPage(page);
    // Cleared even when no window came up, and flushed at once so the change is written out.
    engine::UserDefaults::instance()->setBool("remove_roads_tech", false);
    engine::UserDefaults::instance()->flush();
}

/// What was delivered for a construction that never ended comes back as gifts.
void refundMaterials(AreaBase* object)
{
    AreaData* const record = object->m_areaData;
    if (!record->isUnderConstruction())
        return;
    // The place is right only while the object hangs in the scene, so this must run before the
    // object is removed.
    const engine::Point place = object->convertToWorldSpace({});
    const float scale = getApp()->getGraphicsContext()->adjustedScale(32);
    int index = 0;
    for (const UpgradeCond& condition : record->getCurrRequiredMaterials()->getConditions())
    {
        // Staggers the flights: the first condition waits 1, the second 1.3, the third 1.6. A
        // condition that gives nothing back still takes up its step.
        const float delay = 1 + 0.3f * static_cast<float>(index++);
        // Only items that were handed in count; any other kind of condition comes to 0 and is
        // skipped.
        const int count =
            condition.type == kRequireConsumeItem ? record->getCurrObtainedMaterialCount(condition.item_id) : 0;
        if (count <= 0)
            continue;
        // The gift is added before the flight is asked for, so a failing script doesn't cost the
        // player the item.
        CGiftService::instance()->addGift(condition.item_id, count, false, "sell_mapobject");
        CLuaHelper::executeGlobalFunction("common/tools.lua", "FlyToGiftBox",
                                          {condition.item_id, count, static_cast<double>(place.x),
                                           static_cast<double>(place.y), static_cast<double>(scale),
                                           static_cast<double>(delay)});
    }
}

void closeWarehouse(BuildingUI* building)
{
    leaveCrumb("before clear operation in GameMap::sellObjectConfirm");
    WarehouseController* const warehouse = controllers()->getWarehouseController();
    // From here on moveAreaBaseToWarehouse refuses every object except roads and ponds, which it
    // answers earlier.
    warehouse->setIsExsitWarehouse(false);
    warehouse->setIsWarehouseStateSaved(false);
    building->ClearStorageData();
    // In sellObject this comes after refundMaterials. Set any earlier, a finished warehouse would
    // pass there for an unfinished one.
    building->m_areaData->setUnderConstruction(true);
    leaveCrumb("after clear operation in GameMap::sellObjectConfirm");
}
}

// Asking

void GameMap::trySellObject(AreaBase* object, bool direct)
{
    if (!object || !object->m_areaData)
        return;
    if (RoadPieces::isRoadOrPond(object))
        return explainRoads("road_not_sellable", this);
    HUDLayer* const hud = hudOnScreen();
    // One sale question at a time; a second would replace m_objectToSell while the first window
    // still waits for its answer.
    if (hud && hud->childByTag(sellTag))
        return;

    AreaData* const record = object->m_areaData;
    const bool isLimited = object->isLimitedTimeItem();
    const std::string name = record->getName();
    // A time-limited object is offered at 0, in step with sellObject, which pays nothing for it.
    const std::string price = std::to_string(isLimited ? 0 : record->getSellPrice());
    // The tag given here is what clickedButtonAtIndex later goes by. The window is shown only when
    // there is a HUD.
    const auto ask = [this, hud, object](const char* text, const char* first, const char* second, int tag)
    {
        QMAlertWindow* const alert = QMAlertWindow::create(text, this, first, second);
        alert->showIcon(IconType_Item, object->getId());
        if (hud)
            hud->addChild(alert, alert->getZOrder(), tag);
    };
    // Asked before m_objectToSell is set, so this notice leaves nothing to be sold. The value has
    // to exceed 99; exactly 99 doesn't count.
    if (isLimited && object->remainingLimitedProcessingTimeInPercentage() > lifeOver)
        return ask(Zentik::localized("item_has_expired"), Zentik::localized("OK"), nullptr, expiredTag);
    // A direct sale skips the question, but the warehouse is asked about even then.
    if (direct && !isWarehouse(object))
        return sellObject(object, true);

    // Stays parked until a window answers; any button but OK empties it again.
    m_objectToSell = object;
    // Any one of the three is enough: a price in RP, being constructible, or a dynamic price that
    // needs RC. The player must then type a word to confirm, unless the object is the warehouse.
    const bool isPrecious = record->getRpPrice() > 0 || record->isConstructible() ||
                            controllers()->getShopController()->isDynamicPriceNeedRC(record->getId());
    if (!isPrecious || isWarehouse(object))
        return ask(
            Zentik::getFilledText(isWarehouse(object) ? "MAP_OBJECT_WAREHOUSE_SELL_STRING" : "MAP_OBJECT_SELL_STRING",
                                  {name, price}),
            Zentik::localized("OK"), Zentik::localized("cancel"), sellTag);

    // The same word goes into the text and to the window that checks the typing, so the two can't
    // differ.
    const std::string word = Zentik::localized("sell_RC_confirmstring");
    // A constructible object that is still being built gets a text with the word alone, without
    // name or price.
    const char* const text =
        record->isUnderConstruction() && record->isConstructible()
            ? getApp()->getLocalizationManager()->getStringWithString("selling_alarm_base", word.c_str())
            : Zentik::getFilledText("sell_RC_item", {name, price, word});
    auto* const alert =
        QMAlertWindowWithIdentifying::create(text, this, Zentik::localized("sell_RC_confirmbutton"), "", word.c_str());
    if (hud && alert)
        hud->addChild(alert, alert->getZOrder(), sellTag);
}

void GameMap::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // The window in which the player types a word doesn't come along.
    const int tag = window ? window->getTag() : sellTag;
    // Refusing any of the windows forgets the object, whatever the tag.
    if (index != AlertButtonOk)
    {
        m_objectToSell = nullptr;
        if (tag == otherFeatureTag)
            endPlacing();
        return;
    }
    if (tag == roadTag)
        showRoadHelp();
    else if (tag == sellTag)
        sellObjectConfirm();
}

void GameMap::sellObjectConfirm()
{
    // Emptying the field first means a second OK finds nothing to sell, and the reference keeps
    // the object alive through the sale.
    const Ref<AreaBase> object(std::exchange(m_objectToSell, nullptr).get());
    // The object may have left the map while the question was open.
    if (hasObject(object))
        sellObject(object, true);
}

// Selling

/// What the object's class needs before it goes. False when a script does the rest.
bool GameMap::takeLeave(AreaBase* object)
{
    if (dynamic_cast<CollectMachine*>(object) && isSurpriseTree(object->getId()))
        tellSurpriseTree("surprise_tree_sold");
    // For any other class the cast gives null, which matches no pond, so no test is needed before
    // it.
    m_ponds.erase(dynamic_cast<Pond*>(object));
    if (auto* const greenhouse = dynamic_cast<GreenHouse*>(object))
        greenhouse->removeBackSprite();
    if (auto* const building = dynamic_cast<BuildingUI*>(object))
        closeWarehouse(building);
    // Furniture is handed to the script. The false makes sellObject stop before its own removal
    // and saving, which is why the last tapped object is cleared here as well.
    if (!dynamic_cast<Furniture*>(object))
        return true;
    CLuaHelper::executeGlobalFunction("vavuzu/controller.lua", "vavuzu_sellMapObject", "AreaBase", object);
    setLastTapedItem(nullptr);
    return false;
}

// With save false, a plot isn't harvested and no action is saved; the object still leaves the map
// and the farm's data.
void GameMap::sellObject(AreaBase* object, bool save)
{
    if (!object || !object->m_areaData)
        return;
    // The object and its record are both used after removeAreaBase, so each is held here.
    const Ref<AreaBase> keep(object);
    const Ref<AreaData> record(object->m_areaData);
    // The slide tools work from this plant and must not be left with a sold one.
    if (m_prevSeedForAction == object)
        setPrevSeedForAction(nullptr);
    auto* const plot = save ? dynamic_cast<Seed*>(object) : nullptr;
    if (plot)
    {
        // Runs while the plot is still on the map and its record is unchanged by the sale.
        plot->runSoldAnimation();
        plot->harvestForSale();
    }
    object->updatePlantsOnSellGreenHouse();
    object->removeStatusUI();
    if (record->getType() == "animals")
        SoundEffectManager::sharedInstance()->removeSoundObject(object);
    forgetTileOption(object->getPosAtServerMap());
    // This call carries out the sale in the data and also returns the label, so it isn't only for
    // show. Time-limited objects skip both.
    if (!object->isLimitedTimeItem())
        if (const char* const text = GlobalData::instance()->performAndGetStringForSellAction(record))
            QMAnimation::showAnimatedLabel(text, object->convertToWorldSpace({}), {255, 255, 255}, hudOnScreen());
    // Has to come before takeLeave, which marks a building as under construction again.
    refundMaterials(object);
    if (!takeLeave(object))
        return;

    setLastTapedItem(nullptr);
    object->setToBeRemoved(true);
    const int itemId = object->getId();
    // Sent before the removal, so listeners still find the object on the map.
    getApp()->getEventCenter()->sigObjectRemoved(object);
    removeAreaBase(object);
    if (save)
    {
        engine::Dictionary* const parameters = engine::Dictionary::create();
        // The saved action is a plain remove_object; this parameter marks it as a sale.
        parameters->setObject(engine::String::create("1"), "is_sell");
        QMGameStateController::instance()->saveAction(record, "objects", "remove_object", parameters, 0, 1, true);
        EventReactController::sharedInstance()->mapObjEdited(itemId, "remove_object");
    }
    // The farm's data loses the record last, also when nothing was saved.
    if (MapData* const farm = GlobalData::instance()->getMapData(SceneTypeNull))
        farm->removeObject(record);
}

// A short way out for time-limited objects: no label, no refund and no harvest. It repeats part of
// the cleaning in sellObject and takeLeave, so a change to pond, greenhouse or warehouse cleaning
// there belongs here too.
void GameMap::sellLimitedDurationObjectConfirm(AreaBase* object)
{
    if (!object || !object->m_areaData)
        return;
    const Ref<AreaBase> keep(object);
    object->updatePlantsOnSellGreenHouse();
    if (object->m_areaData->getType() == "animals")
        SoundEffectManager::sharedInstance()->removeSoundObject(object);
    forgetTileOption(object->getPosAtServerMap());
    m_ponds.erase(dynamic_cast<Pond*>(object));
    if (auto* const greenhouse = dynamic_cast<GreenHouse*>(object))
        greenhouse->removeBackSprite();
    if (auto* const building = dynamic_cast<BuildingUI*>(object))
        closeWarehouse(building);
    setLastTapedItem(nullptr);
    removeObject(object);
}

// A pond may go only when no other water object stands in it. Null counts as sellable.
bool GameMap::canSellPond(Pond* pond)
{
    if (!pond)
        return true;
    const AreaBaseRect place = pond->getRect();
    // Goes through each tile of the pond: at (10, 20) with a size of 3 by 2 it looks at x 10 to 12
    // and y 20 to 21, six cells.
    for (int x = place.x; x < place.x + place.width; ++x)
        for (int y = place.y; y < place.y + place.height; ++y)
        {
            const AreaItem* const cell = getAreaItemInHashMap(x, y);
            // The pond may be entered in its own cells, so it doesn't block itself.
            if (cell && cell->waterModeObj && cell->waterModeObj != pond)
                return false;
        }
    return true;
}

// Storing

bool GameMap::moveAreaBaseToWarehouse(AreaBase* object, bool decoToNonDeco)
{
    if (!object || !object->m_areaData)
        return false;
    if (RoadPieces::isRoadOrPond(object))
    {
        explainRoads("road_not_storeable", this);
        // True here means that the player got an answer, not that something was stored.
        return true;
    }
    // Without a warehouse there is no place to store, and the warehouse can't go into itself.
    if (!controllers()->getWarehouseController()->getIsExsitWarehouse() || isWarehouse(object))
        return false;
    AreaData* const record = object->m_areaData;
    // Batch production bars storing only for an object that is attached.
    if (object->isObjectAttached() &&
        controllers()->getBatchProducingController()->getContext()->isInBatchProducing(record))
    {
        CGameMapHelper::showTopTipMessage(Zentik::localized("batch_not_able"));
        return false;
    }
    BuildingUI* const warehouse = BuildingUI::sharedInstanceVariable(SceneTypeNull);
    if (!warehouse || !warehouse->getIsCompleted())
        return false;
    auto* const machine = dynamic_cast<CollectMachine*>(object);
    if (record->getKind() == "circus" || (machine && machine->isSurpriseTree()))
    {
        showStoringTip(textWithName("tip_store_unable", object));
        return false;
    }

    // Storing may take the object off the map while this method still runs.
    const Ref<AreaBase> keep(object);
    // A special collecting machine with less than 1 of its time left may be stored even when
    // checkIfDecoCanStore refuses it. That refusal then shows no tip, since it doesn't decide.
    const bool isWornOut = record->getType() == "special" && record->getKind() == "collect_machine" &&
                           object->remainingProcessingTimeForLimitedDuration() < 1;
    const bool isDecoration = checkIfDecoCanStore(object, !isWornOut);
    if (!isDecoration && !isWornOut)
        return false;
    // Holds for this one call and is reset right after it, so the next storing doesn't inherit it.
    warehouse->setStorageDecoToNonDecoWhileDecoFull(isDecoration && decoToNonDeco);
    const bool isStored = warehouse->storageObject(object);
    warehouse->setStorageDecoToNonDecoWhileDecoFull(false);
    warehouse->removeStatusUI();
    return isStored;
}

// Tests for refusals only: an object that meets none of them passes, whether or not it is a
// decoration.
bool GameMap::checkIfDecoCanStore(AreaBase* object, bool showTip)
{
    // Gives false in each case, so a refusal and its tip fit into one return; showTip only
    // silences the tip.
    const auto refuse = [showTip](const char* text)
    {
        if (showTip)
            showStoringTip(text);
        return false;
    };
    if (!object || !object->m_areaData)
        return false;
    if (object->isLimitedTimeItem())
        return refuse(Zentik::localized("limited_item_store"));
    const RcTreeData* const tree = controllers()->getPromotionController()->getRcTreeData();
    // A product id of 0 stands for no product and is never compared with the object.
    if (tree && tree->getProductId() != 0 && tree->getProductId() == object->getId())
        return refuse(textWithName("tip_store_unable", object));
    auto* const collectable = dynamic_cast<CollectableDecoration*>(object);
    if (collectable && collectable->checkIsCanCollect())
        return refuse(Zentik::localized("collect_deco_tip_store"));
    return true;
}
