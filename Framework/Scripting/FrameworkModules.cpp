/*
 * Opens the layout reader and then the listed script modules, one by one, on the engine's Lua
 * state. CLuaService::init calls it, so it also runs after each reset. "LuaService" in the list is
 * the first name in that class's binding.
 */
#include "Framework/Scripting/FrameworkModules.h"

#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"

namespace Zentik
{
void openFrameworkModules()
{
    lua_State* const state = engine::LuaEngine::instance()->getStack()->getState();
    engine::openLayoutBinding(state);
    for (const char* const module :
         {"Audio",      "Application", "Configuration", "Context",  "Device",       "Diagnostic",
          "Engine",     "EventCenter", "GameLoad",      "Graphics", "Localization", "LocalNotification",
          "Resourcing", "Serialize",   "Tracking",      "UI",       "User",         "Util",
          "Library",    "Recognizer",  "LuaService"})
        engine::openScriptModule(state, module);
}
}
