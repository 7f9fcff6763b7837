/*
 * A guide summary chosen by an integer, with a lookup for its title.
 */
#include "Game/Guide/CGuideSummaryLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CGuideSummaryLayer* CGuideSummaryLayer::create(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CGuideSummaryLayer::init(int)
{
    NOT_BUILT_YET;
    return false;
}

// Returns a string literal, not null. It has static storage, so the caller must not free it.
const char* CGuideSummaryLayer::getSummaryTitle(int)
{
    NOT_BUILT_YET;
    return "";
}
