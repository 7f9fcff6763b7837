/*
 * Shows resort points as a number and a fill, with the level on the icon. The player's points
 * become m_targetPoints, and refresh moves m_showPoints towards them step by step. Each step goes
 * through resortPointChanged, which derives level and level end from the shown points and redraws,
 * so the level changes as the count passes a threshold.
 */
#include "Game/HUD/InfoBar/CResortPointBar.h"

#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Player.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>
#include <limits>

namespace
{
int getPoints()
{
    return std::min(player().getResortPoint(), player().getResortMaxPoint());
}
}

void CResortPointBar::onEnter()
{
    CInfoBar::onEnter();
    hideAddBtn();
    getApp()->getEventCenter()->sigResortPointChanged.connect(this, &CResortPointBar::resortPointChanged);
}

void CResortPointBar::onExit()
{
    getApp()->getEventCenter()->sigResortPointChanged.disconnect(this);
    CInfoBar::onExit();
}

// Each call covers half the remaining way. From 100 to 107 it shows 103, 105, 106 and 107; the
// last step has a half of 0 and so takes the whole remainder. It works downwards too.
void CResortPointBar::refresh()
{
    const int way = m_targetPoints - m_showPoints;
    if (!way)
        return;
    const int half = way / 2;
    m_showPoints += half ? half : way;
    resortPointChanged();
}

void CResortPointBar::addPanel(float scale)
{
    CInfoBar::addPanel(scale);
    m_progressBar = addFill("panelui_woodheng_2.png");
}

void CResortPointBar::addIcon()
{
    constexpr float iconScale = 0.5f;
    showIcon("panelui_renqi.png", iconScale);
    m_levelLabel = addLevel(player().getResortLevel());
    m_levelLabel->setFontSize(getApp()->getGraphicsContext()->adjustedFontSize(12));
    // A factor of 1 / 0.5 = 2 makes up for the icon's scale.
    m_levelLabel->setScale(1 / iconScale);
    m_levelLabel->enableStroke({17, 77, 143}, 0);
    m_levelLabel->setPosition(0.5f * icon->getContentSize().width, 0.47f * icon->getContentSize().height);
}

void CResortPointBar::addLabel()
{
    m_levelPoints = player().getResortLevelPoints();
    m_targetPoints = getPoints();
    int level = 0;
    int levelEnd = 0;
    // Without a usable level table no label is made, and resortPointChanged comes back here on its
    // next call.
    if (computeResortLevelInfo(level, levelEnd) < 0)
        return;
    m_pointsLabel = addNumber("", 12);
    showPoints(levelEnd);
}

void CResortPointBar::resortPointChanged()
{
    if (!m_pointsLabel)
    {
        addLabel();
        return;
    }
    m_targetPoints = getPoints();
    int level = 0;
    int levelEnd = 0;
    if (computeResortLevelInfo(level, levelEnd) < 0)
        return;
    showPoints(levelEnd);
    if (m_levelLabel)
        m_levelLabel->setString(std::to_string(level));
}

void CResortPointBar::showPoints(int levelEnd)
{
    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    // Judged by the target, so the text for the maximum appears at once, even if the shown points
    // are still climbing.
    const bool isHighest = m_targetPoints >= player().getResortMaxPoint();
    if (m_progressBar)
        m_progressBar->setScaleX(
            isHighest || levelEnd < 1 ? 1 : static_cast<float>(m_showPoints) / static_cast<float>(levelEnd));
    if (isHighest)
    {
        m_pointsLabel->setString(Zentik::localized("resort_point_max"));
        m_pointsLabel->setFontSize(graphics.adjustedFontSize(8));
        m_pointsLabel->setAnchorPoint({0, 0.4f});
        m_pointsLabel->setPosition(graphics.adjustedScale(11), 0);
        return;
    }

    // The first row whose bound lies above the points applies, so longer numbers get a smaller
    // font: 9999 takes size 12, 10000 takes 10 and 100000 takes 8.
    const struct
    {
        int below;
        float fontSize, middle;
    } sizes[] = {{10000, 12, 28}, {100000, 10, 30}, {std::numeric_limits<int>::max(), 8, 31}};
    const auto& size = *std::ranges::find_if(sizes, [this](const auto& s) { return m_showPoints < s.below; });
    m_pointsLabel->setString(GameUtil::formatNumber(m_showPoints) + ' ');
    m_pointsLabel->setFontSize(graphics.adjustedFontSize(size.fontSize));
    m_pointsLabel->setAnchorPoint({0.5f, 0.5f});
    m_pointsLabel->setPosition(graphics.adjustedScale(size.middle), 0);
}

// Returns -1 if the table has fewer than two entries, otherwise the shown points. With thresholds
// 100, 300 and 600, 50 points give level 1 ending at 100, and exactly 100 already give level 2
// ending at 300. From 600 on it is level 3, and the shown points are held at 600.
int CResortPointBar::computeResortLevelInfo(int& level, int& levelEnd)
{
    if (m_levelPoints.size() < 2)
        return -1;
    // Zero counts as not yet shown, so the first display jumps straight to the target.
    if (!m_showPoints)
        m_showPoints = m_targetPoints;
    // The search needs the thresholds in ascending order.
    const auto end = std::ranges::upper_bound(m_levelPoints, m_showPoints);
    if (end == m_levelPoints.end())
    {
        level = static_cast<int>(m_levelPoints.size());
        m_showPoints = levelEnd = m_levelPoints.back();
    }
    else
    {
        level = static_cast<int>(end - m_levelPoints.begin()) + 1;
        levelEnd = *end;
    }
    return m_showPoints;
}
