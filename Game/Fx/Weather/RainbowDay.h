/*
 * The weather is also an engine::Node and owns its current phase through m_phase. A phase gets
 * back to it with getOwner(), which returns a WeatherBase and so needs a cast before the rainbow's
 * own methods can be called. The phases leave drawWeather() empty.
 */
#pragma once

#include "Engine/Scene/Node.h"
#include "Game/Fx/Weather/WeatherBase.h"

#include <memory>

// Not a friend of RainbowDay, so m_phase is out of its reach.
class RainbowDayEnter : public WeatherSubTypeBase
{
public:
    void drawWeather() override {}
    void updateWeather() override;
    const char* getType() const override { return "RainbowDayEnter"; }
};

/// Waits until the rainbow has faded.
class RainbowDayExecute : public WeatherSubTypeBase
{
public:
    void drawWeather() override {}
    void updateWeather() override;
    const char* getType() const override { return "RainbowDayExecute"; }
};

class RainbowDayLeave : public WeatherSubTypeBase
{
public:
    void drawWeather() override {}
    void updateWeather() override;
    const char* getType() const override { return "RainbowDayLeave"; }
};

/// A rainbow that is uncovered from one end, twinkles and fades away.
class RainbowDay : public WeatherBase, public engine::Node
{
public:
    static const char* weatherType() { return "RainbowDay"; }
    static WeatherBase* createWeather();
    RainbowDay();
    // State has a virtual destructor, so deleting through a WeatherBase pointer runs this one too.
    ~RainbowDay() override;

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

    void updateRainbow();
    void addTwinkle(float x, float y);
    void finishedTwinkle();

private:
    friend class RainbowDayExecute;
    friend class RainbowDayLeave;

    // Owns the phase. One that replaces it from its own updateWeather() is deleted while still
    // running and must return without using its members.
    std::unique_ptr<WeatherSubTypeBase> m_phase;
    std::string m_option;
};
