#pragma once

#include "Library/Platform/CDateTime.h"

namespace Zentik
{
/// Date and time on Android, which gives no UTC text.
class CDateTimeAndroid : public CDateTime
{
public:
    const char* getUTCNow() override { return ""; }
};
}
