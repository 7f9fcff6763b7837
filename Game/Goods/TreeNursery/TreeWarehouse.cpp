/*
 * Puts the tree warehouse on the map and links it to its script. Taps, tree moves and status
 * checks lead to script functions, and methods such as showBubble() and onProducingStateChanged()
 * let the script change what the building shows. Status checks are delayed a little and skipped in
 * gallery mode, on visits and while the building is hidden. The static pointer current marks the
 * building that answers for the shared level state, which decides whose destructor removes the
 * level callbacks.
 */
#include "Game/Goods/TreeNursery/TreeWarehouse.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/InputUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/GameMapLongPressHandleLayer.h"
#include "Game/Farm/Map/MainMapArea.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/LimitConfig.h"
#include "Game/Goods/TreeNursery/CTreeWarehouseBubble.h"
#include "Game/Goods/TreeNursery/TreeWarehouseScript.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/MapObjectLayout.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/Plants/Tree.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"

#include <string>

using engine::Node;
using engine::Point;
using Zentik::localized;

namespace
{
bool isVisit()
{
    return !GlobalData::instance()->isMyFarm();
}

void showAlert(const char* key)
{
    QMAlertWindow::Show(0, localized(key), nullptr, localized("OK"));
}
}

TreeWarehouse::TreeWarehouse(AreaData* record) : AreaBase(record)
{
    constexpr int areaLevel = 2;
    // A building in gallery mode is only a preview, so it neither becomes current nor registers
    // for level callbacks below.
    if (!record->isGalleryMode())
        current = this;
    const std::string path = QMUtils::getResourcePath() + "/" + std::to_string(getId()) + "/650000";
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    for (const std::string& sheet : {path + ".plist", std::string("panelui.plist"), std::string("fx.plist")})
        textures->loadTextureSheet(sheet.c_str());
    const MapObjectLayout layout = loadMapObjectLayout(path + ".ccbi", this);
    // Leaving here keeps baseNode and animationManager null, which is why later methods check them
    // before use.
    if (!layout.root || !layout.animations)
        return;
    baseNode = layout.root;
    animationManager = layout.animations;
    playAnim("idle");
    const Point place(static_cast<float>(record->getOffsetX()), static_cast<float>(record->getOffsetY()));
    const float scale = engine::Director::instance()->getContentScaleFactor();
    layout.root->setScale(scale);
    layout.root->setPosition(place);
    addChild(layout.root);
    // This sprite has no picture of its own; it takes the layout's size, scale and position, so
    // that m_baseSprite covers the same ground.
    m_baseSprite = engine::Sprite::create();
    m_baseSprite->setContentSize(layout.root->getContentSize());
    m_baseSprite->setScale(scale);
    m_baseSprite->setPosition(place);
    addChild(m_baseSprite, areaLevel);
    // Mirroring has to follow setScale(), which sets both axes and would undo it. A scale of 2
    // becomes -2 across and stays 2 upwards.
    if (record->getFlipped() != 0)
        layout.root->setScaleX(-scale);

    checkStatus();
    if (getLevelState() && !record->isGalleryMode())
    {
        getLevelState()->setFeatureLevelupCallback(this);
        getLevelState()->getDummyAreaBase()->setFeatureLevelupCallback(this);
    }
    addButterflyies();
}

TreeWarehouse::~TreeWarehouse()
{
    for (const char* const sheet : {"GalleryBuilding.plist", "fx.plist"})
        getApp()->getTextureManager()->unloadTextureSheet(sheet);
    // The manager is shared by reference and may outlive the building, so its pointer back is
    // cleared, but only if it still points here.
    if (animationManager && animationManager->getDelegate() == this)
        animationManager->setDelegate(nullptr);
    // When a newer building has become current, the level callbacks belong to that one and must
    // stay in place.
    if (current != this)
        return;
    current = nullptr;
    if (getLevelState())
    {
        getLevelState()->setFeatureLevelupCallback(nullptr);
        getLevelState()->getDummyAreaBase()->setFeatureLevelupCallback(nullptr);
    }
}

void TreeWarehouse::onEnter()
{
    AreaBase::onEnter();
    // The delegate is set only while the building is on the scene; onExit() takes it away again,
    // so finished sequences aren't reported to a building that has left.
    if (animationManager)
        animationManager->setDelegate(this);
}

void TreeWarehouse::onExit()
{
    if (animationManager)
        animationManager->setDelegate(nullptr);
    AreaBase::onExit();
}

void TreeWarehouse::setHide(bool hide)
{
    AreaBase::setHide(hide);
    // Checks are skipped while hidden, so the status is brought up to date once the building shows
    // again.
    if (!hide)
        checkStatus();
}

// What the building shows

void TreeWarehouse::checkStatus()
{
    constexpr float soon = 0.1f;
    if (!m_areaData->isGalleryMode() && !isVisit() && !getHide())
        scheduleOnce({this, &TreeWarehouse::onCheckStatus}, soon);
}

void TreeWarehouse::onCheckStatus(float)
{
    // The building may have been hidden during the 0.1 seconds since checkStatus() scheduled this,
    // so the state is tested again.
    if (!getHide())
        treeWarehouseScript::run("TreeWarehouseController_checkStatus");
}

void TreeWarehouse::onProducingStateChanged(float seconds)
{
    // The earlier timer is dropped first, so only the latest time counts: a call with 30 and then
    // one with 10 leads to one check, 10 seconds after the second. A value of 0 leaves no timer
    // running.
    unschedule({this, &TreeWarehouse::onFinishProducing});
    if (seconds != 0)
        scheduleOnce({this, &TreeWarehouse::onFinishProducing}, seconds);
}

void TreeWarehouse::onFinishProducing(float)
{
    checkStatus();
}

void TreeWarehouse::showBubble()
{
    if (m_areaData->isGalleryMode() || !baseNode)
        return;
    // The bubble is made on first use and then kept as an invisible child of baseNode, which owns
    // it; the member is only a weak reference. It sits centred on the top edge: a base of 200 by
    // 150 puts it at (100, 150).
    if (!bubble)
    {
        CTreeWarehouseBubble* const made = CTreeWarehouseBubble::create();
        if (!made)
            return;
        const engine::Size& size = baseNode->getContentSize();
        made->setAnchorPoint({0.5f, 0});
        made->setPosition(size.width / 2, size.height);
        made->setVisible(false);
        baseNode->addChild(made);
        bubble = made;
    }
    // Repeated calls while the bubble is open stop here, so the opening animation doesn't start
    // over. Visitors don't get to see it.
    if (isBubbleShown || isVisit())
        return;
    isBubbleShown = true;
    bubble->setVisible(true);
    bubble->playAnim("open");
}

void TreeWarehouse::hideBubble()
{
    if (isBubbleShown && bubble)
        bubble->playAnim("close");
    // The flag drops at once, while the closing animation still plays, so taps on the bubble and
    // getBubbleIcon() stop working immediately.
    isBubbleShown = false;
}

Node* TreeWarehouse::getBubbleIcon()
{
    return isBubbleShown && bubble ? bubble->getIconNode() : nullptr;
}

void TreeWarehouse::playAnim(const char* name)
{
    if (animationManager && animationManager->hasSequence(name))
        animationManager->runAnimationsForSequenceNamed(name);
}

void TreeWarehouse::completedAnimationSequenceNamed(const char* name)
{
    // Building a std::string from a null pointer is undefined, so a null name is replaced first.
    const std::string sequence = name ? name : "";
    // The "work" sequence loops by starting itself again each time it ends. After "move_down" the
    // status is asked for again, because a move has played over the previous animation.
    if (sequence == "work")
        playAnim("work");
    else if (sequence == "move_down")
        checkStatus();
}

void TreeWarehouse::addMoveSelectionPopup(bool isNew, bool isPlacing)
{
    AreaBase::addMoveSelectionPopup(isNew, isPlacing);
    getApp()->getAudioService()->playEffect("liftMachine.mp3");
    playAnim("move_up");
}

void TreeWarehouse::setObjectHighlight(bool highlight)
{
    // This is the counterpart of "move_up" in addMoveSelectionPopup(): losing the highlight during
    // a move sets the building down. Outside a move no animation plays.
    if (!highlight && isSelectedForMove)
        playAnim("move_down");
    AreaBase::setObjectHighlight(highlight);
}

void TreeWarehouse::rotateObject()
{
    if (!m_areaData->getFlipable())
        return;
    // Changing the sign mirrors the building and keeps its size: -2 becomes 2, and the next call
    // turns it back.
    if (baseNode)
        baseNode->setScaleX(-baseNode->getScaleX());
    AreaBase::rotateObject();
}

engine::Array* TreeWarehouse::getRoomSkins()
{
    engine::Array* const skins = engine::Array::create();
    for (const engine::Dictionary::Entry& entry : *GlobalData::instance()->getStoreDict())
        if (const auto* const item = dynamic_cast<const StoreData*>(entry.value.get());
            item && item->getType() == "treewarehouse_skin")
            skins->addObject(entry.value);
    return skins;
}

void TreeWarehouse::setEnableKeyboardStateCheck(bool enabled)
{
    InputUtil::setEnableKeyboardStateCheck(enabled);
}

// Taps

bool TreeWarehouse::isInBoardBoundingBox(const Point& point)
{
    return baseNode && isOnHouse(*this, baseNode->getBoundingBox(), point);
}

bool TreeWarehouse::isAreaBaseTouched(const Point& point)
{
    return AreaBase::isAreaBaseTouched(point) || isInBoardBoundingBox(point) || isOnBubble(point);
}

bool TreeWarehouse::isOnBubble(const Point& point) const
{
    return isBubbleShown && bubble && bubble->isTouched(point);
}

bool TreeWarehouse::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    if (!AreaBase::ccTouchBegan(touch, event))
        return false;
    touchMoved = false;
    // A touch on neither the object nor the house must not start a long press on the building, so
    // the pending one is cancelled.
    if (!isTouched(touch) && !isInBoardBoundingBox(touch->getLocation()))
        if (GameMapLongPressHandleLayer* const longPress = GameMapLongPressHandleLayer::getInstance())
            longPress->cancelPressedAreaBase(touch, this);
    mapOnScreen()->setAreaBaseHandledTouch(true);
    return true;
}

void TreeWarehouse::ccTouchMoved(engine::Touch*, engine::Event*)
{
    touchMoved = true;
}

void TreeWarehouse::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    const Point point = touch->getLocation();
    const bool isBubbleHit = isOnBubble(point);
    // Any move event since ccTouchBegan() makes this a drag, which is ignored. Otherwise the
    // finger must still be on the building or its bubble.
    if (touchMoved || (!isTouched(touch) && !isInBoardBoundingBox(point) && !isBubbleHit))
        return;
    GameMap* const map = mapOnScreen();
    if (isVisit())
        showTextAnimation(localized("neighbor_is_not_seed"), false, false);
    else
    {
        map->setLastTapedItem(this);
        // In other map states, such as tree storage, the tap opens nothing, but the map is still
        // told about the selection below.
        if (map->getState() == GameMapState_normal || map->getState() == GameMapState_seed)
        {
            if (isBubbleHit)
                treeWarehouseScript::run("TreeWarehouse_onClickBubble");
            else
                openUI(0);
        }
    }
    map->onMapObjSelected(this);
}

void TreeWarehouse::openUI(int id)
{
    getApp()->getAudioService()->playEffect("panel_open.mp3");
    // The script gets false first, and an id only if there is one: openUI(0) passes {false},
    // openUI(7) passes {false, 7}.
    CLuaHelper::Values parameters{false};
    if (id != 0)
        parameters.emplace_back(id);
    treeWarehouseScript::run("showTreeWarehouseLayer", parameters);
}

// Trees

bool TreeWarehouse::isRoomAvailable()
{
    return treeWarehouseScript::ask("isCurrentRoomAvailable");
}

bool TreeWarehouse::containsTree(int id)
{
    return treeWarehouseScript::ask("TreeWarehouse_containsTree", {id});
}

bool TreeWarehouse::hasCollectableMatrue()
{
    return treeWarehouseScript::ask("TreeWarehouse_hasCollectableMatrue");
}

bool TreeWarehouse::isHaveTree()
{
    return treeWarehouseScript::ask("TreeWarehouse_isHaveTree");
}

/// Rain ripens trees, and borrowed ones go away by themselves.
bool TreeWarehouse::canTake(AreaBase* object)
{
    // Rain is tested first and refuses every object. After that, a limit counts only if its end
    // time is above 0; objects without one pass.
    if (mapOnScreen()->isRaining())
    {
        showAlert("tip_wait_rain_over");
        return false;
    }
    const LimitConfig* const limit = object->m_areaData->getLimitConfig();
    if (!limit || limit->limitEndTime <= 0)
        return true;
    CGameMapHelper::showTopTipMessage(localized("limited_collectable"));
    return false;
}

bool TreeWarehouse::onMapObjectSelected(AreaBase* object)
{
    constexpr int fullyGrown = 100;
    // The order matters: canTake() tells the player its reason, and the script is asked only for
    // an object that passed. A busy system refuses without a message.
    if (!object || !object->m_areaData || !canTake(object) || treeWarehouseScript::ask("isSystemBusy", {}, true))
        return false;
    if (object->m_areaData->getType() != "trees")
    {
        CGameMapHelper::showTopTipMessage(localized("tap_tree_to_store"));
        return false;
    }
    auto* const tree = dynamic_cast<Tree*>(object);
    // A ripe tree that isn't a wood tree is harvested by this tap instead of being stored, so the
    // result is false. At 99 percent the tree skips this and goes on to the room check.
    if (tree && !isWoodTree(object->m_areaData) && !tree->isHarvested() &&
        tree->remainingProcessingTimeInPercentage() >= fullyGrown)
    {
        tree->harvest();
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_treeStorage);
        return false;
    }
    if (isRoomAvailable())
        return true;
    showAlert("room_in_use");
    return false;
}

void TreeWarehouse::addTree(AreaBase*& object)
{
    if (!object || !canTake(object))
        return;
    // The id is read before the pointer is cleared, since the script needs it. The parameter is a
    // reference, so the caller's own pointer becomes null; on a refusal it stays as it was.
    const int objectId = object->getObjectId();
    object = nullptr;
    treeWarehouseScript::run("addTree", {objectId});
}

void TreeWarehouse::removeTree(AreaBase* object)
{
    GameMap* const map = mapOnScreen();
    if (!map || !object)
        return;
    // The object passes from floating to standing on the map and is used to the end of the method,
    // so a reference keeps it alive through these steps.
    const engine::Ref<AreaBase> keep(object);
    map->addObject(object);
    object->setObjectHighlight(false);
    map->jumpSelectedObject();
    object->checkIfInGreehouse();
    map->removeFloatingObj();
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    // The script hears of the tree only after the map has taken it in and gone back to its normal
    // state.
    treeWarehouseScript::run("onTreeTakenOut", {object->getObjectId()});
    if (MapAreaBase* const area = map->getMainMapArea())
        area->addObjToHashMap(object, false);
    if (auto* const tree = dynamic_cast<Tree*>(object))
        tree->changePercentageAndState();
}

void TreeWarehouse::addTreeCanceled()
{
    GameMap* const map = mapOnScreen();
    // The moving object has to be cleaned up before setMovingObj(nullptr) below, after which the
    // map no longer names it. Without a map only the ring in the HUD is removed.
    if (AreaBase* const moving = map ? map->getMovingObj() : nullptr)
    {
        moving->setObjectHighlight(false);
        moving->unschedule({moving, &AreaBase::adjustMovePopupPosition});
    }
    if (map)
    {
        map->unselectLastTapedItem();
        map->setMovingObj(nullptr);
    }
    if (HUDLayer* const hud = hudOnScreen())
        hud->removeChildByTag(MapObjectTag::moveRing, true);
}

void TreeWarehouse::onBackClicked()
{
    treeWarehouseScript::run("onBackClicked");
}
