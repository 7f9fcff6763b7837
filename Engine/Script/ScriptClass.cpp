/*
 * Holds descriptions of native classes and builds the Lua tables for them through tolua++. First
 * declare and the add functions fill the descriptions; then, for a state, openScriptLibrary
 * prepares the library and openScriptModule opens the classes and globals of one module. A
 * described function becomes a closure with a pointer to its Member, and a call passes through
 * callMember to the first overload that fits. The descriptions are never freed, for the closures
 * of every state point into them.
 */
#include "Engine/Script/ScriptClass.h"

#include "Engine/Script/LuaObjects.h"
#include "Engine/Script/LuaStack.h"

#include <algorithm>
#include <exception>
#include <lua.hpp>
#include <memory>
#include <tolua++.h>

namespace engine
{
namespace binding
{
// All overloads of one name and kind. The owner is the class that described it, and also the one
// to which the object of a call is converted.
struct Member
{
    const ClassInfo* owner;
    std::string name;
    MemberKind kind;
    std::vector<Function> overloads;
};

// A bare pointer: the object must live for as long as states may be opened that offer it.
struct SharedObject
{
    std::string name;
    Object* object;
    const ClassInfo* type;
};

// Each function has its own allocation, so its address holds when the list grows; closures and
// getters keep that address.
struct Members
{
    std::string module;
    std::vector<std::unique_ptr<Member>> functions;
    std::vector<std::pair<std::string, double>> constants;
    std::vector<SharedObject> objects;
    std::vector<std::pair<std::string, const ClassInfo*>> parts;
};

namespace
{
/// Classes, and for each module one without a name that holds its global functions. Filled before the program begins.
std::vector<ClassInfo*>& all()
{
    // Made at the first use, for the descriptions may be added before other globals of the program
    // are ready, and never deleted.
    static auto* const classes = new std::vector<ClassInfo*>;
    return *classes;
}

const Member* findMember(const ClassInfo* info, std::string_view name)
{
    // The class itself comes before its bases, so the nearest member of the name is found, of
    // whatever kind.
    for (; info; info = info->base)
        if (info->members)
            for (const auto& member : info->members->functions)
                if (member->name == name)
                    return member.get();
    return nullptr;
}

Member& addMember(ClassInfo& info, const char* name, MemberKind kind)
{
    auto& functions = info.members->functions;
    // The kind counts too, because a getter and a setter share their name.
    const auto member = std::find_if(functions.begin(), functions.end(),
                                     [&](const auto& other) { return other->name == name && other->kind == kind; });
    if (member != functions.end())
        return **member;
    return *functions.emplace_back(std::make_unique<Member>(Member{&info, name, kind, {}}));
}

std::string describe(lua_State* state, int index)
{
    const ClassInfo* info = nullptr;
    const void* const instance = readInstance(state, index, info);
    // NaN is the only number that differs from itself. It gets words of its own, or the message
    // would say that a number was given where a number is taken. Other values read as 0 and go by
    // their type.
    if (!info)
        return lua_tonumber(state, index) == lua_tonumber(state, index) ? luaL_typename(state, index) : "not a number";
    return instance ? info->name : std::string("destroyed ") + info->name;
}

const char* describe(const ParameterKind& kind)
{
    switch (kind.kind)
    {
    case Kind::Boolean:
        return "boolean";
    case Kind::Number:
    case Kind::Integer:
    case Kind::IntOrFunction:
        return "number";
    case Kind::Constant:
        return "constant";
    case Kind::Text:
    case Kind::TextOrNull:
        return "string";
    case Kind::List:
        return "table";
    case Kind::Instance:
    case Kind::InstanceOrNull:
        break;
    }
    // A class can be used as a parameter without ever being declared; then it has no name.
    return kind.info->name ? kind.info->name : "a class that scripts don't know";
}

std::string describe(const Signature& signature, const ClassInfo& owner)
{
    // The object before the colon is an argument for Lua, so it is listed first here as well.
    std::string text = signature.isMember ? owner.name : "";
    for (int i = 0; i < signature.parameterCount; ++i)
    {
        text += text.empty() ? "" : ", ";
        text += describe(*signature.parameters[i]);
    }
    return "(" + text + ")";
}

/// What went wrong, as a script's author needs it: "Node:setTag takes (Node, number), not (Node, table)".
std::string describeMisfit(lua_State* state, const Member& member, int first, int last)
{
    std::string text = member.owner->name ? member.owner->name + std::string(":") + member.name : member.name;
    const char* separator = " takes ";
    for (const auto& overload : member.overloads)
    {
        text += separator + describe(*overload.signature, *member.owner);
        separator = " or ";
    }
    text += ", not (";
    for (int i = first; i <= last; ++i)
        text += (i > first ? ", " : "") + describe(state, i);
    return text + ")";
}

int countRequired(const Function& function)
{
    // Presets belong to the last parameters: with 4 parameters and 2 presets, the first 2 are
    // required.
    return function.signature->parameterCount - static_cast<int>(function.presets.size());
}

/// False when one is of another kind. What the script leaves out has its default value.
bool readArguments(lua_State* state, const Function& function, int first, Fit fit, std::vector<Argument>& arguments)
{
    // With 4 parameters and 2 presets, parameter 3 (counted from 0) takes preset 3 - 2 = 1. A nil
    // counts as left out, so a script can skip one default and still give the next argument.
    const int required = countRequired(function);
    const int count = function.signature->parameterCount;
    arguments.resize(count);
    for (int i = 0; i < count; ++i)
        if (i >= required && lua_isnoneornil(state, first + i))
            arguments[i] = function.presets[i - required];
        else if (!readArgument(state, first + i, fit, *function.signature->parameters[i], arguments[i]))
            return false;
    // Only after all arguments have fit, so an overload that is refused halfway has kept no
    // function.
    for (int i = 0; i < count; ++i)
        keepFunction(state, first + i, arguments[i]);
    return true;
}

// Below 0, so it can't be mistaken for a number of results.
constexpr int doesNotFit = -1;

/// Answers the number of results, or doesNotFit.
int call(lua_State* state, const Function& function, const ClassInfo& owner, int first, int last, Fit fit)
{
    const Signature& signature = *function.signature;
    void* self = nullptr;
    if (signature.isMember)
    {
        // The object takes the first slot, and the parameters begin behind it. If it is of another
        // class or already dead, the overload doesn't fit.
        self = readInstanceOf(state, first++, owner, owner.fromObject);
        if (!self)
            return doesNotFit;
    }
    // With 4 parameters of which 2 have presets, 2 to 4 values are accepted. Too many are refused
    // rather than dropped, since another overload may take them.
    const int given = last - first + 1;
    std::vector<Argument> arguments;
    if (given > signature.parameterCount || given < countRequired(function) ||
        !readArguments(state, function, first, fit, arguments))
        return doesNotFit;
    return signature.call(function.callee, state, self, arguments.data());
}

/// The first overload that takes the arguments answers the number of its results.
int callFitting(lua_State* state, const Member& member, int first, int last)
{
    // All overloads are tried exactly before any is tried loosely, so a loose match early in the
    // list can't take a call that a later one fits exactly.
    for (const Fit fit : {Fit::Exact, Fit::Loose})
        for (const auto& overload : member.overloads)
            if (const int results = call(state, overload, *member.owner, first, last, fit); results != doesNotFit)
                return results;
    return doesNotFit;
}

/// Answers the number of results; below 0 an error message lies on top.
int callMember(lua_State* state, const Member& member)
{
    // While this stands, native code that calls back into scripts works on the stack of this
    // caller.
    const LuaStack::Inside inside(state);
    // "Class:create(x)" puts the class into slot 1 although the function takes none, so reading
    // begins at 2. Global functions have no class before them, and methods read slot 1 as their
    // object.
    const bool isOnClass = member.kind == MemberKind::Function || member.kind == MemberKind::Constructor;
    const int first = isOnClass && member.owner->name ? 2 : 1;
    // A getter needs the object only; what else lies on the stack must not count as an argument.
    const int last = member.kind == MemberKind::Getter ? 1 : lua_gettop(state);
    std::string error;
    // A call with a dot lacks the class in slot 1, and the first argument would be lost without a
    // word. An object before the colon is accepted like its class.
    if (first == 2 && !lua_istable(state, 1) && !lua_isuserdata(state, 1))
        error = "call it with a colon: " + std::string(member.owner->name) + ":" + member.name;
    else
        try
        {
            const int results = callFitting(state, member, first, last);
            if (results != doesNotFit)
                return results;
            error = describeMisfit(state, member, first, last);
        }
        catch (const std::exception& exception)
        {
            error = member.name + ": " + exception.what();
        }
    // Puts the script's file and line before the message. Exceptions end here too, since they must
    // not pass through Lua's own code.
    luaL_where(state, 1);
    lua_pushlstring(state, error.data(), error.size());
    lua_concat(state, 2);
    return -1;
}

int callFromLua(lua_State* state)
{
    const auto& member = *static_cast<const Member*>(lua_touserdata(state, lua_upvalueindex(1)));
    // All C++ objects of the call are gone when callMember returns, the Inside included. Only then
    // may lua_error jump, as it runs no destructors.
    const int results = callMember(state, member);
    if (results < 0)
        return lua_error(state);
    return results;
}

/// The call form of a constructor: what it made belongs to the script.
int makeOwned(lua_State* state)
{
    const int results = callFromLua(state);
    const ClassInfo* info = nullptr;
    // Nothing is owned when the constructor answered no object; its results then go back
    // unchanged.
    if (void* const instance = readInstance(state, -1, info))
        pushOwned(state, instance, *info);
    return results;
}

int returnSelf(lua_State* state)
{
    lua_settop(state, 1);
    return 1;
}

/// The table of the class, or of the globals, lies on top.
void addToTable(lua_State* state, const char* name, lua_CFunction function, const Member& member)
{
    // Set raw, so that no __newindex of the table runs. The Member goes along as a plain pointer,
    // which costs Lua nothing to collect.
    lua_pushstring(state, name);
    lua_pushlightuserdata(state, const_cast<Member*>(&member));
    lua_pushcclosure(state, function, 1);
    lua_rawset(state, -3);
}

/// The library calls these functions for `object.name`; each gets its member behind it.
void addVariable(lua_State* state, const char* name, const Member* getter, const Member* setter)
{
    // This creates the tables ".get" and ".set" and fills in functions without a member. The loop
    // below replaces them with closures that have one. Without a setter, scripts can only read the
    // variable.
    tolua_variable(state, name, callFromLua, setter ? callFromLua : nullptr);
    for (const auto& [table, member] : {std::pair(".get", getter), std::pair(".set", setter)})
    {
        if (!member)
            continue;
        lua_pushstring(state, table);
        lua_rawget(state, -2);
        addToTable(state, name, callFromLua, *member);
        lua_pop(state, 1);
    }
}

void openClass(lua_State* state, const ClassInfo& info);

void openFunctions(lua_State* state, const ClassInfo& info)
{
    for (const auto& member : info.members->functions)
    {
        const char* const name = member->name.c_str();
        switch (member->kind)
        {
        case MemberKind::Function:
        case MemberKind::Method:
            addToTable(state, name, callFromLua, *member);
            break;
        case MemberKind::Constructor:
            // What "new" makes stays until something deletes it; the other two forms leave that to
            // Lua's collector.
            addToTable(state, "new", callFromLua, *member);
            addToTable(state, "new_local", makeOwned, *member);
            addToTable(state, ".call", makeOwned, *member);
            break;
        case MemberKind::Destructor:
            tolua_function(state, name, destroy);
            break;
        case MemberKind::Getter:
        {
            // The setter may have been described before or after its getter, so the whole list is
            // searched.
            const auto& functions = info.members->functions;
            const auto setter = std::find_if(
                functions.begin(), functions.end(),
                [&](const auto& other) { return other->kind == MemberKind::Setter && other->name == member->name; });
            addVariable(state, name, member.get(), setter == functions.end() ? nullptr : setter->get());
            break;
        }
        // Already put in place together with its getter.
        case MemberKind::Setter:
            break;
        }
    }
}

void openMembers(lua_State* state, const ClassInfo& info)
{
    openFunctions(state, info);
    for (const auto& [name, value] : info.members->constants)
        tolua_constant(state, name.c_str(), value);
    for (const auto& [name, object, type] : info.members->objects)
    {
        // Opened first, for the object's class needs its table before the object is pushed. The
        // stack is left as it was, so the outer table is on top again.
        openClass(state, *type);
        lua_pushstring(state, name.c_str());
        pushObject(state, object, *type);
        lua_rawset(state, -3);
    }
    for (const auto& [name, part] : info.members->parts)
    {
        // A part's name, such as "__Part__", answers the object itself. The part's methods are
        // also added to the class directly, unless it or a base has a member of that name.
        tolua_variable(state, name.c_str(), returnSelf, nullptr);
        for (const ClassInfo* base = part; base && base->members; base = base->base)
            for (const auto& member : base->members->functions)
                if (member->kind == MemberKind::Method && !findMember(&info, member->name))
                    addToTable(state, member->name.c_str(), callFromLua, *member);
    }
}

/// Looks up what a class has from its bases; the library does that for objects only.
int indexClass(lua_State* state)
{
    if (!lua_istable(state, 1))
    {
        // An object goes to the library's own function, which was kept as the upvalue when this
        // one took its place.
        lua_pushvalue(state, lua_upvalueindex(1));
        lua_insert(state, 1);
        lua_call(state, 2, 1);
        return 1;
    }
    // Lua has already missed the name in the class itself, so the search begins at its metatable,
    // which is the table of its base. Each round puts the next base in place of the last until one
    // has the name or the chain ends.
    lua_pushvalue(state, 1);
    while (lua_getmetatable(state, -1))
    {
        lua_pushvalue(state, 2);
        lua_rawget(state, -2);
        if (!lua_isnil(state, -1))
            return 1;
        lua_pop(state, 1);
        lua_remove(state, -2);
    }
    lua_pushnil(state);
    return 1;
}

/// Scripts may add functions of their own to a class, and fields to an object.
int extendClass(lua_State* state)
{
    if (lua_istable(state, 1))
    {
        // Set raw, for a plain assignment would call this function again.
        lua_rawset(state, 1);
        return 0;
    }
    // The library's function stores the field; keepFields then sees to it that the field outlasts
    // the script's hold on the object.
    lua_pushvalue(state, lua_upvalueindex(1));
    for (int i = 1; i <= 3; ++i)
        lua_pushvalue(state, i);
    lua_call(state, 3, 0);
    keepFields(state, 1);
    return 0;
}

/// Puts the two in place for the classes that build on the one whose table lies on top.
void openForDerived(lua_State* state)
{
    for (const auto& [event, function] : {std::pair("__index", &indexClass), std::pair("__newindex", &extendClass)})
    {
        // The name is pushed twice: one copy is swapped for the function that was there, which
        // becomes the upvalue of the new one, and the other is the key under which the new one is
        // stored.
        lua_pushstring(state, event);
        lua_pushstring(state, event);
        lua_rawget(state, -3);
        lua_pushcclosure(state, function, 1);
        lua_rawset(state, -3);
    }
}

void openClass(lua_State* state, const ClassInfo& info)
{
    // A class is known by its metatable in the registry, so one that is open already, perhaps
    // through a derived class or a shared object, is left alone.
    luaL_getmetatable(state, info.name);
    const bool isOpen = lua_istable(state, -1);
    lua_pop(state, 1);
    if (isOpen)
        return;

    // Bases without a name are skipped: if A builds on an undeclared B and B on C, scripts see A
    // built directly on C.
    const ClassInfo* base = info.base;
    while (base && !base->name)
        base = base->base;
    // The base must be open before, because the new table is linked to the table of its base.
    if (base)
        openClass(state, *base);

    // From here on the class counts as open, so a shared object of this same class among its
    // members does not open it again without end.
    tolua_usertype(state, info.name);
    tolua_beginmodule(state, nullptr);
    tolua_cclass(state, info.name, info.name, base ? base->name : "", collect);
    tolua_beginmodule(state, info.name);
    // Index 1 of the class's table leads back to its description; names of members are strings and
    // can't collide with it.
    lua_pushlightuserdata(state, const_cast<ClassInfo*>(&info));
    lua_rawseti(state, -2, 1);
    openMembers(state, info);
    openForDerived(state);
    tolua_endmodule(state);
    tolua_endmodule(state);
}
}

void declare(ClassInfo& info, const char* module, const char* name, const std::type_info& type)
{
    // A class may be described in several sources.
    if (info.members)
        return;
    // The pointer is kept and the text not copied, so it must last as long as the description.
    info.name = name;
    info.members = new Members{module, {}, {}, {}, {}};
    all().push_back(&info);
    addClass(info, type);
}

Function& addFunction(ClassInfo& info, const char* name, MemberKind kind, const Signature& signature, Callee callee)
{
    // The signature is kept by pointer and must live on. The answered reference holds only until
    // another overload of the same name and kind is added, so presets are added right away.
    return addMember(info, name, kind).overloads.emplace_back(Function{&signature, callee, {}});
}

Argument& addPreset(Function& function)
{
    // Add the presets in the order of the parameters, without a gap up to the last one. The
    // reference holds until the next preset is added.
    return function.presets.emplace_back();
}

void addDestructor(ClassInfo& info)
{
    // Goes by the same list as the functions, so the class must have been declared before.
    addMember(info, "delete", MemberKind::Destructor);
}

void addConstant(ClassInfo& info, const char* name, double value)
{
    info.members->constants.emplace_back(name, value);
}

void addPart(ClassInfo& info, const char* name, const ClassInfo& part)
{
    info.members->parts.emplace_back(std::string("__") + name + "__", &part);
}

void addObject(ClassInfo& info, const char* name, Object* object, const ClassInfo& type)
{
    info.members->objects.push_back({name, object, &type});
}

ClassInfo& globals(const char* module)
{
    // One nameless description serves all sources that add globals to the same module.
    for (ClassInfo* info : all())
        if (!info->name && info->members->module == module)
            return *info;
    auto* const info = new ClassInfo;
    info->members = new Members{module, {}, {}, {}, {}};
    all().push_back(info);
    return *info;
}
}

void openScriptLibrary(lua_State* state)
{
    // Must run once for a state before any module is opened in it.
    tolua_open(state);
    tolua_module(state, nullptr, 0);
    // The library builds classes without a base on this table, so lookups and added functions have
    // to work here as well.
    lua_getfield(state, LUA_REGISTRYINDEX, "tolua_commonclass");
    binding::openForDerived(state);
    lua_pop(state, 1);

    // The library's own cast trusts the script.
    lua_getglobal(state, "tolua");
    lua_pushcfunction(state, binding::cast);
    lua_setfield(state, -2, "cast");
    lua_pop(state, 1);
}

void openScriptModule(lua_State* state, const char* module)
{
    // The order of the list does not matter: openClass opens missing bases itself, also those of
    // other modules, and passes over what is open.
    for (const binding::ClassInfo* info : binding::all())
    {
        if (info->members->module != module)
            continue;
        if (info->name)
            binding::openClass(state, *info);
        else
        {
            // A null name stands for Lua's globals, so these functions, constants and objects get
            // no prefix.
            tolua_beginmodule(state, nullptr);
            binding::openMembers(state, *info);
            tolua_endmodule(state);
        }
    }
}
}
