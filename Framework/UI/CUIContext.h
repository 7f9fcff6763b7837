#pragma once

#include "Framework/Context/CBaseContext.h"

namespace Zentik
{
/// Fits texts into widths and boxes, and shortens them.
class CUIContext : public CBaseContext
{
};
}
