#pragma once

#include "Engine/Action/Action.h"

#include <vector>

namespace engine
{
class Array;
class SpriteFrame;

/// Runs a ProgressTimer from one percentage to another.
class ProgressFromTo : public IntervalAction
{
public:
    static ProgressFromTo* create(float seconds, float from, float to);
    void update(float t) override;

private:
    float m_from = 0;
    float m_to = 0;
};

/// Shows SpriteFrames one after the other on a sprite.
class Animate : public IntervalAction
{
public:
    static Animate* create(const Array* frames, float secondsPerFrame, bool restoreFirstFrame = false);
    ~Animate() override;
    void startWithTarget(Node* target) override;
    void stop() override;
    void update(float t) override;

private:
    void show(SpriteFrame* frame);

    std::vector<Ref<SpriteFrame>> m_frames;
    Ref<SpriteFrame> m_before; ///< what the sprite showed at the start
    int m_shown = -1;
    bool m_restore = false;
};
}
