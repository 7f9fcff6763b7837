/*
 * Shows friendship with the current neighbour as progress within one level, next to the level's
 * number. The amount comes from readAmount, and updateNum turns the shown value into text, number
 * and icon colour.
 */
#include "Game/HUD/InfoBar/CBuddyExpsBar.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"

CBuddyExpsBar::CBuddyExpsBar()
    : CPropertyBar(kPropertyBuddyExp, {"neighbours_qinmidu.png", 1, false}, &CQMEventCenter::sigRelationExpChanged)
{
}

int CBuddyExpsBar::readAmount()
{
    const PlayerData* const neighbor = CNeighborList::sharedNeighborList()->getCurrentNeighbor();
    // No current neighbour counts as zero experience.
    return neighbor ? neighbor->getRelationExp() : 0;
}

void CBuddyExpsBar::addLabel()
{
    CInfoBar::addLabel();
    m_levelLabel = addLevel(controllers()->getNeighborController()->getCloseFriendLevel(readAmount()));
}

void CBuddyExpsBar::updateNum()
{
    const CNeighborController& neighbors = *controllers()->getNeighborController();
    int span = 0;
    int remaining = 0;
    neighbors.getNextCloseFriendLevel(showVal, span, remaining);
    // The text tells what is reached within the level: a span of 100 with 30 remaining reads
    // 70/100.
    showText(GameUtil::formatNumber(span - remaining) + '/' + GameUtil::formatNumber(span));

    const int level = neighbors.getCloseFriendLevel(showVal);
    if (!m_levelLabel)
        return;
    m_levelLabel->setString(std::to_string(level));
    // Below level 1 the number is hidden and the icon turns gray.
    m_levelLabel->setVisible(level > 0);
    icon->setGrayMode(level < 1);
}
