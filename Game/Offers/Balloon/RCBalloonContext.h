/*
 * Keeps one balloon's times, languages and reward. The setters just store; the reward's kind and
 * flying text come from parseRewardType(), which has to follow setRewardTypeStr(). A new or reset
 * context has no kind and both times at 0, so no balloon shows until it is filled.
 */
#pragma once

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"

#include <cstdint>

enum RCBalloonRewardType : int
{
    // The five fixed kinds must stay below RCBalloonRewardItem and in this order: the reward layer
    // compares with it and uses them as indexes into its names.
    RCBalloonRewardRC = 0,
    RCBalloonRewardCoins = 1,
    RCBalloonRewardOP = 2,
    RCBalloonRewardPower = 3,
    RCBalloonRewardGas = 4,
    RCBalloonRewardItem = 5,
    // Also means that the reward isn't known yet; the reward layer waits while it lasts.
    RCBalloonRewardNone = 6
};

/// When a balloon brings a present, and what.
class RCBalloonContext : public engine::Object
{
public:
    // reset() creates the language array, which languageAllowed() uses without a null check.
    RCBalloonContext() { reset(); }

    virtual int64_t getStartTime() const { return m_startTime; }
    virtual void setStartTime(int64_t value) { m_startTime = value; }
    virtual int64_t getEndTime() const { return m_endTime; }
    virtual void setEndTime(int64_t value) { m_endTime = value; }
    virtual bool getHasGotReward() const { return m_hasGotReward; }
    virtual void setHasGotReward(bool value) { m_hasGotReward = value; }
    virtual int getRewardNum() const { return m_rewardNum; }
    virtual void setRewardNum(int value) { m_rewardNum = value; }
    virtual int getRewardId() const { return m_rewardId; }
    virtual void setRewardId(int value) { m_rewardId = value; }
    virtual engine::String* getRewardTypeStr() const { return m_rewardTypeStr.get(); }
    virtual void setRewardTypeStr(engine::String* text) { m_rewardTypeStr = text; }
    virtual engine::String* getActivityId() const { return m_activityId.get(); }
    virtual void setActivityId(engine::String* text) { m_activityId = text; }
    virtual engine::String* getRCBalloonDescStr() const { return m_description.get(); }
    virtual void setRCBalloonDescStr(engine::String* text) { m_description = text; }

    void reset();
    void parseRewardType();
    bool checkNeedShowRCBalloon();
    bool languageAllowed();
    RCBalloonRewardType getRewardType() const { return m_rewardType; }
    engine::String* getStrForFlySprite() const { return m_flyText.get(); }
    engine::Array* getLanArray() const { return m_languages.get(); }

private:
    int64_t m_startTime = 0;
    int64_t m_endTime = 0;
    bool m_hasGotReward = false;
    int m_rewardNum = 0;
    int m_rewardId = 0;
    engine::Ref<engine::String> m_rewardTypeStr;
    engine::Ref<engine::String> m_activityId;
    engine::Ref<engine::String> m_description;
    // For a fixed kind the name of its flight picture, for an item its number as text.
    engine::Ref<engine::String> m_flyText;
    engine::Ref<engine::Array> m_languages;
    RCBalloonRewardType m_rewardType = RCBalloonRewardNone;
};
