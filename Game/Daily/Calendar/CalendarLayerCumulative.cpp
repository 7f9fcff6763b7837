/*
 * Runs the three rewards for cumulative days and the bar that leads to them. initCumulativeRewards
 * measures the bar at full width, fills in the phases and calls the two update methods, which can
 * be repeated later when days or claims change. touchPhase and touchProgress answer taps. Phases
 * are used by index only after a check that the controller gave exactly three, while single nodes
 * of the layout may be absent.
 */
#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Scroll/ScrollView.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/ActionUtil.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Daily/Calendar/CalendarController.h"
#include "Game/Daily/Calendar/CalendarLayer.h"
#include "Game/Daily/Calendar/CalendarPart.h"
#include "Game/Daily/Calendar/RewardFlight.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"

#include <algorithm>

using engine::Node;

namespace
{
// Matches the three neighbouring tags from CalendarPart::FirstPhase, 5 to 7; the next tag, 8, is
// already BigRewardMark.
constexpr int phaseCount = 3;

CalendarController* calendar()
{
    return controllers()->getCalendarController();
}

bool hasPhases()
{
    return calendar()->getPhases().size() == phaseCount;
}
}

Node* CalendarLayer::getPhase(int index) const
{
    return find(CalendarPart::Cumulative, CalendarPart::FirstPhase + index);
}

void CalendarLayer::initCumulativeRewards()
{
    constexpr int fontSize = 13;
    m_progress = dynamic_cast<engine::NineSliceSprite*>(find(CalendarPart::Cumulative, CalendarPart::Progress));
    if (!m_progress || !hasPhases())
        return;
    // Must be read before updateCumulativeProgress narrows the bar, as later widths are worked out
    // from this one.
    m_fullProgress = m_progress->getPreferredSize().width;
    CFontManager& fonts = *CFontManager::shareFontManager();
    CFontManager::fontConfig font = fonts.getBodyTextFont(false);
    font.size = fonts.getFontSize(fontSize);
    const std::vector<int> phases = calendar()->getPhases();
    for (int i = 0; i < phaseCount; ++i)
    {
        Node* const phase = getPhase(i);
        if (!phase)
            continue;
        // The caption key and the reward both go by the phase's day, not its index: day 7 gives
        // cumulative_day_7.
        const std::string key = "cumulative_day_" + std::to_string(phases[i]);
        addCaption(phase->childByTag(CalendarPart::PhaseText), Zentik::localized(key.c_str()), font);
        if (Node* const icon = phase->childByTag(CalendarPart::PhaseIcon))
            GameUtil::addIconAsync(icon, calendar()->getCumulativeRewards().at(phases[i]));
    }
    updateCumulativeProgress();
    updatePhases();
}

/// The bar reaches each phase's place on its day, and its end with the month.
float CalendarLayer::getProgressWidth(int days) const
{
    const std::vector<int> phases = calendar()->getPhases();
    // Left edge of the full bar in its parent's coordinates: at x 150 with anchor 0.5 and width
    // 200 it is 150 - 100 = 50.
    const float left = m_progress->getPositionX() - m_progress->getAnchorPoint().x * m_fullProgress;
    float fromDay = 0;
    float from = 0;
    // One round more than there are phases: the last stretch runs to the end of the month and of
    // the bar.
    for (int i = 0; i <= phaseCount; ++i)
    {
        const Node* const phase = i < phaseCount ? getPhase(i) : nullptr;
        const auto toDay = static_cast<float>(i < phaseCount ? phases[i] : getMonthDayCount());
        const float to = phase ? phase->getPositionX() - left : m_fullProgress;
        const auto now = static_cast<float>(days);
        // Linear between two neighbours: with phases on day 4 at 40 and day 8 at 80, day 6 gives
        // 40 + 40 * 2 / 4 = 60. On day 4 itself the test fails for the first stretch, and the
        // second gives exactly 40.
        if (now < toDay)
            return from + (to - from) * (now - fromDay) / (toDay - fromDay);
        fromDay = toDay;
        from = to;
    }
    return m_fullProgress;
}

void CalendarLayer::updateCumulativeProgress()
{
    if (!m_progress || !hasPhases())
        return;
    const int days = calendar()->getCumulativeDays();
    m_progress->setVisible(days > 0 && !m_isLastMonthShown);
    m_progress->setPreferredSize({getProgressWidth(days), m_progress->getPreferredSize().height});
    updatePhases();
}

void CalendarLayer::updatePhases()
{
    // Stands before the check below, so the mark is kept up to date even without a bar or phases.
    if (Node* const mark = find(CalendarPart::Cumulative, CalendarPart::BigRewardMark))
        mark->setVisible(calendar()->isBigRewardTooked());
    if (!m_progress || !hasPhases())
        return;
    const std::vector<int> phases = calendar()->getPhases();
    for (int i = 0; i < phaseCount; ++i)
    {
        const Node* const phase = getPhase(i);
        Node* const icon = phase ? phase->childByTag(CalendarPart::PhaseIcon) : nullptr;
        if (!icon)
            continue;
        // A shake may be cut off halfway, so scale and rotation go back to rest. Stopping first
        // also keeps repeated calls from piling up shakes.
        icon->stopAllActions();
        icon->setScale(1);
        icon->setRotation(0);
        if (calendar()->canClaimCumulativeReward(phases[i]))
            ActionUtil::runShakeAction(icon);
        if (Node* const mark = phase->childByTag(CalendarPart::PhaseMark))
            mark->setVisible(calendar()->isCumulativeRewardClaimed(phases[i]));
    }
}

// Returns true when the touch hit a phase's icon, whether it led to a claim or just to a tip.
bool CalendarLayer::touchPhase(engine::Touch* touch)
{
    const std::vector<int> phases = calendar()->getPhases();
    if (phases.size() != phaseCount)
        return false;
    for (int i = 0; i < phaseCount; ++i)
    {
        const Node* const phase = getPhase(i);
        Node* const icon = phase ? phase->childByTag(CalendarPart::PhaseIcon) : nullptr;
        if (!icon || !containsTouchLocation(touch, icon))
            continue;
        if (!calendar()->canClaimCumulativeReward(phases[i]))
        {
            showItemTip(calendar()->getCumulativeRewards().at(phases[i]), touch);
            return true;
        }
        // The claim comes first because updatePhases reads its result from the controller; that
        // call also brings the icon to rest before it flies.
        calendar()->claimCumulativeReward(phases[i]);
        updatePhases();
        flyIconToGiftBox(*icon, calendar()->getCumulativeRewards().at(phases[i]));
        return true;
    }
    return false;
}

void CalendarLayer::touchProgress(engine::Touch* touch)
{
    const Node* const area = find(CalendarPart::Cumulative);
    if (!m_progress || !area || !hasPhases())
        return;
    // The bar is narrowed to the signed days, so the full width is put back to let its empty part
    // answer too. The box is in the parent's coordinates, hence the conversion through area.
    engine::Rect bar = m_progress->getBoundingBox();
    bar.size.width = m_fullProgress;
    if (!bar.contains(area->convertToNodeSpace(touch->getLocation())))
        return;
    const int days = std::min(calendar()->getCumulativeDays(), getMonthDayCount()); // all 31 are signed once bought
    const char* const text = Zentik::getFilledText("monthly_cumulative_progress", {std::to_string(days)});
    CMaterialTapTipsLayer* const tip = CMaterialTapTipsLayer::create(0, text);
    if (!tip)
        return;
    tip->setPosition(touch->getLocation());
    tip->adjustTapTipsPosition(touch);
    GameScene::sharedInstance()->addChild(tip, BIG_ZORDER);
}
