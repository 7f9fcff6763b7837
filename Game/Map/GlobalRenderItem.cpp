/*
 * Both methods reach the NOT_BUILT_YET marker and read none of their arguments.
 */
#include "Game/Map/GlobalRenderItem.h"

#include "Engine/Platform/NotBuiltYet.h"

void GlobalRenderItem::setQuadsNum(int)
{
    NOT_BUILT_YET;
}

void GlobalRenderItem::addVertexBuffer(const float*, const float*, const signed char*, int)
{
    NOT_BUILT_YET;
}
