#pragma once

#include "Engine/Scene/Node.h"
#include "Game/Fx/Weather/DarkeningOverlay.h"
#include "Game/Fx/Weather/WeatherBase.h"

#include <array>
#include <memory>

class RainyDayV2;

/// Darkens the sky as the clouds come.
class CloudyDayEnter : public WeatherSubTypeBase
{
public:
    void drawWeather() override {}
    void updateWeather() override;
    const char* getType() const override { return "CloudyDayEnter"; }
};

/// Waits until the clouds have crossed the screen.
class CloudyDayExecute : public WeatherSubTypeBase
{
public:
    void drawWeather() override {}
    void updateWeather() override;
    const char* getType() const override { return "CloudyDayExecute"; }
};

/// Brightens the sky after them.
class CloudyDayLeave : public WeatherSubTypeBase
{
public:
    void drawWeather() override {}
    void updateWeather() override;
    const char* getType() const override { return "CloudyDayLeave"; }
};

/// One bolt. It is seen during its first ticks.
struct LightningFrame
{
    int cloud; ///< 1 or 2: under which it hangs
    int bolt;  ///< 1 or 2: its picture
    int darkTicks;
    int litTicks;
};

/// A series of bolts, played once after each reset().
class LightningAnimation
{
public:
    void reset();
    void update();
    void draw();

    std::vector<LightningFrame> frames;
};

/// Two clouds that drift by. The option may ask for more, "with_thunder,with_rain".
class CloudyDay : public WeatherBase, public engine::Node
{
public:
    static const char* weatherType() { return "CloudyDay"; }
    static WeatherBase* createWeather();
    CloudyDay();
    ~CloudyDay() override;

    void setOption(const char* option) override;
    bool initWeather() override;
    void resetWeather() override;
    void drawWeather() override;
    void updateWeather() override;
    const char* getType() const override { return weatherType(); }
    const char* getSubType() const override;
    void onStateEnter() override;
    void onStateExecute() override;
    void onStateLeave() override;

    void initLightningAnimation();
    void moveClouds();
    /// Hangs a bolt under a cloud, both 1 or 2.
    void adjustLightningPos(int cloud, int bolt);

private:
    friend class CloudyDayEnter;
    friend class CloudyDayExecute;
    friend class CloudyDayLeave;

    std::unique_ptr<WeatherSubTypeBase> m_phase;
    std::string m_option;
    DarkeningOverlay m_overlay;
    std::array<LightningAnimation, 5> m_lightnings;
    std::unique_ptr<RainyDayV2> m_rain;
};
