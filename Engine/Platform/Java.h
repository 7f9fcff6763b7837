#pragma once

#include <jni.h>

#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

/// Calls to Java, from any thread. Includes the JNI header, so include this one in sources only.
namespace engine::java
{

/// Set when the library is loaded; null while there is no virtual machine.
void setMachine(JavaVM* machine);
JavaVM* getMachine();

/// This thread's environment, null when it is not attached. Never attaches.
JNIEnv* getEnvironment();

/// Attaches the thread for its lifetime, unless it was attached already.
class Attached
{
public:
    Attached();
    ~Attached();
    Attached(const Attached&) = delete;
    Attached& operator=(const Attached&) = delete;

    explicit operator bool() const { return m_environment != nullptr; }
    JNIEnv* operator->() const { return m_environment; }

private:
    JNIEnv* m_environment = nullptr;
    bool m_detaches = false;
};

/// Null gives "".
std::string text(JNIEnv* environment, jstring text);

/// A local reference, null when there is no memory left.
jstring newText(JNIEnv* environment, std::string_view text);

/// One call of a static method. Holds the local references of the call, and releases them at its end.
class StaticCall
{
public:
    StaticCall(const char* type, const char* method, const std::string& signature);
    ~StaticCall();
    StaticCall(const StaticCall&) = delete;
    StaticCall& operator=(const StaticCall&) = delete;

    /// False when there is no environment, class or method.
    explicit operator bool() const { return m_method != nullptr; }
    JNIEnv* environment() const { return m_environment; }

    /// False after an exception, which is cleared.
    bool run(const jvalue* arguments, jvalue& result);

private:
    JNIEnv* m_environment = nullptr;
    jclass m_class = nullptr;
    jmethodID m_method = nullptr;
    const char* m_type;
    const char* m_name;
    char m_result; ///< first letter of the result's signature
};

/// How a C++ type crosses to Java and back.
template <class T> struct Crossing;

#define ENGINE_JAVA_NUMBER(TYPE, LETTER, FIELD)                                                                        \
    template <> struct Crossing<TYPE>                                                                                  \
    {                                                                                                                  \
        static constexpr const char* signature = LETTER;                                                               \
        static jvalue toJava(JNIEnv*, TYPE value)                                                                      \
        {                                                                                                              \
            jvalue crossed{};                                                                                          \
            crossed.FIELD = value;                                                                                     \
            return crossed;                                                                                            \
        }                                                                                                              \
        static TYPE fromJava(JNIEnv*, jvalue value) { return static_cast<TYPE>(value.FIELD); }                         \
    }
ENGINE_JAVA_NUMBER(int, "I", i);
ENGINE_JAVA_NUMBER(int64_t, "J", j);
ENGINE_JAVA_NUMBER(float, "F", f);
ENGINE_JAVA_NUMBER(double, "D", d);
ENGINE_JAVA_NUMBER(bool, "Z", z);
#undef ENGINE_JAVA_NUMBER

template <> struct Crossing<std::string>
{
    static constexpr const char* signature = "Ljava/lang/String;";
    static jvalue toJava(JNIEnv* environment, std::string_view value);
    static std::string fromJava(JNIEnv* environment, jvalue value);
};

/// Goes to Java only; null stays null.
template <> struct Crossing<const char*>
{
    static constexpr const char* signature = Crossing<std::string>::signature;
    static jvalue toJava(JNIEnv* environment, const char* value);
};

template <> struct Crossing<std::vector<std::string>>
{
    static constexpr const char* signature = "[Ljava/lang/String;";
    static jvalue toJava(JNIEnv* environment, const std::vector<std::string>& value);
    static std::vector<std::string> fromJava(JNIEnv* environment, jvalue value);
};

template <> struct Crossing<std::vector<int>>
{
    static constexpr const char* signature = "[I";
    static jvalue toJava(JNIEnv* environment, const std::vector<int>& value);
    static std::vector<int> fromJava(JNIEnv* environment, jvalue value);
};

/// Calls a static method whose signature follows from the C++ types. The fallback, and one log line, when there is no
/// environment, class or method, or when the method throws.
template <class R, class... A> R call(const char* type, const char* method, R fallback, const A&... arguments)
{
    const std::string signature =
        (std::string("(") + ... + Crossing<std::decay_t<const A>>::signature) + ")" + Crossing<R>::signature;
    StaticCall call(type, method, signature);
    if (!call)
        return fallback;
    const jvalue values[] = {Crossing<std::decay_t<const A>>::toJava(call.environment(), arguments)..., jvalue{}};
    jvalue result{};
    return call.run(values, result) ? Crossing<R>::fromJava(call.environment(), result) : fallback;
}

/// The same for a method without a result. False where call would give its fallback.
template <class... A> bool run(const char* type, const char* method, const A&... arguments)
{
    const std::string signature = (std::string("(") + ... + Crossing<std::decay_t<const A>>::signature) + ")V";
    StaticCall call(type, method, signature);
    if (!call)
        return false;
    const jvalue values[] = {Crossing<std::decay_t<const A>>::toJava(call.environment(), arguments)..., jvalue{}};
    jvalue result{};
    return call.run(values, result);
}

}
