#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"

/// The island at the map's edge that takes the player to the second farm and back, on visits too.
class ShipToSF : public engine::Node, public engine::TouchDelegate, public engine::has_slots
{
public:
    /// Null without its picture.
    static ShipToSF* sharedInstance();
    bool init() override;

    void applyTheme(int themeId);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    bool isTouched(engine::Touch* touch) const;

    bool m_touchMoved = false;
};
