#pragma once

#include "Engine/Scene/Layer.h"

/// Sees every touch before all others. The first one after a long pause reloads the farm and goes nowhere else.
class MainTouchHandler : public engine::Layer
{
public:
    static MainTouchHandler* instance();

    /// Further calls change nothing.
    void addTouchTarget();
    /// Begins to count anew.
    bool checkIfLongTimeInactive();

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch*, engine::Event*) override {}
    void ccTouchEnded(engine::Touch*, engine::Event*) override {}

private:
    MainTouchHandler();

    double m_lastActivity; ///< seconds since 1970
    bool m_isRegistered = false;
};
