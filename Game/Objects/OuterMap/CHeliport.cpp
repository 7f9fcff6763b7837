/*
 * Runs a building that is locked until its map tile is opened, and that then hands out helicopter
 * orders and rewards. Scripts report the state through updateHeliport, which stores it in
 * m_status; the building's animation, the helicopter and the effect of a tap all follow from it.
 * Taps and script calls turn into OrderRequests through sendOrderRequest. The helicopter is a
 * child of the farm's layer, not of this node, so it has to be created and removed separately. The
 * scripts' timers run only between onEnter and onExit.
 */
#include "Game/Objects/OuterMap/CHeliport.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Objects/OuterMap/CHelicopter.h"
#include "Game/Objects/OuterMap/HelicopterScript.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Tip/HudTip.h"
#include "Library/Debugging/Logging.h"
#include "Library/Util/Lasting.h"

using engine::Point;

namespace
{
// The numbers are those that scripts pass to updateHeliport, so they can't be changed on this side
// alone.
enum Status
{
    Parked = 0,
    OrdersWait = 1,
    RewardWaits = 2
};

Zentik::Lasting<engine::Ref<CHeliport>>& current()
{
    // Built on first use, so it doesn't depend on the order in which static objects are
    // initialized.
    static Zentik::Lasting<engine::Ref<CHeliport>> one;
    return one;
}

void runScript(const char* function)
{
    CLuaHelper::Values results;
    // Only a success is logged here. A failure changes nothing for the caller, which gets no
    // result.
    if (callHelicopterScript(function, function, {}, results, 0))
        getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogDebug, LogCategory::Heliport, "helicopter::%s: Success",
                                                     function);
}
}

CHeliport* CHeliport::sharedInstance()
{
    // adopt takes over the reference that new brings. After purgeInstance the slot is empty, so
    // the next call builds a fresh heliport with no tile and status 0.
    if (!*current())
        *current() = engine::Ref<CHeliport>::adopt(new CHeliport);
    return *current();
}

void CHeliport::purgeInstance()
{
    *current() = nullptr;
}

CHeliport::~CHeliport()
{
    // The farm's layer holds the helicopter as its child, so it would stay on the farm after the
    // heliport is gone.
    removeHelicopter();
}

bool CHeliport::init()
{
    for (const char* const sheet : {"reclaim.plist", "Heliport/airport.plist"})
        getApp()->getTextureManager()->loadTextureSheet(QMUtils::getAvailableResourcePath(sheet).c_str());
    return initSkin();
}

bool CHeliport::initSkin()
{
    // Lets the skin be built again: the former layout goes first, so two never lie on top of each
    // other.
    removeChildByTag(skinTag);
    const std::string file = QMUtils::getAvailableResourcePath("Heliport/airport.ccbi");
    engine::AnimationManager* animations = nullptr;
    engine::Node* const layout = getApp()->getLayoutManager()->loadCCBILayout(file.c_str(), this, &animations);
    // Assigned before the check, so after a failed load both are null. isTouched, helicopterCome
    // and the animation calls then do nothing.
    m_buildingNode = layout;
    m_animationManager = animations;
    if (!layout)
        return false;
    layout->setScale(engine::Director::instance()->getContentScaleFactor());
    layout->setAnchorPoint({0.5f, 0.5f});
    // The centre anchor only counts with this. A layout that ignored its anchor would be placed by
    // its corner.
    layout->setIgnoreAnchor(false);
    layout->setPosition(0, 0);
    addChild(layout, 0, skinTag);
    return true;
}

/// Unlike its neighbours, it doesn't swallow touches and has no skins to listen for.
void CHeliport::onEnter()
{
    constexpr float untilOrders = 0.2f;
    Node::onEnter();
    startTouches(this, false);
    if (getPortBindingTile(m_bindingTile) > 0)
        setDelegateExpandTile(m_bindingTile);
    // Set before the first sequence is started, so that its end is reported to
    // completedAnimationSequenceNamed.
    if (m_animationManager)
        m_animationManager->setDelegate(this);
    playStatusAnimation();
    scheduleOnce({this, &CHeliport::startOrders}, untilOrders);
}

void CHeliport::onExit()
{
    // Sent even if the node leaves before startOrders has run, so the script function must cope
    // with timers that were never started.
    unscheduleUpdateAirport();
    if (m_animationManager)
        m_animationManager->setDelegate(nullptr);
    stopTouches(this);
    Node::onExit();
}

void CHeliport::startOrders(float)
{
    scheduleUpdateAirport();
}

void CHeliport::scheduleUpdateAirport()
{
    runScript("scheduleUpdateAirport");
}

void CHeliport::unscheduleUpdateAirport()
{
    runScript("unscheduleUpdateAirport");
}

// What it shows

void CHeliport::playStatusAnimation()
{
    if (!m_animationManager)
        return;
    // The lock wins over the status. A waiting reward has no sequence of its own and shows "idle",
    // as Parked does.
    const char* const name = isLocked() ? "prepare" : m_status == OrdersWait ? "orders" : "idle";
    // Leaves a sequence that already runs alone, so repeated status reports don't make it jump
    // back to its start.
    if (m_animationManager->getRunningSequence() != name)
        m_animationManager->runAnimationsForSequenceNamed(name);
}

void CHeliport::completedAnimationSequenceNamed(const char* name)
{
    const std::string ended = name;
    // Chooses anew from the status at each end. So when the status leaves OrdersWait while
    // "orders" plays, the sequence finishes and "idle" follows.
    if (ended == "click" || ended == "orders")
        playStatusAnimation();
    else if (ended == "upgrade")
        m_animationManager->runAnimationsForSequenceNamed("idle");
}

void CHeliport::updateHeliport(int status)
{
    // While locked, the status isn't even stored, so it must be reported again after the
    // unlocking.
    if (isLocked())
        return;
    m_status = status;
    if (status == Parked && !m_helicopter)
        createHelicopter();
    else if (status == OrdersWait)
        playStatusAnimation();
    else if (status == RewardWaits)
    {
        // Must come before setNeedAddReward: it starts the arrival, and so the icon waits for the
        // landing instead of showing in flight.
        helicopterCome();
        if (m_helicopter)
            m_helicopter->setNeedAddReward();
    }
}

// The helicopter

void CHeliport::createHelicopter()
{
    // Call it only when there is no helicopter yet, as the callers here do, since it doesn't take
    // an earlier one off the farm.
    m_helicopter = CHelicopter::create();
    LayerPanZoom* const farm = GameScene::getSceneByType(getOwnerScene())->getPanZoomLayer();
    if (!m_helicopter || !farm)
        return;
    // With the heliport at (1000, 800), the helicopter lands at (1030, 676). The place is worked
    // out once, so a heliport that moves later doesn't take it along.
    const Point place = getPosition() + Point(30, -124);
    m_helicopter->setLandingPoint(place);
    m_helicopter->setPosition(place);
    farm->addChild(m_helicopter, getZOrder());
}

void CHeliport::helicopterCome()
{
    if (!m_buildingNode)
        return;
    if (!m_helicopter)
        createHelicopter();
    // Asked again because createHelicopter leaves null when the helicopter's layout can't be
    // loaded.
    if (m_helicopter)
        m_helicopter->runComeAnimation();
}

void CHeliport::helicopterOff()
{
    if (!m_buildingNode)
        return;
    if (!m_helicopter)
        createHelicopter();
    if (m_helicopter)
        m_helicopter->runOffAnimation();
    showFarmTip(Zentik::localized("helicopter_go"));
}

void CHeliport::removeHelicopter()
{
    // Dropping the reference alone wouldn't take it off the farm, whose layer keeps its children.
    if (m_helicopter)
        m_helicopter->removeFromParent();
    m_helicopter = nullptr;
}

// The land that unlocks it

void CHeliport::setBindingTile(int tile)
{
    // Set it before the node enters the stage: onEnter passes it on as the tile to watch, whereas
    // isLocked reads it anew each time.
    m_bindingTile = tile;
}

bool CHeliport::isLocked()
{
    const int scene = GlobalData::instance()->getFastSwitch() ? getOwnerScene() : SceneTypeDefault;
    // Tiles count from 1 here and from 0 in the controller, so tile 5 asks for 4. With tile 0 the
    // heliport counts as unlocked.
    return m_bindingTile > 0 && !controllers()->getMapTileController(scene)->isUnlocked(m_bindingTile - 1);
}

bool CHeliport::isUnlocked()
{
    return !isLocked();
}

void CHeliport::onFeatureUnlock()
{
    constexpr float untilUpgrade = 0.8f;
    if (isLocked())
        return;
    sceneMoveToNode(this, 0.4f, 0.5f, 0.5f, getApp()->getGraphicsContext()->adjustedScale(0.45f));
    // The order matters: the script is loaded only when the helicopter is parked, and the guide is
    // called only once its script is there.
    if (m_status == Parked && getApp()->getFeatureManager()->loadScript("helicopter", "controller.lua"))
        CLuaHelper::executeGlobalFunction("enterHelicopterGuide");
    scheduleOnce({this, &CHeliport::upgrade}, untilUpgrade);
}

void CHeliport::upgrade(float)
{
    // When this sequence ends, completedAnimationSequenceNamed goes on to "idle".
    if (m_animationManager)
        m_animationManager->runAnimationsForSequenceNamed("upgrade");
    helicopterCome();
}

// Taps

bool CHeliport::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    // Refuses touches while "click" plays, so a quick second tap doesn't send another request.
    // Without an animation manager no touch is taken.
    return m_animationManager && m_animationManager->getRunningSequence() != "click" &&
           OuterAreaBase::ccTouchBegan(touch, event);
}

bool CHeliport::isTouched(engine::Touch* touch)
{
    return isTouched(touch->getLocation());
}

bool CHeliport::isTouched(const Point& point)
{
    if (!isOnStage() || !m_buildingNode)
        return false;
    const engine::Size& size = m_buildingNode->getContentSize();
    // Only the inner part counts. For a layout of 200 by 100, that is x from 30 to 170 and y from
    // 10 to 90. The point is converted into the layout's own space, so its scale needs no extra
    // care.
    return engine::Rect(0.15f * size.width, 0.1f * size.height, 0.7f * size.width, 0.8f * size.height)
        .contains(m_buildingNode->convertToNodeSpace(point));
}

void CHeliport::onClickedIfLocked()
{
    showFarmTip(Zentik::localized("helicopter_unlock"));
    guideUnlockTile(m_bindingTile);
}

void CHeliport::onClickedIfUnlocked()
{
    // A waiting reward takes the tap for itself. Opening the orders needs another one, after
    // getReward has set the status to Parked.
    if (m_status == RewardWaits)
        return getReward();
    if (m_animationManager)
        m_animationManager->runAnimationsForSequenceNamed("click");
    sendOrderRequest(HELI_ORDER_REQUEST_OPEN);
}

bool CHeliport::openHeliport()
{
    onClickedIfUnlocked();
    return true;
}

bool CHeliport::clickInGuide(const Point& point)
{
    // Nothing is opened on a miss, because the second call is only made after a hit.
    return isTouched(point) && openHeliport();
}

// Orders

void CHeliport::requestGetNewOrder(int orderId, int premiumSpend)
{
    sendOrderRequest(HELI_ORDER_REQUEST_GET, orderId, premiumSpend);
}

void CHeliport::requestFinishOrder(int orderId)
{
    sendOrderRequest(HELI_ORDER_REQUEST_FINISH, orderId);
}

void CHeliport::requestCancelOrder(int orderId)
{
    sendOrderRequest(HELI_ORDER_REQUEST_DESTROY, orderId);
}

void CHeliport::sendOrderRequest(HELI_ORDER_REQUEST_TYPE type, int orderId, int premiumSpend)
{
    constexpr int longestWait = 60;
    // Each request puts the loading screen up first, and nothing here takes it down. Opening and
    // collecting use the defaults, order -1 and no premium currency.
    CLoadingScreen::show();
    QMGameStateController::instance()->sendAfterSave(new OrderRequest(type, orderId, premiumSpend), longestWait);
}

void CHeliport::getReward()
{
    // Places of the script's results, with All as their number, 5. For true, 50, 0, 1001, 2 there
    // are 50 coins, no points and two of item 1001.
    enum Answer
    {
        Ok,
        Coins,
        DevelopPoints,
        Item,
        Count,
        All
    };
    CLuaHelper::Values award;
    if (!callHelicopterScript("getAward", "getAward", {}, award, All))
        return;
    // On a refusal no request is sent and the status stays RewardWaits, so the next tap tries
    // again.
    if (!CLuaHelper::getBoolValue(award[Ok]))
        return getApp()->getDefaultLogger()->writeLog(Zentik::LogWarning, LogCategory::Heliport,
                                                      "helicopter::getAward: Failed on getAward");
    getApp()->getAudioService()->playEffect("collect_barngift.mp3");
    sendOrderRequest(HELI_ORDER_REQUEST_REWARD);
    // Set at once, without waiting for the scripts' next report, so that another tap can't collect
    // the same reward twice.
    m_status = Parked;
    const auto number = [&](Answer place) { return CLuaHelper::getIntValue(award[place]); };
    // Only for show: the request has already gone out, so a missing helicopter costs nothing but
    // the animation.
    if (m_helicopter)
        m_helicopter->runGetRewardAnimation(number(Coins), number(DevelopPoints), number(Item), number(Count));
}

// Registers the class while static objects are initialized. The quoted names are what scripts
// call, so a method can be renamed in C++ as long as its string stays.
static const auto binding = engine::ScriptClass<CHeliport, OuterAreaBase>("Game", "CHeliport")
                                .function("sharedInstance", &CHeliport::sharedInstance)
                                .function("purgeInstance", &CHeliport::purgeInstance)
                                .method("updateHeliport", &CHeliport::updateHeliport)
                                .method("helicopterCome", &CHeliport::helicopterCome)
                                .method("helicopterOff", &CHeliport::helicopterOff)
                                .method("createHelicopter", &CHeliport::createHelicopter)
                                .method("requestGetNewOrder", &CHeliport::requestGetNewOrder)
                                .method("requestFinishOrder", &CHeliport::requestFinishOrder)
                                .method("requestCancelOrder", &CHeliport::requestCancelOrder)
                                .method("isLocked", &CHeliport::isLocked)
                                .method("setBindingTile", &CHeliport::setBindingTile)
                                .method("clickInGuide", &CHeliport::clickInGuide)
                                .method("openHeliport", &CHeliport::openHeliport);
