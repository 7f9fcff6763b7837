/*
 * Declares a layer built for one Ornament, whose steps from camera arrival to closing are hidden
 * from outside callers.
 */
#pragma once

#include "Engine/Scene/Layer.h"

namespace engine
{
class Event;
class Touch;
}
class Ornament;

/// Shows a machine base growing to its new level.
class MachineBaseUpgradeLayer : public engine::Layer
{
public:
    static MachineBaseUpgradeLayer* create(Ornament* base);

    explicit MachineBaseUpgradeLayer(Ornament* base);
    ~MachineBaseUpgradeLayer() override;

    bool init() override;
    void onEnter() override;
    // Overrides only the start of a touch; the guide layer also overrides the moved and ended
    // calls.
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

protected:
    void onCameraArrived();
    void showNewLevel();
    void finish();
    void closeLayer(float = 0);
};
