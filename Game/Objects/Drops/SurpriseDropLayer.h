#pragma once

#include "Engine/Action/CallFunction.h"
#include "Engine/Scene/Layer.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <optional>
#include <string>

namespace engine
{
class Sprite;
}
class HUDLayer;

/// Shows a dropped item jump out and fly to the HUD. It removes itself.
class SurpriseDropLayer : public engine::Layer, public QMAlertWindowDelegate
{
public:
    /// The machine is 0 for a surprise. What drops for the festival flies to its building. Null without that, and
    /// without an item.
    static SurpriseDropLayer* create(int itemId, int machineId);
    static SurpriseDropLayer* create(int itemId, int machineId, const engine::Point& end);
    /// The callback runs when the item has arrived.
    static SurpriseDropLayer* create(int itemId, const engine::Point& end, engine::CallFunction* finish);

    SurpriseDropLayer();
    ~SurpriseDropLayer() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void clickedButtonAtIndex(int, QMAlertWindow*) override {}

    // Before it starts

    void setSpriteZOrder(int z) { m_spriteZOrder = z; }
    /// Of a batch.
    void setCollectCount(int count) { m_collectCount = count; }

    /// These two start it. The index counts the drops of one collection.
    void setSprite(int dropIndex);
    void setSprite(engine::Sprite* picture);
    void fadeOut();

private:
    static SurpriseDropLayer* make(int itemId, int machineId);
    void showText();
    void jump();
    void fly();
    /// Also tells what a batch has brought.
    engine::Point findDestination(HUDLayer& hud);
    void finish();
    void showStars();

    engine::Weak<engine::Sprite> m_picture;
    int m_itemId = 0;
    int m_machineId = 0;
    engine::Point m_landing; ///< where it lies before it flies
    int m_dropIndex = 0;
    std::string m_batchText;
    std::optional<engine::Point> m_end; ///< in the world; without it the HUD's button
    engine::Ref<engine::CallFunction> m_finish;
    int m_spriteZOrder = 0;
    int m_collectCount = 0;
    bool m_isTouchMoved = false;
    bool m_isFlying = false;
};
