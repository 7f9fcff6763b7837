#pragma once

#include "Engine/Render/Sprite.h"

/// A bright line sweeps across its picture.
class CLineShinningSprite : public engine::Sprite
{
public:
    static CLineShinningSprite* create(const char* file);
    static CLineShinningSprite* createWithSpriteFrame(engine::SpriteFrame* frame);

    CLineShinningSprite();

    /// Once, or again and again.
    void startShinning(float speed, bool schedule);
    void scheduleShinning();
    void unscheduleShinning();
    void onShinningUpdate(float dt);
    void shinning() {}
    void startLineShinning(const engine::Color4F&) {}
    void draw() override;

private:
    bool selectProgram(bool isReady);

    int64_t m_start = 0; ///< of the present sweep, milliseconds
    float m_speed = 1;   ///< seconds for half of a sweep
    engine::Color4F m_color{1, 1, 1, 0.5f};
};
