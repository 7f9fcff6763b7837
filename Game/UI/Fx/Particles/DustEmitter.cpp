/*
 * Makes a cloud of dust puffs in one batch and runs each through waiting, drifting and fading.
 * emit() lets vary() draw random values for a puff, then places it and weakens it according to its
 * "frame", the number of ticks it waits. From then on update() works on the puff's own named
 * numbers until "die" is set, which isOver() reports.
 */
#include "Game/UI/Fx/Particles/DustEmitter.h"

#include "Engine/Platform/Random.h"
#include "Framework/Graphics/Math/cgMath.h"
#include "Framework/Graphics/SpriteTexture.h"

#include <algorithm>
#include <cmath>

using cgMath::Rand;

DustParticle::DustParticle(const std::string& parameters, const char* picture)
    : ParticleBase(parameters), m_picture(particlePicture(picture))
{
}

void DustParticle::vary(const EmitterBase& emitter)
{
    // At least 1, because a remainder by 0 is undefined. Ten frames give waits of 0 to 9 ticks.
    const int frames = std::max(1, static_cast<int>(emitter.Q("max_frame")));
    U("frame", static_cast<float>(engine::Random::next() % frames));
    U("scale", Rand(emitter.Q("min_scale"), emitter.Q("max_scale")));
    U("speed", Rand(emitter.Q("speed_lower_limit"), emitter.Q("speed_upper_limit")));
    U("alpha_limit", Rand(emitter.Q("alpha_lower_limit"), emitter.Q("alpha_upper_limit")));
    // About three puffs in ten get the minimum gray, the others the maximum, with nothing in
    // between.
    U("gray", emitter.Q(Rand(0, 1) < 0.3f ? "min_gray" : "max_gray"));
    U("rot_speed", Rand(emitter.Q("min_rot_speed"), emitter.Q("max_rot_speed")));
}

void DustParticle::update()
{
    if (Q("active") == 0)
    {
        // Counting from 0, a puff with frame 3 sits out three ticks and starts moving on the
        // fourth.
        if (Q("frame_index") < Q("frame"))
        {
            add("frame_index", 1);
            return;
        }
        U("active", 1);
    }
    move();
    add("rot", Q("rot_speed"));

    // A fade of 0 means that fading has yet to begin. Alpha then climbs by "fade_in" to its limit,
    // where the sign turns and it falls by "fade_out" until the puff dies. "fade_out" must be
    // above 0, or the fade starts over at the limit and the puff never ends.
    if (cgMath::Equal(Q("fade"), 0))
        U("fade", Q("fade_in"));
    add("alpha", Q("fade"));
    if (Q("alpha") >= Q("alpha_limit"))
    {
        U("alpha", Q("alpha_limit"));
        U("fade", -Q("fade_out"));
    }
    else if (Q("fade") < 0 && Q("alpha") <= 0)
    {
        U("alpha", 0);
        U("active", 0);
        U("die", 1);
    }
}

void DustParticle::move()
{
    // The direction was fixed by emit(), so the changing "rot" turns only the picture and doesn't
    // bend the path.
    add("x", Q("speed") * Q("cos_rot"));
    add("y", Q("speed") * Q("sin_rot"));
}

void DustParticle::drawPicture(SpriteTexture& picture, float scale) const
{
    if (Q("active") == 0)
        return;
    const auto gray = static_cast<unsigned char>(Q("gray"));
    picture.setScale(scale, scale);
    picture.setRotation(Q("rot"));
    picture.setColor(gray, gray, gray);
    picture.setOpacity(static_cast<unsigned char>(Q("alpha") * 255));
    picture.drawAt(Q("x"), Q("y"));
}

bool DustEmitter::emit()
{
    if (isSpent())
        return false;
    const int capacity = static_cast<int>(Q("capacity"));
    const float rowHeight = (Q("max_y") - Q("min_y")) / Q("max_frame");
    for (int i = 0; i < capacity; ++i)
    {
        DustParticle& puff = add();
        puff.vary(*this);
        const float frame = puff.Q("frame");
        puff.U("x", Q("x") + Rand(Q("min_x"), Q("max_x")));
        // Later puffs start at a higher y. With min_y 0, max_y 100 and 10 frames a row is 10 high,
        // so frame 3 lands between 25 and 35.
        puff.U("y", Q("y") + Q("min_y") + rowHeight * (Rand(-0.5f, 0.5f) + frame));
        const float upwards = cgMath::DegToRad(Rand(10, 170));
        puff.U("sin_rot", std::sin(upwards));
        puff.U("cos_rot", std::cos(upwards));
        // The later, the fainter and slower.
        const float decay = std::pow(0.9f, frame);
        // Has to follow vary(), which sets the limit. Scaling the limit and both steps alike, by
        // 0.729 for frame 3, keeps the length of the fade about the same.
        for (const char* const name : {"alpha_limit", "fade_in", "fade_out"})
            puff.U(name, puff.Q(name) * decay);
    }
    countEmitted(capacity);
    return true;
}
