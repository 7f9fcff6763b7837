#pragma once

#include "Engine/Base/Object.h"

#include <algorithm>
#include <cstdint>
#include <string>
#include <string_view>
#include <tuple>
#include <type_traits>
#include <typeinfo>
#include <utility>
#include <vector>

struct lua_State;

/// How C++ values and objects cross over to scripts and back. Binding a class needs only ScriptClass.h.
namespace engine::binding
{
/// Overloads are first tried with the exact kinds. Then numbers and texts stand for each other, as everywhere in Lua.
enum class Fit
{
    Exact,
    Loose
};

struct Members;

/// A class as scripts know it. Scripts keep the address of an Object as Object*, of anything else as its own class.
struct ClassInfo
{
    const char* name = nullptr; ///< null until the class is bound
    const ClassInfo* base = nullptr;
    void* (*toBase)(void*) = nullptr;
    void (*destroy)(void*) = nullptr;
    bool isObject = false;
    void* (*fromObject)(Object*) = nullptr; ///< null for an object of another class
    Object* (*toObject)(void*) = nullptr;   ///< for classes of objects
    Members* members = nullptr;
};
template <class T> constinit inline ClassInfo classInfo;

/// The enumerators that scripts know as constants. They can't hand over a number beyond them.
struct EnumRange
{
    int64_t first = INT64_MAX;
    int64_t last = INT64_MIN;

    void add(int64_t value)
    {
        first = std::min(first, value);
        last = std::max(last, value);
    }
    bool contains(int64_t value) const { return first > last || (value >= first && value <= last); }
};
template <class E> constinit inline EnumRange enumRange;

enum class Kind
{
    Boolean,
    Number,
    Integer,
    IntOrFunction, ///< a function becomes a handler id
    Constant,
    Text,
    TextOrNull,
    Instance,
    InstanceOrNull,
    List
};

/// What a parameter takes.
struct ParameterKind
{
    Kind kind;
    const EnumRange* range = nullptr;
    const ParameterKind* element = nullptr;
    const ClassInfo* info = nullptr;
    void* (*fromObject)(Object*) = nullptr; ///< here, too, since scripts need not know the class
};

/// One argument on its way from a script.
struct Argument
{
    union
    {
        int64_t integer = 0;
        double number;
        void* instance;
    };
    bool isNull = false;
    bool isFunction = false;
    std::string text;
    std::vector<Argument> elements;
};

/// False: the value is of another kind.
bool readArgument(lua_State* state, int index, Fit fit, const ParameterKind& kind, Argument& argument);
/// A function that an int takes becomes a handler id. Only when all arguments fit: each has to be given back.
void keepFunction(lua_State* state, int index, Argument& argument);
void* readInstance(lua_State* state, int index, const ClassInfo*& info); ///< as it is kept; null for another value
void* readInstanceOf(lua_State* state, int index, const ClassInfo& info, void* (*fromObject)(Object*));

// Pushing.
void pushBoolean(lua_State* state, bool value);
void pushNumber(lua_State* state, double value);
void pushInteger(lua_State* state, int64_t value); ///< as a text when a Lua number would lose digits
void pushText(lua_State* state, std::string_view value);
void pushNil(lua_State* state);
void pushList(lua_State* state, int size);
void setElement(lua_State* state, int position); ///< from the top of the stack, in the list below
void pushObject(lua_State* state, Object* object, const ClassInfo& declared);
void pushPointer(lua_State* state, void* instance, const ClassInfo& info);
void pushOwned(lua_State* state, void* instance, const ClassInfo& info); ///< destroyed with its last use in scripts

template <class T> constexpr bool isNumeric = std::is_arithmetic_v<T> || std::is_enum_v<T>;
template <class T> constexpr bool isList = false;
template <class T> constexpr bool isList<std::vector<T>> = true;
template <class T> constexpr bool isTuple = false;
template <class... T> constexpr bool isTuple<std::tuple<T...>> = true;
template <class T> constexpr bool isRef = false;
template <class T> constexpr bool isRef<Ref<T>> = true;

template <class T> constexpr bool isText = std::is_same_v<T, std::string> || std::is_same_v<T, std::string_view>;

template <class T> void* fromObject(Object* object)
{
    static_assert(sizeof(T) > 0, "include the header of the class that this function takes");
    if constexpr (std::is_polymorphic_v<T>)
        return dynamic_cast<T*>(object);
    else
        return nullptr;
}

template <class T> T* readObject(lua_State* state, int index)
{
    return static_cast<T*>(readInstanceOf(state, index, classInfo<T>, fromObject<T>));
}

/// T is the parameter's type without const and reference.
template <class T> constexpr ParameterKind describeParameter();
template <class T> inline constexpr ParameterKind parameterKind = describeParameter<T>();

template <class T> constexpr ParameterKind describeParameter()
{
    if constexpr (std::is_same_v<T, bool>)
        return {Kind::Boolean};
    else if constexpr (std::is_floating_point_v<T>)
        return {Kind::Number};
    else if constexpr (std::is_enum_v<T>)
        return {Kind::Constant, &enumRange<T>};
    else if constexpr (isNumeric<T>)
        return {std::is_same_v<T, int> ? Kind::IntOrFunction : Kind::Integer};
    else if constexpr (isText<T>)
        return {Kind::Text};
    else if constexpr (std::is_same_v<T, const char*>)
        return {Kind::TextOrNull};
    else if constexpr (isList<T>)
        return {Kind::List, nullptr, &parameterKind<typename T::value_type>};
    else
    {
        using U = std::remove_cv_t<std::remove_pointer_t<T>>;
        static_assert(std::is_class_v<U>, "scripts can't hand over this type: bind a lambda that takes another one");
        return {std::is_pointer_v<T> ? Kind::InstanceOrNull : Kind::Instance, nullptr, nullptr, &classInfo<U>,
                fromObject<U>};
    }
}

/// The argument as the parameter P takes it.
template <class P> decltype(auto) get(Argument& argument)
{
    using T = std::remove_cvref_t<P>;
    constexpr bool isChanged = std::is_lvalue_reference_v<P> && !std::is_const_v<std::remove_reference_t<P>>;
    static_assert(!isChanged || (std::is_class_v<T> && !isList<T>),
                  "scripts get values back only as results: bind a lambda that returns a std::tuple");
    if constexpr (std::is_floating_point_v<T>)
        return static_cast<T>(argument.number);
    else if constexpr (isNumeric<T>)
        return static_cast<T>(argument.integer);
    else if constexpr (std::is_same_v<T, const char*>)
        return argument.isNull ? nullptr : argument.text.c_str();
    else if constexpr (isText<T>)
        return static_cast<P>(argument.text);
    else if constexpr (std::is_pointer_v<T>)
        return static_cast<T>(argument.instance);
    else if constexpr (isList<T>)
    {
        T list;
        for (Argument& element : argument.elements)
            list.push_back(get<typename T::value_type>(element));
        return list;
    }
    else
        return static_cast<P>(*static_cast<T*>(argument.instance));
}

/// Makes the argument one that a script leaves out. A default value of a class stays for good.
template <class T> void preset(Argument& argument, const T& value)
{
    if constexpr (std::is_floating_point_v<T>)
        argument.number = value;
    else if constexpr (isNumeric<T>)
        argument.integer = static_cast<int64_t>(value);
    else if constexpr (std::is_same_v<T, const char*>)
    {
        argument.isNull = !value;
        argument.text = value ? value : "";
    }
    else if constexpr (isText<T>)
        argument.text = value;
    else if constexpr (std::is_pointer_v<T>)
        argument.instance = const_cast<std::remove_cv_t<std::remove_pointer_t<T>>*>(value);
    else if constexpr (isList<T>)
        for (const auto& element : value)
            preset<typename T::value_type>(argument.elements.emplace_back(), element);
    else
        argument.instance = new T(value);
}

/// Pushes what a function returned. Answers the number of results.
template <class R> int push(lua_State* state, R&& result)
{
    using T = std::remove_cvref_t<R>;
    if constexpr (std::is_same_v<T, bool>)
        pushBoolean(state, result);
    else if constexpr (std::is_floating_point_v<T>)
        pushNumber(state, result);
    else if constexpr (isNumeric<T>)
        pushInteger(state, static_cast<int64_t>(result));
    else if constexpr (std::is_same_v<T, const char*> || std::is_same_v<T, char*>)
        result ? pushText(state, result) : pushNil(state);
    else if constexpr (std::is_convertible_v<const T&, std::string_view>)
        pushText(state, result);
    else if constexpr (isTuple<T>)
        return std::apply([state](const auto&... each) { return (push(state, each) + ... + 0); }, result);
    else if constexpr (isList<T>)
    {
        pushList(state, static_cast<int>(result.size()));
        int position = 0;
        for (const auto& element : result)
        {
            push(state, element);
            setElement(state, ++position);
        }
    }
    else if constexpr (isRef<T>)
        return push(state, result.get());
    else if constexpr (std::is_pointer_v<T>)
    {
        using U = std::remove_cv_t<std::remove_pointer_t<T>>;
        static_assert(std::is_class_v<U>, "scripts can't get this pointer: bind a lambda that returns something else");
        static_assert(sizeof(U) > 0, "include the header of the class that this function returns");
        auto* instance = const_cast<U*>(result);
        if constexpr (std::is_base_of_v<Object, U>)
            pushObject(state, instance, classInfo<U>);
        else
        {
            if constexpr (std::is_polymorphic_v<U>)
                if (auto* object = dynamic_cast<Object*>(instance))
                {
                    pushObject(state, object, classInfo<Object>);
                    return 1;
                }
            pushPointer(state, instance, classInfo<U>);
        }
    }
    else
    {
        static_assert(std::is_class_v<T>, "scripts can't get this type: bind a lambda that returns another one");
        constexpr bool isLent = std::is_lvalue_reference_v<R> && !std::is_const_v<std::remove_reference_t<R>>;
        if constexpr (isLent || std::is_base_of_v<Object, T> || !std::is_copy_constructible_v<T>)
            return push(state, &result);
        else
            pushOwned(state, new T(std::forward<R>(result)), classInfo<T>);
    }
    return 1;
}
}
