/*
 * Counts tokens of the kind that m_kind describes: initVal reads the first amount, and
 * sigTokenChanged brings the later ones. Texture sheet, icon and token id come from that
 * description, so a subclass mostly just names its token.
 */
#include "Game/HUD/InfoBar/TokenBars.h"

#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/Application/GameApplication.h"

void CTokenBar::onEnter()
{
    CInfoBar::onEnter();
    getApp()->getEventCenter()->sigTokenChanged.connect(this, &CTokenBar::infoChanged);
    updateNum();
    if (!m_hasPlusBtn)
        hideAddBtn();
}

void CTokenBar::onExit()
{
    getApp()->getEventCenter()->sigTokenChanged.disconnect(this);
    CInfoBar::onExit();
}

// Changes of other tokens are dropped. Negative counts become 0, as in initVal: -1 shows as 0.
void CTokenBar::infoChanged(int tokenId, int count)
{
    if (tokenId == m_kind.token)
        infoChanged(std::max(0, count));
}

// A kind with a sheet of its own needs it loaded before showIcon looks for the picture.
void CTokenBar::addIcon()
{
    if (m_kind.sheet)
        getApp()->getTextureManager()->loadTextureSheet(m_kind.sheet);
    showIcon(m_kind.icon);
}

void CTokenBar::initVal()
{
    showVal = targetVal = std::max(0, GlobalData::instance()->getTokenData(m_kind.token));
}

// The base class must run first, because it sets the icon that is tilted here.
void CCruisersTicketBar::addIcon()
{
    constexpr float tilt = 15;
    CTokenBar::addIcon();
    icon->setRotation(tilt);
}
