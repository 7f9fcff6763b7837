/*
 * Takes the map from one state to the next, for placing, buying, sowing or editing. emitState asks
 * for a change by signal, and onMapStateChanged clears away what the old state left, stores the
 * new one and has enterState prepare the map. Both the cleanup and enterState can set off another
 * change, so the payment is carried across in a local copy and m_mapState is compared again before
 * the scripts are told. setState is the short way, which stores the state without any cleanup and
 * starts the sowing slide itself.
 */
#include "Game/Farm/Map/GameMap.h"

#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"
#include "Game/Farm/Map/Editor/MapEditPanel.h"
#include "Game/Farm/Map/EventReactController.h"
#include "Game/Farm/Map/Ground/SnowAccLayer.h"
#include "Game/Farm/Map/Roads/GameMapRoadsEditor.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/LuckyPackage/CLuckyPackageController.h"
#include "Game/Goods/GiftBox/LuckyPackage/CLuckyPackageLayer.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Goods/TreeNursery/TreeWarehouse.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/OuterMap/CGarden.h"
#include "Game/Progress/Collections/CollectableHouseController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Library/Debugging/Logging.h"

#include <utility>

namespace
{
constexpr int roadsEditorOrder = 1000000000;
constexpr int plotItemId = 1;
constexpr int itemWithoutObject = 142;
constexpr int firstTile = 10; ///< where new objects hover until they find a place

void emitState(int state)
{
    getApp()->getEventCenter()->sigMapStateChanged(state);
}

/// The placing state for something that comes out of a warehouse; the normal one for what can't be placed.
int placingStateFor(const std::string& type)
{
    if (type == "decorations" || type == "collectable")
        return GameMapState_ornament;
    if (type == "gear" || type == "animals" || type == "automation")
        return GameMapState_gear;
    if (type == "buildings")
        return GameMapState_buildings;
    return type == "special" ? GameMapState_special : GameMapState_normal;
}

/// Fertilizers and watering cans stand on the map, and so do ponds.
bool isPlacedTool(StoreData* item)
{
    if (!item)
        return false;
    const std::string kind = item->getKind();
    return item->getType() == "water" || (item->getType() == "special_events" &&
                                          (kind == "fertilizer" || kind == "kettle" || kind == "reward_fertilizer"));
}
}

void GameMap::setSelectedItemId(int itemId, PaidBy payer)
{
    m_selectedItemId = itemId;
    // The price is fixed at the moment of selection, together with who pays.
    m_payment = {payer, controllers()->getShopController()->getItemPrice(itemId)};
}

void GameMap::setState(int state)
{
    storeState(state);
    if (state == GameMapState_seed)
        setSlideAction(Slide_Plant);
}

void GameMap::storeState(int state)
{
    // Has to come before m_mapState is overwritten, since the comparison needs the old state.
    addToOrRemoveFromInspector(static_cast<MapStateType>(m_mapState), static_cast<MapStateType>(state));
    m_mapState = state;
    if (state == GameMapState_normal || state == GameMapState_move)
        m_payment.by = PaidBy::Purse; // nothing is being placed any more
}

void GameMap::addToOrRemoveFromInspector(MapStateType from, MapStateType to)
{
    if (from == to)
        return;
    // Registration changes just at the border of the normal state: normal to tree adds the map,
    // tree to gear does nothing, and gear to normal removes it.
    if (from == GameMapState_normal)
        addToInspector();
    else if (to == GameMapState_normal)
        removeFromInspector();
}

void GameMap::onMapStateChanged(int state)
{
    const int old = m_mapState;
    // Repeated requests end here, so a caller may ask for the normal state even if the end of a
    // slide has already brought it about.
    if (state == old)
        return;
    const Payment payment = m_payment; // for the new state; the end of a slide goes through the normal one
    stopFlight();
    leaveEffects(old, state);
    setEditModeByLongPress(false);
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogInfo, LogCategory::Map, "onMapStateChanged, new state = %d",
                                                 state);

    if (HUDLayer* const hud = hudOnScreen())
        hud->removeStatusUI();
    removeFloatingObj();
    if (state == GameMapState_normal)
        resetFloatingAreaBaseInitPos(); // which a guide may have set

    if (state == GameMapState_special_event || old == GameMapState_special_event)
        setPreTouchOrder(state == GameMapState_special_event);
    if (old == GameMapState_special_event)
        setSelectionObject(nullptr); // the tool is put down
    // From the seed state leaveSlide asks for the normal state, so this method may run a second
    // time within this call. m_slideState is already Slide_None by then, and the inner
    // setSlideAction returns without effect.
    if (old == GameMapState_seed)
        setSlideAction(Slide_None);
    if (old == GameMapState_addAnimal)
        moveToAndShowArrowToAnimalNest(m_selectedItemId, false);

    // The end of a slide may have gone through the normal state meanwhile.
    m_payment = payment;
    // Follows the restored payment, because for the normal and the moving state storeState makes
    // the purse the payer again, and restoring afterwards would undo that.
    storeState(state);
    // Tested after storeState, so a return to normal, where the payer has just become the purse,
    // cancels the mystery item too.
    if (m_payment.by != PaidBy::MysteryShop)
        CMysteryStoreController::getInstance()->cancelPlaceMysterItem();
    if (state != GameMapState_plow && m_roadsEditor)
    {
        m_roadsEditor->removeFromParent();
        m_roadsEditor = nullptr;
    }
    // enterState may itself send the map on, as it does for useStorage. The inner change has then
    // dealt with the scripts, and telling them of the outer state would report one that is already
    // over.
    const bool isKnownToScripts = enterState(state);
    if (!isKnownToScripts || m_mapState != state)
        return;
    const engine::LuaValue::List number{state};
    getApp()->getFeatureManager()->luaGlobal(Zentik::CFeatureManager::MapStateChanged, &number);
}

/// What other features show in some states only.
void GameMap::leaveEffects(int old, int state)
{
    if (old == GameMapState_register)
        hideRegisterFx();
    if (old == GameMapState_collectable_move_in)
        CollectableHouseController::stopCircleAnimation();
    if (state == GameMapState_ornament || state == GameMapState_collectable)
    {
        // A new round starts at 0. Changing between these two states also comes through here, so
        // it offers no package for what was placed before.
        m_collectableBoughtCount = 0;
        m_collectableBoughtItemId = 0;
        return SnowAccLayer::sharedInstance()->hide();
    }
    if (state == GameMapState_register)
        showRegisterFx();
    // Reached when the placing gives way to some other state, and needs at least one placed piece.
    if ((old == GameMapState_ornament || old == GameMapState_collectable) && m_collectableBoughtCount >= 1 &&
        m_collectableBoughtItemId >= 1)
        offerGiftPackage();
    if (state != GameMapState_normal)
        return SnowAccLayer::sharedInstance()->hide();
    SnowAccLayer::sharedInstance()->checkToRefresh();
    EventReactController::sharedInstance()->mapStatusChangeToNormal();
}

/// Some collectables come with a reward for each one that was placed.
void GameMap::offerGiftPackage()
{
    constexpr int mostUrgent = 1000000000;
    StoreData* const item = GlobalData::instance()->getStoreData(m_collectableBoughtItemId);
    const auto record = engine::Ref<AreaData>::adopt(createAreaData(item));
    if (!record || record->getCollectContent() < 1 || record->getCollectableRewardNum() < 1)
        return;
    auto* const packages = controllers()->getLuckyPackageController();
    packages->clearLuckyPackageData();
    // The reward is multiplied by the number of pieces: 2 for each of 3 placed gives one package
    // of 6.
    packages->addLuckyPackage(IconData::create(
        IconType_Item, record->getCollectableRewardNum() * m_collectableBoughtCount, record->getCollectContent()));
    const auto panel = engine::Ref<CLuckyPackageLayer>::adopt(new CLuckyPackageLayer);
    panel->setIfLight(false);
    if (!panel->init(0, 1))
        return;
    panel->setTitle(Zentik::localized("gift_package_title"));
    panel->setButtonStr(Zentik::localized("receive"));
    controllers()->getNodeQueueManager()->pushNodeToQueue(panel, 0, mostUrgent);
}

/// Prepares the map. False when the scripts needn't know.
bool GameMap::enterState(int state)
{
    switch (state)
    {
    case GameMapState_normal:
        closeMapEditLayer();
        if (CGarden* const garden = CGarden::sharedInstance())
            garden->onMapStatusToNormal();
        setBatchActionEnabled(false);
        break;
    case GameMapState_plow:
        m_plowPositions.clear();
        // The default scene has an editor for roads and plots; elsewhere a single plot hovers
        // instead.
        if (currentScene() == SceneTypeDefault)
            openRoadsEditor();
        else
            addFloatingObj("", plotItemId, firstTile, firstTile);
        break;
    case GameMapState_useStorage:
    {
        // The payer is set before the next state is requested, so the copy taken in
        // onMapStateChanged carries it along: an item of type gear reaches GameMapState_gear with
        // the warehouse still paying. An unknown item, or one that can't be placed, leaves the map
        // in useStorage.
        m_payment.by = PaidBy::Warehouse;
        const StoreData* const item = GlobalData::instance()->getStoreData(m_selectedItemId);
        const int placing = item ? placingStateFor(item->getType()) : GameMapState_normal;
        if (placing != GameMapState_normal)
            emitState(placing);
        break;
    }
    case GameMapState_gear:
    case GameMapState_gear_place:
        // Nothing hovers for this item, and the scripts don't hear of the state.
        if (m_selectedItemId == itemWithoutObject)
            return false;
        addFloatingObj("", m_selectedItemId, firstTile, firstTile);
        break;
    case GameMapState_buy:
    case GameMapState_buy_place:
        // leaveSlide sends no signal in the buying states, so the state that was just stored
        // survives this call.
        setSlideAction(Slide_None);
        if (isPlacedTool(GlobalData::instance()->getStoreData(m_selectedItemId)))
            addFloatingObj("", m_selectedItemId, firstTile, firstTile);
        break;
    case GameMapState_ornament:
    case GameMapState_ornament_place:
    case GameMapState_ornament_script:
    case GameMapState_tree:
    case GameMapState_tree_place:
    case GameMapState_buildings:
    case GameMapState_pond:
    case GameMapState_special:
    case GameMapState_collectable:
    case GameMapState_useTreeStorage:
    case GameMapState_plant_rare_seeds:
    case GameMapState_place_mystery:
    case GameMapState_collectable_move_out:
        addFloatingObj("", m_selectedItemId, firstTile, firstTile);
        break;
    case GameMapState_addAnimal:
        moveToAndShowArrowToAnimalNest(m_selectedItemId, true);
        break;
    case GameMapState_mapEdit:
        // A second request keeps the editor that is already open, with whatever is being done in
        // it.
        if (m_mapEditLayer)
            break;
        CTaskGuideLayer::dismiss(); // it points at what the editor hides
        m_mapEditLayer = GameMapEditLayer::create(false);
        if (m_mapEditLayer)
            m_mapEditLayer->liftHiddenObjects();
        break;
    case GameMapState_collectable_move_in:
        CollectableHouseController::runCircleAnimation();
        break;
    default:
        break;
    }
    return true;
}

void GameMap::openRoadsEditor()
{
    if (m_roadsEditor)
        return;
    const auto editor = engine::Ref<GameMapRoadsEditor>::adopt(new GameMapRoadsEditor);
    m_roadsEditor = editor;
    addChild(editor, roadsEditorOrder);
    editor->enterToEditMode(); // with a plot
}

void GameMap::closeMapEditLayer()
{
    // The member is emptied before end() runs, so a state change that comes from there finds no
    // editor to close again. The reference the member held is released when this block ends.
    if (const auto editor = engine::Ref<GameMapEditLayer>::adopt(std::exchange(m_mapEditLayer, nullptr)))
        editor->end();
}

bool GameMap::respondToBackBtn()
{
    // While the farm still loads, the key may come here first.
    if (MapEditPanel* const panel = getMapEditPanel())
        return panel->respondToBackBtn();
    // The warehouse is told, but the key isn't used up by it: unless the combine controller takes
    // over, the steps below still bring the map back to normal.
    if (m_mapState == GameMapState_treeStorage)
        if (TreeWarehouse* const warehouse = getTreeWarehouse())
        {
            warehouse->addTreeCanceled();
            warehouse->onBackClicked();
        }
    if (controllers()->getCombineController()->checkAndGotoMapEdit())
        return true;
    // Must run before the normal state is requested, because that change removes the hovering
    // object whose id is passed here.
    if (AreaBase* const floating = getFloatingObj())
        CLuaHelper::executeGlobalFunction("farm_contest/launcher.lua", "cancelPlaceTrophy", {floating->getId()});
    controllers()->getShopController()->getSpecialDealContext()->resetSnapShot(); // its price was for what hovered
    setSlideAction(Slide_None);
    setLastTapedItem(nullptr);
    // The end of the slide may have asked for this already, but not if no slide was running or the
    // player was buying.
    emitState(GameMapState_normal);
    return true;
}

MapEditPanel* GameMap::getMapEditPanel()
{
    // Null while no editor is open, which is how respondToBackBtn knows that the key is meant for
    // the map.
    return m_mapEditLayer ? m_mapEditLayer->getMapEditPanel() : nullptr;
}
