#pragma once

#include <memory>
#include <string>
#include <vector>

/// One kind of weather. It enters, plays and leaves, and then it is over.
class WeatherBase
{
public:
    explicit WeatherBase(const char* type) : m_type(type) {}
    virtual ~WeatherBase() = default;
    WeatherBase(const WeatherBase&) = delete;
    WeatherBase& operator=(const WeatherBase&) = delete;

    /// Words that each kind defines for itself, such as "with_rain".
    void setOption(const std::string& option) { m_option = option; }
    /// False when it can't be played.
    virtual bool initWeather() { return true; }
    virtual void resetWeather() {}
    /// In points of the window.
    virtual void drawWeather() {}
    /// 30 times a second.
    void updateWeather();

    const char* getType() const { return m_type; }
    /// The type with its phase, such as "CloudyDayExecute"; empty before the start and at the end.
    std::string getSubType() const;

    // Begin a phase, unless it is the present one.

    void onStateEnter();
    void onStateExecute();
    void onStateLeave();

protected:
    const std::string& getOption() const { return m_option; }

    virtual void enter() {}
    virtual void execute() {}
    virtual void leave() {}

    /// In every phase.
    virtual void tick() {}
    // One tick of a phase, after tick(). True ends it.
    virtual bool tickEnter() { return true; }
    virtual bool tickExecute() { return true; }
    virtual bool tickLeave() { return true; }

private:
    /// False when that is the present one.
    bool begin(const char* phase);

    const char* m_type;
    const char* m_phase = nullptr;
    std::string m_option;
};

/// Null for an unknown name.
std::unique_ptr<WeatherBase> createWeather(const std::string& name);
/// In alphabetical order.
std::vector<std::string> getWeatherList();

/// The one sound that the weather has.
void playWeatherSound(const char* name, bool loop);
void stopWeatherSound();
