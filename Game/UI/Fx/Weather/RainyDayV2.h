#pragma once

#include "Engine/Base/Geometry.h"
#include "Framework/Graphics/SpriteTexture.h"
#include "Game/UI/Fx/Weather/DarkeningOverlay.h"
#include "Game/UI/Fx/Weather/WeatherBase.h"

#include <array>

/// Rain that falls and splashes in six waves under a dark sky. With the option "instant_cloud" the sky is dark at once,
/// with "no_cloud" it never is.
class RainyDayV2 : public WeatherBase
{
public:
    RainyDayV2() : WeatherBase("RainyDayV2") {}

    bool initWeather() override;
    void resetWeather() override;
    void drawWeather() override;

protected:
    void enter() override;
    void execute() override;
    void leave() override;
    bool tickEnter() override;
    bool tickExecute() override;
    bool tickLeave() override;

private:
    /// Falls along a line that all drops share, and splashes where it lands.
    struct RainDrop
    {
        engine::Point start;
        float startProgress; ///< 0 to 1 along the fall
        float progress;
        int frame = 0; ///< 0 is the falling streak, 1 to 5 the splash; 6 is the end
        int delay = 0; ///< ticks spent on a frame of the splash
    };
    static constexpr int frameCount = 6;

    RainDrop makeDrop() const;
    void updateRain();
    void drawRain();

    DarkeningOverlay m_overlay;
    std::array<SpriteTexture, frameCount> m_pictures;
    std::vector<RainDrop> m_drops;
    engine::Point m_fall;
    int m_wavesDone = 0;
    bool m_isFalling = false; ///< as long as the rain plays
};
