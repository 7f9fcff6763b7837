/*
 * Maps names to creating functions in one table, which serves both the lookup and the list of
 * names, so a new kind needs its include and one more row.
 */
#include "Game/UI/Fx/Weather/CloudyDay.h"
#include "Game/UI/Fx/Weather/FireworkDayV2.h"
#include "Game/UI/Fx/Weather/NormalDay.h"
#include "Game/UI/Fx/Weather/RainbowDay.h"
#include "Game/UI/Fx/Weather/RainyDayV2.h"

namespace
{
template <class Weather> std::unique_ptr<WeatherBase> make()
{
    return std::make_unique<Weather>();
}

// The rows stand in alphabetical order because getWeatherList() returns them as they come. make()
// gives all creators the same signature, so a plain function pointer can hold them.
constexpr struct
{
    const char* name;
    std::unique_ptr<WeatherBase> (*create)();
} kinds[] = {{"CloudyDay", make<CloudyDay>},
             {"FireworkDayV2", make<FireworkDayV2>},
             {"NormalDay", make<NormalDay>},
             {"RainbowDay", make<RainbowDay>},
             {"RainyDayV2", make<RainyDayV2>}};
}

std::unique_ptr<WeatherBase> createWeather(const std::string& name)
{
    for (const auto& kind : kinds)
        if (kind.name == name)
            return kind.create();
    return nullptr;
}

std::vector<std::string> getWeatherList()
{
    std::vector<std::string> names;
    for (const auto& kind : kinds)
        names.emplace_back(kind.name);
    return names;
}
