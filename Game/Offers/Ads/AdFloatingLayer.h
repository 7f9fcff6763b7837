#pragma once

#include "Engine/Scene/Layer.h"

namespace engine
{
class Event;
class Node;
class SkeletonAnimation;
class Touch;
}

/// A balloon over the farm that offers a video, or carries a present.
class AdFloatingLayer : public engine::Layer
{
public:
    /// Null when the player has switched balloons off.
    static AdFloatingLayer* create(bool isRCBalloon);
    /// At most one. False when there is one, or can't be any.
    static bool addAdFloatingLayer(bool isRCBalloon);
    static void dismiss();
    static engine::Node* getPanZoomLayer();
    /// How many balloons with presents there were since the start.
    static inline int countRCBalloonAppear = 0;

    using engine::Layer::init;
    bool init(bool isRCBalloon);
    void update(float dt) override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

protected:
    bool isOutOfBounds() override;

private:
    engine::SkeletonAnimation* loadSpine();
    void setPressed(bool pressed);
    bool isTouched(engine::Touch* touch) const;
    void showAdInfo();
    void openPresent();
    void removeLayer();

    engine::Ref<engine::Node> m_balloon;
    float m_scale = 1; ///< while it isn't pressed
    bool m_isPressed = false;
    bool m_isRCBalloon = false;
};
