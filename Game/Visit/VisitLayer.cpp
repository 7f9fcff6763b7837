/*
 * Holds the creation, start and the flower and bee updates of VisitLayer. create returns null, so
 * test it before adding the layer to a parent.
 */
#include "Game/Visit/VisitLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

VisitLayer* VisitLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

VisitLayer::VisitLayer()
{
    NOT_BUILT_YET;
}

VisitLayer::~VisitLayer() = default;

bool VisitLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void VisitLayer::updateFlower()
{
    NOT_BUILT_YET;
}

void VisitLayer::updateBee()
{
    NOT_BUILT_YET;
}
