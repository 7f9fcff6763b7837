/*
 * Shows the landscape value that the road controller computes, and rewrites it each time the
 * landscape signal fires. The signal is connected only between onEnter and onExit.
 */
#include "Game/HUD/InfoBar/CLandscapeBar.h"

#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Session/Application/GameApplication.h"

namespace
{
// The controller returns the road count as well, which is not needed here.
std::string getLandscape()
{
    int count = 0;
    int value = 0;
    RoadController::sharedInstance()->getRoadCountAndLandscape(count, value);
    return GameUtil::formatNumber(value);
}
}

void CLandscapeBar::onEnter()
{
    CInfoBar::onEnter();
    hideAddBtn();
    getApp()->getEventCenter()->sigLandscapeChanged.connect(this, &CLandscapeBar::landscapeChanged);
}

void CLandscapeBar::onExit()
{
    getApp()->getEventCenter()->sigLandscapeChanged.disconnect(this);
    CInfoBar::onExit();
}

void CLandscapeBar::addIcon()
{
    showIcon("icon_landscape.png", 0.9f);
}

void CLandscapeBar::addLabel()
{
    m_valueLabel = addNumber(getLandscape(), 12);
    // Half the scaled panel width plus a little of the icon's: a panel 100 wide at scale 0.7 and
    // an icon 40 wide give 35 + 6 = 41. Without either one, a fixed offset serves.
    m_valueLabel->setPosition(panel && icon ? 0.5f * panel->getContentSize().width * panel->getScaleX() +
                                                  0.15f * icon->getContentSize().width
                                            : getApp()->getGraphicsContext()->adjustedScale(10),
                              0);
}

void CLandscapeBar::landscapeChanged()
{
    if (m_valueLabel)
        m_valueLabel->setString(getLandscape());
    else
        addLabel();
}
