#include "Game/Common/Util/CensorKeywords.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

CensorKeywords* CensorKeywords::instance()
{
    static Zentik::Lasting<CensorKeywords> one;
    return one.get();
}

CensorKeywords::CensorKeywords()
{
    NOT_BUILT_YET;
}

const std::string& CensorKeywords::getCensorKeywords(const char*) const
{
    NOT_BUILT_YET;
    static std::string none;
    return none;
}

void CensorKeywords::censor(const char*, std::string&, const char*)
{
    NOT_BUILT_YET;
}

void CensorKeywords::censor(regex_t&, const char*, std::string&)
{
    NOT_BUILT_YET;
}
