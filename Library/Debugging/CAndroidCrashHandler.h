#pragma once

#include "Library/Debugging/CCrashHandler.h"

namespace Zentik
{
/// The crash handler that the framework installs on Android.
class CAndroidCrashHandler : public CCrashHandler
{
public:
    void install() override { CCrashHandler::install(); }
    void uninstall() override { CCrashHandler::uninstall(); }
};
}
