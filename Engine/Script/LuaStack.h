#pragma once

#include "Engine/Base/Object.h"

#include <map>
#include <string>
#include <utility>
#include <variant>
#include <vector>

struct lua_State;

namespace engine
{
class Array;
class LuaScripts;

/// A number of a script without its fraction; what no int can hold becomes the nearest end.
int cutToInt(double number);

/// One value on its way to a script or back. Numbers that come back are always doubles, never ints.
struct LuaValue
{
    using List = std::vector<LuaValue>;
    using Table = std::map<std::string, LuaValue>;
    struct Instance ///< an object, and the name under which scripts know its class
    {
        Ref<Object> object;
        std::string type;
    };
    struct Pointer ///< the same for what is no Object
    {
        void* pointer = nullptr;
        std::string type;
    };

    LuaValue(int value = 0) : data(value) {}
    LuaValue(double value) : data(value) {}
    LuaValue(bool value) : data(value) {}
    LuaValue(const char* value) : data(std::string(value ? value : "")) {}
    LuaValue(std::string value) : data(std::move(value)) {}
    LuaValue(List value) : data(std::move(value)) {}
    LuaValue(Table value) : data(std::move(value)) {}
    LuaValue(Object* value, std::string type) : data(Instance{Ref<Object>(value), std::move(type)}) {}
    LuaValue(void* value, std::string type) : data(Pointer{value, std::move(type)}) {}
    template <class T> LuaValue(T*) = delete; // would become a bool

    /// The value when it is of exactly this kind, else null: value.as<double>().
    template <class T> const T* as() const { return std::get_if<T>(&data); }

    std::variant<int, double, bool, std::string, List, Table, Instance, Pointer> data;
};

/// The stack of the Lua state: push the arguments, then call a script function.
/// Every call takes the function and its arguments off the stack, also when it fails.
class LuaStack : public Object
{
public:
    /// The state that runs now: that of the script which called the native code, else the main one.
    lua_State* getState() const { return m_state; }

    /// Forgets all scripts and starts afresh. Handler ids from before stay dead. A script may ask for this itself.
    void reset();

    /// Empties the stack; of native code that a script called, only what that code pushed.
    void clean();

    void pushInt(int value);
    void pushNumber(double value);
    void pushBoolean(bool value);
    void pushString(const char* value);
    void pushString(const std::string& value);

    /// Null pushes nil. The type is the name under which scripts know the class. Scripts that keep an object after its
    /// death find an empty value: using it is a script error.
    void pushObject(Object* object, const char* type);
    /// For what is no Object. It must live as long as scripts use it.
    void pushUserData(void* pointer, const char* type);
    void pushLightUserData(void* pointer);

    /// Pushes a table with the values at 1 to n. A dictionary inside becomes nil.
    void pushArray(const std::vector<LuaValue>& values);

    /// False, and nothing pushed, for a dictionary: scripts take none.
    bool pushValue(const LuaValue& value);

    /// Pushes the global function of this name. False, and nothing pushed, when there is none.
    bool pushGlobalFunction(const std::string& name);

    /// Calls the function of a handler id with the topmost values as its arguments.
    /// Answers the first result as an int (a number is cut, true is 1), else 0.
    int executeFunctionByHandler(int handler, int arguments);

    /// The same, and appends the results to a list in their order. False when one of them is missing, or is neither
    /// a number, a text, a yes-or-no value nor an object.
    bool executeFunctionByHandler(int handler, int arguments, int results, Array* out);

    /// The same for a function that lies below its arguments.
    int executeFunction(int arguments);

    /// Calls the function below its arguments, and leaves the results on the stack, or nothing after an error.
    /// Errors go to the global "__G__TRACKBACK__" when that is a function, else to the log.
    bool call(int arguments, int results);

    /// False for a state from before the last reset.
    bool isCurrent(lua_State* state) const;

    /// While it stands, Lua collects no garbage: for a burst of many new values.
    class CollectionPause
    {
    public:
        CollectionPause();
        ~CollectionPause();
        CollectionPause(const CollectionPause&) = delete;
        CollectionPause& operator=(const CollectionPause&) = delete;
    };

    /// Stands while native code runs that a script called.
    class Inside
    {
    public:
        explicit Inside(lua_State* state);
        ~Inside();
        Inside(const Inside&) = delete;
        Inside& operator=(const Inside&) = delete;

    private:
        LuaStack& m_stack;
        lua_State* m_outerState;
        int m_outerFloor;
        int m_resets;
    };

private:
    friend class LuaEngine;
    explicit LuaStack(LuaScripts& scripts);
    ~LuaStack() override;

    bool hasRoom(int count);
    bool pushHandler(int handler, int arguments);

    LuaScripts& m_scripts;
    lua_State* m_main = nullptr;
    lua_State* m_state = nullptr;
    int m_floor = 0; ///< what lies below belongs to the script that called
    int m_resets = 0;
    int m_inside = 0;
    bool m_isFull = false; ///< and told so
};
}
