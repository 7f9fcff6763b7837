#pragma once

#include "Engine/Base/Object.h"

namespace engine
{
class Sprite;
}

/// A butterfly in space: two flapping wings from one picture, with a shadow below.
class ButterflyOneWing
{
public:
    ButterflyOneWing();
    ~ButterflyOneWing();

    void setPosition(float x, float y);
    /// Degrees around the x and the z axis.
    void setRotation(float x, float z);
    /// One flap of the wings, 30 times a second.
    void update();
    void draw();

private:
    void drawWings(engine::Sprite* picture, float drop, float scale, unsigned char opacity);

    engine::Ref<engine::Sprite> m_wing;
    engine::Ref<engine::Sprite> m_shadow;
    float m_x = 0;
    float m_y = 0;
    float m_rotX = 0;
    float m_rotZ = 0;
    float m_angle = 0; ///< of the wings, degrees
    float m_flap = 8;
};
