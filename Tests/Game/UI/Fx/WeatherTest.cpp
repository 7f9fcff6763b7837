/*
 * Drives a WeatherLayer by hand through its queue of weathers. A weather goes through the phases
 * Enter, Execute and Leave, and the signals for its start and stop are written down in told as +
 * or - with the type. The layer's own clock is off and tick() calls updateWeather() instead, so
 * the length of a phase can be counted in ticks.
 */
#include "Game/UI/Fx/Weather/WeatherLayer.h"

#include "Engine/Render/Renderer.h"
#include "Game/Common/GlobalData.h"
#include "Game/UI/Fx/Weather/WeatherBase.h"
#include "Tests/Game/UI/Fx/EffectsTest.h"

#include <map>

namespace
{
class WeatherTest : public EffectsTest, public engine::has_slots
{
protected:
    WeatherTest()
    {
        FX::initRainResource();
        layer = engine::Ref<WeatherLayer>::adopt(new WeatherLayer);
        // Painting is switched off globally, as these tests look at states and not at pixels. The
        // destructor has to turn it on again for the tests that follow.
        engine::Renderer::setPainting(false);
        layer->init();
        layer->unscheduleAll(); // tick() is the clock
        stage.add(layer);
        services->getEventCenter()->sigWeatherStarted.connect(this, &WeatherTest::onStart);
        services->getEventCenter()->sigWeatherStopped.connect(this, &WeatherTest::onEnd);
    }

    ~WeatherTest() override { engine::Renderer::setPainting(true); }

    void onStart(const std::string& type) { told.push_back("+" + type); }
    void onEnd(const std::string& type) { told.push_back("-" + type); }

    void tick()
    {
        layer->updateWeather(0);
        stage.run(1, 1.0f / 30);
    }

    /// Ticks until the weather is in this phase; -1 when it doesn't come.
    int ticksUntil(const std::string& phase)
    {
        // The phase is looked at before each tick, so one that is already reached gives 0. The
        // limit of 1000 keeps a phase that doesn't come from hanging the test.
        for (int ticks = 0; ticks < 1000; ++ticks, tick())
            if (layer->getSubType() == phase)
                return ticks;
        return -1;
    }

    engine::Ref<WeatherLayer> layer;
    std::vector<std::string> told;
};
}

TEST_F(WeatherTest, EachKindPlaysItsPhasesAndEnds)
{
    const struct
    {
        const char* type;
        const char* option;
        int total; ///< ticks
    } cases[] = {{"NormalDay", "", 3},
                 {"RainyDayV2", "", 0},
                 {"CloudyDay", "with_thunder,with_rain", 0},
                 {"RainbowDay", "", 0},
                 {"FireworkDayV2", "", 0}};
    for (const auto& [type, option, total] : cases)
    {
        const std::string name = type;
        FX::initRainResource();
        layer->addWeatherNode(type, option);
        tick();
        EXPECT_EQ(layer->getSubType(), name + "Enter");
        const int entering = ticksUntil(name + "Execute");
        ASSERT_GE(entering, 1) << name;
        stage.run();
        ASSERT_GE(ticksUntil(name + "Leave"), 0) << name;
        const int leaving = ticksUntil("");
        // The ticks spent in Execute aren't part of the sum, and a total of 0 stands for a length
        // that isn't checked.
        if (total)
            EXPECT_EQ(entering + 1 + leaving, total);
        EXPECT_FALSE(layer->getCurrentWeather());
    }
}

TEST_F(WeatherTest, AWishComesBeforeTheQueueAndAfterThePresentWeather)
{
    GlobalData::instance()->setIsRaining(true);
    layer->addWeatherNode("CloudyDay", "");
    // Snow has to be passed over: it leaves no entry in the list at the end.
    layer->addWeatherNode("Snow", "");
    layer->addWeatherNode("RainbowDay", nullptr);
    ASSERT_GE(ticksUntil("CloudyDayExecute"), 0);
    // The wish sends the cloudy day into its Leave phase at once. After 64 ticks of leaving,
    // NormalDay comes before the RainbowDay that was queued earlier.
    layer->changeWeather("NormalDay", nullptr, false);
    EXPECT_EQ(layer->getSubType(), "CloudyDayLeave");
    EXPECT_EQ(ticksUntil("NormalDayEnter"), 64) << "the sky brightens first";
    ASSERT_GE(ticksUntil("RainbowDayExecute"), 0);
    // The raining flag holds until the queue has run dry, not just until the cloudy day ends.
    EXPECT_TRUE(GlobalData::instance()->getIsRaining());
    ASSERT_GE(ticksUntil(""), 0);
    EXPECT_FALSE(GlobalData::instance()->getIsRaining());
    EXPECT_EQ(told, (std::vector<std::string>{"+CloudyDay", "-CloudyDay", "+NormalDay", "-NormalDay", "+RainbowDay",
                                              "-RainbowDay"}));
}

TEST_F(WeatherTest, ANewFarmEndsTheWeatherInSilence)
{
    layer->changeWeather("RainbowDay", "", false);
    ASSERT_GE(ticksUntil("RainbowDayExecute"), 0);
    // With true there is no Leave phase to wait for, and no stop is told, not even in the 30
    // frames after.
    layer->changeWeather(nullptr, nullptr, true);
    layer->clearWeatherNode();
    EXPECT_FALSE(layer->getCurrentWeather());
    stage.run(30);
    EXPECT_EQ(told, std::vector<std::string>{"+RainbowDay"});
}
