/*
 * Holds the settings of one tree offer as plain values, each with a getter and a setter. Nothing
 * is checked or derived here, so the setters can be called in whatever order suits the code that
 * fills them. Until that has happened the numbers are zero and the map is empty, which describes a
 * tree that yields nothing.
 */
#pragma once

#include <cstdint>
#include <map>

/// The offer of a tree that yields premium currency.
class RcTreeSetting
{
public:
    virtual ~RcTreeSetting() = default;

    virtual int getCollectTimes() const { return m_collectTimes; }
    virtual void setCollectTimes(int value) { m_collectTimes = value; }
    /// Seconds.
    virtual int getCollectInterval() const { return m_collectInterval; }
    virtual void setCollectInterval(int value) { m_collectInterval = value; }
    virtual int getCollectRCEveryTime() const { return m_collectRCEveryTime; }
    virtual void setCollectRCEveryTime(int value) { m_collectRCEveryTime = value; }
    virtual int64_t getStartTime() const { return m_startTime; }
    virtual void setStartTime(int64_t value) { m_startTime = value; }
    /// Seconds.
    virtual int getDuration() const { return m_duration; }
    virtual void setDuration(int value) { m_duration = value; }
    virtual int getLevelNeeded() const { return m_levelNeeded; }
    virtual void setLevelNeeded(int value) { m_levelNeeded = value; }
    /// The tree.
    virtual int getProductId() const { return m_productId; }
    virtual void setProductId(int value) { m_productId = value; }
    /// The pack that sells it.
    virtual int getStoreIAP() const { return m_storeIAP; }
    virtual void setStoreIAP(int value) { m_storeIAP = value; }
    virtual int getOriginRcNum() const { return m_originRcNum; }
    virtual void setOriginRcNum(int value) { m_originRcNum = value; }
    /// Comes with the tree.
    virtual int getRCReward() const { return m_rCReward; }
    virtual void setRCReward(int value) { m_rCReward = value; }
    /// More times to collect, by the pack that sells them.
    virtual const std::map<int, int>& getRenew() const { return m_renew; }
    // Replaces the whole map and does not merge into it. A reference taken from getRenew() then
    // shows the new entries, but iterators into the old ones must not be used any more.
    virtual void setRenew(const std::map<int, int>& value) { m_renew = value; }

    bool isDateValid() const { return true; }

private:
    int m_collectTimes = 0;
    int m_collectInterval = 0;
    int m_collectRCEveryTime = 0;
    int64_t m_startTime = 0;
    int m_duration = 0;
    int m_levelNeeded = 0;
    int m_productId = 0;
    int m_storeIAP = 0;
    int m_originRcNum = 0;
    int m_rCReward = 0;
    // Pack id to extra times: an entry {501, 3} means that pack 501 sells three more collections.
    std::map<int, int> m_renew;
};
