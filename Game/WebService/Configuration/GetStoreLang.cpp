/*
 * Registers the store language configuration by passing "store_lang" and "getStoreLang" to
 * IncrementUpdatable; both overrides carry the NOT_BUILT_YET marker.
 */
#include "Game/WebService/Configuration/GetStoreLang.h"

#include "Engine/Platform/NotBuiltYet.h"

GetStoreLang::GetStoreLang() : IncrementUpdatable("store_lang", "getStoreLang") {}

void GetStoreLang::internalProcess(Zentik::IDataObject*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

engine::Object* GetStoreLang::parseItem(const char*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    // Callers have to allow for a null item.
    return nullptr;
}
