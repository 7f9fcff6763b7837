/*
 * Shows the player's development points as a number and as a coloured fill for their share of the
 * maximum. Both are read from the player data when the parts are built and again at
 * sigDevPointChanged, so the number jumps to its new value instead of counting there.
 */
#include "Game/HUD/InfoBar/CDpBar.h"

#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Session/Application/GameApplication.h"

void CDpBar::onEnter()
{
    CInfoBar::onEnter();
    hideAddBtn();
    getApp()->getEventCenter()->sigDevPointChanged.connect(this, &CDpBar::devPointChanged);
}

void CDpBar::onExit()
{
    getApp()->getEventCenter()->sigDevPointChanged.disconnect(this);
    CInfoBar::onExit();
}

void CDpBar::addPanel(float scale)
{
    CInfoBar::addPanel(scale);
    m_progressBar = addFill("panelui_woodheng_yellow.png");
    updateFill();
}

void CDpBar::addIcon()
{
    showIcon("setting_button_sfpoint.png", 0.9f);
}

void CDpBar::addLabel()
{
    const int points = GlobalData::instance()->getPlayerData()->getDevelopPoints();
    m_valueLabel = addNumber(std::to_string(points) + ' ', 12);
    // More digits move the number to the right: 9999 points give 28, 10000 give 30 and 100000 give
    // 32, before scaling.
    const float middle = points < 10000 ? 28 : points < 100000 ? 30 : 32;
    m_valueLabel->setPosition(getApp()->getGraphicsContext()->adjustedScale(middle), 0);
}

void CDpBar::devPointChanged(int, int)
{
    if (m_valueLabel)
        m_valueLabel->setString(std::to_string(GlobalData::instance()->getPlayerData()->getDevelopPoints()));
    else
        addLabel();
    updateFill();
}

void CDpBar::updateFill()
{
    const PlayerData* const player = GlobalData::instance()->getPlayerData();
    const int most = player->getDevPointMax();
    // A maximum below 1 gives an empty bar instead of a division by zero; 50 points of 200 give
    // 0.25.
    const float part = most < 1 ? 0 : static_cast<float>(player->getDevelopPoints()) / static_cast<float>(most);
    if (m_progressBar)
        m_progressBar->setScaleX(std::clamp(part, 0.f, 1.f));
}
