/*
 * Carries static method calls from C++ to Java and converts the values both ways. setMachine must
 * come first, since every environment is reached through the stored machine. A StaticCall then
 * opens a frame for local references, finds its method in a cache shared by the threads, runs it
 * and closes the frame when destroyed. The Crossing conversions work inside that frame, so results
 * have to become C++ values before it closes. Exceptions are cleared where they arise, because few
 * JNI functions may be called while one is pending.
 */
#include "Engine/Platform/Java.h"

#include "Engine/Platform/Log.h"
#include "Engine/Platform/Unicode.h"

#include <algorithm>
#include <atomic>
#include <mutex>
#include <unordered_map>

namespace engine::java
{
namespace
{
constexpr const char* tag = "Java";
// Room asked for in each StaticCall's frame. Array conversions release their elements one by one,
// so long arrays don't fill it.
constexpr int localReferences = 32;

std::atomic<JavaVM*> machine{nullptr};

/// Finds the game's own classes. Threads that Java didn't start have only the system's loader.
std::atomic<jobject> classLoader{nullptr};

// A null id marks a method that wasn't found. It is cached like a found one, so the search and its
// log line aren't repeated with each call.
struct Method
{
    jclass type = nullptr; ///< a global reference, never released
    jmethodID id = nullptr;
};

/// The JNI headers of phones and desktops name the type of an environment differently.
template <class E> JNIEnv* attach(JavaVM* to, jint (JavaVM::*function)(E**, void*))
{
    E* environment = nullptr;
    return (to->*function)(&environment, nullptr) == JNI_OK ? static_cast<JNIEnv*>(environment) : nullptr;
}

/// Clears a pending exception and tells what it says. Empty when there is none.
std::string takeException(JNIEnv* environment)
{
    const jthrowable thrown = environment->ExceptionOccurred();
    if (!thrown)
        return "";
    // Has to come before toString is looked up and called, which isn't allowed with an exception
    // pending.
    environment->ExceptionClear();
    const jmethodID toString =
        environment->GetMethodID(environment->GetObjectClass(thrown), "toString", "()Ljava/lang/String;");
    const std::string told = text(environment, static_cast<jstring>(environment->CallObjectMethod(thrown, toString)));
    // toString may itself throw.
    if (environment->ExceptionCheck())
        environment->ExceptionClear();
    // Callers read an empty text as "nothing was thrown", so an exception without words still
    // needs some.
    return told.empty() ? "an exception" : told;
}

// A failed step leaves null and skips those after it, so one takeException at the end clears
// whatever was thrown. The global reference lets other threads use the loader later.
jobject loaderOf(JNIEnv* environment, const char* type)
{
    const jclass known = environment->FindClass(type);
    const jclass classes = known ? environment->FindClass("java/lang/Class") : nullptr;
    const jmethodID getLoader =
        classes ? environment->GetMethodID(classes, "getClassLoader", "()Ljava/lang/ClassLoader;") : nullptr;
    const jobject loader = getLoader ? environment->CallObjectMethod(known, getLoader) : nullptr;
    takeException(environment);
    return loader ? environment->NewGlobalRef(loader) : nullptr;
}

jclass findClass(JNIEnv* environment, const char* type)
{
    if (const jclass found = environment->FindClass(type))
        return found;
    // The failed search left an exception pending, which would forbid the calls below.
    environment->ExceptionClear();
    const jobject loader = classLoader;
    if (!loader)
        return nullptr;
    // loadClass wants dots where FindClass wants slashes: "java/lang/String" becomes
    // "java.lang.String".
    std::string name = type;
    std::replace(name.begin(), name.end(), '/', '.');
    const jmethodID load = environment->GetMethodID(environment->GetObjectClass(loader), "loadClass",
                                                    "(Ljava/lang/String;)Ljava/lang/Class;");
    const jobject found = environment->CallObjectMethod(loader, load, newText(environment, name));
    return takeException(environment).empty() ? static_cast<jclass>(found) : nullptr;
}

Method lookUp(JNIEnv* environment, const char* type, const char* name, const std::string& signature)
{
    Method method;
    if (const jclass found = findClass(environment, type))
    {
        // The local reference ends with the caller's frame. The global one also keeps the class
        // loaded, without which the method id would become invalid.
        method.type = static_cast<jclass>(environment->NewGlobalRef(found));
        method.id = environment->GetStaticMethodID(found, name, signature.c_str());
    }
    takeException(environment);
    if (!method.id)
        logLine(LogLevel::Error, tag, "there is no %s.%s%s", type, name, signature.c_str());
    return method;
}

/// Looked up once. What is missing is logged then.
Method findMethod(JNIEnv* environment, const char* type, const char* name, const std::string& signature)
{
    static std::mutex mutex;
    static auto& methods = *new std::unordered_map<std::string, Method>;
    static auto& key = *new std::string; // keeps its room: some calls come with every frame
    std::unique_lock lock(mutex);
    key.assign(type).append(".").append(name).append(signature);
    if (const auto known = methods.find(key); known != methods.end())
        return known->second;

    // A class that is used for the first time runs code of its own, which may call the game and so come back here.
    const std::string fresh = key;
    // Holding the lock here would deadlock if the class's own code came back to this function. The
    // shared key may change meanwhile, hence the copy.
    lock.unlock();
    const Method method = lookUp(environment, type, name, signature);
    lock.lock();
    // If another call stored the same method in the meantime, emplace keeps that entry and returns
    // it.
    return methods.emplace(fresh, method).first->second;
}
}

void setMachine(JavaVM* fresh)
{
    machine = fresh;
    JNIEnv* environment = getEnvironment();
    // The loader is sought once, on a thread that is already attached; with a null machine the old
    // one stays.
    if (environment && !classLoader)
        classLoader = loaderOf(environment, "com/zentik/meadowrun/engine/Surface");
}

JavaVM* getMachine()
{
    return machine;
}

JNIEnv* getEnvironment()
{
    void* environment = nullptr;
    JavaVM* current = machine;
    if (!current || current->GetEnv(&environment, JNI_VERSION_1_6) != JNI_OK)
        return nullptr;
    return static_cast<JNIEnv*>(environment);
}

Attached::Attached() : m_environment(getEnvironment())
{
    if (m_environment || !getMachine())
        return;
    m_environment = attach(getMachine(), &JavaVM::AttachCurrentThread);
    // True only if this object did the attaching. An Attached nested in another finds an
    // environment and leaves the thread attached for the outer one.
    m_detaches = m_environment;
}

Attached::~Attached()
{
    if (m_detaches)
        getMachine()->DetachCurrentThread();
}

std::string text(JNIEnv* environment, jstring text)
{
    if (!text)
        return "";
    // The length counts UTF-16 units, so a character outside the basic plane takes two. The region
    // is copied, which leaves nothing to release.
    std::u16string utf16(static_cast<size_t>(environment->GetStringLength(text)), 0);
    environment->GetStringRegion(text, 0, static_cast<jsize>(utf16.size()), reinterpret_cast<jchar*>(utf16.data()));
    return toUtf8(utf16);
}

jstring newText(JNIEnv* environment, std::string_view text)
{
    // Goes by UTF-16 because NewStringUTF expects Java's modified UTF-8, which differs for zero
    // characters and those beyond the basic plane.
    const std::u16string utf16 = toUtf16(text);
    return environment->NewString(reinterpret_cast<const jchar*>(utf16.data()), static_cast<jsize>(utf16.size()));
}

// The result's letter follows the last parenthesis: "(I)V" gives V, "()[I" gives the bracket. Type
// and method are kept as bare pointers for the log, so their text must outlive this object.
StaticCall::StaticCall(const char* type, const char* method, const std::string& signature)
    : m_environment(getEnvironment()), m_type(type), m_name(method), m_result(signature[signature.rfind(')') + 1])
{
    if (!m_environment)
    {
        // One flag for all calls, so a program without Java logs this a single time.
        static std::atomic<bool> isTold{false};
        if (!isTold.exchange(true))
            logLine(LogLevel::Info, tag, "no machine on this thread for %s.%s, and maybe others", type, method);
        return;
    }
    if (m_environment->PushLocalFrame(localReferences) != JNI_OK)
    {
        takeException(m_environment);
        // No frame was pushed, so the destructor must not pop one.
        m_environment = nullptr;
        return;
    }
    const Method found = findMethod(m_environment, type, method, signature);
    m_class = found.type;
    m_method = found.id;
}

StaticCall::~StaticCall()
{
    // Ends every local reference made since the constructor, including arguments and an object
    // result.
    if (m_environment)
        m_environment->PopLocalFrame(nullptr);
}

// Needs a call that tested true, since neither environment nor method is checked here. After an
// exception the result means nothing.
bool StaticCall::run(const jvalue* arguments, jvalue& result)
{
    switch (m_result)
    {
    case 'V':
        m_environment->CallStaticVoidMethodA(m_class, m_method, arguments);
        break;
    case 'Z':
        result.z = m_environment->CallStaticBooleanMethodA(m_class, m_method, arguments);
        break;
    case 'I':
        result.i = m_environment->CallStaticIntMethodA(m_class, m_method, arguments);
        break;
    case 'J':
        result.j = m_environment->CallStaticLongMethodA(m_class, m_method, arguments);
        break;
    case 'F':
        result.f = m_environment->CallStaticFloatMethodA(m_class, m_method, arguments);
        break;
    case 'D':
        result.d = m_environment->CallStaticDoubleMethodA(m_class, m_method, arguments);
        break;
    // Objects and arrays, whose signatures begin with L or a bracket.
    default:
        result.l = m_environment->CallStaticObjectMethodA(m_class, m_method, arguments);
    }
    const std::string thrown = takeException(m_environment);
    if (!thrown.empty())
        logLine(LogLevel::Error, tag, "%s.%s threw %s", m_type, m_name, thrown.c_str());
    return thrown.empty();
}

namespace
{
jvalue object(jobject reference)
{
    jvalue value{};
    value.l = reference;
    return value;
}
}

jvalue Crossing<std::string>::toJava(JNIEnv* environment, std::string_view value)
{
    return object(newText(environment, value));
}

std::string Crossing<std::string>::fromJava(JNIEnv* environment, jvalue value)
{
    return text(environment, static_cast<jstring>(value.l));
}

jvalue Crossing<const char*>::toJava(JNIEnv* environment, const char* value)
{
    return object(value ? newText(environment, value) : nullptr);
}

jvalue Crossing<std::vector<std::string>>::toJava(JNIEnv* environment, const std::vector<std::string>& value)
{
    const jobjectArray array = environment->NewObjectArray(static_cast<jsize>(value.size()),
                                                           environment->FindClass("java/lang/String"), nullptr);
    for (size_t i = 0; array && i < value.size(); ++i)
    {
        const jstring element = newText(environment, value[i]);
        environment->SetObjectArrayElement(array, static_cast<jsize>(i), element);
        // Released at once, so the frame holds one element at a time whatever the array's length.
        environment->DeleteLocalRef(element);
    }
    return object(array);
}

std::vector<std::string> Crossing<std::vector<std::string>>::fromJava(JNIEnv* environment, jvalue value)
{
    const auto array = static_cast<jobjectArray>(value.l);
    // A null array gives an empty vector, just like an array without elements.
    std::vector<std::string> texts(array ? static_cast<size_t>(environment->GetArrayLength(array)) : 0);
    for (size_t i = 0; i < texts.size(); ++i)
    {
        const jobject element = environment->GetObjectArrayElement(array, static_cast<jsize>(i));
        texts[i] = text(environment, static_cast<jstring>(element));
        environment->DeleteLocalRef(element);
    }
    return texts;
}

jvalue Crossing<std::vector<int>>::toJava(JNIEnv* environment, const std::vector<int>& value)
{
    const jintArray array = environment->NewIntArray(static_cast<jsize>(value.size()));
    if (array)
        environment->SetIntArrayRegion(array, 0, static_cast<jsize>(value.size()), value.data());
    return object(array);
}

std::vector<int> Crossing<std::vector<int>>::fromJava(JNIEnv* environment, jvalue value)
{
    const auto array = static_cast<jintArray>(value.l);
    std::vector<int> numbers(array ? static_cast<size_t>(environment->GetArrayLength(array)) : 0);
    if (array)
        environment->GetIntArrayRegion(array, 0, static_cast<jsize>(numbers.size()), numbers.data());
    return numbers;
}

}
