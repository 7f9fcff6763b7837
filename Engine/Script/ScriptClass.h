#pragma once

#include "Engine/Script/ScriptTypes.h"

#include <cstring>

namespace engine
{
namespace binding
{
/// Any function, member function or field of a class, as its bits.
class Callee
{
public:
    template <class F> Callee(F function)
    {
        static_assert(sizeof(function) <= sizeof(m_bits));
        std::memcpy(m_bits, &function, sizeof(function));
    }
    template <class F> F as() const
    {
        F function;
        std::memcpy(&function, m_bits, sizeof(function));
        return function;
    }

private:
    uintptr_t m_bits[2] = {};
};

/// Thousands of functions are bound, so all that can be said once for several of them is: how arguments are read lies
/// in tables, and functions with the same parameters and result share one Signature, whatever class they belong to.
struct Signature
{
    int (*call)(const Callee& callee, lua_State* state, void* self, Argument* arguments); ///< the number of results
    const ParameterKind* const* parameters;
    int parameterCount;
    bool isMember; ///< takes the object before its parameters
};

template <class... P>
inline constexpr const ParameterKind* parameterKinds[] = {&parameterKind<std::remove_cvref_t<P>>..., nullptr};

/// Stands for the class of each member function. A pointer to one doesn't depend on it on any platform of the game.
class AnyClass
{
};

template <class R, class... P>
int callMethod(const Callee& callee, lua_State* state, void* self, [[maybe_unused]] Argument* arguments)
{
    return [&]<size_t... I>(std::index_sequence<I...>)
    {
        const auto method = callee.as<R (AnyClass::*)(P...)>();
        auto* const object = static_cast<AnyClass*>(self);
        if constexpr (std::is_void_v<R>)
            return (object->*method)(get<P>(arguments[I])...), 0;
        else
            return push(state, (object->*method)(get<P>(arguments[I])...));
    }
    (std::index_sequence_for<P...>());
}

template <class R, class... P>
int callFunction(const Callee& callee, lua_State* state, void*, [[maybe_unused]] Argument* arguments)
{
    return [&]<size_t... I>(std::index_sequence<I...>)
    {
        const auto function = callee.as<R (*)(P...)>();
        if constexpr (std::is_void_v<R>)
            return function(get<P>(arguments[I])...), 0;
        else
            return push(state, function(get<P>(arguments[I])...));
    }
    (std::index_sequence_for<P...>());
}

template <class T, class F> int getField(const Callee& callee, lua_State* state, void* self, Argument*)
{
    return push(state, static_cast<const T*>(self)->*callee.as<F T::*>());
}

template <class T, class F> int setField(const Callee& callee, lua_State*, void* self, Argument* arguments)
{
    static_cast<T*>(self)->*callee.as<F T::*>() = get<const F&>(arguments[0]);
    return 0;
}

template <class R, class... P>
inline constexpr Signature methodSignature{callMethod<R, P...>, parameterKinds<P...>, sizeof...(P), true};
template <class R, class... P>
inline constexpr Signature functionSignature{callFunction<R, P...>, parameterKinds<P...>, sizeof...(P), false};
template <class T, class F> inline constexpr Signature getterSignature{getField<T, F>, parameterKinds<>, 0, true};
template <class T, class F> inline constexpr Signature setterSignature{setField<T, F>, parameterKinds<F>, 1, true};

/// A C++ function as scripts call it. Several under one name are overloads, tried in their order.
struct Function
{
    const Signature* signature;
    Callee callee;
    std::vector<Argument> presets; ///< for the last parameters, where a script gives none
};

enum class MemberKind
{
    Function, ///< called as Class:name(...)
    Method,   ///< called as object:name(...)
    Constructor,
    Destructor,
    Getter,
    Setter
};

void declare(ClassInfo& info, const char* module, const char* name, const std::type_info& type);
Function& addFunction(ClassInfo& info, const char* name, MemberKind kind, const Signature& signature, Callee callee);
Argument& addPreset(Function& function);
void addDestructor(ClassInfo& info);
void addConstant(ClassInfo& info, const char* name, double value);
void addObject(ClassInfo& info, const char* name, Object* object, const ClassInfo& type);
void addPart(ClassInfo& info, const char* name, const ClassInfo& part);
ClassInfo& globals(const char* module);

template <class... P, class... D> void addPresets([[maybe_unused]] Function& function, const D&... values)
{
    static_assert(sizeof...(D) <= sizeof...(P), "more default values than parameters");
    [&]<size_t... I>(std::index_sequence<I...>)
    {
        using All = std::tuple<std::remove_cvref_t<P>...>;
        (preset<std::tuple_element_t<sizeof...(P) - sizeof...(D) + I, All>>(addPreset(function), values), ...);
    }
    (std::index_sequence_for<D...>());
}
}

/// Picks one of several functions of the same name by its parameters: overload<Node*, int>(&Node::addChild).
template <class... P> struct Overload
{
    template <class R, class C> constexpr auto operator()(R (C::*function)(P...)) const { return function; }
    template <class R, class C> constexpr auto operator()(R (C::*function)(P...) const) const { return function; }
    template <class R> constexpr auto operator()(R (*function)(P...)) const { return function; }
};
template <class... P> constexpr Overload<P...> overload;

/// Prepares a new Lua state for bound classes.
void openScriptLibrary(lua_State* state);

/// Opens all classes and functions of a module in a Lua state, and the classes that they build on.
void openScriptModule(lua_State* state, const char* module);

/// Offers a class to scripts, in a statement at the end of the class's source:
///
///     static const auto binding = engine::ScriptClass<WaterTank, engine::Object>("Game", "WaterTank")
///                                     .constructor<int>()
///                                     .function("create", &WaterTank::create)
///                                     .method("take", &WaterTank::take, 1);
///
/// Values after a function are the defaults of its last parameters. The same name given again adds an overload.
template <class T, class Base = void> class [[maybe_unused]] ScriptClass
{
public:
    ScriptClass(const char* module, const char* name)
    {
        auto& info = binding::classInfo<T>;
        info.fromObject = binding::fromObject<T>;
        if constexpr (std::is_base_of_v<Object, T>)
        {
            info.isObject = true;
            info.toObject = [](void* instance) -> Object* { return static_cast<T*>(instance); };
        }
        if constexpr (!std::is_void_v<Base>)
        {
            static_assert(std::is_base_of_v<Base, T>, "the second class must be a base of the first");
            info.base = &binding::classInfo<Base>;
            if constexpr (!std::is_base_of_v<Object, T>)
                info.toBase = [](void* kept) -> void* { return static_cast<Base*>(static_cast<T*>(kept)); };
        }
        binding::declare(info, module, name, typeid(T));
    }

    /// A member function, or a function or lambda that takes the object first.
    template <class R, class C, class... P, class... D>
    ScriptClass& method(const char* name, R (C::*function)(P...), const D&... defaults)
    {
        R (T::*const own)(P...) = function;
        return add<P...>(name, binding::MemberKind::Method, binding::methodSignature<R, P...>, own, defaults...);
    }
    template <class R, class C, class... P, class... D>
    ScriptClass& method(const char* name, R (C::*function)(P...) const, const D&... defaults)
    {
        R (T::*const own)(P...) const = function;
        return add<P...>(name, binding::MemberKind::Method, binding::methodSignature<R, P...>, own, defaults...);
    }
    template <class R, class... P, class... D>
    ScriptClass& method(const char* name, R (*function)(P...), const D&... defaults)
    {
        return add<P...>(name, binding::MemberKind::Method, binding::functionSignature<R, P...>, function, defaults...);
    }
    template <class F, class... D>
    requires std::is_class_v<F> ScriptClass& method(const char* name, F lambda, const D&... defaults)
    {
        return method(name, +lambda, defaults...);
    }

    /// A static function, any other function, or a lambda: scripts call it on the class.
    template <class R, class... P, class... D>
    ScriptClass& function(const char* name, R (*function)(P...), const D&... defaults)
    {
        return add<P...>(name, binding::MemberKind::Function, binding::functionSignature<R, P...>, function,
                         defaults...);
    }
    template <class F, class... D>
    requires std::is_class_v<F> ScriptClass& function(const char* name, F lambda, const D&... defaults)
    {
        return function(name, +lambda, defaults...);
    }

    /// `new` makes an object that the script must `delete`; `new_local`, and the class called as a function, one that
    /// goes when the script no longer uses it.
    template <class... P, class... D> ScriptClass& constructor(const D&... defaults)
    {
        static_assert(!std::is_abstract_v<T>, "an abstract class has no constructor for scripts");
        T* (*const make)(P...) = [](P... arguments)
        {
            if constexpr (std::is_constructible_v<T, P...>)
                return new T(static_cast<P>(arguments)...);
            else
                return new T{static_cast<P>(arguments)...};
        };
        add<P...>("new", binding::MemberKind::Constructor, binding::functionSignature<T*, P...>, make, defaults...);
        return destructor();
    }
    /// `delete` alone, for what other functions make. An Object lives on while it has other owners.
    ScriptClass& destructor()
    {
        binding::classInfo<T>.destroy = [](void* kept)
        {
            if constexpr (std::is_base_of_v<Object, T>)
                static_cast<Object*>(kept)->release();
            else
                delete static_cast<T*>(kept);
        };
        binding::addDestructor(binding::classInfo<T>);
        return *this;
    }

    /// A public field. One that holds a class is read as a copy.
    template <class F, class C> ScriptClass& field(const char* name, F C::*member)
    {
        F T::*const own = member;
        add<>(name, binding::MemberKind::Getter, binding::getterSignature<T, F>, own);
        if constexpr (!std::is_const_v<F>)
            add<F>(name, binding::MemberKind::Setter, binding::setterSignature<T, F>, own);
        return *this;
    }

    /// Parameters of an enumeration take no number beyond its constants.
    template <class V> ScriptClass& constant(const char* name, V value)
    {
        if constexpr (std::is_enum_v<V>)
            binding::enumRange<V>.add(static_cast<int64_t>(value));
        binding::addConstant(binding::classInfo<T>, name, static_cast<double>(value));
        return *this;
    }

    /// An object that the class has for all its instances, as Class.name. It must live as long as the program.
    template <class V> ScriptClass& object(const char* name, V* instance)
    {
        binding::addObject(binding::classInfo<T>, name, instance, binding::classInfo<V>);
        return *this;
    }

    /// A further base: scripts call its functions on the object, and find the object under "__Part__" as well.
    template <class Part> ScriptClass& part(const char* name)
    {
        static_assert(std::is_base_of_v<Part, T> && std::is_polymorphic_v<Part> && std::is_base_of_v<Object, T>);
        binding::addPart(binding::classInfo<T>, name, binding::classInfo<Part>);
        return *this;
    }

private:
    template <class... P, class... D> ScriptClass& add(const char* name, binding::MemberKind kind,
                                                       const binding::Signature& signature, binding::Callee callee,
                                                       const D&... defaults)
    {
        binding::addPresets<P...>(binding::addFunction(binding::classInfo<T>, name, kind, signature, callee),
                                  defaults...);
        return *this;
    }
};

/// Offers global functions and constants to scripts, like ScriptClass.
class [[maybe_unused]] ScriptGlobals
{
public:
    explicit ScriptGlobals(const char* module) : m_info(&binding::globals(module)) {}

    template <class R, class... P, class... D>
    ScriptGlobals& function(const char* name, R (*function)(P...), const D&... defaults)
    {
        binding::addPresets<P...>(binding::addFunction(*m_info, name, binding::MemberKind::Function,
                                                       binding::functionSignature<R, P...>, function),
                                  defaults...);
        return *this;
    }
    template <class F, class... D>
    requires std::is_class_v<F> ScriptGlobals& function(const char* name, F lambda, const D&... defaults)
    {
        return function(name, +lambda, defaults...);
    }
    ScriptGlobals& constant(const char* name, double value)
    {
        binding::addConstant(*m_info, name, value);
        return *this;
    }

private:
    binding::ClassInfo* m_info;
};
}
