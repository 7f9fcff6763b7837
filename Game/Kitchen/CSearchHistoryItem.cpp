/*
 * Defines a search history row with a factory, an init and setters for colour and opacity.
 */
#include "Game/Kitchen/CSearchHistoryItem.h"

#include "Engine/Platform/NotBuiltYet.h"

// Gives null where init gives false.
CSearchHistoryItem* CSearchHistoryItem::create(const std::string&, const engine::Size&, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CSearchHistoryItem::init(const std::string&, const engine::Size&, bool)
{
    NOT_BUILT_YET;
    return false;
}

void CSearchHistoryItem::setColor(const engine::Color3B&)
{
    NOT_BUILT_YET;
}

void CSearchHistoryItem::setOpacity(unsigned char)
{
    NOT_BUILT_YET;
}
