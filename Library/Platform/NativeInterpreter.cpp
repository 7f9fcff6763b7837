#include "Library/Platform/NativeInterpreter.h"

#include "Engine/Platform/Java.h"

using namespace engine;

JNIEnv* NativeInterpreter::getEnvObject()
{
    return java::getEnvironment();
}

void NativeInterpreter::callStaticVoidMethod(const char* type, const char* method)
{
    java::run(type, method);
}

void NativeInterpreter::callStaticVoidMethod(const char* type, const char* method, int argument)
{
    java::run(type, method, argument);
}

void NativeInterpreter::callStaticVoidMethod(const char* type, const char* method, const char* argument)
{
    java::run(type, method, argument);
}
