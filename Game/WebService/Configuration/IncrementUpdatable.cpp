/*
 * Holds the base steps that GetStoreLang, GetStoryData and GetStoryLang build on, each marked
 * NOT_BUILT_YET. Those classes supply the two constructor strings, a configuration name and a
 * request type.
 */
#include "Game/WebService/Configuration/IncrementUpdatable.h"

#include "Engine/Platform/NotBuiltYet.h"

IncrementUpdatable::IncrementUpdatable(const char*, const char*)
{
    NOT_BUILT_YET;
}

void IncrementUpdatable::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void IncrementUpdatable::process(Zentik::IDataObject*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void IncrementUpdatable::internalProcessPre(Zentik::IDataObject*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// Unlike the step before it, this one also receives a dictionary.
void IncrementUpdatable::internalProcessPost(Zentik::IDataObject*, Zentik::IDataObject*, engine::Dictionary*)
{
    NOT_BUILT_YET;
}
