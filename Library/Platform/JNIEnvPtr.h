#pragma once

#include "Engine/Platform/Java.h"

/// Attaches the current thread to Java for as long as it lives, unless it was attached already. False without a virtual
/// machine. Include this in sources only.
using JNIEnvPtr = engine::java::Attached;
