/*
 * Defines the setup and menu handler of a panel base, and the getters through which AddFBPanel
 * supplies two button icons, two button texts and a description. All run NOT_BUILT_YET, and the
 * getters return empty strings.
 */
#include "Game/Neighbor/Adding/AddPanelBase.h"

#include "Engine/Platform/NotBuiltYet.h"

bool AddPanelBase::init()
{
    NOT_BUILT_YET;
    return false;
}

void AddPanelBase::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

// Strings are returned by value, so a caller's copy does not depend on the panel's lifetime.
std::string AddFBPanel::getBtn1IconName()
{
    NOT_BUILT_YET;
    return {};
}

std::string AddFBPanel::getBtn2IconName()
{
    NOT_BUILT_YET;
    return {};
}

std::string AddFBPanel::getBtn1Text()
{
    NOT_BUILT_YET;
    return {};
}

std::string AddFBPanel::getBtn2Text()
{
    NOT_BUILT_YET;
    return {};
}

std::string AddFBPanel::getDespText()
{
    NOT_BUILT_YET;
    return {};
}
