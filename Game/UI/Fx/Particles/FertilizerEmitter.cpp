/*
 * Throws up all drops in a single tick and then moves them until each comes to rest. The emitter
 * only starts the drops; each then falls by itself with the time step, mass and gravity that all
 * share. Drops at rest stay in the list and go on fading.
 */
#include "Game/UI/Fx/Particles/FertilizerEmitter.h"

#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/SpriteTexture.h"
#include "Game/UI/Fx/Particles/cgVerlet.h"

#include <algorithm>

using cgMath::Rand;

FertilizerParticle::FertilizerParticle(const std::string& parameters, const std::string& common, const char* picture)
    : ParticleBase(parameters), m_picture(particlePicture(picture))
{
    // These numbers are static: constructing another prototype sets them for the drops already in
    // flight too. Copies of a prototype don't parse them again.
    commonParam.parseData(common);
}

void FertilizerParticle::draw()
{
    const float scale = 1 / Zentik::getEngine()->getGraphicsContext()->adjustedScale(1);
    // All drops of an emitter share one picture, so each sets its own opacity right before it
    // draws.
    m_picture->setOpacity(static_cast<unsigned char>(m_opacity));
    m_picture->setScale(scale, scale);
    m_picture->drawAt(Q("x"), Q("y"));
}

void FertilizerParticle::update()
{
    constexpr int fade = 26;
    const float soil = commonParam.Q("half_height");
    // Comes before the check of active, so that a resting drop still fades out. With a half_height
    // of 30 it begins below 45, and ten ticks take 255 to 0.
    if (Q("y") < 1.5f * soil)
        m_opacity = std::max(0, m_opacity - fade);
    if (Q("active") == 0)
        return;

    const float dt = commonParam.Q("dt");
    const float mass = commonParam.Q("mass");
    cgMath::cgVector<2> place = cgMath::vec(Q("x"), Q("y"));
    cgMath::cgVector<2> speed = cgMath::vec(Q("speed_x"), Q("speed_y"));
    // Only place and speed are kept between ticks, so the previous point that Solve needs is
    // worked out from them. With speed_y 20 and dt 0.3 a drop rises 6 - 0.882 = 5.118, and its
    // speed becomes 17.06.
    cgMath::cgVector<2> previous = place - speed * dt;
    cgMath::cgVerlet::Solve(place, previous, speed, cgMath::vec(0, mass * commonParam.Q("gravity")), mass, dt, 0);
    U("x", place[0]);
    U("y", place[1]);
    U("speed_x", speed[0]);
    U("speed_y", speed[1]);

    // Drops come to rest at any height over the soil, and none falls through it.
    if (place[1] < 0 || (place[1] < 0.7f * soil && Rand(0, 1) < 0.4f))
        U("active", 0);
}

bool FertilizerEmitter::emit()
{
    if (isSpent())
        return false;
    const int capacity = static_cast<int>(Q("capacity"));
    for (int i = 0; i < capacity; ++i)
    {
        FertilizerParticle& drop = add();
        drop.U("type", Q("type"));
        drop.U("x", Q("x") + Rand(Q("min_x"), Q("max_x")));
        drop.U("y", Q("y") + Rand(Q("min_y"), Q("max_y")));
        drop.U("speed_x", Rand(Q("min_speed_x"), Q("max_speed_x")));
        drop.U("speed_y", Rand(Q("min_speed_y"), Q("max_speed_y")));
    }
    countEmitted(capacity);
    return true;
}

void FertilizerEmitter::update()
{
    updateParticles();
    emit();
    countParticles();
}
