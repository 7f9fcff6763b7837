#include "Game/Common/Util/StringProcessor.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Game/Common/Util/GameUtil.h"
#include "Library/Util/Text.h"

void StringProcessor::splitTwoParts(const std::string& text, std::string& first, std::string& second)
{
    constexpr int charactersPerLine = 15;
    std::vector<std::string> lines;
    Zentik::stringSplit(GameUtil::getWrapedUTF8String(text, 0, charactersPerLine).c_str(), "\n", lines);
    lines.resize(2);
    first = lines[0];
    second = lines[1];
}

void StringProcessor::splitTwoParts(const char* text, engine::Array* lines)
{
    if (!text || !lines)
        return;
    std::string first;
    std::string second;
    splitTwoParts(text, first, second);
    lines->addObject(engine::String::create(first));
    lines->addObject(engine::String::create(second));
}
