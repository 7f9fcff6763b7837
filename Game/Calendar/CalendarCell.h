#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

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
class CalendarCell : public engine::Node,
                     public engine::has_slots,
                     public engine::TouchDelegate,
                     public QMAlertWindowDelegate
{
public:
    static CalendarCell* create(float size);

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    void setDate(int year, int month, int day);
    /// Clear it before the panel goes.
    void setCalendarDelegate(CalendarLayer* panel);
    DailyGiftStatus getStatus() const { return m_status; }
    int getDay() const { return m_day; }

    void takeReward();
    /// Signs a missed day.
    void retrieveRewardByRc(bool pay);
    void showTips();
    void changeStatus(DailyGiftStatus status);
    void requestTakeReward();
    void requestRetriveByRC();

protected:
    void loadConfig();
    void internetImageReady(const char* path, const char* name, const char* group);

private:
    DailyGiftStatus m_status = DailyGiftStatusLocked;
    int m_day = 0;
};
