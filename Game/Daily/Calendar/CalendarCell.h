#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <string>

namespace engine
{
class CallFunction;
class Sprite;
}
class CalendarLayer;

/// Whether a calendar day is missed, taken, today or locked.
enum DailyGiftStatus : int
{
    DailyGiftStatusMissed = 0,
    DailyGiftStatusTaken = 1,
    DailyGiftStatusToday = 2,
    DailyGiftStatusLocked = 3,
    DailyGiftStatusResigning = 4 ///< while its picture flies
};

/// One day of the sign-in calendar, with its reward.
class CalendarCell : public engine::Node, public engine::has_slots, public QMAlertWindowDelegate
{
public:
    static CalendarCell* create(float size);

    void onEnter() override;
    void onExit() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    void setDate(int year, int month, int day);
    int getDay() const { return m_day; }
    void setCalendarDelegate(CalendarLayer* panel);
    DailyGiftStatus getStatus() const { return m_status; }

    /// Signs today.
    void takeReward();
    /// Asks whether a missed day is to be signed, too.
    void askToSign();
    /// Signs a missed day. Without a price the reward has been given already, and only flies.
    void retrieveRewardByRc(bool pay);
    void showTips();
    /// Looks anew whether the day is missed now, or today.
    void changeStatus(DailyGiftStatus status);

    // These give the reward and tell the server.

    void requestTakeReward();
    void requestRetriveByRC();

private:
    void loadConfig();
    void showPicture(const std::string& path);
    void addLock();
    void addTick(bool rises);
    void flyReward(engine::CallFunction* arrived);
    void onTodayArrived();
    void internetImageReady(const char* path, const char* name, const char* group);

    engine::Weak<CalendarLayer> m_panel;
    engine::Weak<engine::Sprite> m_picture; ///< of the reward; null while it is on its way
    DailyGiftStatus m_status = DailyGiftStatusLocked;
    int m_day = 0;
    int m_rewardId = 0;
};
