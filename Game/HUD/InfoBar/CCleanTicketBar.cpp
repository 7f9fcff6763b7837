/*
 * Puts the number of cleaning tickets and the most one can hold on a counter, both read from the
 * neighbour controller.
 */
#include "Game/HUD/InfoBar/CCleanTicketBar.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Players/Neighbours/CNeighborController.h"

CCleanTicketBar::CCleanTicketBar()
    : CPropertyBar(kPropertyCleanTicket, {"neighbours_dasaoquan.png", 0.62f, false}, &CQMEventCenter::sigTicketChanged)
{
}

int CCleanTicketBar::readAmount()
{
    return controllers()->getNeighborController()->getTicketNum();
}

void CCleanTicketBar::updateNum()
{
    // Only the text is capped: with showVal 12 and a maximum of 10 it shows 10 of 10, and showVal
    // stays 12.
    const int most = controllers()->getNeighborController()->getMaxTicketNum();
    showText(GameUtil::formatNumber(std::min(showVal, most)) + '/' + std::to_string(most));
}
