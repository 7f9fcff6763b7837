#include "engine-additions/StrokeFxManager.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::Texture* StrokeFxManager::getTexture(int, const std::string&, const std::string&, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void StrokeFxManager::addTexture(int, const std::string&, const std::string&, int, engine::Texture*)
{
    NOT_BUILT_YET;
}

void StrokeFxManager::clear()
{
    NOT_BUILT_YET;
}
