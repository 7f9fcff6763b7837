#pragma once

#include "Engine/Base/Object.h"
#include "Game/UI/Fx/Weather/WeatherBase.h"

namespace engine
{
class ClippingNode;
class Sprite;
}

/// A rainbow that is uncovered from its left end, twinkles and fades away.
class RainbowDay : public WeatherBase
{
public:
    RainbowDay();
    ~RainbowDay() override;

    void resetWeather() override;
    void drawWeather() override;

protected:
    void enter() override;
    void leave() override;
    void tick() override { updateRainbow(); }
    bool tickExecute() override { return m_isFinished; }

private:
    void updateRainbow();
    void uncover();
    void fade();
    void setProgress(float progress);
    void addTwinkle(float x, float y);

    engine::Ref<engine::ClippingNode> m_window; ///< shows what is uncovered of the rainbow
    engine::Ref<engine::Sprite> m_rainbow;
    engine::Ref<engine::Sprite> m_twinkle; ///< one of those on the rainbow, which all play alike
    float m_progress = 0;
    bool m_isFading = false;
    bool m_isBetweenSteps = false;
    bool m_isFinished = false;
};
