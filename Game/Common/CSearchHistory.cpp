#include "Game/Common/CSearchHistory.h"

#include "Engine/Platform/NotBuiltYet.h"

void CSearchHistory::initRecentSearchKeywords()
{
    NOT_BUILT_YET;
}

void CSearchHistory::addToRecentSearchList(const std::string&)
{
    NOT_BUILT_YET;
}

const std::string& CSearchHistory::getRecentSearchKeyword(unsigned int) const
{
    NOT_BUILT_YET;
    static std::string none;
    return none;
}

bool CSearchHistory::isEqualToCurrSearchKey(const std::string&) const
{
    NOT_BUILT_YET;
    return false;
}
