#pragma once

#include "Engine/Base/Signal.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <vector>

namespace engine
{
class NineSliceSprite;
class ScrollView;
class Sprite;
}
class CalendarCell;
class CalendarSignInLayer;

/// Calendar tab of the sign-in window, with the month's rewards.
class CalendarLayer : public CBaseLayer, public engine::has_slots, public QMAlertWindowDelegate
{
public:
    CalendarLayer();
    ~CalendarLayer() override;

    /// Takes the node over. False without room for the days.
    bool initWithNode(engine::Node* node);
    void onEnter() override;
    void onExit() override;
    /// The day can change while the panel shows.
    void refresh() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    /// The hosting window. It clears this before it goes.
    void setDelegate(CalendarSignInLayer* window) { m_delegate = window; }
    CalendarSignInLayer* getDelegate() const { return m_delegate; }
    int getToday() const { return m_today; }
    /// Today is signed.
    static bool isTodayGot();
    CalendarCell* getCell(int day);
    /// How many of the month's days aren't signed.
    int getMissedCount();

    /// A day was taken, or began.
    void onStatusChange(CalendarCell* cell);
    void refreshBtnOk();
    void updateCumulativeProgress();
    /// False when the player has too little, and then an alert says so.
    bool deductMoney(int price, engine::Node* node);

    /// The month ends: the big reward is taken, or offered for the days that are missing.
    void checkBigReward();
    void takeBigReward();
    void internetImageReady(const char* path, const char* name, const char* group) override;

private:
    engine::Node* find(int tag) const;
    engine::Node* find(int tag, int childTag) const;
    void show(int tag, bool visible);
    int getMonthDayCount() const;
    bool isMonthComplete();

    void initMenu();
    void loadCells();
    void scrollToToday(float pitch, int firstColumn, int rows);
    static int getWeekRowNum(int day, int firstColumn);
    void getDealineTime();
    void takeTodayReward(engine::Object* sender);

    // What the finger came down on. True when that was it.

    bool touchInfo(engine::Touch* touch);
    bool touchDay(engine::Touch* touch);
    bool touchPhase(engine::Touch* touch);
    void touchProgress(engine::Touch* touch);
    void touchTabs(engine::Touch* touch);
    void showItemTip(int itemId, engine::Touch* touch);

    // Rewards for many signed days

    void initCumulativeRewards();
    void updatePhases();
    float getProgressWidth(int days) const;
    engine::Node* getPhase(int index) const;

    void initBigReward();
    void showBigReward(const std::string& path);
    void flyBigReward();
    void onBigRewardArrived();
    void buyMissedDays(engine::Object* sender);

    void initLastMonthReward();
    void writeOffer(int line, const char* key, const std::string& value);
    void showLastMonthPicture(const std::string& path);
    void showLastMonth(bool shown);
    void updateLastMonthCountDown();
    void pressLastMonthReward(engine::Object* sender);
    void buyLastMonthReward();
    void closeLastMonthOffer();

    CalendarSignInLayer* m_delegate = nullptr;
    engine::Ref<engine::Node> m_root;
    engine::Weak<engine::ScrollView> m_days;
    int m_year = 0;
    int m_month = 0;
    int m_today = 0;
    bool m_isMonthSettled = false; ///< its end has been dealt with

    engine::Weak<engine::NineSliceSprite> m_progress;
    float m_fullProgress = 0;

    engine::Weak<engine::Sprite> m_bigReward;
    int m_bigRewardCurrency = 0; ///< that is on its way to the HUD

    engine::Weak<engine::Sprite> m_lastMonthPicture;
    bool m_isLastMonthShown = false;
    bool m_isLastMonthOffered = false;
};
