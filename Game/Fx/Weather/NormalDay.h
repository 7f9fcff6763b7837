/*
 * A weather with three phases, of which m_phase holds the current one. Unlike the other weathers
 * it is no engine::Node, so it has no place in the scene tree. The phases' drawWeather() is empty.
 */
#pragma once

#include "Game/Fx/Weather/WeatherBase.h"

#include <memory>

class NormalDayEnter : public WeatherSubTypeBase
{
public:
    void drawWeather() override {}
    void updateWeather() override;
    const char* getType() const override { return "NormalDayEnter"; }
};

class NormalDayExecute : public WeatherSubTypeBase
{
public:
    void drawWeather() override {}
    void updateWeather() override;
    const char* getType() const override { return "NormalDayExecute"; }
};

class NormalDayLeave : public WeatherSubTypeBase
{
public:
    void drawWeather() override {}
    void updateWeather() override;
    const char* getType() const override { return "NormalDayLeave"; }
};

/// A plain day, over after three ticks.
class NormalDay : public WeatherBase
{
public:
    static const char* weatherType() { return "NormalDay"; }
    static WeatherBase* createWeather();

    void setOption(const char* option) override;
    bool initWeather() override;
    // Does nothing, so a reset leaves m_phase and m_option as they are.
    void resetWeather() override {}
    void drawWeather() override;
    void updateWeather() override;
    const char* getType() const override { return weatherType(); }
    const char* getSubType() const override;
    void onStateEnter() override;
    void onStateExecute() override;
    void onStateLeave() override;

private:
    // The other two phases are no friends and can't reach m_phase.
    friend class NormalDayLeave;

    // Replacing it deletes the old phase, which must not use its own members after that.
    std::unique_ptr<WeatherSubTypeBase> m_phase;
    std::string m_option;
};
