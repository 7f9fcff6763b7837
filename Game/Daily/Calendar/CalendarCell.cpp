/*
 * Draws one day of the sign-in calendar and plays the claiming of its reward. loadConfig derives
 * the status from the CalendarController and rebuilds the children to match, on entering the stage
 * and again when changeStatus finds it due. Today's reward is claimed through takeReward; a missed
 * day goes from askToSign over the alert's answer to retrieveRewardByRc, which takes payment. Both
 * claims set the status to taken first, then send the request and add the tick, and report to the
 * CalendarLayer. A picture that is not at hand arrives later through internetImageReady.
 */
#include "Game/Daily/Calendar/CalendarCell.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Daily/Calendar/CalendarController.h"
#include "Game/Daily/Calendar/CalendarLayer.h"
#include "Game/Daily/Calendar/CalendarSignInLayer.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/CellParts.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/FlyExplosion.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::NineSliceSprite;
using engine::Point;
using engine::ScaleTo;
using engine::Sprite;

namespace
{
// Z orders from back to front. The shade darkens picture and lock, while the tick stays bright
// above it.
enum Level
{
    Background = 0,
    Picture = 1,
    Lock = 2,
    Shade = 3,
    Tick = 4,
    Date = 5
};
// The tick uses the day of the month as its tag, so these tags stay above 31 to be told apart from
// it.
constexpr int dateTag = 104;
constexpr int lockTag = 302;
constexpr int shadeTag = 303;
constexpr float pulseSeconds = 0.5f;

CalendarController* calendar()
{
    return controllers()->getCalendarController();
}

/// The picture is half as wide as the cell, and today's pulses below that.
void setWidth(Sprite& picture, float width)
{
    // For example, a picture 120 wide that should be 30 wide gets the scale 0.25.
    picture.setScale(width / picture.getContentSize().width);
}
}

CalendarCell* CalendarCell::create(float size)
{
    CalendarCell* const cell = engine::make<CalendarCell>();
    cell->setContentSize({size, size});
    return cell;
}

// Only the day is kept, and it is compared with today's day of the month. It has to be set before
// the cell enters the stage, where loadConfig reads it.
void CalendarCell::setDate(int, int, int day)
{
    m_day = day;
}

// Without a panel the cell still draws itself, but neither way of claiming does anything.
void CalendarCell::setCalendarDelegate(CalendarLayer* panel)
{
    m_panel = panel;
}

void CalendarCell::onEnter()
{
    Node::onEnter();
    // Connected before loadConfig asks for the picture, so that its arrival cannot be missed.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CalendarCell::internetImageReady);
    loadConfig();
}

void CalendarCell::onExit()
{
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    Node::onExit();
}

// What it shows

void CalendarCell::loadConfig()
{
    int year = 0;
    int month = 0;
    int today = 0;
    calendar()->getDate(year, month, today);
    // A signed day counts as taken whatever its date. Otherwise, if today is the 10th, day 12 is
    // locked, day 10 is today's and day 8 is missed.
    m_status = calendar()->hasSigned(m_day) ? DailyGiftStatusTaken
               : today < m_day              ? DailyGiftStatusLocked
               : today == m_day             ? DailyGiftStatusToday
                                            : DailyGiftStatusMissed;
    // Rewards are stored from 0, so day 1 reads index 0.
    m_rewardId = calendar()->getRewardID(m_day - 1);

    removeAllChildren();
    const engine::Size& size = getContentSize();
    auto* const background = makeNineSlice(m_status == DailyGiftStatusToday ? "calendar_01.png" : "allpanel25.png");
    background->setPreferredSize(size);
    background->setPosition(size.width / 2, size.height / 2);
    if (m_status != DailyGiftStatusToday)
        background->setColor({250, 228, 191});
    addChild(background, Background);

    const char* const path = getApp()->getResourceManager()->loadResourceForItemIcon(m_rewardId, true, "item", 3);
    // Without a path the waiting animation holds the place until the download is reported.
    if (path)
        showPicture(path);
    else
        FX::addWaittingAnimation(this, size.width / 2, size.height / 2, 1, Picture);
    if (m_status == DailyGiftStatusTaken)
        addTick(false);
    else if (m_status != DailyGiftStatusToday)
        addLock();
}

void CalendarCell::showPicture(const std::string& path)
{
    Sprite* const picture = Sprite::create(path);
    // Returns before the waiting animation is removed, so an image that cannot be loaded leaves it
    // running.
    if (!picture)
        return;
    const engine::Size& size = getContentSize();
    FX::delWaittingAnimation(this);
    m_picture = picture;
    setWidth(*picture, size.width / 2);
    const bool isClosed = m_status == DailyGiftStatusMissed || m_status == DailyGiftStatusLocked;
    if (isClosed) // below the date, beside the lock
        picture->setPosition(0.33f * size.width, 0.34f * size.height);
    else if (m_status == DailyGiftStatusToday) // below the word
        picture->setPosition(0.5f * size.width, 0.4f * size.height);
    else
        picture->setPosition(middleOf(*this));
    addChild(picture, Picture);
    if (m_status != DailyGiftStatusToday)
        return;
    const float scale = picture->getScale();
    // Swings between full and half size, a second for each round: a scale of 0.5 goes down to 0.25
    // and back. takeReward has to stop it before the flight.
    picture->runAction(engine::RepeatForever::create(
        engine::Sequence::create({ScaleTo::create(pulseSeconds, scale), ScaleTo::create(pulseSeconds, scale / 2)})));
}

void CalendarCell::internetImageReady(const char* path, const char* name, const char*)
{
    // The event reaches all connected cells, so each picks its own by reward id: reward 21 waits
    // for the name "21". A cell that has its picture ignores repeats.
    if (!m_picture && path && name && std::to_string(m_rewardId) == name)
        showPicture(path);
}

void CalendarCell::addLock()
{
    constexpr int fontSize = 13;
    constexpr float dateShare = 0.36f;
    const engine::Size& size = getContentSize();
    Sprite* const lock = makeSprite("panelui_lock.png");
    lock->setAnchorPoint({0.5f, 0});
    lock->setScale(0.6f);
    lock->setPosition(0.7f * size.width, 0.1f * size.height);
    addChild(lock, Lock, lockTag);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    engine::Label* const date =
        engine::Label::create(std::to_string(m_day), font.fontFile,
                              static_cast<float>(getApp()->getGraphicsContext()->adjustedFontSize(fontSize)));
    date->setColor(font.color);
    // Shrinks a date that is too tall but does not enlarge a small one. In a cell 50 high the
    // limit is 18, so a label 24 high gets 0.75 and one 12 high stays at 1.
    date->setScale(std::min(1.f, dateShare * size.height / date->getContentSize().height));
    date->setPosition(0.25f * size.width, 0.75f * size.height);
    addChild(date, Date, dateTag);
}

// A day that was already taken gets its tick in place at once. After a fresh claim the tick starts
// transparent, its own height below that place, and moves up while it fades in.
void CalendarCell::addTick(bool rises)
{
    constexpr float moveSeconds = 0.5f;
    constexpr float fadeSeconds = 0.3f;
    constexpr uint8_t darkness = 65;
    const engine::Size& size = getContentSize();
    auto* const shade = makeNineSlice("allpanel25.png");
    shade->setPreferredSize(size);
    shade->setPosition(size.width / 2, size.height / 2);
    shade->setColor({0, 0, 0});
    shade->setOpacity(darkness);
    addChild(shade, Shade, shadeTag);

    Sprite* const tick = makeSprite("icon_select.png");
    const Point place(0.75f * size.width, 0.1f * size.height);
    tick->setAnchorPoint({0.5f, 0});
    tick->setScale(0.8f);
    tick->setPosition(place);
    addChild(tick, Tick, m_day);
    if (!rises)
        return;
    tick->setPosition(place.x, place.y - tick->getContentSize().height);
    tick->setOpacity(0);
    tick->runAction(engine::MoveTo::create(moveSeconds, place));
    tick->runAction(engine::FadeIn::create(fadeSeconds));
}

// The argument only decides whether a reload is due: a locked day becomes today's, or an untaken
// one is missed. The new status itself comes from loadConfig, so the calendar's date must have
// been updated before this call. The panel is then told if the cell is today's.
void CalendarCell::changeStatus(DailyGiftStatus status)
{
    const bool isDue = (status == DailyGiftStatusToday && m_status == DailyGiftStatusLocked) ||
                       (status == DailyGiftStatusMissed && m_status != DailyGiftStatusTaken);
    if (isDue)
        loadConfig();
    if (m_status == DailyGiftStatusToday && m_panel)
        m_panel->onStatusChange(this);
}

// Taking

void CalendarCell::flyReward(engine::CallFunction* arrived)
{
    // Needs m_picture, which both callers check first. The callback may be null, as it is for a
    // missed day.
    getApp()->getAudioService()->playEffect("collectRewardfromBoard.mp3");
    FlyExplosion::runStarsExplosion(m_picture->convertToWorldSpaceAR({}));
    flyToGiftBox(m_picture, arrived);
}

void CalendarCell::takeReward()
{
    if (m_status != DailyGiftStatusToday || !m_panel)
        return;
    // Holds the cell through the calls to the controller and the panel, in case one of them lets
    // go of it.
    const engine::Ref<CalendarCell> keep(this);
    // Set before the request, so a second call stops at the check above and cannot sign twice.
    m_status = DailyGiftStatusTaken;
    requestTakeReward();
    addTick(true);
    // With no picture there is no flight to wait for, so the panel is told at once instead of in
    // onTodayArrived.
    if (!m_picture)
        return m_panel->onStatusChange(this);
    // The pulse may stop at any size between full and half, so the width is set again before the
    // picture flies.
    m_picture->stopAllActions();
    setWidth(*m_picture, getContentSize().width / 2);
    flyReward(engine::CallFunction::create({this, &CalendarCell::onTodayArrived}));
    // The button changes right away, while onStatusChange waits until the picture has landed.
    m_panel->refreshBtnOk();
}

void CalendarCell::onTodayArrived()
{
    if (m_panel)
        m_panel->onStatusChange(this);
}

void CalendarCell::requestTakeReward()
{
    calendar()->signToday();
}

// Only asks, and names the price of one day; nothing is paid until clickedButtonAtIndex gets the
// OK. The alert goes on the hosting window, so without one there is no question.
void CalendarCell::askToSign()
{
    constexpr int tag = 1;
    constexpr int zOrder = 1000;
    engine::Node* const window = m_panel ? m_panel->getDelegate() : nullptr;
    if (!window)
        return;
    playClick();
    const std::string text = Zentik::getFilledText(
        "unlock_calendar_confirm2", {std::to_string(m_day), std::to_string(CalendarController::getPriceOfDays(1))});
    QMAlertWindow* const alert =
        QMAlertWindow::create(text.c_str(), this, Zentik::localized("OK"), Zentik::localized("cancel"));
    alert->showIcon(IconType_RC);
    alert->setTag(tag);
    window->addChild(alert, zOrder);
}

void CalendarCell::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    if (index != AlertButtonOk || !m_panel)
        return;
    retrieveRewardByRc(true);
    m_panel->onStatusChange(this);
}

// Money is deducted last among the checks, so only a missed day can cost anything, and a refused
// payment leaves the cell as it was. With pay false the cell just changes its looks: no money is
// taken and signMissedDay is not called.
void CalendarCell::retrieveRewardByRc(bool pay)
{
    if (m_status != DailyGiftStatusMissed || !m_panel ||
        (pay && !m_panel->deductMoney(CalendarController::getPriceOfDays(1), this)))
        return;
    m_status = DailyGiftStatusTaken;
    if (pay)
        requestRetriveByRC();
    // Lock and date belong to closed days only, and the picture moves to the middle, where
    // loadConfig puts it for a taken day.
    removeChildByTag(lockTag);
    removeChildByTag(dateTag);
    addTick(true);
    // The day is marked as taken even without a picture; just the flight is left out.
    if (!m_picture)
        return;
    m_picture->setPosition(middleOf(*this));
    flyReward(nullptr);
}

void CalendarCell::requestRetriveByRC()
{
    calendar()->signMissedDay(m_day);
}

// Swells the picture by a tenth and back, for example from 0.5 to 0.55 and to 0.5 again, then
// shows a message. A taken day has its own text; any other status gets the one for locked days.
void CalendarCell::showTips()
{
    constexpr float swell = 1.1f;
    if (m_picture)
    {
        const float scale = m_picture->getScale();
        m_picture->runAction(engine::Sequence::create(
            {ScaleTo::create(pulseSeconds, swell * scale), ScaleTo::create(pulseSeconds, scale)}));
    }
    const engine::Size& window = engine::Director::instance()->getWindowSize();
    const char* const key = m_status == DailyGiftStatusTaken ? "calendar_finished_reward" : "calendar_locked";
    QMAnimation::showAnimatedLabel(Zentik::localized(key), {window.width / 2, window.height / 2}, {255, 255, 255},
                                   GameScene::sharedInstance());
}
