#pragma once

#include "Game/Objects/AreaBase.h"

namespace engine
{
class AnimationManager;
}

/// The board on the farm that opens the sheep orders.
class OrderBoard : public AreaBase
{
public:
    static constexpr int itemId = 690000;

    explicit OrderBoard(AreaData* record);
    ~OrderBoard() override;

    /// Draws attention, on the player's own farm.
    void startAutoShake();
    void stopAutoShake();
    /// Once.
    void shake();
    void openUI();
    bool isInBoardBoundingBox(const engine::Point& point);

    using AreaBase::isAreaBaseTouched;
    bool isAreaBaseTouched(const engine::Point& point) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    void runAnimation(const char* name);

    engine::Weak<engine::Node> m_layout; ///< null without its file, as its animations
    engine::Ref<engine::AnimationManager> m_animations;
};
