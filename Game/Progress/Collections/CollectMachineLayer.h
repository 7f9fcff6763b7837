#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Progress/Collections/RollingNumber.h"
#include "Game/Progress/Stories/UI/CountdownDigits.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

namespace engine
{
class Label;
class MenuItemSprite;
class Sprite;
}
class CollectMachineData;
class CollectReward;

/// Panel in which collected items are traded for rewards.
class CollectMachineLayer : public CBaseLayer, public engine::has_slots, public QMAlertWindowDelegate
{
public:
    /// Points at the reward, unless it is 0. Null for an unknown machine.
    static CollectMachineLayer* create(int machineId, int rewardId);

    CollectMachineLayer();
    ~CollectMachineLayer() override;
    using CBaseLayer::init;
    virtual bool init(int machineId, int rewardId);
    void onEnter() override;
    void onExit() override;
    void afterShow() override;
    void close() override;
    bool respondToBackBtn() override;
    void internetImageReady(const char* path, const char* name, const char* group) override;

protected:
    void initRewardSlot(int index);
    void updateCountDown(float = 0);
    void menuCallback(engine::Object* sender);

    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void tradeMenuClicked(engine::Object* button, bool big);
    void buyCollectReward(engine::Object* button);
    /// The reward is the player's: the panel shows that, and what was paid.
    void finishTrade(engine::Object* button, bool big, const std::string& paid);
    void updateStateAfterTrading(engine::Object* button);
    void flyReward(int index);
    void celebrateReward(int index);

private:
    // A load may replace the records while the panel is open, so they are looked up each time.
    CollectMachineData* getMachine() const;
    CollectReward* getReward(int index) const; ///< null for an empty slot
    int getCollectId() const;
    std::string getCollectPicture() const; ///< empty while it is being fetched

    engine::Node* getSlot(int index) const;
    engine::MenuItemSprite* getButton(int tag) const;
    void addTexts();
    void addCounters();
    void addCollectPicture(const char* path);
    void addCountDown();
    void showPicture(int index, const char* path);
    void showQuantity(int index);
    void showPrices(int index);
    void showPrice(engine::MenuItemSprite& button, int price, engine::Sprite* currency);
    engine::Sprite* addTradedMark(int index);
    void addLock();
    void openLock();
    void fadeInBigPrices();
    void showUpgrade();

    void onBuyItemClicked(engine::Object* button);
    void buyCollectItem(engine::Object* button);
    void rollNumbers();
    void updateNumbers(float);

    int m_machineId = 0;
    int m_rewardToShow = 0;
    engine::Weak<engine::Node> m_body;
    engine::Weak<engine::Node> m_menu;
    engine::Weak<engine::Label> m_countLabel;
    engine::Weak<engine::Label> m_balanceLabel;
    engine::Weak<engine::Sprite> m_lock;         ///< over the last reward until all others were traded
    engine::Ref<engine::Object> m_waitingButton; ///< of a trade that the player has to confirm
    CountdownDigits m_digits;
    RollingNumber m_count;
    RollingNumber m_balance;
};
