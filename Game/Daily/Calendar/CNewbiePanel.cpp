/*
 * Runs the tab of newbie login rewards around a layout node that it takes from its old parent.
 * init binds one cell to each day and sets up the claim button and the countdown; if the offer is
 * not on, it stops early with the node hidden. The claim button and a tap on a cell lead to the
 * same CNewbieCell::onTapped, which does the claiming. While the panel is on stage, a timer
 * updates the countdown and closes the hosting window at the deadline.
 */
#include "Game/Daily/Calendar/CNewbiePanel.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Daily/Bonus/DailyBonusContext.h"
#include "Game/Daily/Calendar/CalendarSignInLayer.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

using engine::Node;

namespace
{
// Tags in the layout. Claim may share 1 with the first day's cell because it is looked up inside
// ClaimMenu, not in the node itself.
enum Part
{
    ClaimMenu = 8,
    Claim = 1,
    Boy = 9,
    Title = 10,
    CountDown = 11
};
constexpr int dayCount = 7;
constexpr engine::Color3B white{255, 255, 255};

DailyBonusContext* bonus()
{
    return DailyBonusContext::sharedDailyBonusContext();
}

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}
}

CNewbiePanel* CNewbiePanel::create(Node* node, engine::AnimationManager* manager)
{
    return engine::make<CNewbiePanel>(node, manager);
}

CNewbiePanel::CNewbiePanel() : CBaseLayer("CNewbiePanel") {}

CNewbiePanel::~CNewbiePanel()
{
    unloadTextureSheet("RcPromotion.plist");
}

bool CNewbiePanel::init(Node* node, engine::AnimationManager*)
{
    constexpr int titleSize = 16;
    if (!node || !CBaseLayer::init())
        return false;
    for (const char* const sheet : {"general.plist", "RcPromotion.plist"})
        loadTextureSheet(sheet);
    node->removeFromParent(false);
    node->setVisible(bonus()->canShowNewbie());
    addChild(node);
    // This still counts as success. There are no cells then, so touches and getRewardCell find
    // nothing.
    if (!bonus()->canShowNewbie())
        return true;

    // The day is also the tag of its node. The vector grows only here, so pointers from
    // getRewardCell stay valid afterwards.
    for (int day = 1; day <= dayCount; ++day)
        m_cells.emplace_back(this, day).bindLayer(node->childByTag(day));
    for (CNewbieCell& cell : m_cells)
        cell.refresh();
    CFontManager::fontConfig font = fonts().getPanelTitleFont(fonts().getFontSize(titleSize), false);
    font.color = white;
    addCaption(node->childByTag(Title), Zentik::localized("newbie_login_title"), font);

    m_countDown = node->childByTag(CountDown);
    const Node* const menu = node->childByTag(ClaimMenu);
    m_claim = menu ? dynamic_cast<engine::MenuItemSprite*>(menu->childByTag(Claim)) : nullptr;
    if (!m_countDown || !m_claim)
        return false;
    // Needs m_countDown, which is set above; without it the call would return and leave the text
    // empty until the timer runs.
    updateLoginDays();
    const CFontManager::fontConfig button = fonts().getTabTitleFont(13);
    if (engine::Label* const caption =
            menuItemAddFontAndSelected("newbie_login_button", button.fontFile, button.size, m_claim, true, true))
        caption->setColor(white);
    m_claim->setTarget({this, &CNewbiePanel::menuCallback});
    refreshLoginButton();
    Node* const place = node->childByTag(Boy);
    if (Node* const boy = place ? FX::createBoyJump() : nullptr)
    {
        boy->setPosition(0.8f * place->getContentSize().width, 0.6f * place->getContentSize().height);
        place->addChild(boy);
    }
    return true;
}

void CNewbiePanel::onEnter()
{
    constexpr float interval = 0.3f;
    CBaseLayer::onEnter();
    startTouches(this, false);
    // The text changes just once a day, but the short interval also makes the window close soon
    // after the deadline.
    if (bonus()->canShowNewbie())
        schedule({this, &CNewbiePanel::updateLoginDays}, interval);
}

void CNewbiePanel::onExit()
{
    stopTouches(this);
    CBaseLayer::onExit();
}

void CNewbiePanel::updateLoginDays(float)
{
    constexpr int fontSize = 13;
    constexpr int secondsOfDay = 86400;
    const double deadline = bonus()->getNewbieDeadline();
    // A deadline of 0 means that there is none, so no countdown appears and nothing closes.
    if (deadline == 0 || !m_countDown)
        return;
    const int left = static_cast<int>(deadline - QMGameStateController::getServerTime());
    if (left < 1)
    {
        if (m_delegate)
            m_delegate->close();
        return;
    }
    // Whole days, rounded down: 200000 seconds left show 2, and less than a day shows 0.
    const std::string text = Zentik::getFilledText("newbie_login_tips", {std::to_string(left / secondsOfDay)});
    // The label is made once and afterwards only gets new text.
    if (m_countDownText)
        return m_countDownText->setString(text);
    CFontManager::fontConfig font = fonts().getBodyTextFont(false);
    font.size = fonts().getFontSize(fontSize);
    font.color = white;
    m_countDownText = addCaption(m_countDown, text, font);
}

CNewbieCell* CNewbiePanel::getRewardCell()
{
    for (CNewbieCell& cell : m_cells)
        if (cell.isToBeClaimed())
            return &cell;
    return nullptr;
}

void CNewbiePanel::refreshLoginButton()
{
    // Hidden for the rest of the day after a claim, and for good once all seven days are claimed.
    if (m_claim)
        m_claim->setVisible(bonus()->getNewbieSignDays() < dayCount && !bonus()->isNewbieRewardGotToday());
}

void CNewbiePanel::menuCallback(engine::Object*)
{
    playClick();
    if (CNewbieCell* const cell = getRewardCell())
        cell->onTapped({});
    refreshLoginButton();
}

bool CNewbiePanel::ccTouchBegan(engine::Touch*, engine::Event*)
{
    // Starts each touch as a tap; ccTouchEnded ignores it if it has been marked as a drag since. A
    // hidden tab does not take the touch.
    setTouchedMoved(false);
    return isVisible();
}

void CNewbiePanel::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (getTouchedMoved())
        return;
    // A claim can make the window go on to its next layer. The reference keeps the panel and its
    // cells alive until the tap is handled.
    const engine::Ref<CNewbiePanel> keep(this);
    for (CNewbieCell& cell : m_cells)
        if (cell.isTouchInside(touch->getLocation()))
            return cell.onTapped(touch->getLocation());
}
