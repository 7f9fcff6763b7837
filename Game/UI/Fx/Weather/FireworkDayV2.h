#pragma once

#include "Game/UI/Fx/Weather/WeatherBase.h"

class EmitterBase;

/// Eight fireworks that go off one after another.
class FireworkDayV2 : public WeatherBase
{
public:
    FireworkDayV2();
    ~FireworkDayV2() override;

    void resetWeather() override;
    void drawWeather() override;

protected:
    void enter() override;
    void leave() override;
    void tick() override;
    bool tickExecute() override;

private:
    std::vector<std::unique_ptr<EmitterBase>> m_fireworks; ///< until the weather leaves
    size_t m_started = 0;                                  ///< of them
    int m_ticks = 0;
};
