/*
 * Defines the achievement section's parser and the one for a single user achievement, both marked
 * NOT_BUILT_YET.
 */
#include "Game/WebService/InitData/Sections/GetInitData_Achievement.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_Achievement::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Achievement::parseOneUserAchievement(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
