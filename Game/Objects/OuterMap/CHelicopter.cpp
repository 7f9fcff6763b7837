/*
 * Flies a helicopter in to a landing point and off beyond the farm's edges, and shows a reward on
 * it. An arrival runs from runComeAnimation through onLanded to the end of "move_down"; a
 * departure runs from runOffAnimation through the end of "move_up" to flyAway and hide.
 * completedAnimationSequenceNamed links these steps, so the animation manager must have this node
 * as its delegate while it is on stage. m_isArriving covers the whole arrival and decides whether
 * a reward's icon appears at once or waits in m_isRewardPending.
 */
#include "Game/Objects/OuterMap/CHelicopter.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/OuterMap/HelicopterScript.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Widget/IconNode.h"

#include <algorithm>
#include <cmath>
#include <string_view>

using engine::Point;

namespace
{
constexpr int layoutTag = 78;
constexpr int rewardTag = 17;
constexpr float flightSeconds = 3;
constexpr float flightRate = 3;

float getDensity()
{
    return engine::Director::instance()->getContentScaleFactor();
}

/// Somewhere beyond one of the farm's edges.
Point getFarPoint()
{
    constexpr float width = 4096;
    constexpr float height = 3372;
    const auto random = [](float most) { return engine::Random::between(0, most); };
    // A draw of 2.3 rounds up to 3, a point below the farm. A draw of exactly 0 stays 0 after
    // rounding, so the clamp lifts it to 1.
    switch (std::clamp(static_cast<int>(std::ceil(random(4))), 1, 4))
    {
    case 1:
        return {random(width), height};
    case 2:
        return {width + 300, random(height)};
    case 3:
        return {random(width), -500};
    default:
        return {-500, random(height)};
    }
}
}

CHelicopter* CHelicopter::create()
{
    return engine::make<CHelicopter>();
}

CHelicopter::~CHelicopter() = default;

bool CHelicopter::init()
{
    const std::string sheet = QMUtils::getAvailableResourcePath("Heliport/airplane.plist");
    getApp()->getTextureManager()->loadTextureSheet(sheet.c_str());
    engine::AnimationManager* animations = nullptr;
    const std::string file = QMUtils::getAvailableResourcePath("Heliport/airplane.ccbi");
    engine::Node* const layout = getApp()->getLayoutManager()->loadCCBILayout(file.c_str(), this, &animations);
    if (!layout || !animations)
        return false;
    layout->setScale(getDensity());
    // Held weakly, since the child list owns the layout. That is why the other methods test it
    // before use.
    m_layout = layout;
    m_animations = animations;
    m_animations->setDelegate(this);
    addChild(layout, 0, layoutTag);
    return true;
}

void CHelicopter::onEnter()
{
    Node::onEnter();
    // onExit takes the delegate away, so it has to be set again on each entry, or no sequence's
    // end would lead to the next step.
    m_animations->setDelegate(this);
}

void CHelicopter::onExit()
{
    m_animations->setDelegate(nullptr);
    Node::onExit();
}

// Flights

void CHelicopter::face(bool right)
{
    // A negative x scale mirrors the layout: at a density of 2, facing left gives -2 and the size
    // stays the same.
    m_layout->setScaleX(right ? getDensity() : -getDensity());
}

void CHelicopter::flyTo(const Point& target, engine::Curve curve, const engine::Callback<>& arrived)
{
    // The callback is part of the same sequence as the move, so stopping the node's actions in
    // mid-flight also drops it.
    runAction(engine::Sequence::create(
        {engine::Ease::create(engine::MoveTo::create(flightSeconds, target), curve, flightRate),
         engine::CallFunction::create(arrived)}));
}

void CHelicopter::runComeAnimation()
{
    constexpr int depth = 2;
    // A second call during an arrival is ignored, so the flight doesn't jump back to its start.
    if (!m_layout || m_isArriving)
        return;
    m_isArriving = true;
    // A departure may still be under way. Its last step is hide, which would make the arriving
    // helicopter vanish.
    stopAllActions();
    m_layout->stopAllActions();
    setZOrder(depth);
    setVisible(true);
    m_animations->runAnimationsForSequenceNamed("move_on");
    face(true);
    setPosition(-1000, 2000);
    flyTo(m_landingPoint, engine::Curve::Out, {this, &CHelicopter::onLanded});
}

void CHelicopter::onLanded()
{
    // m_isArriving stays true here. It is cleared when "move_down" ends, and only then may the
    // reward's icon appear.
    m_animations->runAnimationsForSequenceNamed("move_down");
    getApp()->getAudioService()->playEffect("helicopter_back.mp3");
}

void CHelicopter::runOffAnimation()
{
    constexpr float tween = 0.3f;
    if (!m_layout)
        return;
    stopAllActions();
    setVisible(true);
    face(true);
    setPosition(m_landingPoint);
    // Stopping the actions may have cut an arrival short, and then onLanded won't come to end it.
    // Left true, the flag would make the next runComeAnimation return at once.
    m_isArriving = false;
    m_animations->runAnimationsForSequenceNamed("move_up", tween);
    getApp()->getAudioService()->playEffect("helicopter_away.mp3");
}

void CHelicopter::flyAway()
{
    constexpr int depth = 4;
    constexpr float leastWay = 500;
    m_animations->runAnimationsForSequenceNamed("move_on");
    setZOrder(depth);
    Point target = getFarPoint();
    if (std::abs(target.x - m_landingPoint.x) < leastWay)
        target.x += leastWay;
    if (std::abs(target.y - m_landingPoint.y) < leastWay)
        target.y += leastWay;
    // Decided after the shifts, which can carry the target across the landing point: with landing
    // x 1000, a target x of 700 becomes 1200, so it faces right.
    face(target.x >= m_landingPoint.x);
    flyTo(target, engine::Curve::In, {this, &CHelicopter::hide});
}

void CHelicopter::hide()
{
    setVisible(false);
}

void CHelicopter::completedAnimationSequenceNamed(const char* name)
{
    const std::string_view ended = name;
    // The flying sequence restarts itself for as long as the node is visible. Thus hide also ends
    // the loop.
    if (ended == "move_on" && isVisible())
        m_animations->runAnimationsForSequenceNamed("move_on");
    else if (ended == "move_up")
        flyAway();
    else if (ended == "move_down")
    {
        m_isArriving = false;
        if (m_isRewardPending)
            addRewardIcon();
    }
}

// The reward

void CHelicopter::setNeedAddReward()
{
    // During an arrival the icon is only noted here, and the end of "move_down" adds it. Otherwise
    // it is added now.
    m_isRewardPending = m_isArriving;
    if (!m_isArriving)
        addRewardIcon();
}

void CHelicopter::addRewardIcon()
{
    constexpr int depth = 5;
    constexpr float seconds = 1.2f;
    m_isRewardPending = false;
    // The tag allows one icon at a time, so repeated calls don't stack them.
    if (!m_layout || m_layout->childByTag(rewardTag))
        return;
    // Undoes the layout's own scale: at a density of 2, 0.5 times 2 shows the frame at its natural
    // size.
    const float scale = 1 / getDensity();
    engine::Sprite* const frame = getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_collect.png");
    const engine::Size& size = frame->getContentSize();
    const engine::Size& room = m_layout->getContentSize();
    frame->setScale(scale);
    frame->setAnchorPoint({0.5f, 0});
    // The frame stands on its bottom edge, sunk by half its scaled height below the layout's top.
    // With a room 300 high, a frame 100 high and a scale of 0.5, y is 275.
    frame->setPosition(0.55f * room.width, room.height - 0.5f * size.height * scale);

    IconNode* const icon = IconNode::create({0.7f * size.width, 0.7f * size.width});
    const int item = getRewardingItemId();
    // Without an item id above 0, the icon stands for development points.
    icon->setIcon(item > 0 ? IconType_Item : IconType_DevelopPoints, item);
    icon->setAnchorPoint({0.5f, 0.5f});
    icon->setPosition(0.5f * size.width, 0.6f * size.height);
    frame->addChild(icon);
    m_layout->addChild(frame, depth, rewardTag);
    // Both halves cancel out, 10 up and 10 down, so the icon doesn't drift however long it bobs.
    frame->runAction(engine::RepeatForever::create(
        engine::Sequence::create({engine::Parallel::create({engine::ScaleTo::create(seconds, 1.02f * scale),
                                                            engine::MoveBy::create(seconds, {0, 10})}),
                                  engine::Parallel::create({engine::ScaleTo::create(seconds, scale),
                                                            engine::MoveBy::create(seconds, {0, -10})})})));
}

void CHelicopter::removeRewardIcon()
{
    // Clears a noted reward too, so that a landing still to come doesn't bring the icon back.
    m_isRewardPending = false;
    if (m_layout)
        m_layout->removeChildByTag(rewardTag);
}

Point CHelicopter::getRewardPlace() const
{
    // The icon's position is in the layout's coordinates, so the layout must convert it. Without
    // an icon, the layout's middle serves.
    if (const engine::Node* const icon = m_layout->childByTag(rewardTag))
        return m_layout->convertToWorldSpace(icon->getPosition());
    const engine::Size& size = m_layout->getContentSize();
    return m_layout->convertToWorldSpace({size.width / 2, size.height / 2});
}

void CHelicopter::runGetRewardAnimation(int coins, int developPoints, int itemId, int itemCount)
{
    constexpr float untilNext = 0.5f;
    // Kept in fields because showItemReward may run half a second later from a callback without
    // arguments. With 50 coins and 3 points, "+50 Coins" flies first and "+3 DP" follows.
    m_developPoints = developPoints;
    m_rewardId = itemId;
    m_rewardCount = itemCount;
    if (!m_layout)
        return removeRewardIcon();
    if (coins < 1)
        return showItemReward();
    QMAnimation::flyRewards("+" + std::to_string(coins) + " Coins", getRewardPlace(), GameScene::sharedInstance());
    runAction(engine::Sequence::create(
        {engine::Delay::create(untilNext), engine::CallFunction::create({this, &CHelicopter::showItemReward})}));
}

void CHelicopter::showItemReward()
{
    std::string reward;
    // Points win over an item: with both given, only the points are shown. With neither, nothing
    // flies, but the icon still goes.
    if (m_developPoints > 0)
        reward = "+" + std::to_string(m_developPoints) + " DP";
    else if (m_rewardId > 0 && m_rewardCount > 0)
        reward = "+" + std::to_string(m_rewardCount) + " " + std::to_string(m_rewardId);
    if (!reward.empty())
        QMAnimation::flyRewards(reward, getRewardPlace(), GameScene::sharedInstance());
    removeRewardIcon();
}
