/*
 * Holds the CombineController members that concern machines, their plug-ins, theme resources and
 * the tips layer, along with two download callbacks. The two checks answer false.
 */
#include "Game/AreaCombine/CombineController.h"

#include "Engine/Platform/NotBuiltYet.h"

void CombineController::updateComponentAfterChangeCombine(int, AreaBase*, int, bool)
{
    NOT_BUILT_YET;
}

void CombineController::updateSuperMachine(int, CombineData*)
{
    NOT_BUILT_YET;
}

void CombineController::updateAddQueuePlugInInput(int, int)
{
    NOT_BUILT_YET;
}

void CombineController::updateAddQueuePlugInOutput(int, int)
{
    NOT_BUILT_YET;
}

// Three ints in a row, so swapped arguments compile; the two queue variants above take only two.
void CombineController::updateByProductPlugInOutput(int, int, int)
{
    NOT_BUILT_YET;
}

bool CombineController::isTherePlugInOnMachine(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CombineController::checkThemeRes(int, int, int)
{
    NOT_BUILT_YET;
    return false;
}

// Success and failure arrive through separate callbacks with the same signature, so a swapped
// registration wouldn't be caught by the compiler.
void CombineController::zipDownloadSuccess(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void CombineController::zipDownloadFailure(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void CombineController::showMachinePlugInTipsLayer(AreaBase*, AreaBase*)
{
    NOT_BUILT_YET;
}
