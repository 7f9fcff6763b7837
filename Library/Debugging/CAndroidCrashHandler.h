#pragma once

#include "Library/Debugging/CCrashHandler.h"

namespace Zentik
{
/// The crash handler that the framework installs on Android.
class CAndroidCrashHandler : public CCrashHandler
{
};
}
