/*
 * Holds a gift code's answer: its limits, its name and its rewards. Rewards are gathered with
 * addReward, read through getRewardMap and paid by addUserReward.
 */
#pragma once

#include "Engine/Base/Object.h"

#include <map>
#include <string>

namespace engine
{
class String;
}

/// What the server answered to a gift code.
class GiftPackageContext
{
public:
    GiftPackageContext();
    // Defined in the source file, since engine::String is only declared here and releasing the key
    // needs the full type.
    virtual ~GiftPackageContext();

    virtual int getMaxExchangeTime() const { return m_maxExchangeTime; }
    virtual void setMaxExchangeTime(int count) { m_maxExchangeTime = count; }
    virtual int getDeadLine() const { return m_deadLine; }
    virtual void setDeadLine(int time) { m_deadLine = time; }
    virtual const std::string& getName() const { return m_name; }
    virtual void setName(const std::string& name) { m_name = name; }
    virtual engine::String* getResponseKey() const { return m_responseKey.get(); }
    virtual void setResponseKey(engine::String* key);

    // Empties the rewards alone; name, deadline, exchange limit and response key keep their
    // values.
    void clear() { m_rewards.clear(); }
    void addReward(const std::string& word, int amount);
    // Counts different words, not amounts.
    int getRewardTypeCount() const { return static_cast<int>(m_rewards.size()); }
    const std::map<std::string, int>& getRewardMap() const { return m_rewards; }
    void addUserReward();

private:
    int m_maxExchangeTime = 0;
    int m_deadLine = 0;
    std::string m_name;
    engine::Ref<engine::String> m_responseKey;
    std::map<std::string, int> m_rewards; ///< amount by word
};
