/*
 * Each member runs only the NOT_BUILT_YET marker; create() then returns nullptr.
 */
#include "Game/TreeWarehouse/Butterfly.h"

#include "Engine/Platform/NotBuiltYet.h"

Butterfly* Butterfly::create(engine::Array*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void Butterfly::flipX(bool)
{
    NOT_BUILT_YET;
}

void Butterfly::setOpacity(uint8_t)
{
    NOT_BUILT_YET;
}
