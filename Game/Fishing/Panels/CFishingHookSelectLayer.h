#pragma once

#include "Engine/Scroll/ScrollView.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class Event;
class Node;
class Object;
struct Point;
class Touch;
}

/// Panel in which hooks or floats are chosen and boosted.
class CFishingHookSelectLayer : public CBaseLayer, public engine::ScrollViewDelegate
{
public:
    static CFishingHookSelectLayer* create();

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

    /// For the tutorial: 0 changes to its hook, 1 closes the panel; else null.
    engine::Node* getGuideSelectBtn(int index);
    void setHookChanged() { m_isHookChanged = true; }
    void setWillBoost(bool will) { m_willBoost = will; }
    bool willBoost() const { return m_willBoost; }
    void menuCallback(engine::Object* sender);

protected:
    /// What the hook or float can catch, in a bubble at a point of the world.
    void showFishBubble(int itemId, const engine::Point& point);

private:
    bool m_isHookChanged = false;
    bool m_willBoost = false;
};
