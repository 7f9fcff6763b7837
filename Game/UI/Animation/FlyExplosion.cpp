/*
 * Bursts stars at a point of the world and sends nodes in an arc to icons on the HUD. fly() turns
 * a target number into a place, fly2() works out the size, and launch() moves the node into the
 * farm scene and gives it its actions. The time ratio, the final scale and the z-order are read
 * when a flight starts, so they have to be set before it. Stars and flying nodes end with an
 * action that removes them, and none of them refers back to this object.
 */
#include "Game/UI/Animation/FlyExplosion.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Graphics/Math/cgMath.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::IntervalAction;
using engine::Parallel;
using engine::Point;
using engine::ScaleTo;
using engine::Sequence;
using engine::Sprite;

namespace
{
IntervalAction* ease(IntervalAction* action, float rate)
{
    return engine::Ease::create(action, engine::Curve::InOut, rate);
}

Sprite* makeStar(const Point& place, float scale)
{
    Sprite* const star = getApp()->getTextureManager()->spriteWithFrameNameSafe("star_ani0.png");
    star->setPosition(place);
    star->setScale(scale);
    return star;
}

/// What shrinks the node to the size of an icon. Small ones stay as they are.
float fitToIcon(const engine::Size& size)
{
    // With adjusted(1) at 1 the icon measures 35, so a node of 70 by 140 gets the smallest of 1,
    // 0.5 and 0.25, and fits with both sides. An empty size gives 1, which avoids a division by
    // zero.
    const float icon = 35 * adjusted(1);
    if (size.width <= 0 || size.height <= 0)
        return 1;
    return std::min({1.0f, icon / size.width, icon / size.height});
}
}

FlyExplosion* FlyExplosion::create(const Point& point)
{
    return engine::autoreleased(new FlyExplosion(point));
}

FlyExplosion::FlyExplosion(const Point& point) : m_point(point)
{
    // Loaded on creation, before setupStar() makes its first star.
    getApp()->getTextureManager()->loadTextureSheet("fx.plist");
}

void FlyExplosion::runStarsExplosion(const Point& point)
{
    create(point)->setupStar();
}

void FlyExplosion::setupStar()
{
    constexpr int smallStars = 20;
    GameScene* const farm = GameScene::sharedInstance();
    // m_point is in world coordinates, while the stars become children of the farm scene.
    const Point centre = farm->convertToNodeSpace(m_point);
    Sprite* const flash = makeStar(centre, 2.5f);
    farm->addChild(flash, m_zOrder);
    flash->runAction(Sequence::create({ScaleTo::create(0.1f, 5), engine::RemoveSelf::create()}));
    for (int i = 0; i < smallStars; ++i)
        addSmallStar(centre);
}

void FlyExplosion::addSmallStar(const Point& centre)
{
    // The offset is also the direction. A star with (10, -20) starts that far from the centre and
    // flies on by three times as much, (30, -60) before adjusting, so the stars spread outwards.
    const Point way(cgMath::Rand(-30, 30), cgMath::Rand(-30, 30));
    Sprite* const star = makeStar(centre + way, 0.3f);
    GameScene::sharedInstance()->addChild(star, m_zOrder);
    IntervalAction* const flight =
        Parallel::create({engine::MoveBy::create(0.6f, Point(adjusted(3 * way.x), adjusted(3 * way.y))),
                          ScaleTo::create(0.6f, cgMath::Rand(0.5f, 1))});
    // The star waits for 0.1 s, then moves and changes its size together for 0.6 s, and is gone
    // after 0.7 s.
    star->runAction(Sequence::create({engine::Delay::create(0.1f), ease(flight, 0.3f), engine::RemoveSelf::create()}));
}

void FlyExplosion::fly(engine::Node* node, int target, engine::CallFunction* arrived)
{
    HUDLayer* const hud = hudOnScreen();
    if (!hud || !node)
        return;
    switch (target)
    {
    case -1:
        // The target is where the node already is, so it makes its arc and comes back to its
        // place.
        return fly2(node, node->convertToWorldSpaceAR({}), arrived, false);
    case 0:
        return fly2(node, hud->getOPPosition(), arrived, false);
    case 1:
        return fly2(node, hud->getRCImagePosition(), arrived, false);
    case 2:
        return fly2(node, hud->getCoinPosition(), arrived, false);
    case 3:
        return fly2(node, hud->getGiftBoxPosition(), arrived, false);
    case 4:
        return fly2(node, hud->getBarnPosition(m_isBarnAdjusted), arrived, false);
    case 5:
        return fly2(node, hud->getBtnPosition(1), arrived, false);
    case 6:
        return fly2(node, controllers()->getLabBarnController()->getLabBarnAnimPos(false, true), arrived, false);
    default:
        return;
    }
}

void FlyExplosion::fly2(engine::Node* node, const Point& target, engine::CallFunction* arrived, bool wide)
{
    if (node)
        launch(node, target, arrived, wide, fitToIcon(node->getContentSize()));
}

void FlyExplosion::launch(engine::Node* node, const Point& target, engine::CallFunction* arrived, bool wide, float size)
{
    GameScene* const farm = GameScene::sharedInstance();
    // A picture that was made for the flight starts where the stars burst.
    const Point start = farm->convertToNodeSpace(node->getParent() ? node->convertToWorldSpaceAR({}) : m_point);
    // Between the two parents this may be the only reference, and without it the node could be
    // destroyed.
    const engine::Ref<engine::Node> flying = node;
    flying->removeFromParent(false);
    farm->addChild(flying, m_zOrder);
    flying->setPosition(wide ? start : start + Point(0, 40));

    const engine::Size window = engine::Director::instance()->getWindowSize();
    // In a window of 1000 by 500 a wide arc bends towards (900, 100), the others towards the
    // middle at (500, 250).
    const Point bend = wide ? Point(0.9f * window.width, 0.2f * window.height) : Point(window.width, window.height) / 2;
    const float full = size * std::max(engine::Director::instance()->getContentScaleFactor(), adjusted(1));
    const float time = m_timeRatio;
    // Actions the node brought along would pull against the flight and its scaling.
    flying->stopAllActions();
    // The steps of the scaling add up to 0.2 + 0.2 + 0.4 + 0.2 + 0.4 = 1.4, the same as the
    // flight, so both end together. Change one and the other has to follow. With a time ratio of 2
    // it all takes 2.8 s. The callback runs before the node is removed, so it still finds it in
    // the scene.
    flying->runAction(Sequence::create(
        {ease(Parallel::create(
                  {engine::BezierTo::create(1.4f * time, start, bend, farm->convertToNodeSpace(target)),
                   Sequence::create({engine::Delay::create(0.2f * time), ScaleTo::create(0.2f * time, 0.8f * full),
                                     ease(ScaleTo::create(0.4f * time, 0.84f * full), 3),
                                     engine::Delay::create(0.2f * time),
                                     ease(ScaleTo::create(0.4f * time, 0.84f * full * m_finalScaleRatio), 3)})}),
              3),
         arrived, engine::RemoveSelf::create()}));
}

static const auto binding = engine::ScriptClass<FlyExplosion, engine::Node>("Game", "FlyExplosion")
                                .function("create", &FlyExplosion::create)
                                .function("runStarsExplosion", &FlyExplosion::runStarsExplosion)
                                .method("setIsNeedBarnAdjusted", &FlyExplosion::setIsNeedBarnAdjusted)
                                .method("setTimeRatio", &FlyExplosion::setTimeRatio)
                                .method("setFinalScaleRatio", &FlyExplosion::setFinalScaleRatio)
                                .method("setupStar", &FlyExplosion::setupStar)
                                .method("fly", &FlyExplosion::fly, nullptr)
                                .method("fly2", &FlyExplosion::fly2);
