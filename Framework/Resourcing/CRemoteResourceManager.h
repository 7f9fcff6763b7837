#pragma once

#include "Framework/Resourcing/CRemoteResourceTable.h"

namespace Zentik
{
/// The resource servers and the choice among them.
class CRemoteResourceManager : public CRemoteResourceTable
{
};
}
