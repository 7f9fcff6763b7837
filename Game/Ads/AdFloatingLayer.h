#pragma once

#include "Engine/Scene/Layer.h"

namespace engine
{
class Event;
class Node;
class Touch;
}

/// A balloon over the farm that offers a video, or carries a present.
class AdFloatingLayer : public engine::Layer
{
public:
    /// Null when the player has switched balloons off.
    static AdFloatingLayer* create(bool isRCBalloon);
    /// At most one.
    static void addAdFloatingLayer(bool isRCBalloon);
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

protected:
    void loadSpine();
    bool isTouchInSprite(engine::Touch* touch);
    bool isTouchInSpine(engine::Touch* touch);
    void showAdInfo();
    void removeLayer();
    bool isOutOfBounds() override;
};
