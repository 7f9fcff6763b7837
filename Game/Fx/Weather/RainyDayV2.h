#pragma once

#include "Engine/Scene/Node.h"
#include "Game/Fx/Weather/DarkeningOverlay.h"
#include "Game/Fx/Weather/WeatherBase.h"

#include <memory>

namespace engine
{
class Sprite;
}

/// Darkens the sky before the rain.
class RainyDayV2Enter : public WeatherSubTypeBase
{
public:
    void drawWeather() override {}
    void updateWeather() override;
    const char* getType() const override { return "RainyDayV2Enter"; }
};

class RainyDayV2Execute : public WeatherSubTypeBase
{
public:
    void drawWeather() override;
    void updateWeather() override;
    const char* getType() const override { return "RainyDayV2Execute"; }
};

/// Brightens the sky after it.
class RainyDayV2Leave : public WeatherSubTypeBase
{
public:
    void drawWeather() override {}
    void updateWeather() override;
    const char* getType() const override { return "RainyDayV2Leave"; }
};

/// Rain that falls and splashes in six waves under a dark sky. With the option "instant_cloud" the sky is dark at once,
/// with "no_cloud" it never is.
class RainyDayV2 : public WeatherBase, public engine::Node
{
public:
    /// Falls along a line that all drops share, and splashes where it lands.
    struct RainDrop
    {
        RainDrop();
        void update();
        void draw();

        bool active = true;
        float startX = 0;
        float startY = 0;
        float startProgress = 0;
        float x = 0;
        float y = 0;
        float progress = 0; ///< 0 to 1 along the fall
        int frame = 0;      ///< 0 is the falling streak, 1 to 5 the splash
        int delay = 0;      ///< ticks spent on a frame of the splash

        // Only one rain falls at a time.

        static inline float dx = 0;
        static inline float dy = 0;
        static inline engine::Sprite* rainSprites[6] = {};
        static constexpr float scalarSpeed = 0.05f; ///< progress in a tick
        static constexpr int delayNum = 2;          ///< ticks for each frame of the splash
        static inline int maxRainDrop = 0;
        static inline int dropNum = 0;
        static inline int dropIndex = 0; ///< drops that have ended in this wave
    };

    static const char* weatherType() { return "RainyDayV2"; }
    static WeatherBase* createWeather();
    RainyDayV2();
    ~RainyDayV2() override;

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

    void updateRain();
    void drawRain();

private:
    friend class RainyDayV2Enter;
    friend class RainyDayV2Execute;
    friend class RainyDayV2Leave;

    std::unique_ptr<WeatherSubTypeBase> m_phase;
    std::string m_option;
    DarkeningOverlay m_overlay;
    std::vector<RainDrop> m_drops;
};
