#include "Host/VirtualMachine.h"

#include "Host/Desktop.h"

#include <dlfcn.h>
#include <jni.h>

#include <clocale>
#include <cstdio>

// The address sanitizer beside a Java machine: what that, the drawing library and the desktop's own services keep to
// the end is no leak, and the machine's threads have dynamic storage that the leak check would misread.

extern "C" __attribute__((visibility("default"))) const char* __lsan_default_suppressions()
{
    return "leak:^os::malloc\nleak:^os::strdup\nleak:libdbus\nleak:swrast_dri\n";
}

extern "C" __attribute__((visibility("default"))) const char* __lsan_default_options()
{
    return "print_suppressions=0";
}

extern "C" __attribute__((visibility("default"))) const char* __asan_default_options()
{
    return "intercept_tls_get_addr=0";
}

JavaVM* startVirtualMachine(const std::vector<std::string>& properties)
{
    void* library = dlopen(JAVA_MACHINE, RTLD_NOW);
    const auto create =
        library ? reinterpret_cast<decltype(&JNI_CreateJavaVM)>(dlsym(library, "JNI_CreateJavaVM")) : nullptr;
    if (!create)
    {
        std::fprintf(stderr, "no Java machine at %s\n", JAVA_MACHINE);
        return nullptr;
    }

    // Small and quick to start: it only answers questions. The signals of Ctrl-C and the like are left to the program,
    // which then ends as if its window was closed.
    std::vector<std::string> texts = {"-Djava.class.path=" JAVA_CLASSES,
                                      "-Djava.awt.headless=true",
                                      "-Xshare:auto",
                                      "-XX:TieredStopAtLevel=1",
                                      "-XX:+UseSerialGC",
                                      "-Xmx128m",
                                      "-Xrs"};
    for (const std::string& property : properties)
        texts.push_back("-D" + property);
    std::vector<JavaVMOption> options;
    for (std::string& text : texts)
        options.push_back({text.data(), nullptr});

    JavaVMInitArgs arguments{};
    arguments.version = JNI_VERSION_1_8;
    arguments.nOptions = static_cast<jint>(options.size());
    arguments.options = options.data();
    JavaVM* machine = nullptr;
    void* environment = nullptr;
    if (create(&machine, &environment, &arguments) != JNI_OK || !registerDesktop(static_cast<JNIEnv*>(environment)))
    {
        std::fprintf(stderr, "the Java side does not start\n");
        return nullptr;
    }
    // The machine has taken over the desktop's language, in which 0.5 may be "0,5". Phones have none of that.
    std::setlocale(LC_ALL, "C");
    return machine;
}
