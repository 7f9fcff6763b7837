#pragma once

#include <string>
#include <vector>

struct JavaVM_;

/// Starts the Java side in this process, with the calling thread as its first one. There can be only one machine in a
/// process, and it stays until the end. Null, with a line on the error output, when there is no Java.
/// The properties, such as "meadowrun.folder=/path", are explained in the Java class Desktop.
JavaVM_* startVirtualMachine(const std::vector<std::string>& properties);
