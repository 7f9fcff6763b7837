#pragma once

#include "Engine/Base/Object.h"

#include <cstdint>

namespace Zentik
{
/// Notes how long the player has not touched the screen.
class CPowerManager : public engine::Object
{
public:
    enum IdleLevel : int
    {
        Active,
        Idle,
        LongIdle
    };

    virtual void start();
    virtual void pause();
    virtual void resume();
    virtual void stop();
    virtual float getBrightness() = 0;
    virtual void setBrightness(float brightness) = 0;
    virtual bool isSupport() = 0;

    void onTimer(float);
    /// The player has touched the screen.
    void onAction();
    void recover() { m_idleLevel = Active; }
    int getIdleLevel() const { return m_idleLevel; }

private:
    float m_savedBrightness = 1; ///< at the start. Nothing dims the screen yet
    int64_t m_lastAction = 0;    ///< seconds of SteadyClock
    int m_idleLevel = Active;
};
}
