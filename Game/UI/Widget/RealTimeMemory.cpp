#include "Game/UI/Widget/RealTimeMemory.h"

#include "Engine/Platform/NotBuiltYet.h"

RealTimeMemory* RealTimeMemory::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool RealTimeMemory::init()
{
    NOT_BUILT_YET;
    return false;
}

void RealTimeMemory::setBaseMemory(float)
{
    NOT_BUILT_YET;
}

void RealTimeMemory::setCurrMemory(float)
{
    NOT_BUILT_YET;
}

void RealTimeMemory::draw()
{
    NOT_BUILT_YET;
}
