/*
 * Defines the dock's two ways of creation, its method cells and its menu handler as NOT_BUILT_YET
 * bodies; creation and createMethodCell return null.
 */
#include "Game/Neighbor/Adding/AddNeighborDock.h"

#include "Engine/Platform/NotBuiltYet.h"

AddNeighborDock* AddNeighborDock::create(bool, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Takes the same two flags as create. Both are plain bools, so the compiler will not notice if
// they are swapped.
AddNeighborDock::AddNeighborDock(bool, bool)
{
    NOT_BUILT_YET;
}

AddNeighborDock::~AddNeighborDock() = default;

AddNeighborDock* AddNeighborDock::makeInstance()
{
    NOT_BUILT_YET;
    return nullptr;
}

void AddNeighborDock::initMethodCell()
{
    NOT_BUILT_YET;
}

engine::Node* AddNeighborDock::createMethodCell(const AddNeighborInfo&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void AddNeighborDock::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}
