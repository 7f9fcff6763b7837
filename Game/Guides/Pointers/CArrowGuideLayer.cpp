/*
 * Flies a hand from the middle of the layer to the target's corner in 0.6 seconds and lets it nod
 * there. The base class supplies the hand, its rotation and its goal; only the way it appears is
 * replaced here. While the layer is on stage it is also registered for the back key, and pressing
 * that brings up a refusal and leaves the guide in place.
 */
#include "Game/Guides/Pointers/CArrowGuideLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Game/Common/BackKey/KeyEventHandler.h"

namespace
{
constexpr float flightSeconds = 0.6f;
constexpr float gap = 20; ///< between the target's corner and the hand
}

CArrowGuideLayer* CArrowGuideLayer::create(engine::Node* target, bool blockAllTouches, float delay, bool clickToRemove)
{
    const auto layer = new CArrowGuideLayer;
    // Set before init(), so the choice already holds while that runs.
    layer->setClickToRemove(clickToRemove);
    return engine::autoreleased(layer, layer->init(target, true, blockAllTouches, delay, false));
}

void CArrowGuideLayer::onEnter()
{
    addToInspector();
    CLightSpotNodeLayer::onEnter();
}

void CArrowGuideLayer::onExit()
{
    CLightSpotNodeLayer::onExit();
    removeFromInspector();
}

bool CArrowGuideLayer::respondToBackBtn()
{
    KeyEventHandler::showRefusal();
    return true;
}

void CArrowGuideLayer::addArrowWithAction()
{
    engine::Node* const hand = getArrowNode();
    const engine::Size& size = getContentSize();
    hand->setRotation(getArrowRotation());
    hand->setPosition(size.width / 2, size.height / 2);
    hand->setVisible(true);
    // A repeated call starts the flight over from the middle instead of adding a second one to it.
    hand->stopAllActions();
    hand->runAction(engine::Sequence::create({engine::MoveTo::create(flightSeconds, getArrowPlace(gap)),
                                              engine::CallFunction::create({this, &CArrowGuideLayer::moveEnd})}));
}

void CArrowGuideLayer::moveEnd()
{
    nod();
}
