#include "Game/UI/Widget/NumberLabel.h"

#include "Engine/Platform/NotBuiltYet.h"

NumberLabel::NumberLabel(const std::string&, int, bool)
{
    NOT_BUILT_YET;
}

void NumberLabel::setNumber(int)
{
    NOT_BUILT_YET;
}

int NumberLabel::getNumber() const
{
    NOT_BUILT_YET;
    return 0;
}

void NumberLabel::setStr(const char*)
{
    NOT_BUILT_YET;
}
