/*
 * Ties a counter to one signal of the event centre while it is on stage, with the amount coming
 * from the subclass's readAmount.
 */
#include "Game/HUD/InfoBar/CPropertyBar.h"

#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Session/Application/GameApplication.h"

CPropertyBar::CPropertyBar(USER_PROPERTY_TYPE property, const Look& look, Changed changed)
    : CInfoBar(property), m_look(look), m_changed(changed)
{
}

void CPropertyBar::onEnter()
{
    CInfoBar::onEnter();
    (getApp()->getEventCenter()->*m_changed).connect(static_cast<CInfoBar*>(this), &CInfoBar::infoChanged);
    // Changes made while the bar was off stage brought no signal, so the amount is read again
    // here.
    infoChanged(readAmount());
    updateNum();
    if (!m_look.hasPlusBtn)
        hideAddBtn();
}

void CPropertyBar::onExit()
{
    (getApp()->getEventCenter()->*m_changed).disconnect(static_cast<CInfoBar*>(this));
    CInfoBar::onExit();
}

void CPropertyBar::addIcon()
{
    showIcon(m_look.icon, m_look.iconScale);
}

void CPropertyBar::initVal()
{
    // Equal values leave nothing to count up at the start.
    showVal = targetVal = readAmount();
}
