/*
 * Gives access to one shared gift history, kept in a static inside shareInstance that is set up on
 * the first call and used by every later one.
 */
#include "Game/Common/CGiftHistory.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

bool CGiftHistory::sendOrWishHistory::hasSendOrWishToday(const std::string&) const
{
    NOT_BUILT_YET;
    return false;
}

CGiftHistory* CGiftHistory::shareInstance()
{
    static Zentik::Lasting<CGiftHistory> one;
    return one.get();
}

void CGiftHistory::purgeInstance()
{
    NOT_BUILT_YET;
}

bool CGiftHistory::canSendpecialGift(int) const
{
    NOT_BUILT_YET;
    return false;
}

void CGiftHistory::clear()
{
    NOT_BUILT_YET;
}
