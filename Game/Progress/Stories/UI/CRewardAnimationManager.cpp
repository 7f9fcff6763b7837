/*
 * Starts the flights of a list of reward cells. As many as there are points start at once, and a
 * timer starts the others one by one from a common point. The object holds a reference to itself
 * while the timer runs.
 */
#include "Game/Progress/Stories/UI/CRewardAnimationManager.h"

#include "Engine/Base/Array.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Game/Progress/Stories/UI/CCompleteLayerRewardCell.h"
#include "Game/UI/Widget/RewardIconNode.h"

#include <algorithm>

namespace
{
constexpr float secondsBetween = 0.3f;
}

CRewardAnimationManager* CRewardAnimationManager::create(const std::vector<engine::Point>& points,
                                                         const engine::Point& otherPoint, engine::Array* cells)
{
    // A list that isn't empty gives an object, so a caller who knows that its list has cells can
    // use the result at once.
    if (!cells || cells->count() == 0)
        return nullptr;
    return engine::autoreleased(new CRewardAnimationManager(points, otherPoint, cells));
}

CRewardAnimationManager::CRewardAnimationManager(const std::vector<engine::Point>& points,
                                                 const engine::Point& otherPoint, engine::Array* cells)
    : m_points(points), m_otherPoint(otherPoint), m_cells(cells)
{
}

CRewardAnimationManager::~CRewardAnimationManager() = default;

void CRewardAnimationManager::playRewardAnimation()
{
    // With 4 points and 6 cells, cells 0 to 3 start now, cell 4 after 0.3 seconds and cell 5 after
    // 0.6.
    const int atOnce = std::min(static_cast<int>(m_points.size()), m_cells->count());
    for (m_next = 0; m_next < atOnce; ++m_next)
        play(m_next, m_points[static_cast<size_t>(m_next)]);
    if (m_next == m_cells->count())
        return;
    // create() returns an autoreleased object, which could be gone before the timer fires if
    // nobody else held it.
    m_self = this;
    engine::Director::instance()->getScheduler()->schedule({this, &CRewardAnimationManager::playNext}, secondsBetween);
}

void CRewardAnimationManager::playNext(float)
{
    // There is a cell left at each call: the timer starts only with some left and stops after the
    // last.
    play(m_next++, m_otherPoint);
    if (m_next < m_cells->count())
        return;
    engine::Director::instance()->getScheduler()->unschedule({this, &CRewardAnimationManager::playNext});
    // Must stay the last statement, since giving up this reference may destroy the object.
    m_self = nullptr;
}

void CRewardAnimationManager::play(int index, const engine::Point& from)
{
    static_cast<CCompleteLayerRewardCell*>(m_cells->objectAtIndex(index))->getIcon()->playRewardAnimation(from);
}
