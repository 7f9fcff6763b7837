/*
 * Shows the month as a scrollable grid of day cells and turns taps on them into signing.
 * initWithNode must succeed first: it takes over a laid-out node, copies the date and builds the
 * cells. A tap goes from ccTouchEnded to the cell under the finger, and onStatusChange carries the
 * outcome to the window, the button and the progress. refresh watches the deadline, moves on to
 * the next day and starts the big reward at the month's end. Which days are signed is kept in the
 * calendar controller, not here.
 */
#include "Game/Daily/Calendar/CalendarLayer.h"

#include "Engine/Action/Fade.h"
#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scroll/ScrollView.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Daily/Calendar/CalendarCell.h"
#include "Game/Daily/Calendar/CalendarController.h"
#include "Game/Daily/Calendar/CalendarPart.h"
#include "Game/Daily/Calendar/CalendarSignInLayer.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Tip/TipUiUtils.h"

#include <algorithm>

using engine::Node;
using engine::Point;

namespace
{
constexpr int daysOfWeek = 7;
constexpr int firstCellTag = 29; ///< the cell of a day has this and the day

CalendarController* calendar()
{
    return controllers()->getCalendarController();
}
}

CalendarLayer::CalendarLayer() : CBaseLayer("CalendarLayer") {}

CalendarLayer::~CalendarLayer()
{
    // m_root is set once the sheets are loaded, so a layer that failed before that has nothing to
    // unload.
    if (m_root)
        unloadTextureSheet("order");
}

bool CalendarLayer::initWithNode(Node* node)
{
    if (m_root || !node || !CBaseLayer::init())
        return false;
    // Both nodes are looked up before anything is taken over, so a failure here leaves the node
    // with its parent.
    auto* const days = dynamic_cast<engine::ScrollView*>(node->childByTag(CalendarPart::Days));
    const Node* const room = node->childByTag(CalendarPart::DaysRoom);
    if (!days || !room)
        return false;
    calendar()->getDate(m_year, m_month, m_today);
    for (const char* const sheet : {"panelui.plist", "order.plist", "general.plist"})
        loadTextureSheet(sheet);
    // Takes a reference first, as removing the node from its parent could otherwise free it.
    m_root = node;
    node->removeFromParent(false);
    node->setVisible(true);
    addChild(node);

    m_days = days;
    // Has to come before loadCells, which sizes the cells by the view's width.
    days->setViewSize(room->getContentSize());
    days->setPosition(room->getPosition());
    days->setTouchEnabled(true);
    loadCells();
    initMenu();
    initLastMonthReward();
    showLastMonth(false);
    initCumulativeRewards();
    initBigReward();
    return find(CalendarPart::Cumulative, CalendarPart::BigReward);
}

// The layout's nodes

Node* CalendarLayer::find(int tag) const
{
    return m_root->childByTag(tag);
}

Node* CalendarLayer::find(int tag, int childTag) const
{
    const Node* const part = find(tag);
    return part ? part->childByTag(childTag) : nullptr;
}

void CalendarLayer::show(int tag, bool visible)
{
    if (Node* const part = find(tag))
        part->setVisible(visible);
}

void CalendarLayer::initMenu()
{
    constexpr int tabSize = 16;
    constexpr float captionWidth = 0.7f;
    constexpr const char* months[] = {"january", "february", "march",     "april",   "may",      "june",
                                      "july",    "august",   "september", "october", "november", "december"};
    CFontManager& fonts = *CFontManager::shareFontManager();
    if (Node* const tab = find(CalendarPart::ThisMonth); tab && m_month >= 1 && m_month <= 12)
    {
        const CFontManager::fontConfig font = fonts.getPanelTitleFont(fonts.getFontSize(tabSize), true);
        const engine::Size& size = tab->getContentSize();
        const std::string key = std::string("calendar_caption_") + months[m_month - 1];
        if (Node* const caption = addCaption(tab, Zentik::localized(key.c_str()), font,
                                             {size.width / 2, size.height / 2}, captionWidth * size.width))
            caption->setTag(CalendarPart::ThisMonthCaption);
    }
    if (auto* const sign = dynamic_cast<engine::MenuItemSprite*>(find(CalendarPart::SignMenu, CalendarPart::Sign)))
    {
        const CFontManager::fontConfig font = fonts.getTabTitleFont(13);
        menuItemAddFontAndSelected("calendar_reward_button", font.fontFile, font.size, sign, true, true);
        sign->setTarget({this, &CalendarLayer::takeTodayReward});
        sign->setVisible(false);
    }
    show(CalendarPart::Deadline, false);
    if (Node* const digits = find(CalendarPart::Info, CalendarPart::DeadlineDigits))
        digits->setVisible(false);
}

// The days

int CalendarLayer::getMonthDayCount() const
{
    return calendar()->getMonthDayCount(m_year, m_month);
}

// Rounds up to whole weeks. With the month's first day in column 2, day 5 gives (5 + 2 + 6) / 7 =
// 1 and day 6 gives 2. A month of 31 days then needs 5 rows.
int CalendarLayer::getWeekRowNum(int day, int firstColumn)
{
    return (day + firstColumn + daysOfWeek - 1) / daysOfWeek;
}

void CalendarLayer::loadCells()
{
    // A cell is an eighth of the width and a gap an eighth of a cell, so seven cells and eight
    // gaps fill a row exactly: at width 640, 7 * 80 + 8 * 10 = 640.
    constexpr float cellShare = 0.125f;
    constexpr float fadeSeconds = 0.3f;
    const float width = m_days->getViewSize().width;
    const float cellSize = cellShare * width;
    const float gap = cellShare * cellSize;
    const float pitch = cellSize + gap;
    const int firstColumn = calendar()->getWeekDay(m_year, m_month);
    const int count = getMonthDayCount();
    const int rows = getWeekRowNum(count, firstColumn);
    const float height = gap + pitch * static_cast<float>(rows);

    m_days->getContainer()->removeAllChildren();
    m_days->setContentSize({width, height});
    for (int day = 1; day <= count; ++day)
    {
        // Counts from 0 and includes the empty places before the first day. With firstColumn 2,
        // day 6 has place 7, which is column 0 of the second row.
        const int place = firstColumn + day - 1;
        CalendarCell* const cell = CalendarCell::create(cellSize);
        cell->setDate(m_year, m_month, day);
        cell->setCalendarDelegate(this);
        // y runs upwards, so the first row starts one pitch below the top and the last one a gap
        // above the bottom.
        cell->setPosition(gap + static_cast<float>(place % daysOfWeek) * pitch,
                          height - pitch * static_cast<float>(1 + place / daysOfWeek));
        m_days->addChild(cell, 1, firstCellTag + day);
        cell->runAction(engine::FadeIn::create(fadeSeconds));
    }
    // scrollToToday uses today's cell without a check, so it must exist.
    if (getCell(m_today))
        scrollToToday(pitch, firstColumn, rows);
}

void CalendarLayer::scrollToToday(float pitch, int firstColumn, int rows)
{
    constexpr float seconds = 0.7f;
    const float cellSize = getCell(m_today)->getContentSize().width;
    m_days->setContentOffset({0, -(static_cast<float>(rows - 2) * pitch - cellSize)});
    const int rowsBelow = rows - getWeekRowNum(m_today, firstColumn);
    // Leaves one row in view below today's. With 5 rows and today in the second, 3 lie below and
    // two pitches are hidden. When today is in the first row, one cell's height less is hidden.
    float hidden = rowsBelow < 2 ? 0 : pitch * static_cast<float>(rowsBelow - 1);
    if (rowsBelow + 1 == rows)
        hidden -= cellSize;
    const float lowest = m_days->getMinContainerOffset().y;
    // std::clamp needs a lower bound that isn't above the upper one, and content shorter than the
    // view could break that.
    const float highest = std::max(lowest, m_days->getMaxContainerOffset().y);
    m_days->setContentOffsetInDuration({0, std::clamp(-hidden, lowest, highest)}, seconds);
}

CalendarCell* CalendarLayer::getCell(int day)
{
    return dynamic_cast<CalendarCell*>(m_days->getContainer()->childByTag(firstCellTag + day));
}

// Asks about the controller's current day, which can be ahead of m_today until getDealineTime
// copies it.
bool CalendarLayer::isTodayGot()
{
    return !calendar()->needToShowAtBegin();
}

// Today and the days to come count as well while they are unsigned: 9 signed days of 31 give 22.
int CalendarLayer::getMissedCount()
{
    int count = 0;
    for (int day = 1; day <= getMonthDayCount(); ++day)
        count += calendar()->hasSigned(day) ? 0 : 1;
    return count;
}

bool CalendarLayer::isMonthComplete()
{
    // An unknown month has no days and so none missed; the first test keeps it from counting as
    // complete.
    return getMonthDayCount() > 0 && getMissedCount() == 0;
}

void CalendarLayer::takeTodayReward(engine::Object*)
{
    if (CalendarCell* const cell = getCell(m_today))
        cell->takeReward();
}

void CalendarLayer::onStatusChange(CalendarCell* cell)
{
    if (!m_delegate)
        return;
    // The window may drop this layer when it moves on, but refreshBtnOk below still needs it.
    const engine::Ref<CalendarLayer> keep(this);
    if (isMonthComplete())
        takeBigReward();
    // Signing a missed day leaves the window where it is. Signing today moves it on, except on the
    // month's last day.
    if (cell && cell->getDay() == m_today && isTodayGot())
    {
        m_delegate->refreshCloseButton();
        if (m_today != getMonthDayCount())
            m_delegate->showNextLayer();
    }
    refreshBtnOk();
}

void CalendarLayer::refreshBtnOk()
{
    if (auto* const sign = dynamic_cast<engine::MenuItem*>(find(CalendarPart::SignMenu, CalendarPart::Sign)))
        sign->setEnabled(!isTodayGot());
    updateCumulativeProgress();
}

bool CalendarLayer::deductMoney(int price, Node* node)
{
    const PayMethod cost(kPropertyRc, price);
    if (!payOrTell(cost))
        return false;
    // Without a node the spent amount shows at the layer's position. With one, it starts half the
    // node's width left of the node's origin: for a width of 80, at x = -40 in its space.
    Point place = getPosition();
    if (node)
        place = node->convertToWorldSpace({-node->getContentSize().width / 2, 0});
    QMAnimation::showSpent(getSpentText(cost), place);
    return true;
}

// On and off the stage

void CalendarLayer::onEnter()
{
    CBaseLayer::onEnter();
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CalendarLayer::internetImageReady);
    startTouches(this, false);
    if (m_delegate && !isTodayGot())
        m_delegate->refreshCloseButton();
}

void CalendarLayer::onExit()
{
    stopTouches(this);
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    // The last day's reward may still be on its way; then nothing else gives what the whole month has earned.
    if (isMonthComplete() && !calendar()->isBigRewardTooked())
        calendar()->takeBigReward();
    CBaseLayer::onExit();
}

void CalendarLayer::refresh()
{
    CBaseLayer::refresh();
    // Once the month is settled the day is no longer checked, but last month's countdown goes on.
    if (!m_isMonthSettled)
        getDealineTime();
    updateLastMonthCountDown();
}

// Moves on by at most one day per call. If more days have passed, the deadline is still not above
// 0 and the next refresh takes the next day. After day 31 of a month of 31 days, m_today becomes
// 32, which has no cell, and checkBigReward follows.
void CalendarLayer::getDealineTime()
{
    const bool isOver = calendar()->getDailyDeadline() <= 0;
    const int lastDay = getMonthDayCount();
    m_isMonthSettled = lastDay == 0; // The server hasn't told the date.
    // Comes before the exit below, so the calendar goes out of date even when the big reward has
    // been taken.
    if (isOver && m_today == lastDay)
        calendar()->setOutOfDate();
    if (calendar()->isBigRewardTooked())
        return;
    if (isOver)
    {
        calendar()->increaseDay();
        calendar()->getDate(m_year, m_month, m_today);
        if (CalendarCell* const yesterday = getCell(m_today - 1))
            yesterday->changeStatus(DailyGiftStatusMissed);
        if (CalendarCell* const today = getCell(m_today))
            today->changeStatus(DailyGiftStatusToday);
    }
    // lastDay still holds here, as increaseDay doesn't change the month. On the last day itself
    // the big reward waits until today is signed.
    if (m_today > lastDay || (m_today == lastDay && isTodayGot()))
        checkBigReward();
}

// Touches

bool CalendarLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    setTouchedMoved(false);
    return isVisible();
}

void CalendarLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    // A single move makes the touch a drag, and ccTouchEnded then does nothing with it.
    setTouchedMoved(true);
}

void CalendarLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (getTouchedMoved())
        return;
    // A tap can sign a day, and the window may then drop this layer before the method ends.
    const engine::Ref<CalendarLayer> keep(this);
    if (containsTouchLocation(touch, find(CalendarPart::Cumulative, CalendarPart::BigReward)) && !m_isLastMonthShown)
        showItemTip(calendar()->getBigRewardID(), touch);
    if (touchInfo(touch))
        return;
    if (!m_isLastMonthShown)
    {
        if (touchDay(touch) || touchPhase(touch))
            return;
        touchProgress(touch);
    }
    touchTabs(touch);
}

void CalendarLayer::showItemTip(int itemId, engine::Touch* touch)
{
    CMaterialTapTipsLayer* const tip = CMaterialTapTipsLayer::create(itemId);
    if (!tip)
        return;
    tip->setPosition(touch->getLocation());
    tip->adjustTapTipsPosition(touch);
    GameScene::sharedInstance()->addChild(tip, BIG_ZORDER);
}

bool CalendarLayer::touchInfo(engine::Touch* touch)
{
    if (!m_delegate || (!containsTouchLocation(touch, find(CalendarPart::Info, CalendarPart::InfoButton)) &&
                        !containsTouchLocation(touch, find(CalendarPart::Info, CalendarPart::OtherInfoButton))))
        return false;
    // adopt takes over the reference that new created. addChild adds its own, so the tip stays
    // alive in the window when this one goes.
    const auto tip = engine::Ref<TipUiUtils>::adopt(
        new TipUiUtils(Zentik::localized("calendar_tip_content"), {}, {}, false, 0, nullptr));
    tip->addChild(MaskLayer::node(), -1);
    m_delegate->addChild(tip.get(), BIG_ZORDER);
    return true;
}

bool CalendarLayer::touchDay(engine::Touch* touch)
{
    // Cells scrolled out of sight still have a position, so without this test a tap outside the
    // view could hit one.
    if (!m_days->getViewRect().contains(touch->getLocation()))
        return false;
    for (int day = 1; day <= getMonthDayCount(); ++day)
    {
        CalendarCell* const cell = getCell(day);
        if (!cell || !containsTouchLocation(touch, cell))
            continue;
        if (cell->getStatus() == DailyGiftStatusMissed)
            cell->askToSign();
        else if (cell->getStatus() == DailyGiftStatusToday)
            cell->takeReward();
        else
            cell->showTips();
        return true;
    }
    return false;
}

void CalendarLayer::touchTabs(engine::Touch* touch)
{
    // Without an offer for last month there is nothing to switch to, and the tabs don't react.
    if (!m_isLastMonthOffered)
        return;
    if (containsTouchLocation(touch, find(CalendarPart::ThisMonth)))
        showLastMonth(false);
    else if (containsTouchLocation(touch, find(CalendarPart::LastMonth)))
        showLastMonth(true);
}
