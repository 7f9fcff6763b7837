/*
 * A building whose completion callback restarts its own "start" animation, and which finds its
 * feature only when tapped on the player's own farm.
 */
#pragma once

#include "Game/Objects/Building/ConstructableBuilding.h"

/// The circus, in motion while an activity runs.
class Circus : public ConstructableBuilding
{
public:
    static Circus* create(AreaData* record);
    using ConstructableBuilding::ConstructableBuilding;

    void startAction();
    void stopAction();

    void onEnter() override;
    void completedAnimationSequenceNamed(const char* name) override;
    void onTappedInNeighbor() override;
    void onTappedInHome() override;
};
