#pragma once

#include <cstdint>
#include <string>
#include <vector>

/// The real Java side in this process, for tests that call it. The first one in a process starts it, and each begins
/// without notes and answers. When it goes, the library finds no Java again.
class JavaMachine
{
public:
    JavaMachine();
    ~JavaMachine();
    JavaMachine(const JavaMachine&) = delete;
    JavaMachine& operator=(const JavaMachine&) = delete;

    /// What the library has called since the last time, as "NQMUtils.openURL(https://…)".
    std::vector<std::string> takeNotes() const;

    /// Sets what a method such as "NQMUtils.openURL" answers. The type must be the method's own.
    void answer(const std::string& method, const std::string& value) const;
    void answer(const std::string& method, const char* value) const { answer(method, std::string(value)); }
    void answer(const std::string& method, int value) const;
    void answer(const std::string& method, int64_t value) const;
    void answer(const std::string& method, float value) const;
    void answer(const std::string& method, bool value) const;

    /// From now on the method throws.
    void fail(const std::string& method) const;

    /// Lets Java make the calls that wait for the next frame.
    void runWaiting() const;
};
