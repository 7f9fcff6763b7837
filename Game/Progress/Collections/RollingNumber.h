#pragma once

#include <algorithm>
#include <cstdlib>

/// A shown number that rolls to its new value over some ten frames.
class RollingNumber
{
public:
    explicit RollingNumber(int value = 0) : m_shown(value), m_target(value) {}

    int getShown() const { return m_shown; }
    bool isRolling() const { return m_shown != m_target; }
    void rollTo(int value)
    {
        constexpr int frames = 10;
        const int way = value - m_shown;
        m_target = value;
        m_step = (std::abs(way) + frames - 1) / frames * (way < 0 ? -1 : 1);
    }
    /// One frame on. It stops exactly at the target.
    void advance()
    {
        m_shown = m_step < 0 ? std::max(m_shown + m_step, m_target) : std::min(m_shown + m_step, m_target);
    }

private:
    int m_shown;
    int m_target;
    int m_step = 0;
};
