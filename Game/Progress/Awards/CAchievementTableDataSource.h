#pragma once

#include "Game/Progress/Awards/CAchievementContext.h"
#include "Game/UI/Scroll/QMTableViewDataSource.h"

#include <array>
#include <vector>

class CAchievementLayer;

/// Feeds the achievement table by state and category.
class CAchievementTableDataSource : public QMTableViewDataSource
{
public:
    /// Chooses the first list worth showing.
    void init(CAchievementLayer* layer, const engine::Size& cellSize);

    AchievementState getShowingState() const { return m_state; }
    /// False when the list is empty.
    bool setShowingState(AchievementState state);
    AchievementCategory getShowingCategory() const { return m_category; }
    /// Returns how many cells it has.
    int setShowingCategory(AchievementCategory category);
    /// By position in the whole list, or null.
    CAchievementData* getAchievementData(int position) const;
    bool isRewardingCategory(AchievementCategory category) const;

    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, unsigned index) override;

private:
    static constexpr size_t categoryCount = AchievementCategoryActivity;

    const std::vector<int>& positionsOf(AchievementCategory category) const;
    AchievementCategory findFirstCategory() const;

    engine::Weak<CAchievementLayer> m_layer;
    engine::Ref<engine::Array> m_list; ///< as it was when the state was chosen
    std::array<std::vector<int>, categoryCount> m_positions;
    std::vector<bool> m_isFresh; ///< by cell: its ring still has to fill
    AchievementState m_state = AchievementStateAchieved;
    AchievementCategory m_category = AchievementCategory1;
};
