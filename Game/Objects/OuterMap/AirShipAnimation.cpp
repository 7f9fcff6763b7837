/*
 * Flies an airship away from its station and back again as a chain of legs. Each leg plays a
 * sequence of the layout and gives move an action and the method for the next leg, from flyAway
 * through moveOn, comeBack and land to rest. The waits and ways add up to 11.5 seconds, during
 * which a flag turns further starts away. The manager must be set before a flight, as it knows
 * where the return begins.
 */
#include "Game/Objects/OuterMap/AirShipAnimation.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Objects/OuterMap/AirShipAnimationManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/LayoutMembers.h"

#include <string_view>

AirShipAnimation* AirShipAnimation::create()
{
    return engine::make<AirShipAnimation>();
}

AirShipAnimation::~AirShipAnimation()
{
    // The animation manager is held by reference and may live on, so it must not keep a pointer to
    // this node.
    if (m_animations)
        m_animations->setDelegate(nullptr);
}

bool AirShipAnimation::init()
{
    const std::string file = QMUtils::getAvailableResourcePath("beach_warehouse/beach_warehouse_airship.ccbi");
    engine::AnimationManager* animations = nullptr;
    // Loading calls onAssignCCBMemberVariable on this object, which fills in the ship and the
    // activity sign.
    engine::Node* const layout = getApp()->getLayoutManager()->loadCCBILayout(file.c_str(), this, &animations);
    if (!layout || !animations)
        return false;
    m_layout = layout;
    m_animations = animations;
    layout->setAnchorPoint({0.4f, 0.05f});
    layout->setPosition(0, 0);
    play("idle");
    m_animations->setDelegate(this);
    addChild(layout);
    setAutoBatchEnabled(true);
    return true;
}

bool AirShipAnimation::onAssignCCBMemberVariable(engine::Object*, const char* name, engine::Node* node)
{
    const std::string_view member = name;
    if (member == "m_Ship")
        takeMember(m_ship, node, name);
    else if (member == "m_nodeActivityStatus")
        m_activitySign = node;
    else
        return false;
    return true;
}

void AirShipAnimation::setDelegate(AirShipAnimationManager* manager)
{
    m_manager = manager;
}

void AirShipAnimation::setActivityVisible(bool visible)
{
    if (m_layout && m_activitySign)
        m_activitySign->setVisible(visible);
}

void AirShipAnimation::reset()
{
    m_layout->setPosition(0, 0);
    m_layout->setVisible(true);
    // This also drops the callback at the end of the current leg, so the next leg does not begin.
    m_layout->stopAllActions();
    play("idle");
}

bool AirShipAnimation::isOnSite() const
{
    // The station is the layout's zero point, with a little room below 1. After the first leg, at
    // (80, 300), the ship no longer counts as there.
    return m_layout->getPositionX() < 1 && m_layout->getPositionY() < 1 && m_layout->isVisible();
}

void AirShipAnimation::completedAnimationSequenceNamed(const char*) {}

// The legs of a flight

void AirShipAnimation::play(const char* sequence)
{
    m_animations->runAnimationsForSequenceNamed(sequence);
}

void AirShipAnimation::move(engine::IntervalAction* way, void (AirShipAnimation::*next)())
{
    // One leg at a time: an older action would go on pulling at the layout and call its own
    // follower.
    m_layout->stopAllActions();
    m_layout->runAction(engine::Sequence::create({way, engine::CallFunction::create({this, next})}));
}

void AirShipAnimation::flyAway()
{
    if (m_isFlying)
        return;
    m_isFlying = true;
    play("move_up");
    setVisible(true);
    move(engine::Sequence::create({engine::Delay::create(0.5f), engine::MoveBy::create(1.5f, {80, 300})}),
         &AirShipAnimation::moveOn);
}

void AirShipAnimation::moveOn()
{
    play("move_on");
    move(engine::MoveTo::create(5, {3000, 1000}), &AirShipAnimation::comeBack);
}

void AirShipAnimation::comeBack()
{
    if (!m_manager)
        return;
    setVisible(true);
    // The ship jumps from the far end of its way out to the manager's offset, and glides from
    // there to the zero point.
    m_layout->setPosition(m_manager->getAirshipOffset());
    play("new_idle");
    move(engine::MoveTo::create(1.5f, {0, 0}), &AirShipAnimation::land);
}

void AirShipAnimation::land()
{
    play("new");
    move(engine::Delay::create(3), &AirShipAnimation::rest);
}

void AirShipAnimation::rest()
{
    play("idle");
    m_isFlying = false;
}
