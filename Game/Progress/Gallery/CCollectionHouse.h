#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Node.h"
#include "Game/Objects/Building/ProducingStatusUI.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

namespace Zentik
{
class IDataObject;
}
class AreaBase;

/// How far an item of the gallery is.
enum GalleryItemState : int
{
    GalleryItemNew = 0,
    GalleryItemRegistering = 1,
    GalleryItemRewarded = 3 ///< registered, and its reward is taken
};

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
    /// Why it can't be registered: the key of a text, or null.
    const char* getRefusal(int itemId);
    bool isItemRegisteredAndRewarded(int itemId);
    bool isSetRegistered(int setId);
    int getCurrentPoints();

private:
    void play(const char* sequence);
    void showProgress(int itemId);
    void showReward(bool show);
    void startUpgrade(float);

    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<engine::Node> m_layout;
    engine::Weak<engine::Node> m_rewardBubble;
    engine::Weak<ProducingStatusUI> m_progressBubble;
    int m_itemId = 0; ///< that is being registered
    int m_state = 0;
    int m_startTime = 0;   ///< server time, seconds
    int m_duration = 0;    ///< seconds
    int m_waitingItem = 0; ///< until the player has confirmed it
    bool m_inRegisterMode = false;
    bool m_touchMoved = false;
};
