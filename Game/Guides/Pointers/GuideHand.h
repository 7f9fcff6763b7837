#pragma once

#include "Engine/Render/Sprite.h"

/// The hand with which the game points. Its finger ends shortly before its position, so whoever points at the middle of
/// a button or a picture has the tip at its edge, and its words stay free.
class GuideHand : public engine::Sprite
{
public:
    enum class Direction
    {
        Down,
        Aside,
        Up
    };
    static GuideHand* create();

    /// Nods at a place of its parent.
    void pointAt(const engine::Point& place, Direction direction = Direction::Down);
    /// Flies there first.
    void setupArrowMove(const engine::Point& from, const engine::Point& to, Direction direction = Direction::Down);
    /// Shows how to slide, again and again.
    void playArrowMoveAnimation(const engine::Point& from, const engine::Point& to);

private:
    void setupArrowAnimation();

    engine::Point m_target;
    Direction m_direction = Direction::Down;
};
