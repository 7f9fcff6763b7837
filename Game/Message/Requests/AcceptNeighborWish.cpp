/*
 * Defines the constructor and both process overloads as NOT_BUILT_YET bodies; the text overload
 * alone has a result, false.
 */
#include "Game/Message/Requests/AcceptNeighborWish.h"

#include "Engine/Platform/NotBuiltYet.h"

AcceptNeighborWish::AcceptNeighborWish(const char*, bool)
{
    NOT_BUILT_YET;
}

void AcceptNeighborWish::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

bool AcceptNeighborWish::process(const char*)
{
    NOT_BUILT_YET;
    return false;
}
