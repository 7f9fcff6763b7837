#pragma once

#include "Engine/Scene/Node.h"

#include <array>

class SkillEffectBeeFly;

/// One bee of the swarm, with a trail of stars.
class SkillBeeSprite : public engine::Node
{
public:
    /// The flight hears when the bee is at its crop, and when it is back home.
    static SkillBeeSprite* create(const engine::Point& home, SkillEffectBeeFly* flight);

    using engine::Node::init;
    bool init(const engine::Point& home, SkillEffectBeeFly* flight);
    void refresh() override;
    /// Flies to the point in the world and back.
    void run(const engine::Point& target);
    void runBack();

private:
    void finish();
    void scaleOut();

    engine::Point m_home;
    engine::Point m_target;
    engine::Weak<SkillEffectBeeFly> m_flight;
    std::array<engine::Node*, 4> m_layers{}; ///< children: the bee, and the stars that follow it one after the other
    float m_lastX = 0;                       ///< of the bee, in the frame before
    bool m_startsTowardsTarget = false;
    int m_lastFrame = 0; ///< milliseconds
};
