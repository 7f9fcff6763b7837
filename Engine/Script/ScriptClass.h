#pragma once

#include "Engine/Script/ScriptTypes.h"

#include <functional>
#include <memory>

namespace engine
{
namespace binding
{
constexpr int doesNotFit = -1;

/// A C++ function as scripts call it. Several under one name are overloads, tried in their order.
class Function
{
public:
    virtual ~Function() = default;

    /// Answers the number of results, or doesNotFit.
    virtual int call(lua_State* state, int first, Fit fit) const = 0;

    const ParameterKind* parameters = nullptr;
    int parameterCount = 0;
    int requiredCount = 0;
};

template <class F, class Presets, class... P> class TypedFunction final : public Function
{
public:
    TypedFunction(F function, Presets presets) : m_function(function), m_presets(std::move(presets))
    {
        static_assert(presetCount <= sizeof...(P), "more default values than parameters");
        static constexpr ParameterKind kinds[] = {Argument<std::remove_cvref_t<P>>::kind..., {nullptr, nullptr}};
        parameters = kinds;
        parameterCount = sizeof...(P);
        requiredCount = sizeof...(P) - presetCount;
    }

    int call(lua_State* state, int first, Fit fit) const override
    {
        return call(state, first, fit, std::index_sequence_for<P...>());
    }

private:
    static constexpr size_t presetCount = std::tuple_size_v<Presets>;

    template <size_t... I> int call(lua_State* state, int first, Fit fit, std::index_sequence<I...>) const
    {
        std::tuple<Argument<std::remove_cvref_t<P>>...> arguments;
        if (!(read<I>(std::get<I>(arguments), state, first + static_cast<int>(I), fit) && ...))
            return doesNotFit;
        if constexpr (std::is_void_v<std::invoke_result_t<F, P...>>)
        {
            std::invoke(m_function, std::get<I>(arguments).template get<P>()...);
            return 0;
        }
        else
            return push(state, std::invoke(m_function, std::get<I>(arguments).template get<P>()...));
    }

    template <size_t I, class A> bool read(A& argument, lua_State* state, int index, Fit fit) const
    {
        if constexpr (I + presetCount >= sizeof...(P))
            if (isNil(state, index))
            {
                argument.use(std::get<I + presetCount - sizeof...(P)>(m_presets));
                return true;
            }
        return argument.read(state, index, fit);
    }

    F m_function;
    Presets m_presets;
};

template <class... P, class F, class... D> std::unique_ptr<Function> makeFunction(F function, D... presets)
{
    return std::make_unique<TypedFunction<F, std::tuple<D...>, P...>>(function, std::tuple<D...>(presets...));
}

enum class MemberKind
{
    Function, ///< called as Class:name(...)
    Method,   ///< called as object:name(...)
    Constructor,
    Getter,
    Setter
};

void declare(ClassInfo& info, const char* module, const char* name, const std::type_info& type);
void addFunction(ClassInfo& info, const char* name, MemberKind kind, std::unique_ptr<Function> function);
void addConstant(ClassInfo& info, const char* name, double value);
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
        info.isObject = std::is_base_of_v<Object, T>;
        if constexpr (!std::is_void_v<Base>)
        {
            static_assert(std::is_base_of_v<Base, T>, "the second class must be a base of the first");
            info.base = &binding::classInfo<Base>;
            if constexpr (!std::is_base_of_v<Object, Base>)
                info.toBase = [](void* kept) -> void* { return static_cast<Base*>(fromKept(kept)); };
        }
        binding::declare(info, module, name, typeid(T));
    }

    /// A member function, or a function or lambda that takes the object first.
    template <class R, class C, class... P, class... D>
    ScriptClass& method(const char* name, R (C::*function)(P...), D... defaults)
    {
        return add(name, binding::MemberKind::Method, binding::makeFunction<T&, P...>(function, defaults...));
    }
    template <class R, class C, class... P, class... D>
    ScriptClass& method(const char* name, R (C::*function)(P...) const, D... defaults)
    {
        return add(name, binding::MemberKind::Method, binding::makeFunction<T&, P...>(function, defaults...));
    }
    template <class R, class... P, class... D>
    ScriptClass& method(const char* name, R (*function)(P...), D... defaults)
    {
        return add(name, binding::MemberKind::Method, binding::makeFunction<P...>(function, defaults...));
    }
    template <class F, class... D>
        requires std::is_class_v<F>
    ScriptClass& method(const char* name, F lambda, D... defaults)
    {
        return method(name, +lambda, defaults...);
    }

    /// A static function, any other function, or a lambda: scripts call it on the class.
    template <class R, class... P, class... D>
    ScriptClass& function(const char* name, R (*function)(P...), D... defaults)
    {
        return add(name, binding::MemberKind::Function, binding::makeFunction<P...>(function, defaults...));
    }
    template <class F, class... D>
        requires std::is_class_v<F>
    ScriptClass& function(const char* name, F lambda, D... defaults)
    {
        return function(name, +lambda, defaults...);
    }

    /// `new` makes an object that the script must `delete` (an Object: `release`); `new_local`, and the class called as
    /// a function, one that goes when the script no longer uses it.
    template <class... P, class... D> ScriptClass& constructor(D... defaults)
    {
        static_assert(!std::is_abstract_v<T>, "an abstract class has no constructor for scripts");
        const auto make = [](P... arguments) { return new T(std::forward<P>(arguments)...); };
        add("new", binding::MemberKind::Constructor, binding::makeFunction<P...>(make, defaults...));
        return destructor();
    }
    ScriptClass& destructor()
    {
        binding::classInfo<T>.destroy = [](void* kept) {
            if constexpr (std::is_base_of_v<Object, T>)
                static_cast<Object*>(kept)->release();
            else
                delete static_cast<T*>(kept);
        };
        return *this;
    }

    /// A public field. One that holds a class is read as a copy.
    template <class F, class C> ScriptClass& field(const char* name, F C::*member)
    {
        const auto get = [member](const T& object) -> const F& { return object.*member; };
        add(name, binding::MemberKind::Getter, binding::makeFunction<const T&>(get));
        if constexpr (!std::is_const_v<F>)
        {
            const auto set = [member](T& object, const F& value) { object.*member = value; };
            add(name, binding::MemberKind::Setter, binding::makeFunction<T&, const F&>(set));
        }
        return *this;
    }

    ScriptClass& constant(const char* name, double value)
    {
        binding::addConstant(binding::classInfo<T>, name, value);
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
    static T* fromKept(void* kept)
    {
        if constexpr (std::is_base_of_v<Object, T>)
            return static_cast<T*>(static_cast<Object*>(kept));
        else
            return static_cast<T*>(kept);
    }

    ScriptClass& add(const char* name, binding::MemberKind kind, std::unique_ptr<binding::Function> function)
    {
        binding::addFunction(binding::classInfo<T>, name, kind, std::move(function));
        return *this;
    }
};

/// Offers global functions and constants to scripts, like ScriptClass.
class [[maybe_unused]] ScriptGlobals
{
public:
    explicit ScriptGlobals(const char* module) : m_info(&binding::globals(module)) {}

    template <class R, class... P, class... D>
    ScriptGlobals& function(const char* name, R (*function)(P...), D... defaults)
    {
        binding::addFunction(*m_info, name, binding::MemberKind::Function,
                             binding::makeFunction<P...>(function, defaults...));
        return *this;
    }
    template <class F, class... D>
        requires std::is_class_v<F>
    ScriptGlobals& function(const char* name, F lambda, D... defaults)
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
