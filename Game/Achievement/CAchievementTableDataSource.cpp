/*
 * Answers the achievement table's questions about which state and category are shown and which
 * cell belongs to a row. The setters store nothing, and the queries give the same result for
 * whatever they are asked: null, false or 0.
 */
#include "Game/Achievement/CAchievementTableDataSource.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Achievement/CAchievementContext.h"

void CAchievementTableDataSource::init(CAchievementLayer*, const engine::Size&)
{
    NOT_BUILT_YET;
}

bool CAchievementTableDataSource::setShowingState(AchievementState)
{
    NOT_BUILT_YET;
    return false;
}

int CAchievementTableDataSource::setShowingCategory(AchievementCategory)
{
    NOT_BUILT_YET;
    // Unlike setShowingState, which answers with a bool, this one returns a number, so 0 and false
    // should not be read as the same kind of answer.
    return 0;
}

CAchievementData* CAchievementTableDataSource::getAchievementData(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CAchievementTableDataSource::isRewardingCategory(AchievementCategory) const
{
    NOT_BUILT_YET;
    return false;
}

// The row arrives unsigned while getAchievementData takes a signed int, so a row passed on between
// them is converted.
engine::TableViewCell* CAchievementTableDataSource::tableCellAtIndex(engine::TableView*, unsigned int)
{
    NOT_BUILT_YET;
    return nullptr;
}
