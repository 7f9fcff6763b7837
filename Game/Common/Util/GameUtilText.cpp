#include "Game/Common/Util/GameUtil.h"

#include "Engine/Platform/NotBuiltYet.h"

#include <cctype>

std::string GameUtil::getTimeStrFromSecond(int)
{
    NOT_BUILT_YET;
    return {};
}

engine::String* GameUtil::getCountDownStr(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::String* GameUtil::getDateStr()
{
    NOT_BUILT_YET;
    return nullptr;
}

std::string GameUtil::formatNumber(int64_t)
{
    NOT_BUILT_YET;
    return {};
}

std::string GameUtil::getWrapedUTF8String(const std::string&, int, int)
{
    NOT_BUILT_YET;
    return {};
}

std::string GameUtil::upperString(std::string&)
{
    NOT_BUILT_YET;
    return {};
}

std::string GameUtil::getLowerCase(const std::string& text)
{
    std::string lower = text;
    for (char& character : lower)
        character = static_cast<char>(std::tolower(static_cast<unsigned char>(character)));
    return lower;
}

std::string GameUtil::preprocessKeyWord(const std::string&)
{
    NOT_BUILT_YET;
    return {};
}

std::string GameUtil::trimStr(const std::string&)
{
    NOT_BUILT_YET;
    return {};
}

std::vector<std::string> GameUtil::split(const std::string&, char)
{
    NOT_BUILT_YET;
    return {};
}

void GameUtil::mergeStringToOne(std::vector<std::string>&)
{
    NOT_BUILT_YET;
}

std::string GameUtil::connectString(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
    return {};
}

engine::Object* GameUtil::dictObjectForKey(engine::Dictionary*, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

std::string GameUtil::getMd5(const char*)
{
    NOT_BUILT_YET;
    return {};
}

std::wstring GameUtil::StringToWstring(const std::string&)
{
    NOT_BUILT_YET;
    return {};
}

std::string GameUtil::WstringToString(const std::wstring&)
{
    NOT_BUILT_YET;
    return {};
}
