#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"
#include "Game/Progress/Orders/COrderConfig.h"
#include "Game/Progress/Orders/GetSheepOrder.h"

/// What the game knows of the sheep orders, whose panel and rules are the scripts'.
class COrderController : public engine::Object, public engine::has_slots
{
public:
    COrderConfig* getOrderConfig() { return &m_orderConfig; }
    /// Texts in the dictionary go along as parameters.
    void requestNewOrder(OrderRequestType type, engine::Dictionary* parameters = nullptr);
    void showOrderUI();

    /// The panel comes back after a detour.
    void setSheepOrderReopen(bool reopen);
    bool getSheepOrderReopen();

    bool isThereOrderBoardOnMap();
    /// True makes the board on the farm shake.
    void setOrderComplete(bool complete);
    bool getOrderComplete() const { return m_orderComplete; }
    void startOrderBoardAutoShake();
    void stopOrderBoardAutoShake();

    // For the scripts

    void setOrderUnlockLevel(int level) { m_orderUnlockLevel = level; }
    int getOrderUnlockLevel() const { return m_orderUnlockLevel; }

    /// The player's points reach the last reward, or the step before it unless `whole`.
    bool isLastRewardOrHigher(bool whole);
    /// The next reward is a big one.
    bool willBigReward();

private:
    COrderConfig m_orderConfig;
    bool m_orderComplete = false;
    int m_orderUnlockLevel = 0;
};
