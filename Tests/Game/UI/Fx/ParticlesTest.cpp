/*
 * Tests the particles of the effects on two levels. Emitters are ticked by hand with update(),
 * take values by name through U() and answer through Q(). Containers run on the stage and take
 * themselves off it when their effect is over.
 */
#include "Game/UI/Fx/Particles/DustContainer.h"
#include "Game/UI/Fx/Particles/DustContainerV2.h"
#include "Game/UI/Fx/Particles/EmitterBase.h"
#include "Game/UI/Fx/Particles/FertilizerContainer.h"
#include "Game/UI/Fx/Particles/StarDustContainer.h"
#include "Tests/Game/UI/Fx/EffectsTest.h"

#include <vector>

using ParticlesTest = EffectsTest;

TEST_F(ParticlesTest, EmittersFillTheirLinesUpToTheirCapacity)
{
    EXPECT_FALSE(createEmitter("SnowEmitter"));
    // A line of 100 has 20 particles after the first tick, 40 after the second and then no more;
    // one of 400 has its full 80 at once. Without a line there is nothing to fill, and the emitter
    // stays inactive.
    const struct
    {
        const char* kind;
        float length;
        std::vector<float> sizes; ///< after each tick
    } cases[] = {
        {"DustEmitterV2", 0, {0}},
        {"DustEmitterV2", 400, {80, 80, 80}},
        {"DustEmitterV2", 100, {20, 40, 40}},
        {"StarDustEmitter", 200, {20, 20, 20}},
    };
    for (const auto& [kind, length, sizes] : cases)
    {
        const auto emitter = createEmitter(kind);
        const char* const ends[] = {"line1_x0", "line1_y0", "line1_x1", "line1_y1"};
        // Only x1, at i = 2, gets the length, so the line runs from (0, 0) to (length, 0). A
        // length of 0 sets no ends at all.
        for (size_t i = 0; length > 0 && i < std::size(ends); ++i)
            emitter->U(ends[i], i == 2 ? length : 0);
        for (const float size : sizes)
        {
            emitter->update();
            EXPECT_EQ(emitter->Q("size"), size) << kind << " of " << length;
        }
        EXPECT_EQ(emitter->Q("active"), length > 0);
    }
}

TEST_F(ParticlesTest, AFireworkGrowsFadesAndStartsAgain)
{
    const auto firework = createEmitter("FireworkEmitter");
    for (int round = 0; round < 2; ++round)
    {
        for (int tick = 0; tick < 22; ++tick)
            firework->update();
        EXPECT_EQ(firework->Q("size"), 48);
        EXPECT_EQ(firework->Q("active"), 1);
        // Tick 22 is the last one alive and the 23rd ends it. After reset() the second round has
        // to give the same numbers.
        firework->update();
        EXPECT_EQ(firework->Q("active"), 0);
        firework->reset();
    }
}

TEST_F(ParticlesTest, ContainersShowTheirEffectAndLeaveWithIt)
{
    // A diamond: bottom, left, right and top. The edges name these corners by index, so {0, 1} is
    // the lower left side.
    const engine::Point corners[] = {{0, -60}, {-130, 0}, {130, 0}, {0, 60}};
    const auto outlined = [&](OutlineContainer* container, std::initializer_list<IndexPair> edges)
    {
        container->setVertices(corners[0], corners[1], corners[2], corners[3]);
        for (const auto& [a, b] : edges)
            container->setLineState(a, b, true);
        return container;
    };
    // The weak pointers own nothing: the stage has to take the autoreleased containers before
    // frames run, and a pointer turns null once its container is destroyed.
    const std::vector<engine::Weak<EmitterContainer>> containers = {
        engine::autoreleased(new DustContainer),
        engine::autoreleased(outlined(new DustContainerV2, {{0, 1}, {2, 0}})),
        engine::autoreleased(outlined(new StarDustContainer, {{0, 1}, {1, 3}, {3, 2}, {2, 0}})),
        engine::autoreleased(new FertilizerContainer(1)),
    };
    for (float x = 160; EmitterContainer* const container : containers)
    {
        container->setPosition(x, 300);
        container->onAnimationEnter();
        stage.add(container);
        x += 270;
    }
    stage.run(24);
    stage.save("fx-particles");
    for (const EmitterContainer* const container : containers)
        EXPECT_TRUE(container);
    stage.run(120);
    for (const EmitterContainer* const container : containers)
        EXPECT_FALSE(container);
}
