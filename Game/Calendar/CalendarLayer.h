#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

class CalendarCell;
class CalendarSignInLayer;

/// Calendar tab of the sign-in window, with the month's rewards.
class CalendarLayer : public CBaseLayer,
                      public engine::has_slots,
                      public engine::SelectorResolver,
                      public QMAlertWindowDelegate
{
public:
    CalendarLayer();
    ~CalendarLayer() override;

    /// Takes the node over.
    bool initWithNode(engine::Node* node);
    void onEnter() override;
    void onExit() override;
    /// The day can change while the panel shows.
    void refresh() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }

    /// The hosting window. It clears this before it goes.
    void setDelegate(CalendarSignInLayer* window) { m_delegate = window; }
    CalendarSignInLayer* getDelegate() const { return m_delegate; }
    int getToday() const { return m_today; }
    /// Today is signed.
    static bool isTodayGot();
    CalendarCell* getCell(int day);
    /// How many of the month's days aren't signed.
    int getMissedCount();

    void onStatusChange(CalendarCell* cell);
    void refreshBtnOk();
    void updateCumulativeProgress();
    /// False when the player has too little, and then an alert says so.
    bool deductMoney(int price, engine::Node* node);
    void addRewardToGiftBox(int itemId);

    void checkBigReward();
    void takeBigReward();
    void internetImageReady(const char* path, const char* name, const char* group) override;

protected:
    void loadCells();
    int getWeekRowNum(int day, int firstColumn);
    void getDealineTime();
    void takeTodayReward(engine::Object* sender);

    void initLastMonthReward();
    void showLastMonth(bool shown);
    void updateLastMonthCountDown();
    void buyLastMonthReward();
    void closeLastMonthOffer();

private:
    CalendarSignInLayer* m_delegate = nullptr;
    int m_today = 0;
};
