/*
 * Steps particle systems by hand or on a stage and checks how many particles live and which pixels
 * they colour. The tests start from a system whose particles do not move, and add the one thing
 * they are about, such as speed, a circling mode or a moving parent. With a texture of one letter,
 * a particle shows up as a single letter in the painting that is read back.
 */
#include "Engine/Particle/ParticleSystem.h"

#include "Engine/Render/Texture.h"
#include "Engine/Scene/Layer.h"
#include "Tests/Support/Paint.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using namespace engine;

namespace
{
/// Throws out white particles of one point that stay where they are.
struct Still : ParticleSystem
{
    Still()
    {
        setLife(1);
        setStartSize(1);
        setEndSize(sizeStaysTheSame);
        setStartColor({1, 1, 1, 1});
        setEndColor({1, 1, 1, 1});
        setDuration(endless);
        // The half points put a particle of size 1 exactly onto the pixel at 10, 10 instead of
        // across four pixels.
        setPosition(10.5f, 10.5f);
    }
    static Still* create(unsigned total, float rate)
    {
        Still* still = new Still;
        still->setEmissionRate(rate);
        return autoreleased(still, still->initWithTotalParticles(total));
    }
};
}

TEST(ParticleSystem, EmitsAtItsRateWhileThereIsRoom)
{
    // Half a second at 8 per second gives 4, in one step or in four. A duration of 0.25 gives 2,
    // even when one step goes past its end. At 1000 per second the total of 7 is the limit.
    // Particles live for a second, so none has died yet.
    const struct
    {
        float rate, duration, step;
        unsigned total, alive;
    } cases[] = {
        {8, ParticleSystem::endless, 0.125f, 100, 4},
        {8, ParticleSystem::endless, 0.5f, 100, 4},
        {8, 0.25f, 0.5f, 100, 2},
        {1000, ParticleSystem::endless, 0.25f, 7, 7},
        {8, 0, 0.5f, 100, 0},
    };
    for (const auto& each : cases)
    {
        Still* system = Still::create(each.total, each.rate);
        system->setDuration(each.duration);
        for (float time = 0; time < 0.5f; time += each.step)
            system->update(each.step);
        EXPECT_EQ(system->getParticleCount(), each.alive) << each.rate << " for " << each.duration;
    }
}

TEST(ParticleSystem, LeavesAfterTheLastParticleAndRunsAgainAfterAReset)
{
    Stage stage;
    // The system takes itself off the stage, and this reference keeps it for the second round.
    const Ref<Still> system = Still::create(10, 100);
    system->setDuration(0.1f);
    system->setAutoRemoveOnFinish(true);
    for (int round = 0; round < 2; ++round)
    {
        stage.add(system);
        // Emission ends after 0.1 seconds and a particle lives for 1, so some are left after 1
        // second and none after 1.3.
        stage.run(10, 0.1f);
        EXPECT_TRUE(system->getParent());
        EXPECT_GT(system->getParticleCount(), 0u);
        stage.run(3, 0.1f);
        EXPECT_EQ(system->getParent(), nullptr);
        system->resetSystem();
        system->scheduleUpdate(1);
    }
}

TEST(ParticleSystem, OnlyFreeParticlesStayBehind)
{
    Stage stage;
    Layer* const map = Layer::create();
    stage.add(map);
    for (const auto type : {ParticleSystem::PositionType::Free, ParticleSystem::PositionType::Relative})
    {
        Still* system = Still::create(1, 1000);
        system->setPositionType(type);
        Node* const carrier = Node::create();
        // The round before has left the map at 20.
        map->setPosition(0, 0);
        map->addChild(carrier);
        carrier->addChild(system);
        stage.run(2);
        // A texture may come late.
        system->setTexture(paintTexture({"R"}));
        // The carrier takes a relative particle along from 10 to 12, while a free one stays at 10.
        carrier->setPosition(2, 0);
        stage.run();
        const bool isFree = type == ParticleSystem::PositionType::Free;
        EXPECT_EQ(seen(stage, 10, 10, 3, 1), Painting{isFree ? "R.." : "..R"});

        // The player pans the map, and everything on it goes along.
        map->setPosition(20, 0);
        stage.run();
        // The window has moved by the same 20 as the map, so both paintings stay as they were:
        // free particles are free of the carrier, not of the map.
        EXPECT_EQ(seen(stage, 30, 10, 3, 1), Painting{isFree ? "R.." : "..R"});
        system->removeFromParent();
    }
}

TEST(ParticleSystem, FliesByGravityOrCirclesTheEmitter)
{
    Stage stage;
    Still* falling = Still::create(1, 1000);
    falling->setTexture(paintTexture({"G"}));
    falling->setSpeed(8);
    falling->setAngle(90);
    falling->setGravity({16, 0});
    // 1000 per second for 0.001 seconds throws out the one particle before the system joins the
    // stage.
    falling->update(0.001f);
    stage.add(falling);

    Still* circling = Still::create(1, 1000);
    circling->setTexture(paintTexture({"B"}));
    circling->setPosition(30.5f, 10.5f);
    circling->setEmitterMode(1);
    // Equal radii keep the particle on one circle, and half a second at 180 degrees per second
    // takes it to the point 4 above the emitter.
    circling->setStartRadius(4);
    circling->setEndRadius(4);
    circling->setRotatePerSecond(180);
    circling->update(0.001f);
    stage.add(circling);

    stage.run(50, 0.01f);
    // Half a second on: up by 8 / 2, right by 16 / 2 / 4, and a quarter turn counter-clockwise.
    EXPECT_EQ(seen(stage, 10, 10, 4, 5), (Painting{"..G.", "....", "....", "....", "...."}));
    EXPECT_EQ(seen(stage, 30, 10, 5, 5), (Painting{"B....", ".....", ".....", ".....", "....."}));
}

TEST(ParticleSystem, FadesByItsBlendingAndBySubclasses)
{
    struct Dim : Still
    {
        void updateQuad(Particle& particle, const Point& position) override
        {
            particle.color.a = 0.5f;
            ParticleSystem::updateQuad(particle, position);
        }
    };

    Stage stage;
    // Still::create would make a Still, so the subclass is built by hand.
    const auto system = Ref<Dim>::adopt(new Dim);
    system->initWithTotalParticles(1);
    system->setEmissionRate(1000);
    system->setTexture(paintTexture({"W"}));
    stage.add(system);
    for (const bool additive : {false, true})
    {
        system->setAdditive(additive);
        stage.run(2);
        EXPECT_EQ(seen(stage, 10, 10, 1, 1), Painting{"w"}) << additive;
    }
    EXPECT_EQ(system->getBlendFunc(), (BlendFunc{0x0302, 1}));
    system->setAdditive(false);
    // Switching additive off goes back to the blending that belongs to the texture.
    EXPECT_EQ(system->getBlendFunc(), system->getTexture()->getBlendFunc());
}
