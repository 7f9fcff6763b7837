/*
 * Overrides four virtual steps of CPartSelectPanel, so calls through a base pointer land here;
 * none of these bodies forwards to the base version.
 */
#include "Game/AreaCombine/CRegisterPartSelectPanel.h"

#include "Engine/Platform/NotBuiltYet.h"

// Hides both inherited create overloads by name, so an engine::Array can't be passed through this
// class.
CRegisterPartSelectPanel* CRegisterPartSelectPanel::create(CombineData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CRegisterPartSelectPanel::close()
{
    NOT_BUILT_YET;
}

void CRegisterPartSelectPanel::addItemsView()
{
    NOT_BUILT_YET;
}

void CRegisterPartSelectPanel::showDropDownTips()
{
    NOT_BUILT_YET;
}

void CRegisterPartSelectPanel::onPartSelected(engine::Node*)
{
    NOT_BUILT_YET;
}
