#pragma once

#include "Engine/Base/Object.h"
#include "Framework/Resourcing/CRemoteResource.h"

#include <cstdint>

namespace Zentik
{
/// Which resource a request fetches, and from which server. Hangs on the request as its user data; whoever sent the
/// request frees it.
class ResourceDownloadUserData
{
public:
    virtual ~ResourceDownloadUserData() = default;

    /// 0 for the first attempt, then the number of the plain server, from 1 on.
    virtual uint8_t getResourceServerIndex() const { return m_serverIndex; }
    virtual void setResourceServerIndex(uint8_t index) { m_serverIndex = index; }
    /// Null for a download by URL.
    virtual CRemoteResource* getRemoteResource() const { return m_resource; }
    virtual void setRemoteResource(CRemoteResource* resource) { m_resource = resource; }

private:
    uint8_t m_serverIndex = 0;
    engine::Ref<CRemoteResource> m_resource;
};
}
