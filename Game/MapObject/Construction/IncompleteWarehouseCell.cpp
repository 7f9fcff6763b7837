/*
 * Defines a row of posts in the warehouse's construction panel; buying and inviting each have a
 * success function that takes the post's node and index.
 */
#include "Game/MapObject/Construction/IncompleteWarehouseCell.h"

#include "Engine/Platform/NotBuiltYet.h"

// The last two arguments have the same type, so swapping them still compiles: the view size comes
// first, then the size of a post.
IncompleteWarehouseCell::IncompleteWarehouseCell(engine::Array*, const engine::Rect&, int, const engine::Size&,
                                                 const engine::Size&)
{
    NOT_BUILT_YET;
}

IncompleteWarehouseCell::~IncompleteWarehouseCell() = default;

void IncompleteWarehouseCell::buy(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteWarehouseCell::invite(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteWarehouseCell::purchasedSuccess(engine::Node*, int)
{
    NOT_BUILT_YET;
}

void IncompleteWarehouseCell::invitedSuccess(engine::Node*, int)
{
    NOT_BUILT_YET;
}

void IncompleteWarehouseCell::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}
