#pragma once

#include <string>
#include <vector>

class WeatherBase;
class WeatherLayer;

/// A state that its owner enters, runs and leaves.
template <class Owner> class State
{
public:
    virtual ~State() = default;

    virtual void setOwner(Owner* owner) { m_owner = owner; }
    virtual Owner* getOwner() const { return m_owner; }
    virtual void onStateEnter() {}
    virtual void onStateExecute() {}
    virtual void onStateLeave() {}

private:
    Owner* m_owner = nullptr; ///< lives longer than its states
};

/// One kind of weather. It goes through three phases, and is over once it has none.
class WeatherBase : public State<WeatherLayer>
{
public:
    virtual void setOption(const char*) {}
    /// False when it can't be played.
    virtual bool initWeather() = 0;
    virtual void resetWeather() = 0;
    virtual void drawWeather() = 0;
    /// 30 times a second.
    virtual void updateWeather() = 0;
    virtual const char* getType() const = 0;
    /// The phase's name, empty when there is none.
    virtual const char* getSubType() const = 0;
};

/// One phase of a weather, which owns it: entering, playing or leaving.
class WeatherSubTypeBase
{
public:
    virtual ~WeatherSubTypeBase() = default;

    virtual void setOwner(WeatherBase* owner) { m_owner = owner; }
    virtual WeatherBase* getOwner() const { return m_owner; }
    virtual void drawWeather() = 0;
    virtual void updateWeather() = 0;
    virtual const char* getType() const = 0;

private:
    WeatherBase* m_owner = nullptr;
};

/// The caller owns the weather. Null for an unknown name.
WeatherBase* createWeather(const char* name);
/// In alphabetical order; empty until a weather was made.
std::vector<std::string> getWeatherList();
