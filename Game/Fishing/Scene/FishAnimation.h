#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"

namespace engine
{
class Node;
class Sprite;
}

/// One small fish that swims under the surface. The parent node owns the sprite.
class FishAnimation
{
public:
    FishAnimation() = default;
    ~FishAnimation();
    FishAnimation(const FishAnimation&) = delete;
    FishAnimation& operator=(const FishAnimation&) = delete;

    void init(engine::Node* parent, float scale, bool);
    /// Seconds.
    void setSwimParams(const engine::Point& start, const engine::Point& end, float duration);
    bool isStopped() const { return !m_isRunning; }
    /// Null before init().
    engine::Sprite* getSprite() const { return m_fish; }
    engine::Point getCurPos() const;
    /// Degrees.
    float getRotation() const;
    void draw(float, float elapsedSeconds);

private:
    engine::Weak<engine::Sprite> m_fish;
    bool m_isRunning = false;
    engine::Point m_start;
    engine::Point m_end;
    float m_duration = 0; ///< seconds, as the next one
    float m_elapsed = 0;
};
