#pragma once

#include "Engine/Base/Object.h"

namespace engine
{
class ColorLayer;
}

/// A black veil over the window that darkens the sky.
class DarkeningOverlay
{
public:
    DarkeningOverlay();
    ~DarkeningOverlay();

    /// 0 to 255.
    void setAlpha(int alpha);
    /// What a tick adds or takes away.
    void setStep(int step) { m_step = step; }

    // One tick. True once the sky is as dark, or as bright, as it gets.
    bool darken();
    bool brighten();
    void draw();

    static constexpr int darkest = 128;

private:
    engine::Ref<engine::ColorLayer> m_veil;
    int m_alpha = 0;
    int m_step = 2;
};
