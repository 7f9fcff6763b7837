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
    bool (*isInstance)(Object*) = nullptr; ///< this and the next for classes of objects
    Object* (*toObject)(void*) = nullptr;
    Members* members = nullptr;
};
template <class T> constinit inline ClassInfo classInfo;

/// What a parameter takes, for messages: a word, or the name of a class.
struct ParameterKind
{
    const char* word;
    const ClassInfo* info;
};

// Reading. False, or null: the value is of another kind.
bool readBoolean(lua_State* state, int index, Fit fit, bool& value);
bool readNumber(lua_State* state, int index, Fit fit, double& value);
bool readInteger(lua_State* state, int index, Fit fit, int64_t& value);
bool readText(lua_State* state, int index, Fit fit, std::string& value);
bool isFunction(lua_State* state, int index);
bool isNil(lua_State* state, int index); ///< also when there is no such argument
int keepFunction(lua_State* state, int index);
int listLength(lua_State* state, int index);               ///< -1: no table
int pushElement(lua_State* state, int list, int position); ///< answers its index
void pop(lua_State* state);
void* readInstance(lua_State* state, int index, const ClassInfo*& info); ///< as it is kept
void* toBase(void* instance, const ClassInfo* from, const ClassInfo& to);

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

template <class T> T* readObject(lua_State* state, int index)
{
    static_assert(sizeof(T) > 0, "include the header of the class that this function takes");
    const ClassInfo* info = nullptr;
    void* instance = readInstance(state, index, info);
    if (!instance)
        return nullptr;
    if (info->isObject)
    {
        if constexpr (std::is_polymorphic_v<T>)
            return dynamic_cast<T*>(static_cast<Object*>(instance));
        else
            return nullptr;
    }
    if constexpr (std::is_base_of_v<Object, T>)
        return nullptr;
    else
        return static_cast<T*>(toBase(instance, info, classInfo<std::remove_const_t<T>>));
}

/// One argument on its way from a script. T is the parameter's type without const and reference.
template <class T> struct Argument
{
    static_assert(std::is_class_v<T>, "scripts can't hand over this type: bind a lambda that takes another one");
    static constexpr ParameterKind kind{nullptr, &classInfo<T>};
    const T* value = nullptr;

    bool read(lua_State* state, int index, Fit) { return (value = readObject<T>(state, index)); }
    void use(const T& preset) { value = new T(preset); } ///< once for each default value, which stays for good
    template <class P> P get() { return static_cast<P>(const_cast<T&>(*value)); }
};

template <> struct Argument<bool>
{
    static constexpr ParameterKind kind{"boolean", nullptr};
    bool value = false;

    bool read(lua_State* state, int index, Fit fit) { return readBoolean(state, index, fit, value); }
    void use(bool preset) { value = preset; }
    template <class P> P get() { return value; }
};

/// The enumerators that scripts know as constants. They can't hand over a number beyond them.
template <class E> struct EnumRange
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
template <class E> constinit inline EnumRange<E> enumRange;

template <class T>
requires isNumeric<T>
struct Argument<T>
{
    static constexpr ParameterKind kind{std::is_enum_v<T> ? "constant" : "number", nullptr};
    T value{};
    lua_State* function = nullptr; ///< where a function stands that becomes a handler id
    int functionIndex = 0;

    bool read(lua_State* state, int index, Fit fit)
    {
        if constexpr (std::is_floating_point_v<T>)
        {
            double number = 0;
            const bool fits = readNumber(state, index, fit, number);
            value = static_cast<T>(number);
            return fits;
        }
        else
        {
            if (std::is_same_v<T, int> && isFunction(state, index))
            {
                function = state;
                functionIndex = index;
                return true;
            }
            int64_t number = 0;
            bool fits = readInteger(state, index, fit, number);
            if constexpr (std::is_enum_v<T>)
                fits = fits && enumRange<T>.contains(number);
            value = static_cast<T>(number);
            return fits;
        }
    }
    void use(T preset) { value = preset; }
    template <class P> P get()
    {
        static_assert(!std::is_lvalue_reference_v<P> || std::is_const_v<std::remove_reference_t<P>>,
                      "scripts get values back only as results: bind a lambda that returns a std::tuple");
        if constexpr (std::is_same_v<T, int>)
            if (function)
                value = keepFunction(function, functionIndex);
        return value;
    }
};

template <> struct Argument<std::string>
{
    static constexpr ParameterKind kind{"string", nullptr};
    std::string value;

    bool read(lua_State* state, int index, Fit fit) { return readText(state, index, fit, value); }
    void use(std::string_view preset) { value = preset; }
    template <class P> P get() { return static_cast<P>(value); }
};

template <> struct Argument<std::string_view> : Argument<std::string>
{
};

template <> struct Argument<const char*>
{
    static constexpr ParameterKind kind{"string", nullptr};
    std::string value;
    bool isNull = false;

    bool read(lua_State* state, int index, Fit fit)
    {
        isNull = isNil(state, index);
        return isNull || readText(state, index, fit, value);
    }
    void use(const char* preset)
    {
        isNull = !preset;
        value = preset ? preset : "";
    }
    template <class P> P get() { return isNull ? nullptr : value.c_str(); }
};

template <class E> struct Argument<std::vector<E>>
{
    static constexpr ParameterKind kind{"table", nullptr};
    std::vector<E> value;

    bool read(lua_State* state, int index, Fit fit)
    {
        const int length = listLength(state, index);
        for (int i = 1; i <= length; ++i)
        {
            Argument<E> element;
            const bool fits = element.read(state, pushElement(state, index, i), fit);
            if (fits)
                value.push_back(element.template get<E>());
            pop(state);
            if (!fits)
                return false;
        }
        return length >= 0;
    }
    void use(const std::vector<E>& preset) { value = preset; }
    template <class P> P get() { return static_cast<P>(value); }
};

template <class T>
requires std::is_class_v<T>
struct Argument<T*>
{
    static constexpr ParameterKind kind{nullptr, &classInfo<std::remove_const_t<T>>};
    T* value = nullptr;

    bool read(lua_State* state, int index, Fit)
    {
        value = readObject<T>(state, index);
        return value || isNil(state, index);
    }
    void use(T* preset) { value = preset; }
    template <class P> P get() { return value; }
};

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
