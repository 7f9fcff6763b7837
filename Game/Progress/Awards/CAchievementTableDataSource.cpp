/*
 * Feeds the achievement table from one state's list, narrowed to one category unless the state is
 * achieved. setShowingState copies the list and sorts its indices into m_positions by category;
 * setShowingCategory then sets the number of cells and marks all of them fresh. Neither touches
 * the table, so the caller must reload it afterwards. tableCellAtIndex goes back from a row
 * through m_positions to the achievement.
 */
#include "Game/Progress/Awards/CAchievementTableDataSource.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Progress/Awards/AchievementCell.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Progress/Awards/CAchievementData.h"
#include "Game/Progress/Awards/CAchievementLayer.h"

#include <algorithm>

void CAchievementTableDataSource::init(CAchievementLayer* layer, const engine::Size& cellSize)
{
    m_layer = layer;
    setCellSize(cellSize);
    // The chain stops at the first state that has entries and leaves it set: with nothing unlocked
    // but 4 locked, it ends at locked. If all are empty the last call has left achieved set, hence
    // the step back below.
    const bool hasAny = setShowingState(AchievementStateUnlocked) || setShowingState(AchievementStateLocked) ||
                        setShowingState(AchievementStateAchieved);
    if (!hasAny)
        setShowingState(AchievementStateUnlocked);
    setShowingCategory(findFirstCategory());
}

// The category must lie between AchievementCategory1, which has slot 0, and
// AchievementCategoryActivity.
const std::vector<int>& CAchievementTableDataSource::positionsOf(AchievementCategory category) const
{
    return m_positions[static_cast<size_t>(category) - AchievementCategory1];
}

/// One with a reward, or else the first one that isn't empty. The finished ones stand together.
AchievementCategory CAchievementTableDataSource::findFirstCategory() const
{
    if (m_state == AchievementStateAchieved)
        return AchievementCategory1;
    const auto find = [this](auto&& isWanted)
    {
        int category = AchievementCategory1;
        while (category <= AchievementCategoryActivity && !isWanted(positionsOf(AchievementCategory(category))))
            ++category;
        return category;
    };
    // Only the first achievement of each category is asked, unlike in isRewardingCategory. If none
    // has a reward, found ends one past the activity category, which the checks below take as
    // nothing found.
    int found = find([this](const std::vector<int>& positions)
                     { return !positions.empty() && getAchievementData(positions.front())->isRewarding(); });
    if (m_state != AchievementStateUnlocked || found > AchievementCategoryActivity)
        found = find([](const std::vector<int>& positions) { return !positions.empty(); });
    return found > AchievementCategoryActivity ? AchievementCategory1 : AchievementCategory(found);
}

bool CAchievementTableDataSource::setShowingState(AchievementState state)
{
    m_state = state;
    // A copy: a claim moves what it finishes to another list, and the cells stay where they are.
    m_list = engine::Array::create(
        controllers()->getAchievementController()->getAchievementContext()->getAchievementData(state));
    for (std::vector<int>& positions : m_positions)
        positions.clear();
    // Categories 2, 1, 2 in the list give {1} for category 1 and {0, 2} for category 2, so each
    // keeps the order of the list.
    for (int position = 0; position < m_list->count(); ++position)
        m_positions[static_cast<size_t>(getAchievementData(position)->getCategory()) - AchievementCategory1].push_back(
            position);
    // The category stays, but its positions are new, so the cells must be counted again.
    setShowingCategory(m_category);
    return m_list->count() > 0;
}

int CAchievementTableDataSource::setShowingCategory(AchievementCategory category)
{
    m_category = category;
    const int count =
        m_state == AchievementStateAchieved ? m_list->count() : static_cast<int>(positionsOf(category).size());
    setNumberOfCells(static_cast<unsigned>(count));
    m_isFresh.assign(static_cast<size_t>(count), true);
    return count;
}

CAchievementData* CAchievementTableDataSource::getAchievementData(int position) const
{
    return m_list ? static_cast<CAchievementData*>(m_list->objectAtIndex(position)) : nullptr;
}

bool CAchievementTableDataSource::isRewardingCategory(AchievementCategory category) const
{
    const std::vector<int>& positions = positionsOf(category);
    return m_state == AchievementStateUnlocked &&
           std::any_of(positions.begin(), positions.end(),
                       [this](int position) { return getAchievementData(position)->isRewarding(); });
}

engine::TableViewCell* CAchievementTableDataSource::tableCellAtIndex(engine::TableView* table, unsigned index)
{
    // m_isFresh is as long as the row count, so this also guards the lookup in m_positions.
    if (index >= m_isFresh.size())
        return nullptr;
    const int position = m_state == AchievementStateAchieved ? static_cast<int>(index) : positionsOf(m_category)[index];
    CAchievementData* const achievement = getAchievementData(position);
    const bool isFresh = m_isFresh[index];
    // A row is fresh only the first time it is asked for after a change of state or category, not
    // when it is scrolled back into view.
    m_isFresh[index] = false;
    auto* const cell = static_cast<AchievementCell*>(table->dequeueCell());
    if (!cell)
        return AchievementCell::create(m_layer, achievement, isFresh);
    cell->updateData(achievement, isFresh);
    return cell;
}
