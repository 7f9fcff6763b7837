/*
 * Apart from the defaulted destructor, each member runs only the NOT_BUILT_YET marker. Both
 * factories then return nullptr, and init() returns false.
 */
#include "Game/Tutorial/UI/TutorialIntroPanel.h"

#include "Engine/Platform/NotBuiltYet.h"

TutorialIntroPanel* TutorialIntroPanel::createPlantIntroPanel()
{
    NOT_BUILT_YET;
    return nullptr;
}

TutorialIntroPanel* TutorialIntroPanel::createAnimalIntroPanel()
{
    NOT_BUILT_YET;
    return nullptr;
}

TutorialIntroPanel::~TutorialIntroPanel() = default;

bool TutorialIntroPanel::init()
{
    NOT_BUILT_YET;
    return false;
}

void TutorialIntroPanel::onEnter()
{
    NOT_BUILT_YET;
}

void TutorialIntroPanel::willShow()
{
    NOT_BUILT_YET;
}

// Returns false for each member name, so the caller learns that no node was taken over.
bool TutorialIntroPanel::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

// A default-made handler comes back for each selector name, so onClose() is not bound through
// here.
engine::MenuHandler TutorialIntroPanel::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler TutorialIntroPanel::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void TutorialIntroPanel::onClose(engine::Object*)
{
    NOT_BUILT_YET;
}
