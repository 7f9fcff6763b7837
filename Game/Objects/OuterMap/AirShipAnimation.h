#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Node.h"

namespace engine
{
class IntervalAction;
class Sprite;
}
class AirShipAnimationManager;

/// One airship that flies away and comes back.
class AirShipAnimation : public engine::Node, public engine::AnimationDelegate, public engine::MemberAssigner
{
public:
    /// Null when the layout is missing.
    static AirShipAnimation* create();
    ~AirShipAnimation() override;
    bool init() override;

    /// Who knows where it starts. Not owned.
    void setDelegate(AirShipAnimationManager* manager);
    /// Nothing happens during a flight.
    void flyAway();
    void setActivityVisible(bool visible);
    /// Back at the station.
    void reset();
    bool isOnSite() const;

    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    // The legs of a flight

    void moveOn();
    void comeBack();
    void land();
    void rest();

private:
    void move(engine::IntervalAction* way, void (AirShipAnimation::*next)());
    void play(const char* sequence);

    engine::Weak<engine::Node> m_layout;
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Ref<engine::Sprite> m_ship;
    engine::Ref<engine::Node> m_activitySign;
    AirShipAnimationManager* m_manager = nullptr; ///< its parent
    bool m_isFlying = false;
};
