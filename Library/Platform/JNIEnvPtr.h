#pragma once

#include "Engine/Platform/Java.h"

/// Attaches the current thread to Java for as long as it lives, unless it was attached already. False without a virtual
/// machine. Include this in sources only.
using JNIEnvPtr = engine::java::Attached;

namespace Zentik
{
/// The class of the Java side's static helpers.
inline constexpr const char* nativeUtils = "com/zentik/meadowrun/Native/NQMUtils";
}
