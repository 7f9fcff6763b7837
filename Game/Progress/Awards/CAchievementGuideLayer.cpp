/*
 * Leads the player to the achievement house in two steps: first an alert, then a hand that points
 * at the house. The alert answers through clickedButtonAtIndex, where OK moves the camera and
 * schedules the hand, and any other button ends the guide at once. After m_isHandShown is set, a
 * tap without a drag is handed on to the house and ends the guide too. Both ways out run through
 * close, which records that the guide was seen.
 */
#include "Game/Progress/Awards/CAchievementGuideLayer.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Objects/OuterMap/AchievementHouse.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CNodeQueueManager.h"

using Zentik::localized;

CAchievementGuideLayer* CAchievementGuideLayer::create()
{
    return engine::make<CAchievementGuideLayer>();
}

bool CAchievementGuideLayer::init()
{
    if (!Layer::init())
        return false;
    AchievementHouse* const house = AchievementHouse::sharedInstance();
    house->showStatue(false, false);
    house->blink(true);
    addChild(QMAlertWindow::create(localized("achievement_guide"), this, localized("OK")));
    return true;
}

void CAchievementGuideLayer::onEnter()
{
    Layer::onEnter();
    startTouches(this, true);
}

void CAchievementGuideLayer::onExit()
{
    stopTouches(this);
    Layer::onExit();
}

void CAchievementGuideLayer::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    if (index != AlertButtonOk)
        return close();
    constexpr float part = 0.4f; // of the window, from its left and from below
    constexpr float seconds = 0.8f;
    constexpr float secondsToHand = 1;
    GameScene::sharedInstance()->closeCurrentLayer();
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    sceneMoveToNode(AchievementHouse::sharedInstance(), part, part, seconds,
                    getApp()->getGraphicsContext()->adjustedScale(0.6f));
    // The hand waits 1 second while the camera takes 0.8, because its place is worked out once
    // from where the house stands on the screen and would be off if the camera were still moving.
    scheduleOnce({this, &CAchievementGuideLayer::addHandOnAchievementHouse}, secondsToHand);
}

void CAchievementGuideLayer::addHandOnAchievementHouse(float)
{
    // Set before the parent is checked, so a tap can still end the guide when no hand could be
    // placed.
    m_isHandShown = true;
    const AchievementHouse* const house = AchievementHouse::sharedInstance();
    if (!house->getParent())
        return;
    const engine::Size& size = house->getContentSize();
    // In the space of the house's parent: a house of 200 by 100 at (100, 50) gives (200, 130). The
    // hand is a child of this layer, so the point goes through world space below.
    const engine::Point place = house->getPosition() + engine::Point(0.5f * size.width, 0.8f * size.height);
    engine::Sprite* const hand = getApp()->getTextureManager()->spriteWithFrameNameSafe("noviceguide_hand.png");
    hand->setAnchorPoint({0, 1});
    hand->setRotation(225);
    hand->setPosition(convertToNodeSpace(house->getParent()->convertToWorldSpace(place)));
    addChild(hand);
    GameUtil::setupArrowAnimation(hand, true, 0, false);
}

// A tap on the hand's place is one on the house

bool CAchievementGuideLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    m_touchMoved = false;
    return true;
}

void CAchievementGuideLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_touchMoved = true;
}

void CAchievementGuideLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    if (m_touchMoved || !m_isHandShown)
        return;
    // The house's handler or close may drop the last other reference to this layer, so this one
    // keeps it alive until the method returns.
    const engine::Ref<CAchievementGuideLayer> self(this);
    AchievementHouse::sharedInstance()->ccTouchEnded(touch, event);
    close();
}

void CAchievementGuideLayer::close()
{
    const engine::Ref<CAchievementGuideLayer> self(this);
    controllers()->getNodeQueueManager()->popNodeFromQueue(true);
    ServerStoredData::instance()->setBoolForKey(shownKey, true);
    engine::UserDefaults::instance()->flush();
}
