/*
 * Draws a butterfly from a single wing picture: two textured quads meet at the body's edge and
 * fold around it. update() swings the shared wing angle, and draw() turns that angle into geometry
 * twice, once for the wings and once for a smaller, fainter shadow.
 */
#include "Game/UI/Fx/Ambient/ButterflyOneWing.h"

#include "Engine/Render/GL.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteBatcher.h"
#include "Engine/Render/Texture.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Graphics/Math/cgMath.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"

#include <cmath>

ButterflyOneWing::ButterflyOneWing()
    : m_wing(getApp()->getTextureManager()->spriteWithFrameNameSafe("butterfly1.png")),
      m_shadow(getApp()->getTextureManager()->spriteWithFrameNameSafe("butterfly1_shadow.png"))
{
}

ButterflyOneWing::~ButterflyOneWing() = default;

void ButterflyOneWing::setPosition(float x, float y)
{
    m_x = x;
    m_y = y;
}

void ButterflyOneWing::setRotation(float x, float z)
{
    m_rotX = x;
    m_rotZ = z;
}

void ButterflyOneWing::update()
{
    constexpr float widest = 50;
    // The angle overshoots the limit by part of a step: 48 becomes 56, the flap turns to -8, and
    // the next step is back at 48. So the wings swing between -56 and 56 degrees.
    m_angle += m_flap;
    if (std::abs(m_angle) > widest)
        m_flap = -m_flap;
}

void ButterflyOneWing::draw()
{
    constexpr float shadowDrop = 80;
    drawWings(m_wing, 0, 1, 255);
    drawWings(m_shadow, shadowDrop, 0.8f, 32);
}

void ButterflyOneWing::drawWings(engine::Sprite* picture, float drop, float scale, unsigned char opacity)
{
    const float shrink = scale / getApp()->getGraphicsContext()->adjustedScale(1);
    engine::gl::pushMatrix();
    // The shift comes before the turns, so the drop is not turned with the body: the shadow stays
    // straight below.
    engine::gl::translate(m_x, m_y - drop, 0);
    engine::gl::rotate(m_rotX, 1, 0, 0);
    engine::gl::rotate(m_rotZ, 0, 0, 1);
    engine::gl::scale(shrink, shrink, shrink);

    float uv[8];
    FX::getTexCoordFromSprite(picture, uv);
    const engine::Color4B color(opacity, opacity, opacity, opacity);
    // The shadow takes the wing's size too, so both fold alike.
    const engine::Size size = m_wing->getContentSize() * 0.7f;
    const float angle = cgMath::DegToRad(m_angle);
    // The wing behind comes first.
    const float first = m_rotZ < 0 ? -1 : 1;
    for (const float side : {first, -first})
    {
        // Both wings share z and rise together. At 56 degrees each covers 0.56 of its width.
        const float x = side * size.width * std::cos(angle);
        const float z = size.width * std::sin(angle);
        const engine::Quad wing = {{{0, 0, 0}, color, {uv[0], uv[1]}},
                                   {{x, 0, z}, color, {uv[2], uv[3]}},
                                   {{0, size.height, 0}, color, {uv[4], uv[5]}},
                                   {{x, size.height, z}, color, {uv[6], uv[7]}}};
        engine::SpriteBatcher::instance()->draw({picture->getTexture(), {1, 0x0303}}, &wing);
    }
    engine::gl::popMatrix();
}
