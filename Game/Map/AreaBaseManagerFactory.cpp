/*
 * The manager's factory method, kept in a source file of its own; it yields null for any data.
 */
#include "Game/Map/AreaBaseManager.h"

#include "Engine/Platform/NotBuiltYet.h"

AreaBase* AreaBaseManager::objFactory(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}
