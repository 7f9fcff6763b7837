/*
 * Takes an int at construction, shows an alert window and receives its button press.
 * showAlertWindow gives false, so callers must not count on a window being open.
 */
#include "Game/GiftBoxLayers/CGiftBoxStoveBookAdapter.h"

#include "Engine/Platform/NotBuiltYet.h"

CGiftBoxStoveBookAdapter::CGiftBoxStoveBookAdapter(int)
{
    NOT_BUILT_YET;
}

bool CGiftBoxStoveBookAdapter::showAlertWindow()
{
    NOT_BUILT_YET;
    return false;
}

void CGiftBoxStoveBookAdapter::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}
