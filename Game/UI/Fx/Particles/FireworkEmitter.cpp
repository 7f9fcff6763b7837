/*
 * Shows one burst in two phases that delay_index divides. While it is below delay_frame the rays
 * grow, as their life runs down; after that the emitter lowers one alpha for all rays until it is
 * 0, and then clears active, on which EmitterContainer removes itself. The rays' places are
 * relative to the emitter's own, which render applies as a matrix.
 */
#include "Game/UI/Fx/Particles/FireworkEmitter.h"

#include "Engine/Render/GL.h"
#include "Framework/Graphics/Math/cgMath.h"
#include "Framework/Graphics/SpriteTexture.h"

#include <algorithm>
#include <cmath>

using cgMath::Rand;

FireworkParticle::FireworkParticle(const std::string& parameters, const char* picture)
    : ParticleBase(parameters), m_picture(particlePicture(picture))
{
    // A ray grows outwards from its foot.
    m_picture->setAnchorPoint(0.5f, 0);
}

void FireworkParticle::draw()
{
    const float alpha = Q("alpha");
    // A new ray has the scale 0.6, and one whose life is used up has 2. Alpha is a factor too, so
    // rays shrink while they fade.
    const float scale = ((1 - Q("life")) * 0.7f + 0.3f) * 2 * alpha;
    m_picture->setOpacity(static_cast<unsigned char>(alpha * 255));
    m_picture->setScale(scale, scale);
    m_picture->setRotation(Q("rot"));
    m_picture->drawAt(Q("x"), Q("y"));
}

void FireworkParticle::update()
{
    U("life", std::max(0.0f, Q("life") - Q("fade")));
}

bool FireworkEmitter::emit()
{
    // Emits only in the first tick after the start or a reset, before update raises delay_index.
    if (isSpent() || Q("delay_index") != 0)
        return false;
    const int capacity = static_cast<int>(Q("capacity"));
    const int rays = static_cast<int>(Q("particle_num"));
    // A capacity of 60 with 12 rays makes 5 rings, of which 4 are emitted, with paces 1, 0.75, 0.5
    // and 0.25. With fewer than two rings the loop doesn't run, so the division by rings - 1 never
    // meets zero.
    const int rings = rays > 0 ? capacity / rays : 0;
    const float step = 360.0f / static_cast<float>(std::max(1, rays));
    // The inner a ring, the slower; what would be the innermost one is left out.
    for (int ring = 0; ring < rings - 1; ++ring)
    {
        const float pace = static_cast<float>(rings - 1 - ring) / static_cast<float>(rings - 1);
        for (int i = 0; i < rays; ++i)
        {
            // Each ring is turned by half a step against the one before, here 15 of 30 degrees, so
            // its rays stand in the gaps.
            const float rotation = step * (static_cast<float>(ring) * 0.5f + static_cast<float>(i));
            const float angle = cgMath::DegToRad(rotation + 90);
            const float distance = Rand(Q("min_dist"), Q("max_dist"));
            FireworkParticle& ray = add();
            ray.U("rot", rotation);
            ray.U("x", std::cos(angle) * distance);
            ray.U("y", std::sin(angle) * distance);
            ray.U("fade", Rand(Q("min_fade"), Q("max_fade")) * pace);
        }
    }
    // Counts the whole capacity, though only 48 of 60 rays were made; otherwise isSpent would not
    // hold.
    countEmitted(capacity);
    return true;
}

void FireworkEmitter::reset()
{
    ParticleEmitter::reset();
    // Without this emit would refuse to start a second burst.
    U("delay_index", 0);
    U("particle_alpha", 1);
}

void FireworkEmitter::update()
{
    if (Q("delay_index") < Q("delay_frame"))
        updateParticles();
    else if (Q("active") != 0)
    {
        const float alpha = std::max(0.0f, Q("particle_alpha") - Q("particle_fade"));
        U("particle_alpha", alpha);
        for (FireworkParticle& ray : m_particles)
            ray.U("alpha", alpha);
        if (alpha == 0)
            U("active", 0);
    }
    emit();
    U("delay_index", std::min(Q("delay_index") + 1, Q("delay_frame")));
    countParticles();
}

void FireworkEmitter::render()
{
    engine::gl::pushMatrix();
    engine::gl::translate(Q("x"), Q("y"), 0);
    engine::gl::scale(Q("scale"), Q("scale"), 1);
    ParticleEmitter::render();
    engine::gl::popMatrix();
}
