#pragma once

#include "Engine/Scene/Layer.h"

namespace engine
{
class Event;
class MenuItem;
class Sprite;
class Touch;
}
class AreaBase;

/// Hand that points at the level-up button of a base.
class MachineBaseUpgradeGuideLayer : public engine::Layer
{
public:
    static MachineBaseUpgradeGuideLayer* create(AreaBase* base);

    explicit MachineBaseUpgradeGuideLayer(AreaBase* base);
    ~MachineBaseUpgradeGuideLayer() override;

    bool init() override;
    void onEnter() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    void onCameraArrived();
    void showHand(float);
    void onHandArrived();
    void closeGuide();

    engine::Weak<AreaBase> m_base;
    engine::Weak<engine::Sprite> m_hand;
    engine::Weak<engine::MenuItem> m_target; ///< the button
    bool m_isReady = false;                  ///< the hand has arrived
    bool m_isPressed = false;                ///< the touch began on the button
};
