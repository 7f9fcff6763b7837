/*
 * Declares a panel that is also a signal receiver and an alert delegate, so one object can show
 * the rewards and take the answer to a question it asked. Outside code uses create and the scene
 * calls, while the trading steps are protected.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

/// Panel in which collected items are traded for rewards.
class CollectMachineLayer : public CBaseLayer, public engine::has_slots, public QMAlertWindowDelegate
{
public:
    /// Points at the reward, unless it is 0. Null for an unknown machine.
    static CollectMachineLayer* create(int machineId, int rewardId);

    CollectMachineLayer();
    ~CollectMachineLayer() override;
    using CBaseLayer::init;
    // Declaring this overload alone would hide the base class's init, which is why the using line
    // stands above it.
    virtual bool init(int machineId, int rewardId);
    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;
    void internetImageReady(const char* path, const char* name, const char* group) override;

protected:
    void initRewardSlot(int index);
    void updateCountDown(float);
    void menuCallback(engine::Object* sender);

    // Protected, so it cannot be called from outside through a pointer of this panel's type.
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void tradeMenuClicked(engine::Object* button, bool big);
    void buyCollectReward(engine::Object* button);
    void updateStateAfterTrading(engine::Object* button);
    void flyReward(int index);
    void celebrateReward(int index);
};
