/*
 * Defines the layer's creation, scene entry and exit, back button, animation callback and button
 * members. Besides the defaulted destructor, each runs NOT_BUILT_YET; creation yields null and the
 * bool members yield false.
 */
#include "Game/Neighbor/Adding/AddNeighborLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

AddNeighborLayer* AddNeighborLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

AddNeighborLayer::AddNeighborLayer()
{
    NOT_BUILT_YET;
}

AddNeighborLayer::~AddNeighborLayer() = default;

bool AddNeighborLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void AddNeighborLayer::onEnter()
{
    NOT_BUILT_YET;
}

void AddNeighborLayer::onExit()
{
    NOT_BUILT_YET;
}

bool AddNeighborLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    // The result is a bool for whoever passes on the back press; here it is false.
    return false;
}

void AddNeighborLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

bool AddNeighborLayer::initBtns()
{
    // Like init, this has a bool result, so a caller can learn whether setup worked.
    NOT_BUILT_YET;
    return false;
}

void AddNeighborLayer::updateTipPos(int)
{
    NOT_BUILT_YET;
}

void AddNeighborLayer::showByFarmId()
{
    NOT_BUILT_YET;
}

void AddNeighborLayer::adjustIconSize(engine::Node*)
{
    NOT_BUILT_YET;
}

void AddNeighborLayer::playAnim(const char*)
{
    NOT_BUILT_YET;
}

void AddNeighborLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}
