#pragma once

#include <string>
#include <vector>

/// Whether a decoration can be cleaned or collected now.
enum DecorationState : int
{
    DecorationStateCanClean = 0,       ///< on the own farm: nobody cleaned it yesterday
    DecorationStateCanCollectable = 1, ///< at a neighbour's: cleaned today
    DecorationStateHaveCollectabled = 2,
    DecorationStateCannotClean = 3,
    DecorationStateInvalid = 4 ///< no data, or under construction
};

/// Who cleaned a decoration, and whether it can be collected.
class CollectableDecorationData
{
public:
    virtual ~CollectableDecorationData() = default;

    virtual bool getCanCollected() const { return m_canCollected; }
    virtual void setCanCollected(bool can) { m_canCollected = can; }
    virtual bool getCleanable() const { return m_cleanable; }
    virtual void setCleanable(bool cleanable) { m_cleanable = cleanable; }
    /// How many collections have paid the special rewards.
    virtual int getSpCollectTimes() const { return m_specialCollectTimes; }
    virtual void setSpCollectTimes(int times) { m_specialCollectTimes = times; }
    virtual const std::string& getMd5Key() const { return m_md5Key; }
    virtual void setMd5Key(const std::string& key) { m_md5Key = key; }

    /// The first who cleaned it yesterday, or null.
    const char* getCleanPlayerSnsid() const;
    /// Depends on whose farm it is.
    int getDecorationState();

    std::vector<std::string> todayCleaners; ///< player ids
    std::vector<std::string> yesterdayCleaners;

private:
    bool m_canCollected = false;
    bool m_cleanable = false;
    int m_specialCollectTimes = 0;
    std::string m_md5Key;
    int m_state = DecorationStateCanClean; ///< the last one worked out
};
