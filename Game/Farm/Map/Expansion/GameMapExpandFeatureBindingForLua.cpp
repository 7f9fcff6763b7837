/*
 * Passes the two unlock callbacks on to scripts as feature manager events. The object made by
 * create registers itself as the feature delegate of one tile, and neither event is given the
 * tile's number here.
 */
#include "Game/Farm/Map/Expansion/GameMapExpandFeatureBindingForLua.h"

#include "Engine/Script/ScriptClass.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Session/Application/GameApplication.h"

// The object is returned even when no tile has this number; it is then not set as any tile's
// delegate.
GameMapExpandFeatureBindingForLua* GameMapExpandFeatureBindingForLua::create(int tileNumber)
{
    auto* const binding = new GameMapExpandFeatureBindingForLua;
    binding->setDelegateExpandTile(tileNumber);
    return binding;
}

void GameMapExpandFeatureBindingForLua::beforeUnlock()
{
    getApp()->getFeatureManager()->luaGlobal(Zentik::CFeatureManager::BeforeFeatureUnlock);
}

void GameMapExpandFeatureBindingForLua::onFeatureUnlock()
{
    getApp()->getFeatureManager()->luaGlobal(Zentik::CFeatureManager::FeatureUnlocked);
}

// Scripts find the class and its methods by these strings, so changing one breaks the scripts that
// use it.
static const auto binding =
    engine::ScriptClass<GameMapExpandFeatureBindingForLua, GameMapExpandFeatureBinding>(
        "Game", "GameMapExpandFeatureBindingForLua")
        .function("create", &GameMapExpandFeatureBindingForLua::create)
        .method("setDelegateExpandTile", &GameMapExpandFeatureBindingForLua::setDelegateExpandTile)
        .method("beforeUnlock", &GameMapExpandFeatureBindingForLua::beforeUnlock)
        .method("onFeatureUnlock", &GameMapExpandFeatureBindingForLua::onFeatureUnlock);
