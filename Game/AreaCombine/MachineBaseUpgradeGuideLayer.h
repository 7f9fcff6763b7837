/*
 * Declares a layer tied to one base, with public entry points for the engine and protected steps
 * that only the class and its subclasses can call.
 */
#pragma once

#include "Engine/Scene/Layer.h"

namespace engine
{
class Event;
class Touch;
}
class AreaBase;

/// Hand that points at the level-up button of a base.
class MachineBaseUpgradeGuideLayer : public engine::Layer
{
public:
    static MachineBaseUpgradeGuideLayer* create(AreaBase* base);

    // Being explicit, it keeps an AreaBase pointer from turning into a layer by implicit
    // conversion.
    explicit MachineBaseUpgradeGuideLayer(AreaBase* base);
    ~MachineBaseUpgradeGuideLayer() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    void onCameraArrived();
    // Callable with no argument as well as with a float.
    void showHand(float = 0);
    void onHandArrived();
    void closeGuide();
};
