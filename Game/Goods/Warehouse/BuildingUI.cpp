/*
 * Puts the warehouse building on the map, from its construction with the help of friends to its
 * upgrades. One plain pointer per farm registers the live building; the constructor loads picture
 * sheets, state and skin, and the destructor clears the pointer. An object id of 0 marks a copy
 * for a panel, which shows as finished and neither reads nor saves contents. A tap opens the
 * window for helpers until isCompleted is set, and the storage window after that. Reaching a level
 * raises the number, writes it to the record and syncs the materials for the next one.
 */
#include "Game/Goods/Warehouse/BuildingUI.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/IncompleteWarehouse.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/MapObjectLayout.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"

#include <algorithm>
#include <cctype>
#include <cstdlib>
#include <string_view>

using engine::Point;
using engine::Sprite;

namespace
{
constexpr int homeWarehouse = 30005;
constexpr int islandWarehouse = 30006;
constexpr int pictureTag = 201905173;
constexpr int neededFriends = 3;

/// One for the home farm, or for the only farm that is built, and one for the second farm.
BuildingUI* warehouses[2] = {};

bool areBothFarmsBuilt()
{
    return GlobalData::instance()->getFastSwitch();
}

WarehouseController* getController()
{
    return controllers()->getWarehouseController();
}

std::string groundPath(int itemId)
{
    return QMUtils::getAvailableResourcePath(std::to_string(itemId) + "/warehouseGround.plist");
}

std::string getPicture(int itemId, bool isFinished)
{
    const std::string name = isFinished ? "wh_warehouse.png" : "wh_warehouse_semi.png";
    // The finished picture of 30006 is "30006_wh_warehouse.png"; other ids use the bare name.
    return itemId == islandWarehouse ? std::to_string(itemId) + "_" + name : name;
}
}

// Which there are

BuildingUI* BuildingUI::createStroage(AreaData* record)
{
    const SceneType farm = currentScene();
    // With one farm built, slot 0 serves whatever scene shows. With both, the default scene has
    // slot 0, the second farm slot 1, and a third scene gets null.
    const bool isSecond = areBothFarmsBuilt() && farm != SceneTypeDefault;
    if (!record || (isSecond && farm != SceneTypeSecondFarm))
        return nullptr;
    BuildingUI*& warehouse = warehouses[isSecond];
    // The registered building wins, and the record that was passed in is then ignored.
    if (warehouse)
        return warehouse;
    // The number must be there before the constructor runs, since 0 would make it a copy for a
    // panel.
    if (record->getObjectId() == 0)
        record->setObjectId(GlobalData::instance()->getObjectNumberAndIncrease());
    // The slot doesn't own the building. It stays valid because the destructor sets it back to
    // null.
    warehouse = engine::autoreleased(new BuildingUI(record));
    return warehouse;
}

BuildingUI* BuildingUI::createBuildingForUI(AreaData* record)
{
    return record ? engine::autoreleased(new BuildingUI(record)) : nullptr;
}

BuildingUI* BuildingUI::sharedInstanceVariable(int scene)
{
    if (scene == SceneTypeNull)
        scene = controllers()->getSceneManager()->getCurrentWorkingScene();
    // The bool is the index: slot 1 needs both farms built and the second one asked for.
    return warehouses[areBothFarmsBuilt() && scene == SceneTypeSecondFarm];
}

int BuildingUI::getWareHouseIdByScene()
{
    return currentScene() == SceneTypeDefault ? homeWarehouse : islandWarehouse;
}

bool BuildingUI::isWareHouse(const char* kind)
{
    // Null is ruled out first, because a string_view can't be made from it.
    return kind && std::string_view(kind) == "storehouse";
}

bool BuildingUI::isCanStorage(const char* type)
{
    static constexpr std::string_view types[] = {"animals",    "gear",        "decorations", "buildings",
                                                 "automation", "collectable", "special"};
    return type && std::find(std::begin(types), std::end(types), type) != std::end(types);
}

// Life

BuildingUI::BuildingUI(AreaData* record) : AreaBase(record)
{
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    textures->loadTextureSheet("warehouse.plist");
    const std::string ground = groundPath(getId());
    // The ground sheet is optional, and an item without one goes on with the common sheet.
    if (QMUtils::fileExistsAtPath(ground))
        textures->loadTextureSheet(ground.c_str());
    maxLevel = record->getMaxUpgradeLevel();
    neighbourPrice = getTicketsToPay(record->getIntValue("neighbors_price"));
    initData();
    loadBuildingSkin();
    // A copy for a panel takes its farm from the item id, as the scene on screen may be another,
    // and it doesn't listen for objects being placed.
    if (getObjectId() < 1)
    {
        scene = getId() == homeWarehouse ? SceneTypeDefault : SceneTypeSecondFarm;
        return;
    }
    getApp()->getEventCenter()->sigPlaceStorage.connect(this, &BuildingUI::placeStorage);
    scene = currentScene();
}

BuildingUI::~BuildingUI()
{
    // A copy for a panel matches neither slot, so its end leaves the building on the map
    // registered.
    for (BuildingUI*& warehouse : warehouses)
        if (warehouse == this)
            warehouse = nullptr;
    // Another owner may keep a manager alive, so it must not go on pointing here. One that already
    // reports to someone else is left alone.
    for (engine::AnimationManager* const animations : {animationManager.get(), cleanEffectAnimationManager.get()})
        if (animations && animations->getDelegate() == this)
            animations->setDelegate(nullptr);
    getApp()->getTextureManager()->unloadTextureSheet("warehouse");
    engine::SpriteFrameCache::instance()->removeFrames(groundPath(getId()));
}

void BuildingUI::initData()
{
    WarehouseController* const controller = getController();
    if (getObjectId() == 0)
    {
        isCompleted = true;
        return;
    }
    // When neither holds, isCompleted keeps its value of false and the building waits for helpers.
    if (controller->getIsExsitWarehouse() || GlobalData::instance()->isNeighbor())
        isCompleted = !m_areaData->isUnderConstruction();
    // Contents, level and materials are skipped until the building is finished; finishWarehouse
    // catches up on contents and materials.
    if (!isCompleted)
        return readHelpers();
    readContents();
    if (controller->getDecorationWarehouseContext()->getCurrentStorageNum() > 0)
        controller->loadDecorationWarehouse();
    // A record with level 0 counts as level 1.
    level = std::max(1, m_areaData->getUpgradeLevel());
    // At the highest level there is no next one to gather materials for.
    if (level < maxLevel)
        startLevelUpUIAction();
}

/// They outlast a warehouse that was sold.
void BuildingUI::readContents()
{
    for (const engine::Dictionary::Entry& stored : *getController()->getStorehouseItems())
    {
        // The keys are object ids as text.
        const int objectId = std::atoi(stored.key.c_str());
        // The other farm's are among them, and an object here may have the same number.
        const AreaData* const record = GlobalData::instance()->getObjectItemByOid(objectId);
        if (!record || record->getPlaceType() != storeInWareHouse)
            continue;
        storage.store(objectId);
    }
    // The saved order is loaded last, when the ids are already in storage.
    loadStorageData();
}

/// Who was asked to help, and how many do.
void BuildingUI::readHelpers()
{
    std::string invited = m_areaData->getStringValue("invited_neighbors");
    // Brackets and blanks go before the split, so "( 12, 34 )" becomes "12,34" and gives the two
    // uids 12 and 34.
    std::erase_if(invited, [](char c) { return std::isspace(static_cast<unsigned char>(c)) || c == '(' || c == ')'; });
    for (const std::string& uid : GameUtil::split(invited, ','))
        if (PlayerData* const player = uid.empty() ? nullptr : GlobalData::instance()->getUserDataByUid(uid.c_str()))
            player->setIsInviteIncompleteWarehouse(true);
    acceptedNum = m_areaData->getAcceptedAmount();
    buyCount = m_areaData->getBuyCount();
    pendingAmount = m_areaData->getPendingAmount();
}

void BuildingUI::onEnter()
{
    AreaBase::onEnter();
    alreadyOnEnter = true;
    alreadyOnExit = false;
    const bool isReal = getObjectId() != 0;
    if (isReal)
    {
        checkForCollectableDecoration();
        if (cleanEffectAnimationManager)
            cleanEffectAnimationManager->setDelegate(this);
        // Connected on entering and disconnected in onExit, so a building that is off the stage
        // doesn't react to a new skin.
        getApp()->getEventCenter()->sigBuildingSkinChanged.connect(this, &BuildingUI::onSkinChanged);
    }
    if (!animationManager)
        return;
    animationManager->setDelegate(this);
    animationManager->runAnimationsForSequenceNamed(isCompleted ? "idle" : "prepare");
}

void BuildingUI::onExit()
{
    getApp()->getEventCenter()->sigBuildingSkinChanged.disconnect(this);
    AreaBase::onExit();
    alreadyOnEnter = false;
    alreadyOnExit = true;
    // A copy for a panel left initData before its storage was filled, so it must not save its
    // empty order over the real one.
    if (getObjectId() != 0)
    {
        saveStorageData();
        getController()->saveDecorationWarehouse();
    }
    for (engine::AnimationManager* const animations : {animationManager.get(), cleanEffectAnimationManager.get()})
        if (animations)
            animations->setDelegate(nullptr);
}

/// Of two farms that are built, only the one on screen answers.
void BuildingUI::setHide(bool hide)
{
    AreaBase::setHide(hide);
    CQMEventCenter* const events = getApp()->getEventCenter();
    if (hide)
        events->sigPlaceStorage.disconnect(this);
    else if (getObjectId() > 0)
        events->sigPlaceStorage.connect(this, &BuildingUI::placeStorage);
}

// The picture

bool BuildingUI::loadBuildingSkin()
{
    // A skin id of 0 means the building's own picture. Copies for a panel get it without a lookup,
    // so they don't show a skin.
    m_nBuildingSkinId = getObjectId() == 0 ? 0 : GameUtil::getBuildingSkinId(std::to_string(getId()));
    if (m_nBuildingSkinId > 0)
        return loadSkin();
    const std::string layout = "30006/30006_warehouse";
    const std::string sheet = QMUtils::getAvailableResourcePath(layout + ".plist");
    // Only 30006 has this layout, and only when its sheet can be found. Other buildings, and a
    // layout that fails to load, fall back to the single picture of initBuild.
    if (getId() != islandWarehouse || !QMUtils::fileExistsAtPath(sheet))
    {
        initBuild();
        return true;
    }
    getApp()->getTextureManager()->loadTextureSheet(sheet.c_str());
    if (loadCCBI(layout + ".ccbi"))
        showPicture();
    else
        initBuild();
    return true;
}

bool BuildingUI::loadSkin()
{
    std::string sheet;
    std::string skin;
    if (!GameUtil::getBuildingCCBIName(std::to_string(m_nBuildingSkinId), sheet, skin, true))
        return false;
    if (!sheet.empty())
    {
        const std::string path = QMUtils::getAvailableResourcePath(sheet);
        // A named sheet that isn't there ends the attempt before the current picture is touched.
        if (!QMUtils::fileExistsAtPath(path))
            return false;
        getApp()->getTextureManager()->loadTextureSheet(path.c_str());
    }
    // The name decides the way: one with "ccbi" in it is a layout, another is a frame of the
    // sheet, or an image file when no sheet is named.
    if (skin.find("ccbi") != skin.npos)
    {
        if (!loadCCBI(skin))
            return false;
    }
    else
    {
        Sprite* const picture =
            sheet.empty() ? Sprite::create(QMUtils::getAvailableResourcePath(skin)) : Sprite::createWithFrameName(skin);
        if (!picture)
            return false;
        picture->setScale(engine::Director::instance()->getContentScaleFactor());
        takePicture(picture, picture);
        // This has to follow takePicture, which sets buildingSprite to null.
        buildingSprite = picture;
    }
    showPicture();
    return true;
}

bool BuildingUI::loadCCBI(const std::string& path)
{
    const std::string file = QMUtils::getAvailableResourcePath(path);
    const MapObjectLayout layout = file.empty() ? MapObjectLayout() : loadMapObjectLayout(file, this);
    // The manager is replaced even when loading fails, so the animations of an earlier layout
    // don't stay behind with another picture.
    animationManager = layout.animations;
    if (!layout.root)
        return false;
    const engine::Size& size = layout.root->getContentSize();
    // m_baseSprite has to be a sprite, so the layout goes into an empty one of the same size.
    // Anchored at its middle, a root of 200 by 100 sits at 100, 50. The scale is set on the
    // wrapper alone.
    Sprite* const wrapper = Sprite::create();
    wrapper->setContentSize(size);
    wrapper->setScale(engine::Director::instance()->getContentScaleFactor());
    layout.root->setAnchorPoint({0.5f, 0.5f});
    layout.root->setPosition(size.width / 2, size.height / 2);
    wrapper->addChild(layout.root, 1);
    takePicture(wrapper, layout.root);
    return true;
}

void BuildingUI::initBuild()
{
    if (!isWareHouse(m_areaData->getKind().c_str()))
        return;
    Sprite* const picture = Sprite::createWithFrameName(getPicture(getId(), !m_areaData->isUnderConstruction()));
    if (!picture)
        return;
    picture->setScale(Zentik::CGraphicsUtil::getScaleValueForSprite());
    takePicture(picture, picture);
    buildingSprite = picture;
    showPicture();
    setContentSize(picture->getContentSize());
}

// Takes over a new picture without adding it to the building; showPicture does that. A null
// buildingSprite tells playUpgrade that there is no single sprite whose frame it could change.
void BuildingUI::takePicture(Sprite* picture, engine::Node* node)
{
    picture->setPosition(static_cast<float>(m_areaData->getOffsetX()), static_cast<float>(m_areaData->getOffsetY()));
    m_baseSprite = picture;
    buildingNode = node;
    buildingSprite = nullptr;
}

void BuildingUI::showPicture()
{
    // The old picture is found by its tag, because m_baseSprite already points to the new one.
    removeChildByTag(pictureTag, true);
    addChild(m_baseSprite, 0, pictureTag);
    // This negates the scale it finds, so it may run just once for each new picture. A second call
    // would turn 1 to -1 and back to 1.
    if (m_areaData->getFlipped() != 0)
        m_baseSprite->setScaleX(-m_baseSprite->getScaleX());
    if (collectableDecorationOid == 0)
        return;
    // Its bubble went with the picture before.
    removeCollectableDecorationState();
    displayCollectableDecoationState();
}

void BuildingUI::onSkinChanged(const std::string& building, int)
{
    // The signal carries the item id of a building as text, so one with another id ignores it.
    if (std::atoi(building.c_str()) == getId())
        CLuaHelper::executeGlobalFunction("common/ui.lua", "ui_tryChangeBuildingSkin",
                                          {engine::LuaValue(this, "AreaBase"), "AreaBase", getId()});
}

/// Shows how the building gets its next level.
void BuildingUI::playUpgrade()
{
    // A layout brings its own upgrade animation. Otherwise the sprite changes to the finished
    // frame and gets an effect, and with neither of them nothing plays.
    if (animationManager)
        return animationManager->runAnimationsForSequenceNamed("upgrade");
    if (!buildingSprite)
        return;
    if (m_nBuildingSkinId < 1) // a skin stays on
        buildingSprite->setDisplayFrame(engine::SpriteFrameCache::instance()->frame(getPicture(getId(), true)));
    FX::showBuildingUpgradeAnimation(this, buildingSprite, 0, 0, 1);
}

// Taps

bool BuildingUI::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    if (!AreaBase::ccTouchBegan(touch, event) || AutomationManager::instance()->isAutomationPanelVisible())
        return false;
    // Reset for each touch, or one drag would make the building ignore later taps.
    touchMoved = false;
    mapOnScreen()->setAreaBaseHandledTouch(true);
    return true;
}

void BuildingUI::ccTouchMoved(engine::Touch*, engine::Event*)
{
    touchMoved = true;
}

void BuildingUI::ccTouchEnded(engine::Touch*, engine::Event*)
{
    if (touchMoved)
        return;
    // On a neighbour's farm a tap only gives a hint, before the state of the map is looked at.
    if (GlobalData::instance()->isNeighbor())
        return showTextAnimation(Zentik::localized("neighbor_is_not_seed"), false, false);
    if (AutomationManager::instance()->isAutomationPanelVisible())
        return;
    // While objects are being stored, the warehouse itself refuses. In a state other than these
    // two, the tap is passed on as a selection of this object.
    switch (mapOnScreen()->getState())
    {
    case GameMapState_storage:
        return storageTip(this, "tip_store_unable");
    case GameMapState_normal:
        return isSelected();
    default:
        getApp()->getEventCenter()->sigMapObjSelected(this);
    }
}

bool BuildingUI::isAreaBaseTouched(engine::Touch* touch)
{
    return AreaBase::isAreaBaseTouched(touch) || isTouchingBuild(touch);
}

bool BuildingUI::isAreaBaseTouched(const Point& point)
{
    return AreaBase::isAreaBaseTouched(point) || isTouchingBuild(point);
}

bool BuildingUI::isTouchingBuild(engine::Touch* touch)
{
    return isTouchingBuild(touch->getLocation());
}

bool BuildingUI::isTouchingBuild(const Point& point)
{
    // The skin id is looked up again for each test, so a changed skin counts at once. While a skin
    // is on, this returns false and the base class alone decides whether the building was hit.
    m_nBuildingSkinId = GameUtil::getBuildingSkinId(std::to_string(getId()));
    return m_nBuildingSkinId == 0 && m_baseSprite && isOnHouse(*this, m_baseSprite->getBoundingBox(), point);
}

void BuildingUI::isSelected()
{
    GameScene* const farm = GameScene::sharedInstance();
    if (!isCompleted)
        return farm->showIncompleteUI(engine::autoreleased(new IncompleteWarehouse), "IncompleteWarehouse");
    // The item is handed over once and reset to 0, so the next opening doesn't show it again.
    farm->showWarehouseLayer(std::exchange(showId, 0));
    getApp()->getAudioService()->playEffect("panel_open.mp3");
}

// Construction and levels

bool BuildingUI::incompleteBuy()
{
    // Payment comes first, and a refusal leaves the counts as they were.
    if (!payOrTell({kPropertyTradeCurrency, neighbourPrice}))
        return false;
    ++buyCount;
    // Bought places count like friends who accepted: with 1 accepted, the second purchase makes 3
    // and sends the signal.
    if (acceptedNum + buyCount >= neededFriends)
        getApp()->getEventCenter()->sigIncompleteBuyDone();
    getController()->buyFriendToFinishWarehouse(this);
    return true;
}

void BuildingUI::finishWarehouse()
{
    playUpgrade();
    isCompleted = true;
    // Contents weren't read during construction. Storage that already holds ids isn't filled a
    // second time.
    if (storage.getIds().empty())
        readContents();
    startLevelUpUIAction();
}

void BuildingUI::startLevelUpUIAction()
{
    // The level must be in the record before the sync, which is given nothing but the record.
    m_areaData->setUpgradeLevel(level);
    m_areaData->syncCurrRequiredMaterials();
}

int BuildingUI::canUseMaterial(int itemId)
{
    // Zero turns material away while the tile is locked or friends still have to help.
    return isInLockedTile() || !isCompleted ? 0 : AreaBase::canUseMaterial(itemId);
}

void BuildingUI::useMaterial(int itemId, int count)
{
    addMaterial(*m_areaData, itemId, count);
    // Each delivery may be the last one needed, so completion is tested right after it is added.
    checkIfComplete();
}

bool BuildingUI::checkIfComplete()
{
    if (!AreaBase::checkIfComplete())
        return false;
    setUnderConstruction(false);
    performCustomActions(1);
    // Saving follows performCustomActions, which has put the new level into the record: a building
    // that was at level 3 is saved with 4.
    saveFinishedLevel(m_areaData);
    return true;
}

void BuildingUI::performCustomActions(int action)
{
    constexpr int levelReached = 1;
    // An action other than 1 does nothing here.
    if (action != levelReached)
        return;
    playUpgrade();
    // Materials gathered for the level just reached are dropped before startLevelUpUIAction syncs
    // those for the next one.
    m_areaData->forgetObtainedMaterials();
    setUnderConstruction(false);
    ++level;
    startLevelUpUIAction();
}
