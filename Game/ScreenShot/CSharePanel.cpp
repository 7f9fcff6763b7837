/*
 * Defines the share panel together with the owner link of its delegate interface. getOwner returns
 * null, also after setOwner, so a delegate tests the result before using it. init returns false.
 */
#include "Game/ScreenShot/CSharePanel.h"

#include "Engine/Platform/NotBuiltYet.h"

CSharePanel* ISharePanelDelegate::getOwner() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void ISharePanelDelegate::setOwner(CSharePanel*)
{
    NOT_BUILT_YET;
}

// Takes the same three arguments in the same order as the constructor and returns nothing, so the
// caller gets no pointer to the panel.
void CSharePanel::show(ISharePanelDelegate*, engine::Layer*, const char*)
{
    NOT_BUILT_YET;
}

CSharePanel::CSharePanel(ISharePanelDelegate*, engine::Layer*, const char*)
{
    NOT_BUILT_YET;
}

// Defined out of line, so its code is generated in this file only.
CSharePanel::~CSharePanel() = default;

bool CSharePanel::init()
{
    NOT_BUILT_YET;
    return false;
}

void CSharePanel::onEnter()
{
    NOT_BUILT_YET;
}

void CSharePanel::onExit()
{
    NOT_BUILT_YET;
}

void CSharePanel::onMenuItemClose(engine::Object*)
{
    NOT_BUILT_YET;
}

bool CSharePanel::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CSharePanel::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CSharePanel::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CSharePanel::onSNSLogin(bool)
{
    NOT_BUILT_YET;
}
