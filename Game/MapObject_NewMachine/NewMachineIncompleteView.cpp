/*
 * Defines a view built in two steps, whose init answers false.
 */
#include "Game/MapObject_NewMachine/NewMachineIncompleteView.h"

#include "Engine/Platform/NotBuiltYet.h"

NewMachineIncompleteView::NewMachineIncompleteView(int)
{
    NOT_BUILT_YET;
}

bool NewMachineIncompleteView::init()
{
    NOT_BUILT_YET;
    return false;
}
