/*
 * Runs only the NOT_BUILT_YET marker in its constructor and in process.
 */
#include "Game/WebService/Configuration/GetConfigInOne.h"

#include "Engine/Platform/NotBuiltYet.h"

GetConfigInOne::GetConfigInOne()
{
    NOT_BUILT_YET;
}

void GetConfigInOne::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
