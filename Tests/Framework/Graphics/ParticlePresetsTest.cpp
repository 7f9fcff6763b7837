/*
 * Checks a small store of named numbers and the ready-made particle systems. The systems are set
 * up, put on a stage and stepped until they have particles; two of them must later remove
 * themselves. Random spread would make single pixels unpredictable, so the test of the snow's
 * alpha first switches off everything that moves its particles.
 */
#include "Framework/Graphics/ParticlePresets.h"
#include "Engine/Files/Files.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Graphics/ParamBase.h"
#include "Tests/Support/Paint.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(ParamBase, ReadsNamedNumbers)
{
    ParamBase params;
    params.parseData("scale:1.5,rot:30");
    // A number that is there is changed; a name that isn't, as "alpha" below, is not added and
    // reads as 0.
    params.U("rot", 45);
    params.U("alpha", 1);
    // The names come sorted, not in the order of the text.
    EXPECT_EQ(params.allKeys(), (std::vector<std::string>{"rot", "scale"}));
    EXPECT_EQ(params.Q("scale"), 1.5f);
    EXPECT_EQ(params.Q("rot"), 45);
    EXPECT_EQ(params.Q("alpha"), 0);
    // Parsing again drops the earlier numbers.
    params.parseData("alpha:0.5");
    EXPECT_EQ(params.allKeys(), std::vector<std::string>{"alpha"});
}

TEST(ParticlePresets, EachFillsItsSystemAndDraws)
{
    Stage stage;
    const std::string folder = Files::getWritablePath();
    Files::addSearchPath(folder);
    for (const char* const name : {"star_special.png", "star_particle.png", "star_quickGrowing.png"})
        paintFile(folder + name, {"WW", "WW"});

    ParticleRain* const rain = ParticleRain::node();
    EXPECT_EQ(rain->getPosition(), Point(240, 320));
    EXPECT_EQ(rain->getPosVar(), Point(720, 0));
    EXPECT_EQ(rain->getEmissionRate(), 500);

    // For the systems made with new: sets them up and leaves them to the pool.
    const auto started = [](auto* system)
    {
        system->init();
        return autoreleased(system);
    };
    ParticleSystem* const passing[] = {started(new ParticleTouch), started(new ParticleLaser)};
    ParticleActive* const active = autoreleased(new ParticleActive);
    ASSERT_TRUE(active->initWithTotalParticles(20, ""));
    ParticleSystem* const all[] = {
        rain,   ParticleFertilize::node(), ParticleSnow::node(), ParticleFirework::node(), passing[0], passing[1],
        active, started(new ParticleStar)};
    float x = 30;
    for (ParticleSystem* const system : all)
    {
        // Those without a picture get one and keep their own position; the others are set 80
        // apart, starting at 110.
        if (!system->getTexture())
            system->setTexture(paintTexture({"WW", "WW"}));
        else
            system->setPosition(x += 80, 100);
        stage.add(system);
    }
    stage.run(30);
    stage.save("ParticlePresets");
    for (ParticleSystem* const system : all)
        EXPECT_GT(system->getParticleCount(), 0u);

    // Keeps the system alive after it has left the stage, so its parent can still be asked for.
    const Ref<Node> kept = passing[0];
    stage.run(150);
    EXPECT_FALSE(kept->getParent()) << "sparkles remove themselves";
    // Eight were added, and the touch and laser systems are gone.
    EXPECT_EQ(stage.scene()->getChildCount(), 6);

    ParticleActive* const missing = autoreleased(new ParticleActive);
    // A picture that can't be found doesn't make the setup fail.
    EXPECT_TRUE(missing->initWithTotalParticles(20, "nowhere.png"));
    EXPECT_FALSE(missing->getTexture());
}

TEST(ParticleSnow, GrowsFainterWithItsAlpha)
{
    Stage stage;
    Color4B colors[2];
    for (const bool isFaint : {false, true})
    {
        ParticleSnow* const snow = ParticleSnow::node();
        snow->setTexture(paintTexture({"W"}));
        snow->setSnowAlpha(isFaint ? 0.9f : 1);
        snow->setEmissionRate(1000);
        snow->setPosition(100, 100);
        // With no spread, speed or gravity, all particles lie on one another at the pixel read
        // below.
        snow->setPosVar({});
        snow->setSpeed(0);
        snow->setSpeedVar(0);
        snow->setGravity({});
        snow->setStartSize(40);
        stage.add(snow);
        stage.run(2);
        // No new particles come, so the ten further steps only age those already there.
        snow->stopSystem();
        stage.run(10);
        colors[isFaint] = stage.pixel(100, 100);
        snow->removeFromParent();
    }
    EXPECT_EQ(colors[0].r, 255);
    EXPECT_LT(colors[1].r, 250);
}
