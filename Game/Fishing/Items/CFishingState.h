/*
 * Shares the state of a cast through plain getters and setters that check nothing and leave the
 * other members as they are. Whoever sets a value has to keep the whole consistent: a new record,
 * for instance, does not raise a level-up flag by itself. Between casts clearState() puts the
 * outcome back to its starting values.
 */
#pragma once

#include "Engine/Base/Object.h"

#include <string>

class CFish;
class CFishFloat;
class CFishNet;
class CFishhook;
class CFishingRod;

/// Gear, fish and outcome of the current cast.
class CFishingState : public engine::Object
{
public:
    // Defined in the source file, where the gear types that are only declared above are complete.
    CFishingState();
    ~CFishingState() override;

    // Any of them may be null

    virtual CFishingRod* getFishingRod() const;
    virtual void setFishingRod(CFishingRod* value);
    virtual CFishhook* getFishhook() const;
    virtual void setFishhook(CFishhook* value);
    virtual CFishNet* getFishNet() const;
    // Leaves rod and hook in place, so both kinds of gear can be set at once.
    virtual void setFishNet(CFishNet* value);
    virtual CFishFloat* getFishFloat() const;
    virtual void setFishFloat(CFishFloat* value);
    virtual CFish* getFish() const;
    virtual void setFish(CFish* value);

    // The outcome

    virtual bool getIsSuccess() const { return m_isSuccess; }
    virtual void setIsSuccess(bool value) { m_isSuccess = value; }
    /// The catch is among what the player has.
    bool isCounted() const { return m_isCounted; }
    // Goes one way only: nothing but clearState() takes it back.
    void setCounted() { m_isCounted = true; }
    virtual bool getIsRunAway() const { return m_isRunAway; }
    virtual void setIsRunAway(bool value) { m_isRunAway = value; }
    virtual bool getHasSpecialReward() const { return m_hasSpecialReward; }
    virtual void setHasSpecialReward(bool value) { m_hasSpecialReward = value; }
    virtual bool getIsNewRecordOfTap() const { return m_isNewRecordOfTap; }
    virtual void setIsNewRecordOfTap(bool value) { m_isNewRecordOfTap = value; }
    virtual bool getIsNewRecordOfWeight() const { return m_isNewRecordOfWeight; }
    virtual void setIsNewRecordOfWeight(bool value) { m_isNewRecordOfWeight = value; }
    virtual bool getIsTapLevelup() const { return m_isTapLevelup; }
    virtual void setIsTapLevelup(bool value) { m_isTapLevelup = value; }
    virtual bool getIsWeightLevelup() const { return m_isWeightLevelup; }
    virtual void setIsWeightLevelup(bool value) { m_isWeightLevelup = value; }
    virtual bool getIsCaughtCountLevelup() const { return m_isCaughtCountLevelup; }
    virtual void setIsCaughtCountLevelup(bool value) { m_isCaughtCountLevelup = value; }

    /// Ties the start of a cast to its catch.
    virtual const std::string& getFishActivityId() const { return m_activityId; }
    void generateActivityId();
    /// Forgets fish and outcome, keeps the gear.
    void clearState();

private:
    // Rod, hook, net and float outlive the cast; only their setters change them.
    engine::Ref<CFishingRod> m_fishingRod;
    engine::Ref<CFishhook> m_fishhook;
    engine::Ref<CFishNet> m_fishNet;
    engine::Ref<CFishFloat> m_fishFloat;
    // Unlike the gear, the fish goes with the cast: clearState() lets go of it.
    engine::Ref<CFish> m_fish;
    // Each flag from here to m_isCaughtCountLevelup must also be reset in clearState(), or it
    // would carry over into the next cast.
    bool m_isSuccess = false;
    bool m_isCounted = false;
    bool m_isRunAway = false;
    bool m_hasSpecialReward = false;
    bool m_isNewRecordOfTap = false;
    bool m_isNewRecordOfWeight = false;
    bool m_isTapLevelup = false;
    bool m_isWeightLevelup = false;
    bool m_isCaughtCountLevelup = false;
    // Empty until generateActivityId() has run, and again after clearState().
    std::string m_activityId;
};
