#pragma once

#include "Framework/Resourcing/CLocalResourceManager.h"
#include "Framework/Resourcing/CRemoteResourceManager.h"

namespace Zentik
{
/// Gives the path of a resource, or fetches it first.
class CResourceManager : public CLocalResourceManager, public CRemoteResourceManager
{
public:
    void dump() override {}
};
}
