#include "Framework/UI/CLayoutManager.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
engine::Node* CLayoutManager::loadCCBLayout(const char*, const engine::MenuHandler&, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* CLayoutManager::loadCCBILayout(const char*, engine::Object*, engine::AnimationManager**, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* CLayoutManager::loadCCBILayoutFromCache(const char*, engine::Object*, engine::AnimationManager**, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}
}
