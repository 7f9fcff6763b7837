/*
 * Holds what sets one simple resource bar apart from another: its look and the signal that reports
 * a change.
 */
#include "Game/UI/InfoBar/CPropertyBar.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"

void CPropertyBar::onEnter()
{
    NOT_BUILT_YET;
}

void CPropertyBar::onExit()
{
    NOT_BUILT_YET;
}

// Nothing is connected here; the signal is only remembered in m_changed.
CPropertyBar::CPropertyBar(USER_PROPERTY_TYPE property, const Look& look, Changed changed)
    : CInfoBar(property), m_look(look), m_changed(changed)
{
}

void CPropertyBar::addIcon()
{
    NOT_BUILT_YET;
}

void CPropertyBar::initVal()
{
    NOT_BUILT_YET;
}
