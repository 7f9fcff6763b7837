#pragma once

#include "Engine/Base/Geometry.h"
#include "Game/UI/Fx/Weather/DarkeningOverlay.h"
#include "Game/UI/Fx/Weather/WeatherBase.h"

#include <array>

namespace engine
{
class Sprite;
}
class RainyDayV2;

/// Two clouds that drift by under a darkened sky. The option may ask for more: "with_thunder,with_rain".
class CloudyDay : public WeatherBase
{
public:
    CloudyDay();
    ~CloudyDay() override;

    bool initWeather() override;
    void resetWeather() override { m_overlay.setAlpha(0); }
    void drawWeather() override;

protected:
    void enter() override;
    void tick() override;
    bool tickEnter() override { return m_overlay.darken(); }
    bool tickExecute() override { return m_isFinished; }
    bool tickLeave() override { return m_overlay.brighten(); }

private:
    /// How far a series of bolts has come, which plays once.
    struct LightningAnimation
    {
        size_t frame = 0;
        int tick = 0;
    };

    void moveClouds();
    void setCloudOpacity(int opacity);
    void updateLightnings();
    void drawLightnings();
    void adjustLightningPos(int cloud, int bolt);

    DarkeningOverlay m_overlay;
    std::unique_ptr<RainyDayV2> m_rain; ///< null unless asked for
    std::array<engine::Ref<engine::Sprite>, 2> m_clouds;
    std::array<engine::Ref<engine::Sprite>, 2> m_bolts;
    std::vector<LightningAnimation> m_lightnings; ///< that have begun
    float m_startX = 0;
    bool m_hasThunder = false;
    bool m_isRaining = false;
    bool m_isFinished = false; ///< the clouds have left
};
