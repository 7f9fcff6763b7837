#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

/// The tabs of the sign-in window.
enum CDLayerMode : int
{
    CDLayerModeAuto = 0,
    CDLayerModeCalendar = 1,
    CDLayerModeDailyBonus = 2,
    CDLayerModeVipPack = 3,
    CDLayerModeNewbie = 4
};

/// Sign-in window whose tabs hold all rewards for logging in.
class CalendarSignInLayer : public CBaseLayer,
                            public engine::AnimationDelegate,
                            public QMAlertWindowDelegate,
                            public engine::has_slots
{
public:
    static CalendarSignInLayer* create(CDLayerMode mode);

    ~CalendarSignInLayer() override;
    bool init() override;
    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;
    bool canRespondToBackBtnNow() override;
    void completedAnimationSequenceNamed(const char* name) override;
    void clickedButtonAtIndex(int, QMAlertWindow*) override {}

    void tryShowLayer(CDLayerMode mode);
    void showLayer(CDLayerMode mode);
    /// The shown tab's reward was taken.
    void showNextLayer();
    void refreshCloseButton();
    void setCloseButtonEnabled(bool enabled);
    void playAnim(const char* name);

protected:
    void menuCallback(engine::Object* sender);
    /// The package of the fifth day has come.
    void onDailyBonusRequestFinished(bool success);
};
