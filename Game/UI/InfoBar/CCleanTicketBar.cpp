/*
 * Ties the ticket bar to its property, its icon and the signal sigTicketChanged; the amount it
 * reads is 0.
 */
#include "Game/UI/InfoBar/CCleanTicketBar.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/Event/CQMEventCenter.h"

// The third value of the look can be given only after the second, since the braces fill the look
// in order.
CCleanTicketBar::CCleanTicketBar()
    : CPropertyBar(kPropertyCleanTicket, {"neighbours_dasaoquan.png", 0.62f, false}, &CQMEventCenter::sigTicketChanged)
{
}

int CCleanTicketBar::readAmount()
{
    NOT_BUILT_YET;
    return 0;
}

void CCleanTicketBar::updateNum()
{
    NOT_BUILT_YET;
}
