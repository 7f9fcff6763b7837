#include "Game/Guides/CGuideLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/Popups/SlideTool.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cmath>
#include <initializer_list>

using engine::Node;
using engine::Point;
using engine::Sprite;

namespace
{
constexpr int handTag = 50;
constexpr int lightTag = 51;
constexpr int handOnNodeTag = 55;
constexpr int demoTag = 78;
constexpr int handZOrder = 2;

constexpr float angle = 307; ///< of a hand that points from the side
constexpr float flippedAngle = 217;

/// Its tip lies at its position.
Sprite* createHand()
{
    Sprite* const hand = makeSprite("noviceguide_hand.png");
    hand->setAnchorPoint({0, 1});
    return hand;
}

Point getPlaceOf(const Node* node)
{
    return node->getParent()->convertToWorldSpace(node->getPosition());
}
}

// The plots of a lesson

void CGuideLayer::setFindAreaId(int itemId, bool ready)
{
    m_nFindAreaId = itemId;
    m_bFindReady = ready;
}

MapPosition CGuideLayer::getFirstSeedMapPos()
{
    return getSeedMapPos(true);
}

MapPosition CGuideLayer::getLastSeedMapPos()
{
    return getSeedMapPos(false);
}

MapPosition CGuideLayer::getSeedMapPos(bool first)
{
    constexpr int mostPlots = 4;
    constexpr int soil = 1;
    constexpr int ripe = 100;
    const MapPosition middleOfPlot(17, 2); // the plots of the lessons stand in one row
    GameMap* const map = mapOnScreen();
    bool isFound = false;
    int y = 0;
    for (int i = 0; map && i < mostPlots; ++i)
    {
        AreaBase* const plot = map->getSpecifiedIndexObjects(i, m_nFindAreaId);
        if (!plot)
            break;
        if (m_nFindAreaId != soil && (plot->remainingProcessingTimeInPercentage() == ripe) != m_bFindReady)
            continue;
        const int plotY = plot->getPosAtServerMap().y;
        y = !isFound ? plotY : first ? std::min(y, plotY) : std::max(y, plotY);
        isFound = true;
    }
    return isFound ? MapPosition(middleOfPlot.x, y + middleOfPlot.y) : MapPosition();
}

Point CGuideLayer::getSeedPos(bool first)
{
    GameMap* const map = mapOnScreen();
    return map ? map->convertToWorldSpace(map->convertToScreen(getSeedMapPos(first))) : Point();
}

// The hand

void CGuideLayer::showArrow(const Point& point, bool flying, bool flipped)
{
    HUDLayer* const hud = hudOnScreen();
    if (!hud)
        return;
    m_ptArrowTarget = point;
    hud->removeChildByTag(handTag, true);
    Sprite* const hand = createHand();
    hand->setRotation(flipped ? flippedAngle : angle);
    hud->addChild(hand, handZOrder, handTag);
    m_bArrowFlipped = flipped;
    if (!flying)
    {
        hand->setPosition(point);
        return onArrowArrived();
    }
    const engine::Size& window = engine::Director::instance()->getWindowSize();
    const float way =
        std::hypot(point.x - m_ptLastTouch.x, point.y - m_ptLastTouch.y) / std::hypot(window.width, window.height);
    hand->setPosition(m_ptLastTouch);
    hand->runAction(engine::Sequence::create({engine::MoveTo::create(std::min(1.2f * way, 1.f), point),
                                              engine::CallFunction::create({this, &CGuideLayer::onArrowArrived})}));
}

void CGuideLayer::onArrowArrived()
{
    auto* const hand = dynamic_cast<Sprite*>(findNode(hudOnScreen(), {handTag}));
    if (!hand)
        return;
    hand->setRotation(flippedAngle);
    GameUtil::setupArrowAnimation(hand, m_bArrowFlipped, 1, false);
}

void CGuideLayer::removeArrow()
{
    HUDLayer* const hud = hudOnScreen();
    if (!hud)
        return;
    hud->removeChildByTag(handTag, true);
    hud->removeChildByTag(lightTag, true);
}

void CGuideLayer::showArrowAt(Node* node, const Point& point, bool flipped)
{
    constexpr float seconds = 0.4f;
    constexpr float distance = 10;
    if (!node)
        return;
    node->removeChildByTag(handOnNodeTag, true);
    Sprite* const hand = createHand();
    hand->setRotation(flipped ? flippedAngle : angle);
    hand->setPosition(point);
    node->addChild(hand, handZOrder, handOnNodeTag);
    const Point way = flipped ? Point(0, distance) : Point(distance, 0);
    const auto move = [](const Point& by)
    { return engine::Ease::create(engine::MoveBy::create(seconds, by), engine::Curve::Out, 3); };
    hand->runAction(engine::RepeatForever::create(engine::Sequence::create({move(way), move(Point() - way)})));
}

void CGuideLayer::showLightWave(const Point& point, float scale)
{
    constexpr float seconds = 0.4f;
    HUDLayer* const hud = hudOnScreen();
    if (!hud)
        return;
    hud->removeChildByTag(lightTag, true);
    Sprite* const wave = makeSprite("noviceguide_wave0.png");
    wave->setPosition(point);
    wave->setScale(scale);
    wave->setColor({255, 255, 0});
    hud->addChild(wave, handZOrder, lightTag);
    wave->runAction(engine::RepeatForever::create(engine::Sequence::create(
        {engine::ScaleTo::create(seconds, 1.5f * scale), engine::ScaleTo::create(seconds, 0.9f * scale)})));
}

void CGuideLayer::pointAtShopButton()
{
    constexpr float lightScale = 3;
    constexpr Point above(0, 10);
    const Node* const button = findNode(hudOnScreen(), {HUDTag::root, HUDTag::mainMenu, HUDTag::shop});
    const Point place = button ? getPlaceOf(button) : Point();
    showLightWave(place, lightScale);
    showArrow(place + above, true, true);
}

/// Of the ring around the object that is being placed.
void CGuideLayer::pointAtTickButton()
{
    constexpr int menuTag = 23472;
    constexpr int tickTag = 23562;
    constexpr float lightScale = 3;
    const Node* const button = findNode(hudOnScreen(), {HUDTag::moveSelection, menuTag, tickTag});
    if (!button)
        return;
    showLightWave(getPlaceOf(button), lightScale);
    showArrow(getPlaceOf(button), false, true);
}

void CGuideLayer::pointAtSpeedUpButton()
{
    constexpr int viewTag = 19;
    constexpr int buttonTag = 18;
    if (const Node* const button = findNode(hudOnScreen(), {HUDTag::statusUI, viewTag, buttonTag}))
        showArrow(getPlaceOf(button), false, true);
}

void CGuideLayer::pointAtInput()
{
    if (AreaBase* const object = getLessonObject())
        showArrow(object->getMachineInputScreenPositon(0), false, true);
}

void CGuideLayer::pointAtOutput()
{
    if (AreaBase* const object = getLessonObject())
        showArrow(object->getMachineOutputScreenPosition(), false, true);
}

void CGuideLayer::showTasks()
{
    if (HUDLayer* const hud = hudOnScreen())
        hud->setTaskExpand(true);
    pointAtTasks();
}

void CGuideLayer::pointAtTasks()
{
    showArrow(CTaskGuideLayer::getTaskIconPosition(), true, false);
}

// How a finger slides, again and again

void CGuideLayer::stopDemoAnimation()
{
    removeChildByTag(demoTag, true);
}

void CGuideLayer::showPlantDemo()
{
    const Point first = getSeedPos(true);
    Sprite* const hand = createHand();
    hand->setPosition(first);
    runDemo(hand, {engine::FadeIn::create(0.3f), engine::MoveTo::create(1.3f, getSeedPos(false)),
                   engine::FadeOut::create(0.13f), engine::MoveTo::create(0.2f, first)});
}

void CGuideLayer::showHarvestDemo()
{
    constexpr float secondsToPlots = 0.3f;
    SlideTool* const tool = mapOnScreen() ? mapOnScreen()->getSlideTool() : nullptr;
    showToolDemo("panelui_-sickle.png", tool ? tool->getHarvestNode() : nullptr, secondsToPlots);
}

void CGuideLayer::showFertilizeDemo()
{
    constexpr float secondsToPlots = 0.67f;
    SlideTool* const tool = mapOnScreen() ? mapOnScreen()->getSlideTool() : nullptr;
    if (Node* const fertilizer = tool ? tool->getSuperFert() : nullptr)
        showToolDemo("panelui_fertilizer1.png", fertilizer, secondsToPlots);
}

/// From the tool over all plots.
void CGuideLayer::showToolDemo(const char* frameName, Node* tool, float secondsToPlots)
{
    const Point start = tool ? getPlaceOf(tool) : Point();
    Sprite* const picture = makeSprite(frameName);
    Sprite* const hand = createHand();
    hand->setScale(1.25f);
    hand->setPosition(picture->getContentSize().width / 2, picture->getContentSize().height / 2);
    picture->addChild(hand);
    picture->setAnchorPoint({0.4f, 0.4f});
    picture->setScale(0.8f);
    picture->setPosition(start);
    runDemo(picture, {engine::FadeIn::create(0.05f), engine::MoveTo::create(secondsToPlots, getSeedPos(true)),
                      engine::MoveTo::create(1, getSeedPos(false)), engine::FadeOut::create(0.13f),
                      engine::MoveTo::create(0.2f, start)});
}

void CGuideLayer::runDemo(Sprite* picture, std::initializer_list<engine::IntervalAction*> way)
{
    stopDemoAnimation();
    addChild(picture, 0, demoTag);
    picture->runAction(engine::RepeatForever::create(engine::Sequence::create(way)));
}
