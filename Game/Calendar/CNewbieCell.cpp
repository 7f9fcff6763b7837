/*
 * Definitions for one login reward day. Each body runs the NOT_BUILT_YET macro, and both queries
 * then answer false, so a cell reports neither a reward to claim nor a touch inside it.
 */
#include "Game/Calendar/CNewbieCell.h"

#include "Engine/Platform/NotBuiltYet.h"

void CNewbieCell::bindLayer(engine::Node*)
{
    NOT_BUILT_YET;
}

void CNewbieCell::refresh()
{
    NOT_BUILT_YET;
}

bool CNewbieCell::isToBeClaimed() const
{
    NOT_BUILT_YET;
    return false;
}

void CNewbieCell::onTapped(const engine::Point&)
{
    NOT_BUILT_YET;
}

bool CNewbieCell::isTouchInside(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

void CNewbieCell::runRewardAnim()
{
    NOT_BUILT_YET;
}

CNewbieCell::CNewbieCell(CNewbiePanel*, int)
{
    NOT_BUILT_YET;
}
