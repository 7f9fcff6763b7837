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
    WeatherLayer();
    ~WeatherLayer() override;
    bool init() override;

    // Null texts count as empty.

    /// Comes before the queue, once the present weather has faded; with force, that one goes at once and silently.
    void changeWeather(const char* type, const char* option, bool force);
    void addWeatherNode(const char* type, const char* option);
    /// Also restarts the timer.
    void clearWeatherNode();
    void resetWeather();

    /// The present weather and its phase; empty for none.
    std::string getType() const;
    std::string getSubType() const;
    /// The one that started last.
    const std::string& getLastType() const { return m_lastType; }
    const std::string& getNextType() const { return m_next.type; }
    WeatherBase* getCurrentWeather() const { return m_weather.get(); }

    void updateWeather(float);
    void refresh() override;
    void onExit() override;

private:
    struct WeatherNode
    {
        std::string type;
        std::string option;
    };

    static WeatherNode nodeOf(const char* type, const char* option);
    void endWeather();
    void startNextWeather();

    std::unique_ptr<WeatherBase> m_weather;
    std::string m_lastType;
    WeatherNode m_next; ///< without a type the next one comes from the queue
    std::deque<WeatherNode> m_queue;
};
