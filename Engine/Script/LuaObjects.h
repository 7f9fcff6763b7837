#pragma once

#include <functional>
#include <typeinfo>

struct lua_State;

/// The objects that scripts know, and the classes as which they know them.
namespace engine::binding
{
struct ClassInfo;

/// Runs at once on the main thread. From any other one it waits until scripts or their values are next touched.
void onMainThread(std::function<void()> function);
void catchUp();

/// Scripts of this state find an empty value where an object has died.
void watch(lua_State* state);
void unwatch(lua_State* state);

/// Slots of the stack that pushing an object may need.
constexpr int roomForObject = 8;

/// Pushes a pointer of the class itself, also of a class of objects.
void pushUntyped(lua_State* state, void* pointer, const ClassInfo& info);

/// Pushes the table of the functions that have handler ids.
void pushHandlers(lua_State* state);

/// What a script has put into an object stays there until the object dies, also when no script holds it meanwhile.
void keepFields(lua_State* state, int index);

void addClass(const ClassInfo& info, const std::type_info& type);
const ClassInfo& classNamed(const char* name); ///< of an unknown name: one without a name

/// Functions for Lua: the last use of an owned object, `delete`, and a safe `tolua.cast`.
int collect(lua_State* state);
int destroy(lua_State* state);
int cast(lua_State* state);
}
