#pragma once

#include "Engine/Scene/Node.h"

namespace engine
{
class CallFunction;
}
class SkillEffectBeeFly;

/// One bee of the swarm, with a trail of stars.
class SkillBeeSprite : public engine::Node
{
public:
    /// The callback runs when the bee is back home.
    static SkillBeeSprite* create(const engine::Point& home, engine::CallFunction* finish, SkillEffectBeeFly* flight);

    void refresh() override;

    /// Flies to the point in the world and back.
    void run(const engine::Point& target);
    void runBack();
    void scaleOut();
};
