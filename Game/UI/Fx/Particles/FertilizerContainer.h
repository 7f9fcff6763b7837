#pragma once

#include "Game/UI/Fx/Particles/EmitterContainer.h"

/// Shows fertilizer drops over a plot for two seconds.
class FertilizerContainer : public EmitterContainer
{
public:
    explicit FertilizerContainer(int kind) : EmitterContainer("FertilizerEmitter"), m_kind(kind) {}

    void onAnimationEnter() override;

protected:
    void prepare(EmitterBase& emitter) const override;

private:
    void remove(float) { removeFromParent(); }

    int m_kind; ///< 0 or 1
};
