#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Progress/Awards/CAchievementContext.h"

class RewardsData;
struct QMEvent;

/// Counts game events towards the achievements and pays their rewards.
class CAchievementController : public engine::has_slots
{
public:
    CAchievementController();
    ~CAchievementController() override;

    /// A reward waits, and the achievement house shows its "statue": a bubble, and it pulses.
    virtual bool getStatueFlag() const { return m_statueFlag; }
    virtual void setStatueFlag(bool on) { m_statueFlag = on; }
    virtual bool getShowHudHintAfterLoading() const { return m_showHudHintAfterLoading; }
    virtual void setShowHudHintAfterLoading(bool show) { m_showHudHintAfterLoading = show; }

    CAchievementContext* getAchievementContext() { return &m_context; }

    void onAchievementUpdate(const QMEvent& event);
    void updateAchievement(CAchievementData* achievement, const QMEvent& event);
    /// A phase was reached.
    void achievementProgressed(int id, int phase);
    void achievementNotify(int id);
    /// Pays the reward of one phase. Null changes nothing.
    void getReward(int id, RewardsData* rewards);
    void setAchievementHouseStatueFlag();
    /// Seconds that the products collected next were on their way.
    void setTransferDuration(int seconds) { m_transferDuration = seconds; }

    /// Shows once where achievements live. True when it does so now.
    bool showAchievementGuideIfNeed();

private:
    CAchievementContext m_context;
    bool m_guideSettled = false;
    bool m_inUpdate = false;
    int m_transferDuration = 0;
    bool m_statueFlag = false;
    bool m_showHudHintAfterLoading = true;
};
