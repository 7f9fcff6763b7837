/*
 * Defines a constructor that takes three C strings and stores none of them here.
 */
#include "Game/Map/Roads/RequestUpdateLsp.h"

#include "Engine/Platform/NotBuiltYet.h"

RequestUpdateLsp::RequestUpdateLsp(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}
