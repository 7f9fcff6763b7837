/*
 * Chooses layout and title of a summary by using the lesson number as an index into one table.
 * Both init and getSummaryTitle go through findSummary, so they agree on which numbers exist.
 */
#include "Game/Guides/CGuideSummaryLayer.h"

#include <iterator>

namespace
{
struct Summary
{
    const char* layout;
    const char* title;
};

/// By lesson. The game has no fifth one, so the last entry never shows.
constexpr Summary summaries[] = {
    {"", ""},
    {"lessonNewHand_5_HolsteinCow.ccbi", "tutorial_lesson_summarize_animals"},
    {"lessonNewHand_CheeseMaster.ccbi", "tutorial_lesson_summarize_machines"},
    {"", ""},
    {"lessonNewHand_clover_new.ccbi", "tutorial_lesson_summarize_crops"},
};

const Summary* findSummary(int lesson)
{
    // Accepts 0 to 4; a negative number or 5 gives null instead of reading outside the table.
    return lesson >= 0 && lesson < static_cast<int>(std::size(summaries)) ? &summaries[lesson] : nullptr;
}
}

CGuideSummaryLayer* CGuideSummaryLayer::create(int lesson)
{
    return engine::make<CGuideSummaryLayer>(lesson);
}

bool CGuideSummaryLayer::init(int lesson)
{
    const Summary* const summary = findSummary(lesson);
    // An unknown lesson stops before the pointer is used and makes init fail.
    return summary && init(summary->layout, summary->title);
}

const char* CGuideSummaryLayer::getSummaryTitle(int lesson)
{
    const Summary* const summary = findSummary(lesson);
    return summary ? summary->title : nullptr;
}
