#include "Game/Common/Util/StringProcessor.h"

#include "Engine/Platform/NotBuiltYet.h"

void StringProcessor::splitTwoParts(const std::string&, std::string&, std::string&)
{
    NOT_BUILT_YET;
}

void StringProcessor::splitTwoParts(const char*, engine::Array*)
{
    NOT_BUILT_YET;
}
