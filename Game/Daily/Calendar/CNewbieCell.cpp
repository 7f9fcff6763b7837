/*
 * Shows one newbie login day and handles taps on it. What it displays is worked out on each
 * refresh from the shared DailyBonusContext, so the cell keeps no claim state of its own. A tap on
 * the due day claims it, flies the icon to the gift box, redraws, saves the action and then moves
 * the window on. On other days a tap opens a tip about the item.
 */
#include "Game/Daily/Calendar/CNewbieCell.h"

#include "Framework/Localization/Localized.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Daily/Bonus/DailyBonusContext.h"
#include "Game/Daily/Calendar/CNewbiePanel.h"
#include "Game/Daily/Calendar/CalendarPart.h"
#include "Game/Daily/Calendar/CalendarSignInLayer.h"
#include "Game/Daily/Calendar/RewardFlight.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"

using engine::Node;

namespace
{
enum Part
{
    Highlight = 1,
    Icon = 2,
    TakenMark = 3,
    OtherTakenMark = 4,
    DayText = 5
};

DailyBonusContext* bonus()
{
    return DailyBonusContext::sharedDailyBonusContext();
}

void show(const Node& cell, int tag, bool visible)
{
    if (Node* const part = cell.childByTag(tag))
        part->setVisible(visible);
}
}

bool CNewbieCell::isToBeClaimed() const
{
    // Days are claimed in order: with 3 claimed, only day 4 qualifies, and none does once today's
    // reward is taken.
    return m_day == bonus()->getNewbieSignDays() + 1 && !bonus()->isNewbieRewardGotToday();
}

int CNewbieCell::getItemId() const
{
    NewbieReward reward;
    // 0 stands for a day without a reward; the callers test for it before they use the id.
    return bonus()->getNewbieReward(m_day, reward) ? reward.itemId : 0;
}

void CNewbieCell::refresh()
{
    constexpr int lastDay = 7;
    constexpr int fontSize = 13;
    if (!m_node)
        return;
    const int itemId = getItemId();
    if (Node* const icon = m_node->childByTag(Icon); icon && itemId > 0)
    {
        // Without this, each refresh would stack another icon on the last.
        icon->removeAllChildren();
        GameUtil::addIconAsync(icon, itemId);
    }
    if (Node* const area = m_node->childByTag(DayText))
    {
        CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
        font.size = CFontManager::shareFontManager()->getFontSize(fontSize);
        font.color = m_day == lastDay ? engine::Color3B{255, 255, 255} : engine::Color3B{39, 123, 195};
        area->removeAllChildren();
        addCaption(area, Zentik::localized(("Day_" + std::to_string(m_day)).c_str()), font);
    }
    // Claimed days are the first ones in the row, so a count of 3 marks days 1, 2 and 3.
    const bool isTaken = bonus()->getNewbieSignDays() >= m_day;
    show(*m_node, TakenMark, isTaken);
    show(*m_node, OtherTakenMark, isTaken);
    show(*m_node, Highlight, isToBeClaimed());
}

bool CNewbieCell::isTouchInside(const engine::Point& point) const
{
    return m_node && containsTouchLocation(point, m_node->childByTag(Icon));
}

void CNewbieCell::onTapped(const engine::Point& point)
{
    if (!isToBeClaimed())
    {
        CMaterialTapTipsLayer* const tip = getItemId() > 0 ? CMaterialTapTipsLayer::create(getItemId()) : nullptr;
        if (!tip)
            return;
        tip->setPosition(point);
        tip->adjustTapTipsPosition(point);
        return GameScene::sharedInstance()->addChild(tip, BIG_ZORDER);
    }
    const int itemId = bonus()->claimNewbieReward();
    // No item means that nothing was claimed, so there is no flight and nothing to save.
    if (itemId < 1)
        return;
    runRewardAnim(itemId);
    refresh();
    saveFarmAction("dailyBonusReceiveNewbieBonus");
    m_panel->refreshLoginButton();
    // Comes last, when the cell and the login button already show the claimed state.
    if (CalendarSignInLayer* const window = m_panel->getDelegate())
        window->showNextLayer();
}

void CNewbieCell::runRewardAnim(int itemId)
{
    if (const Node* const icon = m_node ? m_node->childByTag(Icon) : nullptr)
        flyIconToGiftBox(*icon, itemId);
}
