/*
 * Shows the gallery building as one shared node and reacts to taps on it. init loads the layout
 * once, and each time the node enters the stage it starts listening for touches and calls
 * refreshStatus. That reads the level and the item in progress from the gallery script and keeps
 * the item's state and times in fields, from which the progress bubble gets its figures. A tap has
 * to pass the checks at its beginning and its end before it goes to the home or the neighbor
 * handler, and from there usually to openUI.
 */
#include "Game/Progress/Gallery/CCollectionHouse.h"

#include "Engine/Input/Touches.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/Objects/MapObjectLayout.h"
#include "Game/Progress/Gallery/GalleryScript.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Library/Util/Lasting.h"

#include <algorithm>

using engine::Node;
using engine::Size;

namespace
{
constexpr int layoutTag = 100;
constexpr const char* sheets[] = {"gallery/GalleryBuilding.plist", "reclaim.plist"};

float density()
{
    return engine::Director::instance()->getContentScaleFactor();
}

// A sheet with no available resource path is skipped without an error, and the other one is still
// loaded.
void loadSheets()
{
    for (const char* const sheet : sheets)
        if (const std::string path = QMUtils::getAvailableResourcePath(sheet); !path.empty())
            getApp()->getTextureManager()->loadTextureSheet(path.c_str());
}

GameMap* getHomeMap()
{
    return GameScene::sharedFirstInstance()->getGameMapLayer();
}
}

CCollectionHouse* CCollectionHouse::sharedInstance()
{
    static Zentik::Lasting<CCollectionHouse> one;
    return one.get();
}

CCollectionHouse::CCollectionHouse() = default;

CCollectionHouse::~CCollectionHouse()
{
    // The animation manager is held by reference and may outlive this node, so it mustn't keep a
    // pointer to it. A delegate that someone else has set meanwhile is left alone.
    if (m_animations && m_animations->getDelegate() == this)
        m_animations->setDelegate(nullptr);
}

bool CCollectionHouse::init()
{
    constexpr float part = 0.8f;
    // m_layout is set only once loading has worked, so after a failure the next call tries again
    // from the start.
    if (m_layout)
        return true;
    if (!Node::init())
        return false;
    loadSheets();
    const MapObjectLayout layout = loadMapObjectLayout(QMUtils::getAvailableResourcePath("gallery/Gallery.ccbi"), this);
    if (!layout.root)
        return false;
    const Size& size = layout.root->getContentSize();
    // The node is smaller than what it draws. With a layout 200 wide and a density of 2 it is 0.8
    // * 2 * 200 = 320 wide, while the layout covers 400, so 40 stick out on either side. The
    // bubbles are placed by this smaller size.
    setContentSize({part * density() * size.width, part * density() * size.height});
    layout.root->setScale(density());
    // The root is centred in the node by its anchor, so the anchor has to count for its position.
    layout.root->setIgnoreAnchor(false);
    layout.root->setAnchorPoint({0.5f, 0.5f});
    layout.root->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    addChild(layout.root, 0, layoutTag);
    m_layout = layout.root;
    m_animations = layout.animations;
    return true;
}

void CCollectionHouse::onEnter()
{
    // The base class goes first because refreshStatus plays the idle sequence, and play does
    // nothing while the node is off the stage.
    Node::onEnter();
    loadSheets();
    startTouches(this, true);
    refreshStatus();
    if (m_animations)
        m_animations->setDelegate(this);
}

void CCollectionHouse::onExit()
{
    // Undoes onEnter: touches and animation callbacks end before the base class leaves the stage.
    stopTouches(this);
    if (m_animations)
        m_animations->setDelegate(nullptr);
    Node::onExit();
}

// What it shows

void CCollectionHouse::play(const char* sequence)
{
    // A name the layout has no sequence for is ignored, so whatever is running goes on.
    if (!m_animations || !isOnStage() || !m_animations->hasSequence(sequence))
        return;
    if (m_animations->isStale())
    {
        // The sheets are loaded before the reload, so that its images can be found.
        loadSheets();
        m_animations->reload();
    }
    m_animations->runAnimationsForSequenceNamed(sequence);
}

void CCollectionHouse::refreshStatus()
{
    if (!m_layout)
        return;
    const GlobalData* const data = GlobalData::instance();
    // On a visited farm the building shows the neighbor's level, not the player's own.
    const int level = data->isNeighbor() ? getNeighborGalleryLevel() : getSelfGalleryLevel();
    play(("idle" + std::to_string(level)).c_str());
    // All four are cleared first, so a visited farm or an idle gallery leaves no times from an
    // earlier item. getProgressPercentage then gives 0.
    m_itemId = m_state = m_startTime = m_duration = 0;
    // The script's answer may be negative, and is brought up to 0, the value for no item.
    if (data->isMyFarm())
        m_itemId = std::max(0, getCurrentProcessItemID());
    if (m_itemId > 0)
    {
        m_state = getGalleryItemData(m_itemId, "state");
        m_startTime = getGalleryItemData(m_itemId, "startTime");
        m_duration = getGalleryItemData(m_itemId, "registerDuration");
    }
    // The two bubbles sit at nearly the same height, so only one is shown at a time: progress
    // while an item is being registered, otherwise the reward if there is one to take. A visited
    // farm gets neither.
    const bool isRegistering = m_state == GalleryItemRegistering;
    showProgress(isRegistering ? m_itemId : 0);
    showReward(data->isMyFarm() && !isRegistering && isGalleryRewarding());
}

void CCollectionHouse::showProgress(int itemId)
{
    constexpr float scale = 0.6f;
    const std::string item = std::to_string(itemId);
    // 0 stands for no item and takes the bubble away.
    if (!itemId)
    {
        if (m_progressBubble)
            m_progressBubble->removeFromParent();
        m_progressBubble = nullptr;
        return;
    }
    if (!m_progressBubble)
    {
        // This node is passed along as the delegate, through which the bubble asks for the
        // percentage and the remaining time.
        m_progressBubble = ProducingStatusUI::create(0, item.c_str(), this, true, false);
        if (!m_progressBubble)
            return;
        m_progressBubble->setScale(scale * density());
        m_progressBubble->setPosition(0.5f * getContentSize().width, 1.1f * getContentSize().height);
        addChild(m_progressBubble.get(), 1);
    }
    else if (item != m_progressBubble->getProduct())
        m_progressBubble->setProduct(item.c_str());
    // getProgressPercentage hides the bubble once the time is up, so a bubble that is used again
    // must be made visible here.
    m_progressBubble->setVisible(true);
}

void CCollectionHouse::showReward(bool show)
{
    if (!show)
    {
        if (m_rewardBubble)
            m_rewardBubble->removeFromParent();
        m_rewardBubble = nullptr;
        return;
    }
    // A bubble already there stays as it is, so repeated refreshes don't load or stack a second
    // one.
    if (m_rewardBubble)
        return;
    loadSheets();
    m_rewardBubble = loadMapObjectLayout(QMUtils::getAvailableResourcePath("gallery/Gallery_paopao.ccbi"), this).root;
    if (!m_rewardBubble)
        return;
    m_rewardBubble->setScale(density());
    m_rewardBubble->setPosition(0.5f * getContentSize().width, 1.2f * getContentSize().height);
    addChild(m_rewardBubble.get(), 1);
}

double CCollectionHouse::getProgressPercentage()
{
    // With no item the duration is 0, and dividing by it has to be avoided.
    if (!m_duration)
        return 0;
    // With a start at 1000 and a duration of 200, server time 1050 gives 50 / 200 = 0.25. From
    // 1200 on the result is held at 1 and the bubble is hidden, though the fields stay until the
    // next refreshStatus.
    const double progress = static_cast<double>(getServerSeconds() - m_startTime) / m_duration;
    if (progress < 1)
        return progress;
    if (m_progressBubble)
        m_progressBubble->setVisible(false);
    return 1;
}

int CCollectionHouse::getRemainingTime()
{
    // The sum is made in 64 bits, since a start time in seconds plus a duration could exceed an
    // int. With a start at 1000, a duration of 200 and server time 1050, 150 seconds remain; after
    // the end it's 0.
    return static_cast<int>(std::max<int64_t>(0, m_startTime + int64_t(m_duration) - getServerSeconds()));
}

void CCollectionHouse::focusAndUpgradeBuilding()
{
    constexpr float seconds = 0.6f;
    if (!isOnHomeFarm())
        return; // the gallery also opens on the island, where the building isn't
    sceneMoveToNode(this, 0.5f, 0.5f, seconds, getApp()->getGraphicsContext()->adjustedScale(0.4f));
    // The delay equals the length of the camera's move, so the upgrade plays when the building has
    // come into view.
    scheduleOnce({this, &CCollectionHouse::startUpgrade}, seconds);
}

void CCollectionHouse::startUpgrade(float)
{
    constexpr int highestLevel = 5;
    const int level = getSelfGalleryLevel();
    // The script already gives the new level, so level 3 plays "upgrade2-3". Level 1 has no step
    // leading to it, and above 5 nothing is played.
    if (level >= 2 && level <= highestLevel)
        play(("upgrade" + std::to_string(level - 1) + "-" + std::to_string(level)).c_str());
}

void CCollectionHouse::parseNeighborData(Zentik::IDataObject* data)
{
    if (data)
        tellGallery("parseNeighborData", {engine::LuaValue(data, "IDataObject")});
}

// Taps

bool CCollectionHouse::isTouched(engine::Touch* touch)
{
    // Scripts can call this as well, at a time when the node may be off the stage; it then counts
    // as not touched.
    return isOnStage() && containsTouchLocation(touch, this);
}

bool CCollectionHouse::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // No tap begins during a guide, on a stranger's farm, or while the home map is in some other
    // state such as registering. A missing home map doesn't stand in the way.
    const GameMap* const map = getHomeMap();
    if (CGuideService::sharedInstance()->isInGuideMode() || GlobalData::instance()->isStranger() ||
        (map && map->getState() != GameMapState_normal))
        return false;
    m_touchMoved = false;
    return isTouched(touch);
}

void CCollectionHouse::ccTouchMoved(engine::Touch*, engine::Event*)
{
    // A single move makes the touch a drag for good, so pulling the map along by the building
    // doesn't open the gallery.
    m_touchMoved = true;
}

void CCollectionHouse::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // The finger must also be lifted on the building, not just put down there.
    if (m_touchMoved || !isTouched(touch))
        return;
    if (GlobalData::instance()->isNeighbor())
        onTappedInNeighbor();
    else
        onTappedInHome();
}

void CCollectionHouse::onTappedInNeighbor()
{
    // An NPC's farm counts as a neighbor's here, but its building doesn't open.
    if (!QMGameStateManager::sharedManager()->isInNPC())
        openUI();
}

void CCollectionHouse::onTappedInHome()
{
    // In the gallery's guide the tap only moves the guide on, and the gallery isn't opened from
    // here.
    if (CTaskGuideLayer::getInGalleryGuideMode())
        return CTaskGuideLayer::gotoNextStep();
    const GameMap* const map = getHomeMap();
    // ccTouchBegan has seen to this for a tap, but this method is public and can be called without
    // it.
    if (map && map->getState() != GameMapState_normal)
        GameUtil::changeMapStatus(GameMapState_normal);
    openUI();
}

void CCollectionHouse::openUI()
{
    constexpr int lighthouseKey = 8;
    Zentik::CFeatureManager* const features = getApp()->getFeatureManager();
    const Zentik::CFeature* const gallery = features->getFeature("gallery");
    if (!gallery)
        return;
    GameScene* const farm = GameScene::sharedInstance();
    // Below the unlock level the gallery stays shut, and the player gets the lighthouse event
    // instead, provided the building has its layout.
    if (GlobalData::instance()->getPlayerData()->getLevel() < gallery->getUnlcoklevel())
    {
        if (m_layout)
            farm->showLightHouseKeyEvent(lighthouseKey);
        return;
    }
    // When the comic is shown, it takes the place of the gallery this time.
    if (!farm->showLightHouseComic(lighthouseKey))
        features->launch("gallery", "panel_open.mp3");
}

// Runs during static initialization and makes the class known to the scripts. They call the
// methods by these strings, so renaming one here breaks its callers without an error from the
// compiler.
static const auto binding = engine::ScriptClass<CCollectionHouse, engine::Node>("Game", "CCollectionHouse")
                                .constructor<>()
                                .function("sharedInstance", &CCollectionHouse::sharedInstance)
                                .method("isTouched", &CCollectionHouse::isTouched)
                                .method("parseNeighborData", &CCollectionHouse::parseNeighborData)
                                .method("startRegisterItem", &CCollectionHouse::startRegisterItem)
                                .method("refreshStatus", &CCollectionHouse::refreshStatus)
                                .method("focusAndUpgradeBuilding", &CCollectionHouse::focusAndUpgradeBuilding)
                                .method("tryRegister", &CCollectionHouse::tryRegister)
                                .method("tryEnterRegisterMode", &CCollectionHouse::tryEnterRegisterMode)
                                .method("checkAndConfirmRegisterID", &CCollectionHouse::checkAndConfirmRegisterID);
