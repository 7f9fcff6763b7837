/*
 * Covers the life cycle, layout callbacks and buttons of a panel described by four numbers. The
 * bodies run the NOT_BUILT_YET marker and store none of the arguments, so no call affects a later
 * one. Results are null, false, 0 or an empty handler.
 */
#include "Game/AreaCombine/CPartReplacePanel.h"

#include "Engine/Platform/NotBuiltYet.h"

CPartReplacePanel* CPartReplacePanel::create(int, int, int, int)
{
    NOT_BUILT_YET;
    // Null whatever the four numbers are, so callers check before they show the panel.
    return nullptr;
}

// All four arguments are plain ints in the same order as for create(); the compiler can't notice
// two that are swapped.
CPartReplacePanel::CPartReplacePanel(int, int, int, int)
{
    NOT_BUILT_YET;
}

CPartReplacePanel::~CPartReplacePanel() = default;

bool CPartReplacePanel::init()
{
    NOT_BUILT_YET;
    return false;
}

void CPartReplacePanel::onEnter()
{
    NOT_BUILT_YET;
}

void CPartReplacePanel::onExit()
{
    NOT_BUILT_YET;
}

void CPartReplacePanel::willClose(float)
{
    NOT_BUILT_YET;
}

bool CPartReplacePanel::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CPartReplacePanel::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

bool CPartReplacePanel::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    // No node is accepted, whatever its name.
    return false;
}

engine::MenuHandler CPartReplacePanel::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler CPartReplacePanel::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    // An empty handler, as for menu items above; test it before calling it.
    return {};
}

void CPartReplacePanel::setComponentItem(AreaBase*)
{
    NOT_BUILT_YET;
}

void CPartReplacePanel::onMenuItemCancel(engine::Object*)
{
    NOT_BUILT_YET;
}

void CPartReplacePanel::onMenuItemConfirm(engine::Object*)
{
    NOT_BUILT_YET;
}

int CPartReplacePanel::calcCharmPointsAfterReplace(int)
{
    NOT_BUILT_YET;
    // 0 for any argument, so it can't be told apart from a real total of 0.
    return 0;
}
