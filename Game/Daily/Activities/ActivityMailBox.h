#pragma once

#include "Game/Objects/AreaBase.h"

namespace engine
{
class AnimationManager;
}
class ActivityBubble;

/// Mailbox on the farm that opens the activity panel.
class ActivityMailBox : public AreaBase
{
public:
    static constexpr int itemId = 33000;

    explicit ActivityMailBox(AreaData* record);
    ~ActivityMailBox() override;

    /// Takes bubble and figure from the activities.
    void checkStatus();
    void showBubble();
    void hideBubble();
    void showBunny();
    void hideBunny();
    void openUI();

    void resume() override;
    void rotateObject() override;
    bool isInBoardBoundingBox(const engine::Point& point);
    using AreaBase::isAreaBaseTouched;
    bool isAreaBaseTouched(const engine::Point& point) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    void addBubble();
    void runAnimation(const char* name);

    engine::Weak<engine::Node> m_layout; ///< null without its file, as the others
    engine::Weak<ActivityBubble> m_bubble;
    engine::Ref<engine::AnimationManager> m_animations;
    bool m_isBubbleShown = false;
};
