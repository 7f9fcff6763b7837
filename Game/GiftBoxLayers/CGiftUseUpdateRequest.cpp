/*
 * The constructor and process() ignore their arguments and run only the NOT_BUILT_YET macro.
 */
#include "Game/GiftBoxLayers/CGiftUseUpdateRequest.h"

#include "Engine/Platform/NotBuiltYet.h"

CGiftUseUpdateRequest::CGiftUseUpdateRequest(const char*, int, int)
{
    NOT_BUILT_YET;
}

void CGiftUseUpdateRequest::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
