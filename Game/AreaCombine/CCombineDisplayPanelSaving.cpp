/*
 * The saving half of the panel; checkSaveAction() leaves the caller's list as it was passed in.
 */
#include "Game/AreaCombine/CCombineDisplayPanel.h"

#include "Engine/Platform/NotBuiltYet.h"

void CCombineDisplayPanel::onMenuItemSave(engine::Object*)
{
    NOT_BUILT_YET;
}

void CCombineDisplayPanel::checkSaveAction(std::vector<int>&)
{
    NOT_BUILT_YET;
}

void CCombineDisplayPanel::onUseMapItemsRespond(bool)
{
    NOT_BUILT_YET;
}
