#pragma once

#include "Engine/Base/Geometry.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

namespace engine
{
class CallFunction;
class MenuItem;
}
class BonusData;
class CalendarSignInLayer;

/// Daily-bonus tab with the five days of the current block.
class DailyBonusLayer : public CBaseLayer, public QMAlertWindowDelegate
{
public:
    DailyBonusLayer();

    /// Takes the node over. False without a streak or its rewards.
    bool initWithNode(engine::Node* node);
    void onEnter() override;
    void onExit() override;
    void close() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch*, engine::Event*) override {}
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    void setDelegate(CalendarSignInLayer* window) { m_delegate = window; }
    CalendarSignInLayer* getDelegate() const { return m_delegate; }
    /// The host handles it. It stays hidden: a tap on today's cell presses it.
    engine::MenuItem* getBtnOK() const;

    void refreshDay(int index);
    void refreshLayer();
    /// Asks whether to restore a broken streak, or else claims at once.
    void onShow();
    /// True when the player was asked.
    bool tryToRenew();
    /// The callback runs when the reward has flown.
    void getTodayReward(engine::CallFunction* callback);
    void onTodayClaimed();
    void show();
    void hide();
    void afterHide();
    /// The picture of a reward, and the place on the HUD that it flies to, if there is one.
    std::string getIconNameByType(const std::string& type, engine::Point& position);

protected:
    void menuCallback(engine::Object* sender);
    void onRemoveMaskLayer(engine::Object*);

private:
    engine::Node* find(int tag) const;
    void captionButton();
    void writeStreaks();
    void writeStreak(int tag, const char* key, int days);
    void showIcon(engine::Node* holder, int index, const BonusData& reward, bool isSpecial);
    void flyReward(const BonusData& reward, engine::CallFunction* callback);
    void renew();

    CalendarSignInLayer* m_delegate = nullptr;
    engine::Point m_home; ///< where the layout has the content
};

/// Whether the bonus of a shown day has been taken. Days count from 0, today from 1.
bool isGotBonus(int index, int today);
