/*
 * Shows how full the mastery stars of a machine are and lets a particle fly from the machine's
 * output to the star being filled. playOutputExpGotEffect starts two timed sequences that meet at
 * the star: the particle's flight, and a twinkle that begins as it lands. onEffectComplete then
 * gives the particle back to its pool and starts the wait for hide, whose closing animation ends
 * in completedAnimationSequenceNamed. Making the popup visible is left to show, which the effect
 * doesn't call.
 */
#include "Game/Objects/NewMachines/NewMachineOutputLevelPopup.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/ParticlePresets.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Objects/NewMachines/INewMachineController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/ParticlePool.h"

#include <algorithm>
#include <cmath>

using engine::Node;
using engine::Point;

namespace
{
// Also the delay before the twinkle, so the two stay in step.
constexpr float flightSeconds = 1.8f;

/// A wide bend, a little different each time.
engine::IntervalAction* createFlight(const Point& from, const Point& to)
{
    constexpr float braking = 0.44f;
    // The negative factors below first lead the particle away from the star: for a way of 100 to
    // the right, the first control point lies 200 to 300 to the left. With no horizontal distance
    // the path is a straight line.
    const Point way = to - from;
    const Point first(from.x + way.x * engine::Random::between(-3, -2), from.y + way.y * 0.3f);
    const Point second(from.x + way.x * engine::Random::between(-5.5f, -2), from.y + way.y * 0.6f);
    return engine::Ease::create(engine::BezierTo::create(flightSeconds, first, second, to), engine::Curve::Out,
                                braking);
}
}

NewMachineOutputLevelPopup::NewMachineOutputLevelPopup(INewMachineController* controller) : m_controller(controller) {}

NewMachineOutputLevelPopup::~NewMachineOutputLevelPopup() = default;

bool NewMachineOutputLevelPopup::init()
{
    constexpr int container = 1;
    setAnchorPoint({0.5f, 1});
    setVisible(false);
    engine::AnimationManager* animations = nullptr;
    Node* const layout =
        getApp()->getLayoutManager()->loadCCBILayoutFromCache("panel_outputStar.ccbi", this, &animations, true);
    const Node* const panel = layout ? layout->childByTag(container) : nullptr;
    if (!panel || !animations)
        return false;
    m_animations = animations;
    // Without this the end of the closing animation isn't reported here and the popup stays
    // visible.
    animations->setDelegate(this);
    layout->setPosition(0, 0);
    layout->setScale(1 / getApp()->getGraphicsContext()->adjustedScale(1));
    addChild(layout);
    for (int star = 0; star < static_cast<int>(stars); ++star)
    {
        // The holders' tags come first and the fills' after them: with three stars, 1 to 3 and 4
        // to 6.
        m_holders[star] = panel->childByTag(star + 1);
        m_fills[star] = dynamic_cast<engine::Sprite*>(panel->childByTag(star + 1 + static_cast<int>(stars)));
        if (!m_holders[star] || !m_fills[star])
            return false;
    }
    return true;
}

void NewMachineOutputLevelPopup::show()
{
    setVisible(true);
    m_animations->runAnimationsForSequenceNamed("open");
}

void NewMachineOutputLevelPopup::hide()
{
    m_animations->runAnimationsForSequenceNamed("close");
}

void NewMachineOutputLevelPopup::completedAnimationSequenceNamed(const char* name)
{
    // Other sequences, such as the opening one, must not hide the popup when they end.
    if (std::string("close") != name)
        return;
    setVisible(false);
    m_isClosePending = false;
}

void NewMachineOutputLevelPopup::setProgress(engine::Sprite* star, float fraction)
{
    star->setDisplayRect({0, 0, 1, fraction});
}

void NewMachineOutputLevelPopup::refreshStars()
{
    const std::vector<float> values = m_controller->getMasteryPercentOfAllLevels();
    for (size_t star = 0; star < std::min(stars, values.size()); ++star)
        setProgress(m_fills[star], values[star]);
    // The machine may be mirrored; the stars never are.
    setScaleX(std::abs(getScaleX()) * (m_controller->getIsFlipped() ? -1.f : 1.f));
}

// The star that flies

void NewMachineOutputLevelPopup::playOutputExpGotEffect(Node* outputPlace)
{
    // A new product during the wait or the closing takes the close back; onEffectComplete
    // schedules it again after this flight.
    if (m_isClosePending)
    {
        unschedule({this, &NewMachineOutputLevelPopup::onAutoClose});
        m_animations->runAnimationsForSequenceNamed("idle");
    }
    // Has to come before the two points are worked out: it can mirror the popup, and its node
    // space with it.
    refreshStars();
    const std::vector<float> values = m_controller->getMasteryPercentOfAllLevels();
    if (values.size() < stars)
        return onEffectComplete(nullptr);
    // The first star below 1 is the target: values of 1, 0.4 and 0 give index 1. With all of them
    // full the search ends past the list, and the limit on the next line gives the last star.
    const auto unfilled = std::find_if(values.begin(), values.end(), [](float value) { return value < 1; });
    const auto star = std::min(static_cast<size_t>(unfilled - values.begin()), stars - 1);
    const Node* const holder = m_holders[star];
    const Point from = convertToNodeSpace(outputPlace->convertToWorldSpace({0, 0}));
    const Point to = convertToNodeSpace(holder->convertToWorldSpace(holder->getAnchorPointInPoints()));

    constexpr float rest = 0.4f;
    ParticleStar* const particle = ParticlePool<ParticleStar>::instance()->fromPool();
    if (!particle)
        return onEffectComplete(nullptr);
    particle->setPosition(from);
    addChild(particle);
    particle->runAction(engine::Sequence::create(
        {createFlight(from, to), engine::Delay::create(rest),
         engine::CallFunction::create({this, &NewMachineOutputLevelPopup::onEffectComplete}, particle)}));
    runAction(engine::Sequence::create(
        {engine::Delay::create(flightSeconds),
         engine::CallFunction::create({this, &NewMachineOutputLevelPopup::onPlaySaoDongActions},
                                      engine::Integer::create(static_cast<int>(star)))}));
}

void NewMachineOutputLevelPopup::onPlaySaoDongActions(engine::Object* index)
{
    const int star = static_cast<engine::Integer*>(index)->getValue();
    Node* const holder = m_holders[star];
    for (Node* const node : {static_cast<Node*>(m_fills[star]), holder})
    {
        // Ends a twinkle still running from an earlier product, so that two don't overlap.
        node->stopAllActions();
        if (engine::Action* const twinkle = m_animations->getActionNodeByName("saodong", m_holders[0], false))
            node->runAction(twinkle);
    }
}

void NewMachineOutputLevelPopup::onEffectComplete(engine::Object* particle)
{
    constexpr float seconds = 1.2f;
    // Null when there was no flight; the popup still has to close.
    if (particle)
        ParticlePool<ParticleStar>::instance()->toPool(static_cast<ParticleStar*>(particle));
    m_isClosePending = true;
    scheduleOnce({this, &NewMachineOutputLevelPopup::onAutoClose}, seconds);
}

void NewMachineOutputLevelPopup::onAutoClose(float)
{
    hide();
}
