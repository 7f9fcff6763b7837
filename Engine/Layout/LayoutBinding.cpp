/*
 * Connects the nodes of a layout with whoever owns them. Native owners are asked through
 * bindLayoutMember and bindLayoutHandler, which try the target first and the separately given
 * assigner or resolver second. For scripts, loadLayout wraps a Lua table in a ScriptOwner, which
 * answers the same questions by setting fields and looking up functions. That object holds a Lua
 * state and a stack position, so it can answer only while the loadLayout call that made it is
 * running.
 */
#include "Engine/Layout/LayoutBinding.h"

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutReader.h"
#include "Engine/Menu/Control.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Platform/Log.h"
#include "Engine/Scene/Node.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptTypes.h"

#include <lua.hpp>

namespace engine
{

namespace
{

// The callbacks of ScriptOwner push onto the stack of the running loadLayout call;
// resolveScriptHandler alone needs three slots at once.
constexpr int roomOnStack = 20;

/// Stands for a script's table while its layout is read.
class ScriptOwner : public Object, public MemberAssigner, public SelectorResolver
{
public:
    ScriptOwner(lua_State* lua, int table) : m_lua(lua), m_table(table) {}

    bool onAssignCCBMemberVariable(Object*, const char* name, Node* node) override
    {
        lua_pushstring(m_lua, name);
        binding::push(m_lua, node);
        // A raw set runs no metamethod, so a script's __newindex can't raise an error through the
        // reader's C++ frames.
        lua_rawset(m_lua, m_table);
        return true;
    }

    // The empty handler makes resolve go on to resolveScriptHandler for menu items. Controls have
    // no such second step there.
    MenuHandler onResolveCCBCCMenuItemSelector(Object*, const char*) override { return {}; }
    ControlHandler onResolveCCBCCControlSelector(Object*, const char*) override { return {}; }

    int resolveScriptHandler(Object*, const char* name) override
    {
        // The table may have its functions from another one, and that look-up may fail.
        lua_pushcfunction(m_lua,
                          [](lua_State* lua)
                          {
                              lua_gettable(lua, 1);
                              return 1;
                          });
        lua_pushvalue(m_lua, m_table);
        lua_pushstring(m_lua, name);
        // Success leaves the looked-up value and failure leaves the error message: one value
        // either way, so the single pop below keeps the stack level.
        lua_pcall(m_lua, 2, 1, 0);
        const int handler = LuaEngine::instance()->keepFunction(m_lua, lua_gettop(m_lua));
        lua_pop(m_lua, 1);
        return handler;
    }

private:
    lua_State* m_lua;
    int m_table; ///< its place on the stack
};

int loadLayout(lua_State* lua)
{
    const char* const file = lua_tostring(lua, 1);
    if (!file || !lua_istable(lua, 2) || !lua_checkstack(lua, roomOnStack))
        return 0;
    const LuaStack::Inside inside(lua);
    // Position 2 counts from the bottom of the frame, so it stays right while the callbacks push
    // and pop above it.
    const auto owner = Ref<ScriptOwner>::adopt(new ScriptOwner(lua, 2));
    AnimationManager* manager = nullptr;
    Node* const root = LayoutReader::create()->read(file, owner, &manager);
    binding::push(lua, root);
    binding::push(lua, manager);
    return 2;
}

bool offer(MemberAssigner* assigner, Object* target, const char* name, Node* node)
{
    if (!assigner)
        return false;
    const bool isTaken = assigner->onAssignCCBMemberVariable(target, name, node);
    assigner->memberAssigned(target, name, node);
    return isTaken;
}

// True ends the search, so the next resolver isn't asked and nothing is logged.
bool resolve(SelectorResolver* resolver, Object* target, const char* name, Node* node)
{
    if (!resolver)
        return false;
    if (auto* const control = dynamic_cast<Control*>(node))
    {
        const ControlHandler handler = resolver->onResolveCCBCCControlSelector(target, name);
        if (handler)
            control->addTarget(handler, ControlEvent::TouchUpInside);
        return static_cast<bool>(handler);
    }
    auto* const item = dynamic_cast<MenuItem*>(node);
    // A node that is neither control nor menu item has nothing to connect and counts as done.
    if (!item)
        return true;
    if (const MenuHandler handler = resolver->onResolveCCBCCMenuItemSelector(target, name))
    {
        item->setTarget(handler);
        return true;
    }
    const int script = resolver->resolveScriptHandler(target, name);
    if (script > 0)
        item->setScriptHandler(script);
    return script > 0;
}

}

void bindLayoutMember(Object* target, const std::string& name, Node* node, MemberAssigner* assigner)
{
    // Holds the target through the callbacks, which may drop other references to it.
    const Ref<Object> kept(target);
    if (target && !offer(dynamic_cast<MemberAssigner*>(target), target, name.c_str(), node))
        offer(assigner, target, name.c_str(), node);
}

void bindLayoutHandler(Object* target, const std::string& name, Node* node, SelectorResolver* resolver)
{
    const Ref<Object> kept(target);
    const bool isHandled = !target || resolve(dynamic_cast<SelectorResolver*>(target), target, name.c_str(), node) ||
                           resolve(resolver, target, name.c_str(), node);
    if (!isHandled)
        logLine(LogLevel::Info, "layout", "nobody answers the button \"%s\"", name.c_str());
}

void openLayoutBinding(lua_State* lua)
{
    lua_pushcfunction(lua, loadLayout);
    lua_setglobal(lua, "loadLayout");
}

}
