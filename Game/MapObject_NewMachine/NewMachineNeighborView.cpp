/*
 * Defines a neighbor's view with a two-step setup, whose init answers false.
 */
#include "Game/MapObject_NewMachine/NewMachineNeighborView.h"

#include "Engine/Platform/NotBuiltYet.h"

NewMachineNeighborView::NewMachineNeighborView(int, const std::string&)
{
    NOT_BUILT_YET;
}

bool NewMachineNeighborView::init()
{
    NOT_BUILT_YET;
    return false;
}
