/*
 * Covers the layer that offers bases for a child item, given by its id. Its checks give false and
 * createCell gives null.
 */
#include "Game/GiftBoxLayers/CGiftUseToCombineLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CGiftUseToCombineLayer::initWithChildId(int)
{
    NOT_BUILT_YET;
    return false;
}

void CGiftUseToCombineLayer::onUse(int)
{
    NOT_BUILT_YET;
}

void CGiftUseToCombineLayer::fillTable()
{
    NOT_BUILT_YET;
}

void CGiftUseToCombineLayer::close()
{
    NOT_BUILT_YET;
}

void CGiftUseToCombineLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

// Tests a single base given by number, while getValidBase takes no argument and reports only yes
// or no, so it cannot itself return the base.
bool CGiftUseToCombineLayer::isBaseValid(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CGiftUseToCombineLayer::getValidBase()
{
    NOT_BUILT_YET;
    return false;
}

// Test the node for null before adding it to a table.
engine::Node* CGiftUseToCombineLayer::createCell(int)
{
    NOT_BUILT_YET;
    return nullptr;
}
