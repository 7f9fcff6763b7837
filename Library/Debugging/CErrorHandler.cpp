/*
 * Hands a crash to the library's crash handler, with the error's "name" and "reason" entries and
 * no callstack. A null error is ignored.
 */
#include "Library/Debugging/CErrorHandler.h"

#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/CError.h"
#include "Library/Global/CLibraryGlobal.h"

namespace Zentik
{
void CErrorHandler::onCrash(CError* error)
{
    if (error)
        getLibraryGlobal()->getCrashHandler()->handleUncaughtException(error->getValue("name"),
                                                                       error->getValue("reason"), nullptr);
}
}
