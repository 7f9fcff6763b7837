/*
 * Runs a real Java machine inside the test process and steers the Java class that notes calls. The
 * constructor starts the machine if need be, hands it to the engine's bridge, loads the library
 * and resets the notes; the other methods are calls through that bridge. The machine outlives
 * these objects.
 */
#include "Tests/Support/JavaMachine.h"

#include "Engine/Platform/Java.h"
#include "Host/VirtualMachine.h"

#include <gtest/gtest.h>

using namespace engine;

namespace
{
constexpr const char* calls = "com/zentik/meadowrun/host/Calls";

JavaVM* machine()
{
    static JavaVM* const only = startVirtualMachine({"meadowrun.content=" CONTENT_FOLDER, "meadowrun.model=Phone"});
    return only;
}
}

/// Says that the native methods stand in the program itself.
extern "C" JNIEXPORT jint JNICALL JNI_OnLoad_meadowrun(JavaVM*, void*)
{
    // Java accepts a library linked into the program only if this version is 1.8 or later.
    return JNI_VERSION_1_8;
}

JavaMachine::JavaMachine()
{
    if (!machine())
    {
        ADD_FAILURE() << "no Java machine";
        std::abort();
    }
    java::setMachine(machine());
    // Needs the machine set above. It is tried once in a process, and a failure is reported again
    // by each later object.
    static const bool isTied = java::run("com/zentik/meadowrun/host/Desktop", "loadLibrary");
    EXPECT_TRUE(isTied);
    java::run(calls, "reset");
}

JavaMachine::~JavaMachine()
{
    // Only the bridge lets go; the machine runs on for the next object.
    java::setMachine(nullptr);
}

std::vector<std::string> JavaMachine::takeNotes() const
{
    return java::call(calls, "take", std::vector<std::string>());
}

void JavaMachine::answer(const std::string& method, const std::string& value) const
{
    java::run(calls, "answer", method, value);
}

void JavaMachine::answer(const std::string& method, int value) const
{
    java::run(calls, "answer", method, value);
}

void JavaMachine::answer(const std::string& method, float value) const
{
    java::run(calls, "answer", method, value);
}

void JavaMachine::answer(const std::string& method, bool value) const
{
    java::run(calls, "answer", method, value);
}

void JavaMachine::answer(const std::string& method, int64_t value) const
{
    java::run(calls, "answer", method, value);
}

void JavaMachine::fail(const std::string& method) const
{
    java::run(calls, "fail", method);
}

void JavaMachine::runWaiting() const
{
    java::run(calls, "runWaiting");
}
