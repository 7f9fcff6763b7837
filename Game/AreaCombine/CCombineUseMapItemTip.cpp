/*
 * Implements the question's life cycle, layout callbacks and two buttons with the NOT_BUILT_YET
 * marker. The setters store nothing, and neither button passes an answer to the panel or the
 * script. Results are null, false or an empty handler.
 */
#include "Game/AreaCombine/CCombineUseMapItemTip.h"

#include "Engine/Platform/NotBuiltYet.h"

CCombineUseMapItemTip* CCombineUseMapItemTip::create()
{
    NOT_BUILT_YET;
    // Check for null before calling the setters, since they are members and need a real object.
    return nullptr;
}

CCombineUseMapItemTip::CCombineUseMapItemTip()
{
    NOT_BUILT_YET;
}

CCombineUseMapItemTip::~CCombineUseMapItemTip() = default;

bool CCombineUseMapItemTip::init()
{
    NOT_BUILT_YET;
    // False reports that the set-up didn't succeed.
    return false;
}

void CCombineUseMapItemTip::onEnter()
{
    NOT_BUILT_YET;
}

void CCombineUseMapItemTip::onExit()
{
    NOT_BUILT_YET;
}

bool CCombineUseMapItemTip::respondToBackBtn()
{
    NOT_BUILT_YET;
    // False for any press of the back button; the tip isn't closed here.
    return false;
}

void CCombineUseMapItemTip::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

bool CCombineUseMapItemTip::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

engine::MenuHandler CCombineUseMapItemTip::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    // Returned for any name, so the save and cancel buttons aren't connected through this method.
    return {};
}

engine::ControlHandler CCombineUseMapItemTip::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void CCombineUseMapItemTip::setParentPanel(CCombineDisplayPanel*)
{
    NOT_BUILT_YET;
}

void CCombineUseMapItemTip::setItems(const std::vector<int>&)
{
    NOT_BUILT_YET;
}

void CCombineUseMapItemTip::setConfirmHandler(int)
{
    // The number isn't kept, so no script function is held on to or released here.
    NOT_BUILT_YET;
}

void CCombineUseMapItemTip::onMenuItemSave(engine::Object*)
{
    NOT_BUILT_YET;
}

void CCombineUseMapItemTip::onMenuItemCancel(engine::Object*)
{
    NOT_BUILT_YET;
}
