#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Node.h"
#include "Game/ProgressWidget/ProducingStatusUI.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

namespace Zentik
{
class IDataObject;
}
class AreaBase;

/// The gallery building, in which the player registers farm objects.
class CCollectionHouse : public engine::Node,
                         public engine::TouchDelegate,
                         public ProducingStatusUIDelegate,
                         public QMAlertWindowDelegate,
                         public engine::AnimationDelegate
{
public:
    static CCollectionHouse* sharedInstance();

    CCollectionHouse();
    ~CCollectionHouse() override;
    /// Does nothing the second time.
    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool isTouched(engine::Touch* touch);

    void completedAnimationSequenceNamed(const char*) override {}
    virtual void openUI();
    virtual bool getInRegisterMode() const { return m_inRegisterMode; }
    virtual void setInRegisterMode(bool on) { m_inRegisterMode = on; }
    double getProgressPercentage() override;
    int getRemainingTime() override;
    virtual void onTappedInNeighbor();
    virtual void onTappedInHome();

    /// Shows the level and what is going on.
    void refreshStatus();
    void focusAndUpgradeBuilding();
    /// Of a farm that is visited.
    void parseNeighborData(Zentik::IDataObject* data);

    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    /// False while something is being registered.
    bool tryEnterRegisterMode();
    void enterRegisterMode();
    void checkAndConfirmRegister(AreaBase* object);
    void checkAndConfirmRegisterID(int itemId, const engine::Point& position);
    void showRegisterAlert(int itemId);
    void tryRegister(int itemId);
    /// Shows where the item comes from: 0 the farm, 2 the gift box, 3 and 4 the shop.
    void startRegisterItem(int itemId, int way);
    bool canItemBeRegistered(int itemId);
    bool isItemUnRegistered(int itemId);
    bool isItemRegisteredAndRewarded(int itemId);
    bool isSetRegistered(int setId);
    int getCurrentPoints();

private:
    bool m_inRegisterMode = false;
};
