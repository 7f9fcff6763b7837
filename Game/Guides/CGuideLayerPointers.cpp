/*
 * Finds the places that a lesson speaks of and draws the pointers there: a hand, a pulsing light
 * and a picture of a tool that slides over the plots. Hand and light hang on the HUD under fixed
 * tags, so a new one replaces the old. The demos hang on this layer instead, and stopDemoAnimation
 * clears them apart from removeArrow. Plot positions come from the search stored by setFindAreaId,
 * so it has to be set before a position is asked for or a demo starts.
 */
#include "Game/Guides/CGuideLayer.h"

#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/Pointers/GuideHand.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/Popups/AreaBaseStatusUI.h"
#include "Game/Objects/Popups/SlideTool.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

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

Point getPlaceOf(const Node* node)
{
    // A node's position is relative to its parent, so the parent converts it. The node must
    // therefore have one.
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
        // Soil has no ripeness, so m_bFindReady matters only for other items. Corn at 99 percent
        // is found when the flag is false and skipped when it is true.
        if (m_nFindAreaId != soil && (plot->remainingProcessingTimeInPercentage() == ripe) != m_bFindReady)
            continue;
        const int plotY = plot->getPosAtServerMap().y;
        // Plots at y 10, 14 and 18 give MapPosition(17, 12) as the first and MapPosition(17, 20)
        // as the last. isFound marks the first hit, because y alone couldn't tell a plot at 0 from
        // none.
        y = !isFound ? plotY : first ? std::min(y, plotY) : std::max(y, plotY);
        isFound = true;
    }
    // The default position is the sign for "no such plot" that isNoCornRipe, isFieldSown and
    // isCornGrowing compare with.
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
    // Kept so that isShowMePressed can notice when the task icon is no longer where the hand
    // points.
    m_ptArrowTarget = point;
    hud->removeChildByTag(handTag, true);
    GuideHand* const hand = GuideHand::create();
    hud->addChild(hand, handZOrder, handTag);
    const auto direction = flipped ? GuideHand::Direction::Down : GuideHand::Direction::Aside;
    if (flying)
        hand->setupArrowMove(m_ptLastTouch, point, direction);
    else
        hand->pointAt(point, direction);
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
    if (!node)
        return;
    // This hand has its own tag on the given node, so removeArrow doesn't take it away, and
    // m_ptArrowTarget stays as it was.
    node->removeChildByTag(handOnNodeTag, true);
    GuideHand* const hand = GuideHand::create();
    node->addChild(hand, handZOrder, handOnNodeTag);
    hand->pointAt(point, flipped ? GuideHand::Direction::Down : GuideHand::Direction::Aside);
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
    // Both sizes are computed from the given scale and don't build up: with 3 the light swings
    // between 4.5 and 2.7, and one round takes 0.8 seconds.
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
    // The button exists only on an open panel, which is why isProductReady calls showStatusUI
    // first.
    const AreaBaseStatusUI* const panel = AreaBaseStatusUI::getOpen();
    if (const Node* const button = panel ? panel->getSpeedUpButton() : nullptr)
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
    // The list is expanded before the icon's place is read. If the icon is still moving then,
    // isShowMePressed aims the hand again.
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
    stopDemoAnimation();
    GuideHand* const hand = GuideHand::create();
    addChild(hand, 0, demoTag);
    hand->playArrowMoveAnimation(getSeedPos(true), getSeedPos(false));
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
    // Without a fertilizer node there is no demo, whereas the harvest demo then starts from the
    // default point.
    if (Node* const fertilizer = tool ? tool->getSuperFert() : nullptr)
        showToolDemo("panelui_fertilizer1.png", fertilizer, secondsToPlots);
}

/// From the tool over all plots.
void CGuideLayer::showToolDemo(const char* frameName, Node* tool, float secondsToPlots)
{
    // World coordinates are used directly as positions in this layer, so the layer itself has to
    // stay unmoved and unscaled.
    const Point start = tool ? getPlaceOf(tool) : Point();
    Sprite* const picture = makeSprite(frameName);
    GuideHand* const hand = GuideHand::create();
    hand->setScale(1.25f);
    hand->setPosition(picture->getContentSize().width / 2, picture->getContentSize().height / 2);
    picture->addChild(hand);
    picture->setAnchorPoint({0.4f, 0.4f});
    picture->setScale(0.8f);
    picture->setPosition(start);
    // The old demo goes first, so that one child at a time carries demoTag.
    stopDemoAnimation();
    addChild(picture, 0, demoTag);
    // A round takes 0.05 + 0.3 + 1 + 0.13 + 0.2 = 1.68 seconds with the sickle and 2.05 with the
    // fertilizer. Fading out before the last move hides the way back to the tool. The plot
    // positions are read once, here, so a running demo doesn't follow later changes of the search.
    picture->runAction(engine::RepeatForever::create(engine::Sequence::create(
        {engine::FadeIn::create(0.05f), engine::MoveTo::create(secondsToPlots, getSeedPos(true)),
         engine::MoveTo::create(1, getSeedPos(false)), engine::FadeOut::create(0.13f),
         engine::MoveTo::create(0.2f, start)})));
}
