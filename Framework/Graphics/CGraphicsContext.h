#pragma once

#include "Framework/Context/CBaseContext.h"

namespace Zentik
{
/// Screen facts, and the way from design lengths to the screen.
class CGraphicsContext : public CBaseContext
{
};
}
