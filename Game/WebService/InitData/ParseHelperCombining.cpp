/*
 * Defines parseCombineObjInfo, marked NOT_BUILT_YET, with false as its result.
 */
#include "Game/WebService/InitData/ParseHelper.h"

#include "Engine/Platform/NotBuiltYet.h"

bool ParseHelper::parseCombineObjInfo(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}
