/*
 * Runs NOT_BUILT_YET for the alert and for its button; showAlertWindow() then reports false.
 */
#include "Game/Store/CShopCellStoveBookAdapter.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CShopCellStoveBookAdapter::showAlertWindow()
{
    NOT_BUILT_YET;
    return false;
}

void CShopCellStoveBookAdapter::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}
