#include "Game/Houses/Kitchen/KitchenLayer.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Houses/Kitchen/KitchenConfig.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Houses/Kitchen/KitchenCookbookLayer.h"
#include "Game/Houses/Kitchen/KitchenCookingLayer.h"
#include "Game/Houses/Kitchen/KitchenPanels.h"
#include "Game/Objects/Machines/LimitedProducts.h"
#include "Game/Players/SharedNews/CFeedRewardLayer.h"
#include "Game/Progress/Levels/LevelupLayer.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>
#include <cmath>
#include <string_view>
#include <utility>

using engine::Node;
using engine::Point;

namespace
{
constexpr int menuTag = 10;
constexpr size_t mostTouches = 2;
}

KitchenLayer* KitchenLayer::create(int cookbookId, int page, bool openCooking, bool reopen)
{
    return engine::make<KitchenLayer>(cookbookId, page, openCooking, reopen);
}

KitchenLayer::~KitchenLayer()
{
    unloadTextureSheet("Kitchen");
    unloadTextureSheet("LimitedTime");
}

bool KitchenLayer::init(int cookbookId, int page, bool openCooking, bool reopen)
{
    if (!CBaseLayer::init())
        return false;
    addMask();
    getMask()->setIsCloseButtonEnabled(false);
    loadTextureSheet("Kitchen.plist");
    loadTextureSheet("LimitedTime.plist");
    Node* const frame = getApp()->getLayoutManager()->loadCCBILayout("Kitchen.ccbi", this, nullptr, true);
    if (!frame)
        return false;
    addChild(frame);
    setPanel(frame);
    m_menu = dynamic_cast<engine::Menu*>(frame->childByTag(menuTag));

    if (!reopen)
        kitchen::controller().clearCookStack();
    kitchen::config().removeExpiredTLCookbooks();
    const bool showsFavourites = reopen && kitchen::controller().isInFavoriteBooks();
    if (kitchen::config().getCookbookById(cookbookId))
    {
        openCookBookLayer(cookbookId, showsFavourites);
        if (openCooking)
            openCookingLayer(cookbookId);
        if (openCooking && m_cookbookLayer)
        {
            m_cookbookLayer->setPositionX(-getPanelSize().width);
            m_cookbookLayer->disableAllBtn();
            m_cookbookLayer->enableCookbookScissor();
        }
    }
    else
    {
        openCookBookLayer(0, showsFavourites);
        if (m_cookbookLayer && page >= 0)
            m_cookbookLayer->setCookBookPage(page);
    }
    kitchen::controller().setKitchenReopen(false);
    kitchen::controller().initRecentSearchKeywords();
    return true;
}

void KitchenLayer::onEnter()
{
    GameScene::sharedInstance()->removeLoading();
    CBaseLayer::onEnter();
    willShow();
    getApp()->getEventCenter()->sigLayerShown.connect(this, &KitchenLayer::onRewardWindowShown);
    startTouches(this, false);
    m_areLimitedProductsReady = LimitedProducts::isReady();
    constexpr float limitedProductsInterval = 0.5f;
    schedule({this, &KitchenLayer::checkLimitedProducts}, limitedProductsInterval);
}

void KitchenLayer::onExit()
{
    getApp()->getEventCenter()->sigLayerShown.disconnect(this);
    stopTouches(this);
    unschedule({this, &KitchenLayer::checkLimitedProducts});
    m_touches.clear();
    CBaseLayer::onExit();
    if (m_isClosedByButton)
        kitchen::controller().doCloseReturn();
}

void KitchenLayer::checkLimitedProducts(float)
{
    if (LimitedProducts::isReady() == m_areLimitedProductsReady)
        return;
    unschedule({this, &KitchenLayer::checkLimitedProducts});
    willClose(0);
}

// Closing

engine::MenuHandler KitchenLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    return name == std::string_view("menuCallback") ? engine::MenuHandler(this, &KitchenLayer::menuCallback)
                                                    : engine::MenuHandler();
}

engine::ControlHandler KitchenLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

void KitchenLayer::menuCallback(engine::Object* sender)
{
    constexpr int closeTag = 0;
    const auto* const item = dynamic_cast<Node*>(sender);
    if (!item || item->getTag() != closeTag || !hasShowed() || willBeClosed())
        return;
    playClick();
    m_isClosedByButton = true;
    onMenuItemClose(sender);
}

void KitchenLayer::onMenuItemClose(engine::Object* sender)
{
    if (m_cookbookLayer)
        m_cookbookLayer->enableCookbookScissor();
    CBaseLayer::onMenuItemClose(sender);
}

bool KitchenLayer::respondToBackBtn()
{
    // The player wants to be on the farm, now and when the kitchen closes the next time.
    if (hasShowed() && !willBeClosed())
    {
        kitchen::controller().setCloseReturnLayer("");
        kitchen::controller().setCloseReturnHandler(0);
    }
    onMenuItemClose(nullptr);
    return true;
}

void KitchenLayer::close()
{
    const engine::Ref<KitchenLayer> self(this);
    GameScene* const farm = GameScene::sharedInstance();
    farm->closeKitchenLayer();
    if (!farm->reopenBeautyShopLayerIfNeed())
    {
        farm->reopenSheepOrderLayerIfNeed();
        farm->reopenDollLayerIfNeed();
    }
    CLuaHelper::Values results;
    CLuaHelper::dispatch("mission_panel/controller.lua", "mission_panel_dispatch", "refresh", {}, results, 0);
}

// The frame

engine::Size KitchenLayer::getPanelSize()
{
    return getPanel() ? getPanel()->getContentSize() : engine::Size();
}

Point KitchenLayer::getPanelLeftBoundPos()
{
    return getPanel() ? getPanel()->convertToWorldSpace({0, 0}) : Point();
}

float KitchenLayer::getPanelScale()
{
    return getPanel() ? getPanel()->getScale() : 1;
}

// Panels

void KitchenLayer::openCookingLayer(int cookbookId)
{
    KitchenCookingLayer* const panel = KitchenCookingLayer::create(this, cookbookId);
    if (panel && getPanel())
        getPanel()->addChild(panel);
    m_cookingLayer = panel;
}

void KitchenLayer::openCookBookLayer(int cookbookId, bool favourites)
{
    KitchenCookbookLayer* const panel = KitchenCookbookLayer::create(this, cookbookId, favourites);
    if (panel && getPanel())
        getPanel()->addChild(panel);
    m_cookbookLayer = panel;
}

void KitchenLayer::showCookingLayer(int cookbookId, bool)
{
    if (m_cookbookLayer)
        layerAction(m_cookbookLayer.get(), PanelMoveOutLeft, false, false);
    openCookingLayer(cookbookId);
    if (!m_cookingLayer)
        return;
    m_cookingLayer->setPositionX(getPanelSize().width);
    layerAction(m_cookingLayer.get(), PanelMoveInFromRight, true, false);
    m_cookingLayer->disableUIAndSchedule(0);
}

void KitchenLayer::closeCookingLayer(int cookbookId)
{
    if (m_cookingLayer)
    {
        layerAction(m_cookingLayer.get(), PanelMoveOutRight, false, true);
        m_cookingLayer = nullptr;
        kitchen::controller().clearCookStack();
    }
    if (!m_cookbookLayer)
    {
        openCookBookLayer(cookbookId, false);
        if (!m_cookbookLayer)
            return;
        m_cookbookLayer->setPositionX(-getPanelSize().width);
    }
    m_cookbookLayer->reloadCookbookIfNeeded();
    layerAction(m_cookbookLayer.get(), PanelMoveIn, true, false);
    m_cookbookLayer->disableUIAndSchedule();
}

void KitchenLayer::layerAction(Node* panel, PanelMove move, bool bounce, bool removeAfter)
{
    constexpr float secondsForWidth = 0.5f;
    const float width = getPanelSize().width;
    const float target = move == PanelMoveOutLeft ? -width : move == PanelMoveOutRight ? width : 0;
    const float seconds = width > 0 ? std::abs(panel->getPositionX() - target) / width * secondsForWidth : 0;
    const float direction = move == PanelMoveIn ? 1 : move == PanelMoveInFromRight ? -1 : 0;

    panel->stopActionsByTag(panelMoveTag);
    const auto moveTo = [panel, seconds](float x) {
        return engine::MoveTo::create(seconds, {x, panel->getPositionY()});
    };
    const auto moveBy = [direction](float time, float way) {
        return engine::MoveBy::create(time, {kitchen::scaled(way) * direction, 0});
    };
    engine::IntervalAction* const way =
        bounce ? engine::Sequence::create(
                     {moveTo(target + kitchen::scaled(20) * direction), moveBy(0.1f, -30), moveBy(0.05f, 10)})
               : engine::Sequence::create({moveTo(target)});
    engine::Action* const action =
        engine::Sequence::create({way, removeAfter ? engine::RemoveSelf::create() : nullptr});
    action->setTag(panelMoveTag);
    panel->runAction(action);
}

bool KitchenLayer::isMoving() const
{
    return (m_cookbookLayer && m_cookbookLayer->actionByTag(panelMoveTag)) ||
           (m_cookingLayer &&
            (m_cookingLayer->actionByTag(panelMoveTag) || m_cookingLayer->actionByTag(cookAnimationTag)));
}

void KitchenLayer::disableTouchAndSchedule()
{
    m_isTouchDisabled = true;
    schedule({this, &KitchenLayer::enableTouch});
}

void KitchenLayer::enableTouch(float)
{
    if (m_isCovered || isMoving())
        return;
    m_isTouchDisabled = false;
    unschedule({this, &KitchenLayer::enableTouch});
}

void KitchenLayer::showFavoriteGuide()
{
    if (m_cookbookLayer)
        m_cookbookLayer->setShowFavorGuide(true);
}

// A reward above the kitchen

void KitchenLayer::onRewardWindowShown(engine::Layer* window, bool shown)
{
    if (!isA<LevelupLayer>(window) && !isA<CFeedRewardLayer>(window))
        return;
    m_isCovered = shown;
    enableMenus(!shown);
    disableTouchAndSchedule();
}

void KitchenLayer::enableMenus(bool enabled)
{
    if (m_menu)
        m_menu->setEnabled(enabled);
    if (m_cookbookLayer)
        m_cookbookLayer->enableMenu(enabled);
    if (m_cookingLayer)
        m_cookingLayer->enableMenu(enabled);
}

// The player drags the recipe away

bool KitchenLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    if (!isOnShow() || m_isTouchDisabled || !m_cookingLayer || m_touches.size() >= mostTouches)
        return false;
    const engine::Size size = getPanelSize();
    const float scale = getPanelScale();
    if (!engine::Rect(getPanelLeftBoundPos(), {size.width * scale, size.height * scale}).contains(touch->getLocation()))
        return false;
    m_touches.emplace_back(touch);
    if (m_touches.size() == 1)
    {
        m_dragStep = 0;
        m_isDragging = false;
        m_touchStart = m_touchPoint = convertTouchToNodeSpace(touch);
    }
    return true;
}

void KitchenLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    if (!isOnShow() || m_isTouchDisabled || !m_cookingLayer || m_touches.size() != 1)
        return;
    const Point point = convertTouchToNodeSpace(touch);
    m_dragStep = point.x - m_touchPoint.x;
    m_touchPoint = point;
    if (!m_isDragging)
    {
        constexpr float threshold = 10;
        constexpr float steepness = 1.5f;
        const Point way = point - m_touchStart;
        m_isDragging = std::abs(way.x) > threshold && std::abs(way.x) > steepness * std::abs(way.y);
    }
    if (m_isDragging)
        dragLayers(m_dragStep);
}

void KitchenLayer::dragLayers(float dx)
{
    constexpr float farthestLeft = -0.1f; ///< parts of the frame
    constexpr float gone = 0.9f;
    const float width = getPanelSize().width;
    m_cookingLayer->disableAllBtn();
    const float x = std::max(farthestLeft * width, m_cookingLayer->getPositionX() + dx);
    m_cookingLayer->setPositionX(x);
    if (m_cookbookLayer)
        m_cookbookLayer->setPositionX(x - width);
    if (x <= gone * width)
        return;
    removeCookingLayer();
    if (!m_cookbookLayer)
        return;
    m_cookbookLayer->reloadCookbookIfNeeded();
    layerAction(m_cookbookLayer.get(), PanelMoveIn, false, false);
    m_cookbookLayer->disableUIAndSchedule();
}

void KitchenLayer::removeCookingLayer()
{
    if (m_cookingLayer)
        m_cookingLayer->removeFromParent();
    m_cookingLayer = nullptr;
    kitchen::controller().clearCookStack();
}

void KitchenLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    std::erase_if(m_touches, [touch](const engine::Ref<engine::Touch>& held) { return held == touch; });
    if (!m_touches.empty())
    {
        // The other finger goes on from where it is.
        m_dragStep = 0;
        m_touchStart = m_touchPoint = convertTouchToNodeSpace(m_touches.front().get());
        return;
    }
    // A reward that came meanwhile must not leave the panels half-way.
    if (!std::exchange(m_isDragging, false) || (m_isTouchDisabled && isMoving()))
        return;
    settlePanels(convertTouchToNodeSpace(touch));
    disableTouchAndSchedule();
}

void KitchenLayer::settlePanels(const Point& end)
{
    constexpr float fling = 10;
    constexpr float farEnough = 0.3f; ///< part of the frame
    if (m_cookingLayer)
    {
        if (m_dragStep > kitchen::scaled(fling) || end.x - m_touchStart.x > farEnough * getPanelSize().width)
            return closeCookingLayer(m_cookingLayer->getCookbookId());
        layerAction(m_cookingLayer.get(), PanelMoveIn, false, false);
        if (m_cookbookLayer)
            layerAction(m_cookbookLayer.get(), PanelMoveOutLeft, false, false);
        return m_cookingLayer->disableUIAndSchedule(0);
    }
    if (!m_cookbookLayer)
        openCookBookLayer(0, false);
    if (!m_cookbookLayer)
        return;
    layerAction(m_cookbookLayer.get(), PanelMoveIn, true, false);
    m_cookbookLayer->disableUIAndSchedule();
}

/// Left half-way, the panels would hang there with dead buttons.
void KitchenLayer::ccTouchCancelled(engine::Touch* touch, engine::Event* event)
{
    ccTouchEnded(touch, event);
}
