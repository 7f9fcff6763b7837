#pragma once

#include "Engine/Script/ScriptTypes.h"

#include <cstring>

namespace engine
{
namespace binding
{
constexpr int doesNotFit = -1;

/// A C++ function as scripts call it. Several under one name are overloads, tried in their order.
struct Function
{
    /// Answers the number of results, or doesNotFit.
    int (*call)(const Function& self, lua_State* state, int first, Fit fit) = nullptr;
    bool isMember = false; ///< takes the object before its parameters
    const ParameterKind* parameters = nullptr;
    int parameterCount = 0;
    int requiredCount = 0;
    const void* presets = nullptr; ///< the arguments to use where a script gives none
    char target[16] = {};          ///< a pointer to the function, a member function or a field
};

template <size_t I, class T> struct Slot
{
    Argument<T> argument;
};

template <class Indices, class... T> struct Slots;
template <size_t... I, class... T> struct Slots<std::index_sequence<I...>, T...> : Slot<I, T>...
{
    bool read([[maybe_unused]] const Function& function, [[maybe_unused]] lua_State* state, [[maybe_unused]] int first,
              [[maybe_unused]] Fit fit)
    {
        return (readOne<I, T>(function, state, first + static_cast<int>(I), fit) && ...);
    }

private:
    template <size_t N, class A> bool readOne(const Function& function, lua_State* state, int index, Fit fit)
    {
        Argument<A>& argument = static_cast<Slot<N, A>&>(*this).argument;
        if (static_cast<int>(N) < function.requiredCount || !isNil(state, index))
            return argument.read(state, index, fit);
        argument = static_cast<const Slot<N, A>&>(*static_cast<const Slots*>(function.presets)).argument;
        return true;
    }
};

/// All arguments of a parameter list. Functions with the same list share it.
template <class... P> using Arguments = Slots<std::index_sequence_for<P...>, std::remove_cvref_t<P>...>;
template <class... P>
constexpr ParameterKind parameterKinds[] = {Argument<std::remove_cvref_t<P>>::kind..., {nullptr, nullptr}};

template <size_t I, class P, class S> P argument(S& slots)
{
    return static_cast<Slot<I, std::remove_cvref_t<P>>&>(slots).argument.template get<P>();
}

template <class Target> Target targetOf(const Function& function)
{
    Target target;
    std::memcpy(&target, function.target, sizeof(target));
    return target;
}

template <class T, class Target, class R, class... P>
int callMethod(const Function& function, lua_State* state, int first, Fit fit)
{
    return [&]<size_t... I>(std::index_sequence<I...>)
    {
        T* const self = readObject<T>(state, first);
        Arguments<P...> arguments;
        if (!self || !arguments.read(function, state, first + 1, fit))
            return doesNotFit;
        const auto target = targetOf<Target>(function);
        if constexpr (std::is_void_v<R>)
            return (self->*target)(argument<I, P>(arguments)...), 0;
        else
            return push(state, (self->*target)(argument<I, P>(arguments)...));
    }
    (std::index_sequence_for<P...>());
}

template <class R, class... P> int callFunction(const Function& function, lua_State* state, int first, Fit fit)
{
    return [&]<size_t... I>(std::index_sequence<I...>)
    {
        Arguments<P...> arguments;
        if (!arguments.read(function, state, first, fit))
            return doesNotFit;
        const auto target = targetOf<R (*)(P...)>(function);
        if constexpr (std::is_void_v<R>)
            return target(argument<I, P>(arguments)...), 0;
        else
            return push(state, target(argument<I, P>(arguments)...));
    }
    (std::index_sequence_for<P...>());
}

template <class T, class F, class C> int getField(const Function& function, lua_State* state, int first, Fit)
{
    const T* const self = readObject<T>(state, first);
    return self ? push(state, self->*targetOf<F C::*>(function)) : doesNotFit;
}

template <class T, class F, class C> int setField(const Function& function, lua_State* state, int first, Fit fit)
{
    T* const self = readObject<T>(state, first);
    Argument<F> value;
    if (!self || !value.read(state, first + 1, fit))
        return doesNotFit;
    self->*targetOf<F C::*>(function) = value.template get<const F&>();
    return 0;
}

template <class... P, class Target, class... D>
Function makeFunction(int (*call)(const Function&, lua_State*, int, Fit), Target target, const D&... presets)
{
    static_assert(sizeof...(D) <= sizeof...(P), "more default values than parameters");
    Function function;
    function.call = call;
    function.isMember = std::is_member_pointer_v<Target>;
    function.parameters = parameterKinds<P...>;
    function.parameterCount = sizeof...(P);
    function.requiredCount = sizeof...(P) - sizeof...(D);
    static_assert(sizeof(target) <= sizeof(function.target));
    std::memcpy(function.target, &target, sizeof(target));
    if constexpr (sizeof...(D) > 0)
    {
        auto* const slots = new Arguments<P...>;
        const auto use = [&]<size_t... I>(std::index_sequence<I...>)
        {
            constexpr size_t first = sizeof...(P) - sizeof...(D);
            using All = std::tuple<std::remove_cvref_t<P>...>;
            (static_cast<Slot<first + I, std::tuple_element_t<first + I, All>>&>(*slots).argument.use(presets), ...);
        };
        use(std::index_sequence_for<D...>());
        function.presets = slots;
    }
    return function;
}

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
void addFunction(ClassInfo& info, const char* name, MemberKind kind, const Function& function);
void addConstant(ClassInfo& info, const char* name, double value);
void addObject(ClassInfo& info, const char* name, Object* object, const ClassInfo& type);
void addPart(ClassInfo& info, const char* name, const ClassInfo& part);
ClassInfo& globals(const char* module);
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
        if constexpr (std::is_base_of_v<Object, T>)
        {
            info.isObject = true;
            info.isInstance = [](Object* object) { return dynamic_cast<T*>(object) != nullptr; };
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
        constexpr auto call = &binding::callMethod<T, decltype(function), R, P...>;
        return add(name, binding::MemberKind::Method, binding::makeFunction<P...>(call, function, defaults...));
    }
    template <class R, class C, class... P, class... D>
    ScriptClass& method(const char* name, R (C::*function)(P...) const, const D&... defaults)
    {
        constexpr auto call = &binding::callMethod<T, decltype(function), R, P...>;
        return add(name, binding::MemberKind::Method, binding::makeFunction<P...>(call, function, defaults...));
    }
    template <class R, class... P, class... D>
    ScriptClass& method(const char* name, R (*function)(P...), const D&... defaults)
    {
        constexpr auto call = &binding::callFunction<R, P...>;
        return add(name, binding::MemberKind::Method, binding::makeFunction<P...>(call, function, defaults...));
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
        constexpr auto call = &binding::callFunction<R, P...>;
        return add(name, binding::MemberKind::Function, binding::makeFunction<P...>(call, function, defaults...));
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
        constexpr auto call = &binding::callFunction<T*, P...>;
        add("new", binding::MemberKind::Constructor, binding::makeFunction<P...>(call, make, defaults...));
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
        return add("delete", binding::MemberKind::Destructor, {});
    }

    /// A public field. One that holds a class is read as a copy.
    template <class F, class C> ScriptClass& field(const char* name, F C::*member)
    {
        add(name, binding::MemberKind::Getter, binding::makeFunction(&binding::getField<T, F, C>, member));
        if constexpr (!std::is_const_v<F>)
            add(name, binding::MemberKind::Setter, binding::makeFunction<F>(&binding::setField<T, F, C>, member));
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
    ScriptClass& add(const char* name, binding::MemberKind kind, const binding::Function& function)
    {
        binding::addFunction(binding::classInfo<T>, name, kind, function);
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
        constexpr auto call = &binding::callFunction<R, P...>;
        binding::addFunction(*m_info, name, binding::MemberKind::Function,
                             binding::makeFunction<P...>(call, function, defaults...));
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
