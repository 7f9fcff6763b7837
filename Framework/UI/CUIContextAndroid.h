#pragma once

#include "Framework/UI/CUIContext.h"

namespace Zentik
{
/// Has texts measured by the Java side.
class CUIContextAndroid : public CUIContext
{
};
}
