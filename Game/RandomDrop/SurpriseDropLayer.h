#pragma once

#include "Engine/Scene/Layer.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

namespace engine
{
class CallFunction;
class Sprite;
}

/// Shows a dropped item jump out and fly to the HUD. It removes itself.
class SurpriseDropLayer : public engine::Layer, public QMAlertWindowDelegate
{
public:
    /// The machine is 0 for a surprise. Null without an item.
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
    int m_spriteZOrder = 0;
    int m_collectCount = 0;
};
