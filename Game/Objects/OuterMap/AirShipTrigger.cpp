/*
 * Runs the airship station: it loads the layout for the present farm, records what the scripts
 * report and hands out landed goods. A landing enters m_arrived, changes the cargo animation and
 * queues a tip. A tap goes through openAirShipTpUIWithParams(), which shows the collect panel if
 * goods wait and starts the scripts' own panel otherwise. Collecting moves the ships from
 * m_arrived to m_collecting, from where a timer sends them to the barn one by one. init() has to
 * build the layout before the station can show anything, and onExit() takes it down again.
 */
#include "Game/Objects/OuterMap/AirShipTrigger.h"

#include "Engine/Input/Touch.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutReader.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Scripting/CLuaService.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/Objects/OuterMap/AirShipAnimationManager.h"
#include "Game/Objects/OuterMap/AirShipCollectPanel.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Library/Util/Lasting.h"
#include "Library/Util/Md5.h"

#include <algorithm>
#include <string_view>
#include <utility>

using engine::Point;
using engine::Size;

namespace
{
constexpr int layoutTag = 25633;
constexpr int airshipsTag = 1;
constexpr int collected = 3; ///< a ship's status
constexpr const char* controller = "transfer/controller.lua";

CSecondFarmContext* secondFarm()
{
    return controllers()->getSecondFarmController()->getContext();
}

/// False while there is no place for the tip.
bool showTip(const std::string& text)
{
    // Tips are found by their text, so an equal one is removed first and a repeated message does
    // not pile up.
    TipUiUtils::removeTip(text.c_str());
    TipUiUtils* const tip = TipUiUtils::getTip(text.c_str());
    if (tip)
        GameScene::sharedInstance()->addChild(tip, BIGGER_ZORDER);
    return tip;
}

void guideToSecondFarm()
{
    CTaskGuideLayer::show(TaskGuideGoToSecondFarm, 0, 0, 0, 0, 0, 0, "", 1);
}
}

/// With a fast way between the farms both stations stand at the same time.
AirShipTrigger* AirShipTrigger::sharedInstance()
{
    static Zentik::Lasting<AirShipTrigger> home;
    static Zentik::Lasting<AirShipTrigger> island;
    // Without the fast switch the first object serves both farms. That is why init() and
    // getAirshipOffset() ask which farm is present instead of relying on the object.
    const bool isOnIsland = currentScene() == SceneTypeSecondFarm && GlobalData::instance()->getFastSwitch();
    return isOnIsland ? island.get() : home.get();
}

AirShipTrigger::AirShipTrigger()
{
    // Both stations share this one context. The first to be made sets the starting level 2 and
    // registers itself; the second finds a callback and leaves, so it does not reset a level
    // reached in between.
    static Zentik::Lasting<CLevelupContext> levels;
    m_levelupContext = levels.get();
    if (m_levelupContext->getFeatureLevelupCallback())
        return;
    m_levelupContext->setInitLevel(2);
    m_levelupContext->setCurrentLevel(2);
    m_levelupContext->setFeatureLevelupCallback(this);
}

AirShipTrigger::~AirShipTrigger()
{
    // The other station may have taken the callback over in its onEnter(), and must then keep it.
    if (m_levelupContext->getFeatureLevelupCallback() == this)
        m_levelupContext->setFeatureLevelupCallback(nullptr);
}

// What it shows

bool AirShipTrigger::init()
{
    const float density = engine::Director::instance()->getContentScaleFactor();
    // Has to come before the layout is loaded below.
    engine::LayoutReader::setResolutionScale(density);
    for (const char* const sheet : {"beach_warehouse/beach_warehouse.plist", "reclaim.plist"})
        getApp()->getTextureManager()->loadTextureSheet(QMUtils::getAvailableResourcePath(sheet).c_str());
    // A second init() replaces the layout instead of stacking another one on it.
    removeChildByTag(layoutTag);
    const std::string file = QMUtils::getAvailableResourcePath(
        isOnHomeFarm() ? "beach_warehouse/beach_warehouse_red.ccbi" : "beach_warehouse/beach_warehouse_green.ccbi");
    engine::AnimationManager* animations = nullptr;
    // Passing this lets the loader call onAssignCCBMemberVariable(), so the container for the
    // airships is known before addAirship() looks for it.
    engine::Node* const layout = getApp()->getLayoutManager()->loadCCBILayout(file.c_str(), this, &animations);
    if (!layout || !animations)
        return false;
    m_animationManager = animations;
    // getAirshipOffset() measures this node and gives a zero offset without it, so it is set
    // before addAirship().
    m_buildingNode = layout;
    layout->setScale(density);
    // The layout keeps its unscaled size, while the station takes the scaled one: 300 by 200 at a
    // density of 2 makes a station of 600 by 400. isTouched() works out its area from that.
    const Size size(layout->getContentSize().width * density, layout->getContentSize().height * density);
    layout->setIgnoreAnchor(false);
    layout->setAnchorPoint({0.5f, 0.5f});
    layout->setPosition(size.width / 2, size.height / 2);
    addChild(layout, 0, layoutTag);
    setContentSize(size);
    playCargoAnimation();
    addAirship();
    return true;
}

// Creates the airships once and afterwards only refreshes them. If the layout named no container,
// they hang on the station itself.
bool AirShipTrigger::addAirship()
{
    if (!m_airships)
    {
        AirShipAnimationManager* const airships = AirShipAnimationManager::create();
        if (!airships)
            return false;
        engine::Node* const place = m_airshipContainer ? m_airshipContainer.get() : this;
        place->addChild(airships, 0, airshipsTag);
        m_airships = airships;
    }
    m_airships->setActivity(m_isActivity);
    m_airships->setAirshipOffset(getAirshipOffset());
    return true;
}

// Shares of the layout's unscaled size. For 300 by 200 the offset is (-60, -40) on the home farm
// and (-60, 30) on the other.
Point AirShipTrigger::getAirshipOffset() const
{
    if (!m_buildingNode)
        return {};
    const Size& size = m_buildingNode->getContentSize();
    return {-0.2f * size.width, (isOnHomeFarm() ? -0.2f : 0.15f) * size.height};
}

bool AirShipTrigger::onAssignCCBMemberVariable(engine::Object*, const char* name, engine::Node* node)
{
    if (std::string_view(name) != "m_airshipContainer")
        return false;
    m_airshipContainer = node;
    return true;
}

/// Boxes stand there while goods wait.
void AirShipTrigger::playCargoAnimation()
{
    const char* const full = m_isActivity ? "bolingboling" : "youhuo";
    const char* const empty = m_isActivity ? "bolingboling_wuhuo" : "idle_wuhuo";
    const char* const name = m_arrived.empty() ? empty : full;
    // A layout without the wanted sequence keeps playing what it plays.
    if (m_animationManager && m_animationManager->hasSequence(name))
        m_animationManager->runAnimationsForSequenceNamed(name);
}

// The upgrade sequence plays over the cargo animation, so the station has to return to the one
// that fits its goods.
void AirShipTrigger::completedAnimationSequenceNamed(const char* name)
{
    if (std::string_view(name) == "upgrade")
        playCargoAnimation();
}

void AirShipTrigger::setInActivityMode(bool on)
{
    // The exchange stores the new mode and compares the old one, so repeating a mode does not
    // restart the animation.
    if (std::exchange(m_isActivity, on) == on)
        return;
    playCargoAnimation();
    if (m_airships)
        m_airships->setActivity(on);
}

void AirShipTrigger::onEnter()
{
    OuterAreaBase::onEnter();
    // With two stations on one context, the one that comes on screen takes over the callback.
    // getPaidContext() depends on this.
    m_levelupContext->setFeatureLevelupCallback(this);
    // While the second farm is locked the station shows its prepare sequence, with the airships
    // hidden.
    if (!secondFarm()->isUnlocked() && m_airships)
    {
        m_animationManager->runAnimationsForSequenceNamed("prepare");
        m_airships->setVisible(false);
    }
    // The scripts report the landed ships through onAirTransferArrived(). m_isEntered is still
    // false here, so a ship on the other farm that is reported during this call gives no tip.
    CLuaHelper::executeGlobalFunction(controller, "onCheckShipArrived");
    m_isEntered = true;
    // A reported landing has already chosen its animation. This covers the station where nothing
    // has landed.
    if (GlobalData::instance()->getFastSwitch() && m_arrived.empty() && secondFarm()->isUnlocked())
        playCargoAnimation();
}

/// The scripts tell again what has landed when the station is back.
void AirShipTrigger::onExit()
{
    // Emptied so that the reports after the next onEnter() count as new ones; otherwise the check
    // for duplicates would drop them.
    m_arrived.clear();
    m_lastArrival = {};
    m_collectPanel = nullptr;
    m_isEntered = false;
    OuterAreaBase::onExit();
    // Removes the layout together with the airships, so init() is needed before the station shows
    // them again.
    removeAllChildren();
    m_animationManager = nullptr;
}

// Ships, as the scripts tell

void AirShipTrigger::airShipFlyAway()
{
    if (m_airships)
        m_airships->flyAwayOneShip();
}

/// An airship comes back by itself.
void AirShipTrigger::airShipFlyBack() {}

// Keeps what the scripts say about a slot. An index outside 0 to 7 is ignored, and the ship's
// number is not written.
void AirShipTrigger::setCurrentStatus(int index, int status, int itemId, int itemCount, int extraValue, int scene,
                                      int spareValue)
{
    if (index < 0 || index >= static_cast<int>(m_ships.size()))
        return;
    shipData& ship = m_ships[static_cast<size_t>(index)];
    ship.status = status;
    ship.itemId = itemId;
    ship.itemCount = itemCount;
    ship.extraValue = extraValue;
    ship.scene = scene;
    ship.spareValue = spareValue;
}

// Copies the same six fields that setCurrentStatus() writes. With a bad index the caller's ship
// stays as it was, so the caller should fill it beforehand.
void AirShipTrigger::getShipStatus(int index, shipData& ship) const
{
    if (index < 0 || index >= static_cast<int>(m_ships.size()))
        return;
    const shipData& known = m_ships[static_cast<size_t>(index)];
    ship.status = known.status;
    ship.itemId = known.itemId;
    ship.itemCount = known.itemCount;
    ship.extraValue = known.extraValue;
    ship.scene = known.scene;
    ship.spareValue = known.spareValue;
}

// Hashes TRANSFER_WORD followed by the six numbers in decimal, in the order of the parameters: 1,
// 2, 3, 4, 5 and 6 add 123456. Changing that order changes the token.
std::string AirShipTrigger::getToken(int a, int b, int c, int d, int e, int f)
{
    std::string text = TRANSFER_WORD;
    for (const int each : {a, b, c, d, e, f})
        text += std::to_string(each);
    return Zentik::md5Hex(text);
}

void AirShipTrigger::onAirTransferArrived(int shipNumber, int itemId, int itemCount, int extraValue, int scene,
                                          int duration)
{
    constexpr int quietMilliseconds = 5000;
    // A ship on the other farm is not recorded here. It gives at most a tip naming that farm, and
    // only once the station has been entered.
    if (scene != currentScene())
    {
        if (m_isEntered)
            showTip(Zentik::getFilledText("sf_airship_pannel_collect",
                                          {Zentik::localized(isOnHomeFarm() ? "farm2_name" : "farm1_name")}));
        return;
    }
    const shipData ship{shipNumber, itemId, itemCount, extraValue, scene, duration};
    // Set even for a ship that is already listed, because hasReceivedProducts() looks at the last
    // arrival and not at the list.
    m_lastArrival = ship;
    // The scripts may report a ship more than once. A known number gets no second entry, animation
    // or tip.
    if (std::any_of(m_arrived.begin(), m_arrived.end(),
                    [&](const shipData& other) { return other.shipNumber == shipNumber; }))
        return;
    m_arrived.push_back(ship);
    playCargoAnimation();
    if (m_collectPanel)
        m_collectPanel->setDisplayShipData(m_arrived);
    // Ships that land close together share one tip. After a tip at 10000 a landing at 14000 or
    // 15000 stays silent, and one at 15001 queues the next.
    if (m_lastTipTime == 0 || QMUtils::getMilliSpan(m_lastTipTime) > quietMilliseconds)
    {
        m_lastTipTime = QMUtils::getMilliCount();
        m_tips.emplace_back(Zentik::localized("airline_item_arrived"));
        schedule({this, &AirShipTrigger::showArrivalTips}, 0);
    }
    // The guide is held back while the player edits the map, plows or runs a skill, since it would
    // interrupt them.
    const GameMap* const map = mapOnScreen();
    if (isOnHomeFarm() && map && map->getState() != GameMapState_mapEdit && map->getState() != GameMapState_plow &&
        !SkillManager::sharedInstance()->isRunningSkill())
        GameScene::sharedInstance()->showAirShipFirstGuideIfNeed();
}

// A tip that finds no place stays at the front and is tried again in the next frame. The timer
// stops itself on the first call that finds the queue empty.
void AirShipTrigger::showArrivalTips(float)
{
    if (m_tips.empty())
        unschedule({this, &AirShipTrigger::showArrivalTips});
    else if (showTip(m_tips.front()))
        m_tips.pop_front();
}

// Goods that have landed

bool AirShipTrigger::hasReceivedProducts()
{
    // Scene numbers above SceneTypeSecondFarm count as the second farm. The template argument is
    // spelled out because std::min cannot deduce one type from an int and an enumerator.
    const auto farm = [](int scene) { return std::min<int>(scene, SceneTypeSecondFarm); };
    // An arrival with scene 0 counts on either farm.
    return m_lastArrival.shipNumber != 0 &&
           (m_lastArrival.scene == 0 || farm(m_lastArrival.scene) == farm(currentScene()));
}

void AirShipTrigger::tryReceive()
{
    // An open panel leaves this null, so a second tap does not open another one.
    AirShipCollectPanel* const panel = m_collectPanel ? nullptr : AirShipCollectPanel::create();
    if (!panel)
        return;
    panel->setDisplayShipData(m_arrived);
    panel->setDelegate(this);
    m_collectPanel = panel;
    controllers()->getNodeQueueManager()->pushNodeToQueue(panel, 0, 0, true, true);
}

void AirShipTrigger::collectAllProducts()
{
    constexpr float interval = 0.15f;
    // Taken out before the loop, because the scripts called below may report a new landing. That
    // one then goes into the fresh list and does not disturb this loop.
    const std::vector<shipData> ships = std::exchange(m_arrived, {});
    // Without this the next tap would open an empty collect panel instead of the scripts' one.
    m_lastArrival = {};
    playCargoAnimation();
    for (const shipData& ship : ships)
    {
        m_collecting.push_back(ship);
        // Ship numbers count from 1 and slots from 0, so ship 3 is marked in slot 2.
        setCurrentStatus(ship.shipNumber - 1, collected, 0, 0, 0, 0, 0);
        controllers()->getAchievementController()->setTransferDuration(ship.transferDuration);
        CLuaHelper::executeGlobalFunction(controller, "onNotifyPickItem", {ship.shipNumber});
    }
    // Three ships leave after about 0.15, 0.3 and 0.45 seconds, and the fourth call stops the
    // timer.
    schedule({this, &AirShipTrigger::flyToBarn}, interval);
}

void AirShipTrigger::flyToBarn(float)
{
    if (m_collecting.empty())
        return unschedule({this, &AirShipTrigger::flyToBarn});
    // Copied, because pop_front() destroys the element. An item missing from the store data is
    // still taken off the queue, just without a flight.
    const shipData ship = m_collecting.front();
    m_collecting.pop_front();
    if (const StoreData* const item = GlobalData::instance()->getStoreData(ship.itemId))
        FX::flyToBarn(this, ship.itemId, item->getName().c_str(), ship.itemCount);
}

void AirShipTrigger::closeCollectPanel()
{
    // Lets tryReceive() make a new panel.
    m_collectPanel = nullptr;
}

// Taps

bool AirShipTrigger::isTouched(engine::Touch* touch)
{
    const Size& size = getContentSize();
    // The area is narrower than the station but reaches over its top. For 200 by 100 it runs from
    // 20 to 164 across and from 22 to 112 upwards, measured from the anchor point.
    return isOnStage() && engine::Rect(0.1f * size.width, 0.22f * size.height, 0.72f * size.width, 0.9f * size.height)
                              .contains(convertToNodeSpaceAR(touch->getLocation()));
}

bool AirShipTrigger::isUnlocked()
{
    return isFeatureUnlocked();
}

void AirShipTrigger::onClicked()
{
    constexpr int islandIsFar = 29;
    // The second farm has to be open first. After that the known levels decide between the usual
    // handling of a tap and a guide to the second farm.
    if (!secondFarm()->isUnlocked())
        GameScene::sharedInstance()->showLightHouseKeyEvent(islandIsFar);
    else if (hasLevels())
        OuterAreaBase::onClicked();
    else
        guideToSecondFarm();
}

void AirShipTrigger::onClickedIfLocked()
{
    constexpr int alertTag = 9528;
    const std::string text = Zentik::getFilledText("Fishing_unlock", {std::to_string(secondFarm()->getUnlockLevel())});
    QMAlertWindow* const alert = QMAlertWindow::create(text.c_str(), GameScene::sharedInstance(),
                                                       Zentik::localized("OK"), Zentik::localized("cancel"));
    GameScene::sharedInstance()->addChild(alert, 20, alertTag);
}

void AirShipTrigger::onClickedIfUnlocked()
{
    __openAirShipTpUI();
}

void AirShipTrigger::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    if (index == 0 && !hasLevels())
        guideToSecondFarm();
}

void AirShipTrigger::__openAirShipTpUI()
{
    openAirShipTpUIWithParams(-1, 1);
}

void AirShipTrigger::openAirShipTpUIWithParams(int tab, int scene)
{
    // Comes before the check for landed goods, so without scripts or the transfer feature the
    // collect panel does not open from here either.
    if (!getApp()->getLuaService()->getEnabled() || !getApp()->getFeatureManager()->getFeature("transfer"))
        return;
    // Waiting goods come first. The tab and the scene are then dropped, and the sound is not
    // played.
    if (hasReceivedProducts())
        return tryReceive();
    getApp()->getAudioService()->playEffect("panel_open.mp3");
    CLuaHelper::executeGlobalFunction("transfer/launcher.lua", "launch_transfer", {tab, scene});
}

// Registered while the program's static objects are set up. Scripts call by these strings, so
// renaming one breaks them even though the C++ code still builds.
static const auto binding = engine::ScriptClass<AirShipTrigger, OuterAreaBase>("Game", "AirShipTrigger")
                                .function("sharedInstance", &AirShipTrigger::sharedInstance)
                                .method("init", &AirShipTrigger::init)
                                .method("airShipFlyAway", &AirShipTrigger::airShipFlyAway)
                                .method("airShipFlyBack", &AirShipTrigger::airShipFlyBack)
                                .method("onAirTransferArrived", &AirShipTrigger::onAirTransferArrived)
                                .method("getCurrentLevel", &AirShipTrigger::getCurrentLevel)
                                .method("tryLevelup", &AirShipTrigger::tryLevelup)
                                .method("__openAirShipTpUI", &AirShipTrigger::__openAirShipTpUI)
                                .method("getToken", &AirShipTrigger::getToken)
                                .method("setCurrentStatus", &AirShipTrigger::setCurrentStatus)
                                .method("setInActivityMode", &AirShipTrigger::setInActivityMode)
                                .method("getLevelupContext", &AirShipTrigger::getLevelupContext);
