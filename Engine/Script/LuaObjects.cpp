#include "Engine/Script/LuaObjects.h"

#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptTypes.h"

#include <atomic>
#include <lua.hpp>
#include <mutex>
#include <stdexcept>
#include <thread>
#include <tolua++.h>
#include <typeindex>
#include <unordered_map>
#include <vector>

namespace engine::binding
{
namespace
{
/// What scripts know is used until the very end of the program, so nothing here is ever destroyed.
struct Registry
{
    std::unordered_map<std::string_view, const ClassInfo*> byName;
    std::unordered_map<std::type_index, const ClassInfo*> byType; ///< also the nearest class of a type without own
    std::vector<const ClassInfo*> objectClasses;

    std::vector<lua_State*> states;
    std::atomic<std::thread::id> mainThread;

    std::mutex mutex;
    std::vector<std::function<void()>> waiting;
    std::atomic<bool> isWaiting = false;
};

Registry& registry()
{
    static auto* const instance = new Registry;
    return *instance;
}

int depth(const ClassInfo* info)
{
    int bases = 0;
    while ((info = info->base))
        ++bases;
    return bases;
}

/// The bound class that is nearest to what the object really is.
const ClassInfo* classOf(Object* object)
{
    const std::type_index type = typeid(*object);
    auto& known = registry().byType;
    if (const auto found = known.find(type); found != known.end())
        return found->second;

    const ClassInfo* nearest = nullptr;
    for (const ClassInfo* info : registry().objectClasses)
        if (info->fromObject(object) && (!nearest || depth(info) > depth(nearest)))
            nearest = info;
    return known[type] = nearest;
}

/// Pushes the table of a class: that of the nearest base when its own module is not open in this state.
const ClassInfo* pushClassTable(lua_State* state, const ClassInfo* info)
{
    for (; info; info = info->base)
    {
        if (!info->name)
            continue;
        luaL_getmetatable(state, info->name);
        if (lua_istable(state, -1))
            return info;
        lua_pop(state, 1);
    }
    return nullptr;
}

/// The library keeps one value for each address, in a table that the classes of one family share, and beside it which
/// values the scripts own. Pushes the value, or nil, with the table below.
void pushKnownValue(lua_State* state, const ClassInfo* info, void* instance)
{
    luaL_getmetatable(state, info->name);
    lua_pushliteral(state, "tolua_ubox");
    lua_rawget(state, -2);
    lua_remove(state, -2);
    lua_pushlightuserdata(state, instance);
    lua_rawget(state, -2);
}

bool isOwned(lua_State* state, void* instance)
{
    lua_getfield(state, LUA_REGISTRYINDEX, "tolua_gc");
    lua_pushlightuserdata(state, instance);
    lua_rawget(state, -2);
    const bool owned = !lua_isnil(state, -1);
    lua_pop(state, 2);
    return owned;
}

/// Pushes a table of the state that belongs to this key, new at first.
void pushTable(lua_State* state, const char& key)
{
    void* const address = const_cast<char*>(&key);
    lua_pushlightuserdata(state, address);
    lua_rawget(state, LUA_REGISTRYINDEX);
    if (lua_istable(state, -1))
        return;
    lua_pop(state, 1);
    lua_newtable(state);
    lua_pushlightuserdata(state, address);
    lua_pushvalue(state, -2);
    lua_rawset(state, LUA_REGISTRYINDEX);
}

constexpr char handlersKey = 0;
constexpr char keptKey = 0; ///< values of objects that carry fields of scripts, by address

/// The address means nothing to the scripts any more: its value becomes empty.
void forget(lua_State* state, const ClassInfo* info, void* instance)
{
    lua_checkstack(state, roomForObject);
    pushKnownValue(state, info, instance);
    if (void* const value = lua_touserdata(state, -1))
    {
        *static_cast<void**>(value) = nullptr;
        lua_pushlightuserdata(state, instance);
        lua_pushnil(state);
        lua_rawset(state, -4);
    }
    lua_pop(state, 2);

    lua_getfield(state, LUA_REGISTRYINDEX, "tolua_gc");
    pushTable(state, keptKey);
    for (const int table : {-3, -4})
    {
        lua_pushlightuserdata(state, instance);
        lua_pushnil(state);
        lua_rawset(state, table);
    }
    lua_pop(state, 2);
}

void objectDied(Object* object)
{
    onMainThread(
        [object]
        {
            for (lua_State* state : registry().states)
                if (const ClassInfo* const info = pushClassTable(state, &classInfo<Object>))
                {
                    lua_pop(state, 1);
                    forget(state, info, object);
                }
        });
}

/// Null when it is of another class.
void* toBase(void* instance, const ClassInfo* from, const ClassInfo& to)
{
    for (; from; from = from->base)
    {
        if (from == &to)
            return instance;
        if (from->toBase)
            instance = from->toBase(instance);
    }
    return nullptr;
}

void destroyInstance(void* instance, const ClassInfo* info)
{
    for (; info; info = info->base)
    {
        if (info->destroy)
            return info->destroy(instance);
        if (info->toBase)
            instance = info->toBase(instance);
    }
}
}

void onMainThread(std::function<void()> function)
{
    Registry& all = registry();
    if (std::this_thread::get_id() == all.mainThread)
        return function();
    const std::lock_guard lock(all.mutex);
    all.waiting.push_back(std::move(function));
    all.isWaiting = true;
}

void catchUp()
{
    Registry& all = registry();
    // Scripts run on the thread that draws. A phone may start a new one when the player comes back.
    all.mainThread.store(std::this_thread::get_id(), std::memory_order_relaxed);
    if (!all.isWaiting.load(std::memory_order_acquire))
        return;
    std::vector<std::function<void()>> waiting;
    {
        const std::lock_guard lock(all.mutex);
        waiting.swap(all.waiting);
        all.isWaiting = false;
    }
    for (const auto& function : waiting)
        function();
}

void watch(lua_State* state)
{
    Registry& all = registry();
    all.mainThread = std::this_thread::get_id();
    all.states.push_back(state);
    Object::setForgetter(Keeper::Scripts, objectDied);
}

void unwatch(lua_State* state)
{
    std::erase(registry().states, state);
}

void addClass(const ClassInfo& info, const std::type_info& type)
{
    Registry& all = registry();
    all.byName[info.name] = &info;
    all.byType[type] = &info;
    if (info.isObject)
        all.objectClasses.push_back(&info);
}

const ClassInfo& classNamed(const char* name)
{
    static constexpr ClassInfo unknown;
    const auto found = registry().byName.find(name ? name : "");
    return found == registry().byName.end() ? unknown : *found->second;
}

void* readInstance(lua_State* state, int index, const ClassInfo*& info)
{
    if (lua_type(state, index) != LUA_TUSERDATA || !lua_getmetatable(state, index))
        return nullptr;
    lua_rawgeti(state, -1, 1);
    info = static_cast<const ClassInfo*>(lua_touserdata(state, -1));
    lua_pop(state, 2);
    return info ? *static_cast<void**>(lua_touserdata(state, index)) : nullptr;
}

void* readInstanceOf(lua_State* state, int index, const ClassInfo& wanted, void* (*fromObject)(Object*))
{
    const ClassInfo* info = nullptr;
    void* const instance = readInstance(state, index, info);
    if (instance && info->isObject)
        return fromObject(static_cast<Object*>(instance));
    return instance ? toBase(instance, info, wanted) : nullptr;
}

void pushObject(lua_State* state, Object* object, const ClassInfo& declared)
{
    catchUp();
    lua_checkstack(state, roomForObject);
    const ClassInfo* info = object ? classOf(object) : nullptr;
    info = info ? pushClassTable(state, info) : nullptr;
    if (!info)
        info = object ? pushClassTable(state, &declared) : nullptr;
    if (!info)
    {
        lua_pushnil(state);
        return;
    }
    lua_pop(state, 1);
    object->markKept(Keeper::Scripts);
    tolua_pushusertype(state, object, info->name);
}

void pushPointer(lua_State* state, void* instance, const ClassInfo& declared)
{
    lua_checkstack(state, roomForObject);
    if (!instance)
        return lua_pushnil(state);
    const ClassInfo* const info = pushClassTable(state, &declared);
    if (!info)
        throw std::logic_error("the result is of a class that scripts don't know");
    const int table = lua_gettop(state);

    // Something of another class may lie there now: the library would go on with the class that it saw first.
    pushKnownValue(state, info, instance);
    const bool isOther = lua_getmetatable(state, -1) && !lua_rawequal(state, -1, -4);
    lua_settop(state, table + 1);
    if (isOther && !isOwned(state, instance))
    {
        lua_pushlightuserdata(state, instance);
        lua_pushnil(state);
        lua_rawset(state, -3);
    }
    lua_settop(state, table - 1);
    tolua_pushusertype(state, instance, info->name);
}

void pushUntyped(lua_State* state, void* pointer, const ClassInfo& info)
{
    if (pointer && info.isObject)
        return pushObject(state, info.toObject(pointer), info);
    const bool isKnown = pushClassTable(state, &info);
    lua_pop(state, isKnown ? 1 : 0);
    pushPointer(state, isKnown ? pointer : nullptr, info);
}

void pushHandlers(lua_State* state)
{
    pushTable(state, handlersKey);
}

void keepFields(lua_State* state, int index)
{
    const ClassInfo* info = nullptr;
    void* const instance = readInstance(state, index, info);
    // What scripts own must still go with its last use.
    if (!instance || !info->isObject || isOwned(state, instance))
        return;
    lua_getfenv(state, index);
    const bool hasFields = !lua_rawequal(state, -1, TOLUA_NOPEER);
    lua_pop(state, 1);
    if (!hasFields)
        return;
    pushTable(state, keptKey);
    lua_pushlightuserdata(state, instance);
    lua_pushvalue(state, index);
    lua_rawset(state, -3);
    lua_pop(state, 1);
}

void pushOwned(lua_State* state, void* instance, const ClassInfo& declared)
{
    lua_checkstack(state, roomForObject);
    const ClassInfo* const info = pushClassTable(state, &declared);
    if (!info)
    {
        destroyInstance(instance, &declared);
        throw std::logic_error("the result is of a class that scripts don't know");
    }
    lua_pop(state, 1);
    forget(state, info, instance);
    if (info->isObject)
        static_cast<Object*>(instance)->markKept(Keeper::Scripts);
    tolua_pushusertype_and_takeownership(state, instance, info->name);
}

int collect(lua_State* state)
{
    const LuaStack::Inside inside(state);
    const ClassInfo* info = nullptr;
    if (void* const instance = readInstance(state, 1, info))
    {
        *static_cast<void**>(lua_touserdata(state, 1)) = nullptr;
        destroyInstance(instance, info);
    }
    return 0;
}

int destroy(lua_State* state)
{
    const LuaStack::Inside inside(state);
    const ClassInfo* info = nullptr;
    void* const instance = readInstance(state, 1, info);
    if (!instance)
        return 0;
    // An Object may have other owners: then it lives on.
    if (!info->isObject || isOwned(state, instance))
        forget(state, info, instance);
    destroyInstance(instance, info);
    return 0;
}

int cast(lua_State* state)
{
    const ClassInfo* info = nullptr;
    const ClassInfo& wanted = classNamed(lua_tostring(state, 2));
    void* const instance = readInstance(state, 1, info);
    const bool fits = instance && (info->isObject && wanted.isObject ? wanted.fromObject(static_cast<Object*>(instance))
                                                                     : toBase(instance, info, wanted)) != nullptr;
    fits ? lua_pushvalue(state, 1) : lua_pushnil(state);
    return 1;
}
}
