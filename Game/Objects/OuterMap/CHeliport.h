#pragma once

#include "Game/Farm/Map/Expansion/GameMapExpandFeatureBinding.h"
#include "Game/Objects/OuterMap/OrderRequest.h"
#include "Game/Objects/OuterMap/OuterAreaBase.h"

class CHelicopter;

/// The second farm's heliport, where the player takes helicopter orders. Their panel and rules are the scripts'.
class CHeliport : public OuterAreaBase, public GameMapExpandFeatureBinding
{
public:
    static CHeliport* sharedInstance();
    static void purgeInstance();
    ~CHeliport() override;
    bool init() override;
    bool initSkin();

    /// 0: the helicopter stands there, 1: orders wait, 2: a reward waits.
    void updateHeliport(int status);
    bool isLocked();
    /// The tile that unlocks it, counted from 1.
    void setBindingTile(int tile);
    /// Like a tap. True.
    bool openHeliport();
    /// A guide's tap. Whether it hit.
    bool clickInGuide(const engine::Point& point);
    void playStatusAnimation();

    void createHelicopter();
    void helicopterCome();
    void helicopterOff();
    void removeHelicopter();

    void requestGetNewOrder(int orderId, int premiumSpend);
    void requestFinishOrder(int orderId);
    void requestCancelOrder(int orderId);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    bool isTouched(engine::Touch* touch) override;
    bool isTouched(const engine::Point& point);
    bool isUnlocked() override;
    void onClickedIfLocked() override;
    void onClickedIfUnlocked() override;
    void onFeatureUnlock() override;
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    void sendOrderRequest(HELI_ORDER_REQUEST_TYPE type, int orderId = -1, int premiumSpend = 0);
    void getReward();
    // The scripts' own timers
    void scheduleUpdateAirport();
    void unscheduleUpdateAirport();

private:
    void startOrders(float);
    void upgrade(float);

    engine::Ref<CHelicopter> m_helicopter;
    int m_bindingTile = 0; ///< counted from 1; 0 for none
    int m_status = 0;
};
