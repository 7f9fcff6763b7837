/*
 * Puts the daily bonus, the calendar, the VIP pack and the newbie rewards into one window with
 * tabs and picks the tab that needs the player first. create builds the layout and the panels and
 * then chooses a tab; onEnter plays the opening. Clicks on the tabs, the close button and the
 * bonus button meet in menuCallback. m_mode holds the tab on show and decides the idle animation,
 * while the end of one sequence can start the next. Closing takes two steps: close plays an
 * animation, and its end removes the window.
 */
#include "Game/Daily/Calendar/CalendarSignInLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Daily/Bonus/DailyBonusContext.h"
#include "Game/Daily/Bonus/DailyBonusControllor.h"
#include "Game/Daily/Bonus/DailyBonusLayer.h"
#include "Game/Daily/Calendar/CNewbiePanel.h"
#include "Game/Daily/Calendar/CalendarController.h"
#include "Game/Daily/Calendar/CalendarLayer.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Offers/Vip/VipPackPanel.h"
#include "Game/Players/SharedNews/CFeedRewardController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"

#include <string_view>
#include <utility>

using engine::Node;

namespace
{
// PartClose lies inside PartCloseMenu; the other parts are looked up directly below m_root.
enum Part
{
    PartCloseMenu = 1,
    PartClose = 2,
    PartTabs = 3,
    PartDailyBonus = 10,
    PartCalendar = 11,
    PartVipPack = 12,
    PartNewbie = 13
};

// Ties a tab's mode to its button's tag inside PartTabs and to the text key of its caption.
struct TabButton
{
    CDLayerMode mode;
    int tag;
    const char* caption;
};
constexpr TabButton tabButtons[] = {{CDLayerModeDailyBonus, 4, "dailybonus_title"},
                                    {CDLayerModeCalendar, 5, "menu_item_calendar"},
                                    {CDLayerModeVipPack, 6, "vip_calendar_tab_name"},
                                    {CDLayerModeNewbie, 7, "newbie_login_title"}};

// Loaded in init and unloaded in the destructor, which both go through this list.
constexpr const char* sheets[] = {"Kitchen", "RcPromotion", "ExpandUI"};
constexpr int daysOfBlock = 5;

CalendarController* calendar()
{
    return controllers()->getCalendarController();
}

DailyBonusContext* bonus()
{
    return DailyBonusContext::sharedDailyBonusContext();
}

bool isNewbieRewardWaiting()
{
    return bonus()->canShowNewbie() && !bonus()->isNewbieRewardGotToday();
}

bool isLastDayOfBlock()
{
    // Days 5, 10 and 15 end a block; 0 would divide evenly too, so it is ruled out first.
    return bonus()->getContinuousDay() > 0 && bonus()->getContinuousDay() % daysOfBlock == 0;
}
}

CalendarSignInLayer* CalendarSignInLayer::create(CDLayerMode mode)
{
    // catchUp comes first, since building already reads the controller, for instance its theme.
    // tryShowLayer comes last because it needs the finished panels.
    calendar()->catchUp();
    CalendarSignInLayer* const window = engine::make<CalendarSignInLayer>();
    if (window)
        window->tryShowLayer(mode);
    return window;
}

CalendarSignInLayer::CalendarSignInLayer() : CBaseLayer("CalendarSignInLayer") {}

CalendarSignInLayer::~CalendarSignInLayer()
{
    // The panels are counted references and may outlive the window, so their way back to it is
    // cut.
    if (m_calendar)
        m_calendar->setDelegate(nullptr);
    if (m_newbie)
        m_newbie->setDelegate(nullptr);
    if (m_dailyBonus)
        m_dailyBonus->setDelegate(nullptr);
    for (const char* const sheet : sheets)
        unloadTextureSheet(sheet);
}

// Building

bool CalendarSignInLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    addMask();
    for (const char* const sheet : sheets)
        loadTextureSheet((std::string(sheet) + ".plist").c_str());
    Node* const layout = addLayout();
    if (!layout || !layout->getChildCount())
        return false;
    m_root = dynamic_cast<Node*>(layout->getChildren()->first());
    if (const Node* const menu = m_root ? m_root->childByTag(PartCloseMenu) : nullptr)
        m_closeButton = dynamic_cast<engine::MenuItemSprite*>(menu->childByTag(PartClose));
    // Must run before placeTabButtons, which hides the daily button when m_dailyBonus is missing.
    if (!initTabs())
        return false;
    initButtons();
    placeTabButtons();
    return true;
}

Node* CalendarSignInLayer::addLayout()
{
    // The server names the theme: it must not lead out of the folder.
    const std::string& theme = calendar()->getTheme();
    // An empty name or one with a slash falls back to calendar.ccbi, as does a theme whose layout
    // can't be built. The name "spring" would ask for calendar_spring.ccbi.
    const bool isName = !theme.empty() && theme.find_first_of("/\\") == theme.npos;
    const std::string file = "calendar_" + theme + ".ccbi";
    Node* const layout = isName ? addPanelLayout(*this, file.c_str(), m_animations) : nullptr;
    return layout ? layout : addPanelLayout(*this, "calendar.ccbi", m_animations);
}

bool CalendarSignInLayer::initTabs()
{
    const auto add = [this](auto* panel, int tag)
    {
        panel->setKeyBack(false);
        m_root->addChild(panel, 1, tag);
    };
    const engine::Ref<DailyBonusLayer> dailyBonus = engine::autoreleased(new DailyBonusLayer);
    // The daily bonus is the one panel the window can do without: if it fails, m_dailyBonus stays
    // null and later code checks for that. A failure of one of the other three makes init fail.
    Node* const bonusNode = m_root->childByTag(PartDailyBonus);
    if (bonusNode && dailyBonus->initWithNode(bonusNode))
    {
        m_dailyBonus = dailyBonus;
        m_dailyBonus->setDelegate(this);
        add(m_dailyBonus.get(), CDLayerModeDailyBonus);
        // The panel's button reports to this window, where menuCallback knows it by comparing the
        // sender with getBtnOK.
        if (engine::MenuItem* const take = m_dailyBonus->getBtnOK())
            take->setTarget({this, &CalendarSignInLayer::menuCallback});
    }
    else if (bonusNode)
        bonusNode->setVisible(false);

    m_calendar = engine::autoreleased(new CalendarLayer);
    m_calendar->setDelegate(this);
    if (!m_calendar->initWithNode(m_root->childByTag(PartCalendar)))
        return false;
    add(m_calendar.get(), CDLayerModeCalendar);

    m_vipPack = VipPackPanel::create(m_root->childByTag(PartVipPack), m_animations);
    if (!m_vipPack)
        return false;
    add(m_vipPack.get(), CDLayerModeVipPack);

    m_newbie = CNewbiePanel::create(m_root->childByTag(PartNewbie), m_animations);
    if (!m_newbie)
        return false;
    m_newbie->setDelegate(this);
    add(m_newbie.get(), PartNewbie);
    return true;
}

void CalendarSignInLayer::initButtons()
{
    constexpr int fontSize = 13;
    constexpr int aboveTabs = 999;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(fontSize);
    for (const TabButton& tab : tabButtons)
    {
        auto* const button = dynamic_cast<engine::MenuItemSprite*>(getTabButton(tab.mode));
        if (!button)
            continue;
        button->setTarget({this, &CalendarSignInLayer::menuCallback});
        if (engine::Label* const caption =
                menuItemAddFontAndSelected(tab.caption, font.fontFile, font.size, button, false, false))
            setLetterColor(*caption, {155, 75, 15});
    }
    if (m_closeButton)
    {
        m_closeButton->setTarget({this, &CalendarSignInLayer::menuCallback});
        // The panels are added with order 1, so the menu around the close button goes well above
        // them.
        m_closeButton->getParent()->setZOrder(aboveTabs);
    }
}

/// The others take the place of a tab that isn't offered.
void CalendarSignInLayer::placeTabButtons()
{
    Node* const newbie = getTabButton(CDLayerModeNewbie);
    Node* const daily = getTabButton(CDLayerModeDailyBonus);
    if (daily)
        daily->setVisible(m_dailyBonus);
    // With newbie rewards on offer the buttons keep the places the layout gave them.
    if (bonus()->canShowNewbie() || !newbie || !daily)
        return;
    newbie->setVisible(false);
    // With the buttons at 50, 150, 250 and 350, newbie first, way is 100 and the other three move
    // to 50, 150 and 250.
    const float way = daily->getPositionX() - newbie->getPositionX();
    for (const CDLayerMode mode : {CDLayerModeDailyBonus, CDLayerModeCalendar, CDLayerModeVipPack})
        if (Node* const button = getTabButton(mode))
            button->setPositionX(button->getPositionX() - way);
}

// Gives null for a missing daily bonus and for a mode without a panel; tryShowLayer and showLayer
// rely on that.
Node* CalendarSignInLayer::getTab(CDLayerMode mode) const
{
    switch (mode)
    {
    case CDLayerModeCalendar:
        return m_calendar.get();
    case CDLayerModeDailyBonus:
        return m_dailyBonus.get();
    case CDLayerModeVipPack:
        return m_vipPack.get();
    case CDLayerModeNewbie:
        return m_newbie.get();
    default:
        return nullptr;
    }
}

engine::MenuItem* CalendarSignInLayer::getTabButton(CDLayerMode mode) const
{
    const Node* const menu = m_root->childByTag(PartTabs);
    for (const TabButton& tab : tabButtons)
        if (menu && tab.mode == mode)
            return dynamic_cast<engine::MenuItem*>(menu->childByTag(tab.tag));
    return nullptr;
}

// Tabs

void CalendarSignInLayer::tryShowLayer(CDLayerMode mode)
{
    // A waiting newbie reward goes first, then an untaken daily bonus, then the calendar if today
    // isn't signed, and the VIP pack when none of these is left.
    if (mode == CDLayerModeAuto)
        mode = isNewbieRewardWaiting()                          ? CDLayerModeNewbie
               : m_dailyBonus && !bonus()->getIsDailyBonusGot() ? CDLayerModeDailyBonus
               : CalendarLayer::isTodayGot()                    ? CDLayerModeVipPack
                                                                : CDLayerModeCalendar;
    // A mode without a panel becomes the calendar, which init guarantees.
    showLayer(getTab(mode) ? mode : CDLayerModeCalendar);
}

void CalendarSignInLayer::showLayer(CDLayerMode mode)
{
    if (mode == CDLayerModeNewbie)
        startNewbieSeries();
    // Panels and animation change only with the mode. The button below is selected in either case,
    // so tapping the current tab keeps it marked.
    if (m_mode != mode)
    {
        // Must be set before getIdleAnimation, which reads it.
        m_mode = mode;
        for (const TabButton& tab : tabButtons)
        {
            if (Node* const panel = getTab(tab.mode))
                panel->setVisible(tab.mode == mode);
            if (engine::MenuItem* const button = getTabButton(tab.mode))
                button->unselected();
        }
        // The VIP pack has no idle sequence, so whatever is running goes on.
        if (const char* const idle = getIdleAnimation())
            playAnim(idle);
        if (mode == CDLayerModeDailyBonus && m_dailyBonus)
            m_dailyBonus->onShow();
        refreshCloseButton();
    }
    if (engine::MenuItem* const button = getTabButton(mode))
        button->selected();
}

void CalendarSignInLayer::startNewbieSeries()
{
    // A deadline of 0 means that the period hasn't begun; once set, it isn't moved. Starting at
    // 1000 with a duration of 500 sets it to 1500.
    if (!bonus()->getIsNewbie() || bonus()->getNewbieDeadline() != 0)
        return;
    bonus()->setNewbieDeadline(QMGameStateController::getServerTime() + bonus()->getNewbieSignDuration());
    saveFarmAction("dailyBonusNewbieStart");
}

const char* CalendarSignInLayer::getIdleAnimation() const
{
    switch (m_mode)
    {
    case CDLayerModeNewbie:
        return "2idle";
    case CDLayerModeDailyBonus:
        // On day 10 with the bonus taken this gives 2idle_got2, on day 11 the plain 2idle.
        return isLastDayOfBlock() && bonus()->getIsDailyBonusGot() ? "2idle_got2" : "2idle";
    case CDLayerModeCalendar:
        return calendar()->isBigRewardTooked() ? "2idle_got1" : "1idle";
    default:
        return nullptr;
    }
}

void CalendarSignInLayer::showNextLayer()
{
    // A tab the player picked is respected once: the flag is used up here, and the next call moves
    // on again.
    if (m_isClosing || std::exchange(m_isChosenByPlayer, false))
        return;
    // The chain runs from newbie to daily bonus to calendar to VIP pack, where it stays. From the
    // daily bonus it skips a calendar already signed today.
    switch (m_mode)
    {
    case CDLayerModeNewbie:
        return showLayer(m_dailyBonus ? CDLayerModeDailyBonus : CDLayerModeCalendar);
    case CDLayerModeDailyBonus:
        return showLayer(CalendarLayer::isTodayGot() ? CDLayerModeVipPack : CDLayerModeCalendar);
    case CDLayerModeCalendar:
    case CDLayerModeVipPack:
        return showLayer(CDLayerModeVipPack);
    default:
        return;
    }
}

// Buttons

void CalendarSignInLayer::menuCallback(engine::Object* sender)
{
    if (m_isClosing || !sender)
        return;
    playClick();
    if (sender == m_closeButton.get())
        return close();
    if (m_dailyBonus && sender == m_dailyBonus->getBtnOK())
        return takeDailyBonus();
    for (const TabButton& tab : tabButtons)
        if (sender == getTabButton(tab.mode))
        {
            m_isChosenByPlayer = true;
            return showLayer(tab.mode);
        }
}

void CalendarSignInLayer::takeDailyBonus()
{
    constexpr int fontSize = 13;
    if (m_dailyBonus->tryToRenew() || bonus()->getIsDailyBonusGot())
        return;
    // showNextLayer is handed over as a callback, so the panel decides when the tab changes.
    m_dailyBonus->getTodayReward(engine::CallFunction::create({this, &CalendarSignInLayer::showNextLayer}));
    // completedAnimationSequenceNamed lets 2idle_got2 follow this sequence.
    if (isLastDayOfBlock())
        playAnim("2idle_got1");
    if (auto* const take = dynamic_cast<engine::MenuItemSprite*>(m_dailyBonus->getBtnOK()))
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(fontSize);
        menuItemAddFontAndSelected("daily_reward_button", font.fontFile, font.size, take, true, true);
        // Disabled as well as hidden, so that a bonus just taken can't be asked for twice.
        take->setEnabled(false);
        take->setVisible(false);
    }
    controllers()->getFeedRewardController()->showShareDialogIfNeed("Daily_login", bonus()->getContinuousDay());
}

void CalendarSignInLayer::onDailyBonusRequestFinished(bool)
{
    // The flag that comes with the signal isn't used: the panel is refreshed whatever it says.
    if (m_dailyBonus)
        m_dailyBonus->refreshLayer();
}

void CalendarSignInLayer::refreshCloseButton()
{
    setCloseButtonEnabled(true);
}

void CalendarSignInLayer::setCloseButtonEnabled(bool enabled)
{
    constexpr engine::Color3B white{255, 255, 255};
    constexpr engine::Color3B grey{127, 127, 127};
    if (!m_closeButton)
        return;
    m_closeButton->setColor(enabled ? white : grey);
    m_closeButton->setEnabled(enabled);
}

// Coming and going

void CalendarSignInLayer::playAnim(const char* name)
{
    // The end of "close" removes the window. A reward that arrives meanwhile must not take its place.
    if (m_animations && m_animations->getRunningSequence() != "close")
        m_animations->runAnimationsForSequenceNamed(name);
}

void CalendarSignInLayer::onEnter()
{
    CBaseLayer::onEnter();
    // onExit undoes this connection and the delegate below, so neither a signal nor a finished
    // sequence reaches a window that has left the stage.
    DailyBonusControllor::sharedDailyBonusControllor()->requestFinished.connect(
        this, &CalendarSignInLayer::onDailyBonusRequestFinished);
    if (m_animations)
        m_animations->setDelegate(this);
    // create has already started an idle sequence for most tabs; this one replaces it, and the
    // idle is picked again when "open" ends. The delegate must be set by then to hear of that end.
    playAnim("open");
}

void CalendarSignInLayer::onExit()
{
    if (m_animations)
        m_animations->setDelegate(nullptr);
    DailyBonusControllor::sharedDailyBonusControllor()->requestFinished.disconnect(this);
    CBaseLayer::onExit();
}

// Keeps the animations going: "open" hands over to the idle of the current tab, 2idle_got1 to
// 2idle_got2, and 2idle_got2 starts anew whenever it ends.
void CalendarSignInLayer::completedAnimationSequenceNamed(const char* name)
{
    // A string_view can't be made from a null pointer, hence the fallback.
    const std::string_view sequence = name ? name : "";
    if (sequence == "close")
        GameScene::sharedInstance()->closePanel("CalendarSignInLayer"); // The calendar may be over by now.
    else if (sequence == "2idle_got1" || sequence == "2idle_got2")
        playAnim("2idle_got2");
    else if (const char* const idle = sequence == "open" ? getIdleAnimation() : nullptr)
        playAnim(idle);
}

void CalendarSignInLayer::close()
{
    // A second call stops here. From now on m_isClosing also blocks menuCallback and
    // showNextLayer.
    if (std::exchange(m_isClosing, true))
        return;
    HUDLayer* const hud = hudOnScreen();
    // The icon is hidden only when nothing is left to collect: the VIP reward is claimed, daily
    // bonus and calendar hold nothing back, and no newbie reward is waiting.
    if (hud && VipManager::instance()->isDailyVipClaimed() && canRespondToBackBtnNow() && !isNewbieRewardWaiting())
        hud->showCalendarIcon(false);
    playAnim("close");
    getMask()->willClose();
    calendar()->doCloseReturn();
}

bool CalendarSignInLayer::canRespondToBackBtnNow()
{
    // A missing daily bonus or a disabled calendar doesn't keep the player in the window.
    return (!m_dailyBonus || bonus()->getIsDailyBonusGot()) && (CalendarLayer::isTodayGot() || !calendar()->isEnable());
}

bool CalendarSignInLayer::respondToBackBtn()
{
    if (canRespondToBackBtnNow())
        close();
    else
        showCantRespondTips();
    // The press counts as handled even when the window stays open.
    return true;
}
