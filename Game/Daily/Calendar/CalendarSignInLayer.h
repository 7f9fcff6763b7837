#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class MenuItem;
class MenuItemSprite;
}
class CNewbiePanel;
class CalendarLayer;
class DailyBonusLayer;
class VipPackPanel;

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
class CalendarSignInLayer : public CBaseLayer, public engine::AnimationDelegate, public engine::has_slots
{
public:
    /// Null when it can't be built.
    static CalendarSignInLayer* create(CDLayerMode mode);

    CalendarSignInLayer();
    ~CalendarSignInLayer() override;
    bool init() override;
    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;
    bool canRespondToBackBtnNow() override;
    void completedAnimationSequenceNamed(const char* name) override;

    void tryShowLayer(CDLayerMode mode);
    void showLayer(CDLayerMode mode);
    /// The shown tab's reward was taken.
    void showNextLayer();
    void refreshCloseButton();
    void setCloseButtonEnabled(bool enabled);
    void playAnim(const char* name);

private:
    engine::Node* addLayout();
    bool initTabs();
    void initButtons();
    void placeTabButtons();
    engine::Node* getTab(CDLayerMode mode) const;
    engine::MenuItem* getTabButton(CDLayerMode mode) const;
    void menuCallback(engine::Object* sender);
    void takeDailyBonus();
    void startNewbieSeries();
    /// What moves on the shown tab.
    const char* getIdleAnimation() const;
    /// The package of the fifth day has come, or won't.
    void onDailyBonusRequestFinished(bool);

    engine::Weak<engine::Node> m_root;
    engine::Weak<engine::MenuItemSprite> m_closeButton; ///< kept, for the tabs' panels share the tags of other parts
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Ref<DailyBonusLayer> m_dailyBonus; ///< null while the server offers none
    engine::Ref<CalendarLayer> m_calendar;
    engine::Ref<VipPackPanel> m_vipPack;
    engine::Ref<CNewbiePanel> m_newbie;
    int m_mode = -1;
    bool m_isClosing = false;
    bool m_isChosenByPlayer = false; ///< the tab, since the last reward
};
