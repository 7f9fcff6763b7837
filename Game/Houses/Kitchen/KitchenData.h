#pragma once

#include <cstdint>
#include <map>

/// The player's kitchen power and utensils.
class KitchenData
{
public:
    virtual ~KitchenData() = default;

    int getPower() const { return m_power; }
    /// Never below 0. Tells the game and the scripts when asked.
    void setPower(int power, bool notify);
    void addPower(int delta) { setPower(m_power + delta, true); }

    /// Server time from which the next step of power counts.
    int64_t getLastRecoverTime() const { return m_lastRecoverTime; }
    void setLastRecoverTime(int64_t time, bool addOffset)
    {
        m_lastRecoverTime = time + (addOffset ? m_recoverTimeOffset : 0);
    }

    void addUtensil(int itemId, int count) { m_utensils[itemId] += count; }
    /// How many the player owns.
    int getUtensil(int itemId) const;
    bool hasUtensil(int itemId, int count) const;

    void clear();

private:
    int m_power = 0;
    int64_t m_lastRecoverTime = 0;
    std::map<int, int> m_utensils;
    int m_recoverTimeOffset = 30; ///< seconds
};
