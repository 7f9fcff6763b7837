/*
 * The weather holds its current phase in m_phase, and the phase finds its way back through
 * getOwner(). That pointer is a WeatherBase, so a phase has to cast it to FireworkDayV2 before it
 * can use the members of that class. The phases draw nothing themselves, as their drawWeather() is
 * empty.
 */
#pragma once

#include "Engine/Scene/Node.h"
#include "Game/Fx/Weather/WeatherBase.h"

#include <memory>

// Not a friend of FireworkDayV2, so it can use only the public members.
class FireworkDayV2Enter : public WeatherSubTypeBase
{
public:
    void drawWeather() override {}
    void updateWeather() override;
    const char* getType() const override { return "FireworkDayV2Enter"; }
};

/// Waits until all have burnt out.
class FireworkDayV2Execute : public WeatherSubTypeBase
{
public:
    void drawWeather() override {}
    void updateWeather() override;
    const char* getType() const override { return "FireworkDayV2Execute"; }
};

class FireworkDayV2Leave : public WeatherSubTypeBase
{
public:
    void drawWeather() override {}
    void updateWeather() override;
    const char* getType() const override { return "FireworkDayV2Leave"; }
};

/// Eight fireworks that go off one after another.
class FireworkDayV2 : public WeatherBase, public engine::Node
{
public:
    // Static, so the name can be had without an object.
    static const char* weatherType() { return "FireworkDayV2"; }
    static WeatherBase* createWeather();
    FireworkDayV2();
    ~FireworkDayV2() override;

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

private:
    friend class FireworkDayV2Execute;
    friend class FireworkDayV2Leave;

    // Replacing this deletes the old phase. A phase that does so from its own updateWeather() must
    // not touch its members afterwards.
    std::unique_ptr<WeatherSubTypeBase> m_phase;
    std::string m_option;
};
