#include "Game/UI/Scroll/CPageIndicator.h"

#include "Engine/Platform/NotBuiltYet.h"

CPageIndicator* CPageIndicator::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CPageIndicator::CPageIndicator()
{
    NOT_BUILT_YET;
}

CPageIndicator::~CPageIndicator() = default;

bool CPageIndicator::init()
{
    NOT_BUILT_YET;
    return false;
}

void CPageIndicator::adjustIndicatorNum(int)
{
    NOT_BUILT_YET;
}

float CPageIndicator::calculIndicatorX(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

void CPageIndicator::updateIndicator(int)
{
    NOT_BUILT_YET;
}
