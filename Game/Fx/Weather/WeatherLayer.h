#pragma once

#include "Engine/Scene/Layer.h"

#include <deque>
#include <memory>
#include <string>

class WeatherBase;

/// Plays one weather at a time over the farm, and then the next of its queue:
///     Zentik::CSingleton<WeatherLayer>::instance()->addWeatherNode("RainyDayV2", "");
class WeatherLayer : public engine::Layer
{
public:
    struct WeatherNode
    {
        std::string type;
        std::string option;
    };

    WeatherLayer();
    ~WeatherLayer() override;
    bool init() override;

    /// Comes before the queue, once the present weather has faded; with force, that one goes at once and silently.
    void changeWeather(const char* type, const char* option, bool force);
    void addWeatherNode(const char* type, const char* option);
    void clearWeatherNode();
    void resetWeather();

    /// The present weather and its phase; empty for none.
    std::string getType() const;
    std::string getSubType() const;
    const std::string& getLastType() const { return m_lastType; }
    const std::string& getNextType() const { return m_nextType; }
    WeatherBase* getCurrentWeather() const;

    void updateWeather(float);
    void refresh() override;
    void onExit() override;

private:
    std::unique_ptr<WeatherBase> m_weather;
    std::string m_lastType;
    std::string m_nextType;
    std::string m_nextOption;
    std::deque<WeatherNode> m_queue;
};
