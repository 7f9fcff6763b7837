#pragma once

#include "Engine/Scene/Layer.h"

class AreaBase;

/// Leads the player to one object on the map: moves the camera there, shows a hand, and hands the next touch to it.
class CFocusAreaBaseLayer : public engine::Layer
{
public:
    static CFocusAreaBaseLayer* create(AreaBase* area);
    using engine::Layer::init;
    bool init(AreaBase* area);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

protected:
    void showArrowAnimation(float);
    bool isTouchInNode(engine::Touch* touch);

    engine::Weak<AreaBase> m_area;
    bool m_areaHandlesTouch = false;

private:
    bool m_isReady = false; ///< the hand shows, and touches are taken
};
