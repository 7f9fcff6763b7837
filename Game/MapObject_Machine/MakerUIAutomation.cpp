/*
 * Holds MakerUI's automation methods, whose bodies run NOT_BUILT_YET and keep no record of whether
 * the button is shown.
 */
#include "Game/MapObject_Machine/MakerUI.h"

#include "Engine/Platform/NotBuiltYet.h"

void MakerUI::showAutomationButton()
{
    NOT_BUILT_YET;
}

void MakerUI::hideAutomationButton()
{
    NOT_BUILT_YET;
}

void MakerUI::automationButtonClicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void MakerUI::checkForAutomation()
{
    NOT_BUILT_YET;
}

// The name is a negation, so the false returned here means that input is not refused.
bool MakerUI::cannotTakeAutomatedInput()
{
    NOT_BUILT_YET;
    return false;
}
