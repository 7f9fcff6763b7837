/*
 * Registers the story language configuration by passing "story_lang" and "getStoryLang" to
 * IncrementUpdatable; both overrides carry the NOT_BUILT_YET marker.
 */
#include "Game/WebService/Configuration/GetStoryLang.h"

#include "Engine/Platform/NotBuiltYet.h"

GetStoryLang::GetStoryLang() : IncrementUpdatable("story_lang", "getStoryLang") {}

void GetStoryLang::internalProcess(Zentik::IDataObject*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

engine::Object* GetStoryLang::parseItem(const char*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    // Callers have to allow for a null item.
    return nullptr;
}
