#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/Objects/AreaBase.h"

class ActivityBubble;

/// The fortune wheel on the farm. On a neighbour's farm a bubble tells of a reward that the neighbour shares.
class FortuneWheel : public AreaBase, public engine::AnimationDelegate
{
public:
    /// Null when the layout is missing.
    static FortuneWheel* create(AreaData* record);
    explicit FortuneWheel(AreaData* record);
    ~FortuneWheel() override;
    bool init() override;

    void tryOpenFortuneWheel();
    /// On the player's own farm.
    void startFlicker();
    void stopFlicker();
    void blinkIfNeed();
    void showShareBubbleIfNeed();
    /// The visited neighbour shares a reward, or no longer.
    void updateShareBubble(bool shared);

    void onEnter() override;
    void onExit() override;
    void setHide(bool hide) override;
    void rotateObject() override;
    bool isAreaBaseTouched(engine::Touch* touch) override;
    bool isAreaBaseTouched(const engine::Point& point) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void completedAnimationSequenceNamed(const char* name) override;

private:
    void runAnimation(const char* name);
    /// The floating text that refuses a visitor's tap, or null for a tap that counts.
    static const char* findRefusal();

    engine::Weak<engine::Node> m_layout;
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<ActivityBubble> m_shareBubble;
};
