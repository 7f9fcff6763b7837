/*
 * Carries a landmark's development points in a check window: the constructor is the working part,
 * while the other methods run the NOT_BUILT_YET marker.
 */
#include "Game/LandMark/LandMarkPanel.h"

#include "Engine/Platform/NotBuiltYet.h"

void LandMarkDelegate::clickedButtonAtIndex(int, QMCheckWindow*, bool)
{
    NOT_BUILT_YET;
}

bool LandMarkPanel::show(int, LandMarkDelegate*, bool)
{
    NOT_BUILT_YET;
    return false;
}

// The base window is built first from the other five arguments; only developPoints is kept in this
// class.
LandMarkPanel::LandMarkPanel(const char* content, QMCheckWindowDelegate* delegate, const char* title,
                             const char* checkText, const char* caption, int developPoints)
    : QMCheckWindow(content, delegate, title, checkText, caption), m_developPoints(developPoints)
{
}

void LandMarkPanel::adjust()
{
    NOT_BUILT_YET;
}

void LandMarkPanel::addDpUpAnimation()
{
    NOT_BUILT_YET;
}

void LandMarkPanel::clickedButtonAtAtIndex(int)
{
    NOT_BUILT_YET;
}
