#pragma once

#include <jni.h>

/// Calls static Java methods from the current thread, which it never attaches. Include this in sources only.
class NativeInterpreter
{
public:
    /// Null when the thread is not attached.
    static JNIEnv* getEnvObject();

    /// Nothing happens when there is no such method.
    static void callStaticVoidMethod(const char* type, const char* method);
    static void callStaticVoidMethod(const char* type, const char* method, int argument);
    static void callStaticVoidMethod(const char* type, const char* method, const char* argument);
};
