/*
 * Holds the bodies of CPlantDemoPanel, which run NOT_BUILT_YET, apart from the defaulted
 * constructor and destructor. create() gives null.
 */
#include "Game/Guide/Task/CPlantDemoPanel.h"

#include "Engine/Platform/NotBuiltYet.h"

CPlantDemoPanel* CPlantDemoPanel::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CPlantDemoPanel::CPlantDemoPanel() = default;

CPlantDemoPanel::~CPlantDemoPanel() = default;

bool CPlantDemoPanel::init()
{
    NOT_BUILT_YET;
    return false;
}

void CPlantDemoPanel::onOKButtonPress(engine::Object*)
{
    NOT_BUILT_YET;
}

// The empty handler binds no method to the menu item, whatever its name.
engine::MenuHandler CPlantDemoPanel::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler CPlantDemoPanel::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// By the CocosBuilder convention, false says that the named node was not taken into a member.
bool CPlantDemoPanel::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void CPlantDemoPanel::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CPlantDemoPanel::initLabelStrings()
{
    NOT_BUILT_YET;
}
