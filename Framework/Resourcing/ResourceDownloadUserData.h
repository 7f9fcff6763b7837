#pragma once

#include "Engine/Base/Object.h"
#include "Framework/Resourcing/CRemoteResource.h"

#include <cstdint>
#include <memory>

namespace Zentik
{
/// Which resource a request fetches, and from which server. Hangs on the request, which frees it.
class ResourceDownloadUserData
{
public:
    virtual ~ResourceDownloadUserData() = default;

    /// 0 for a weighted server, then the number of the plain one, from 1 on.
    virtual uint8_t getResourceServerIndex() const { return m_serverIndex; }
    virtual void setResourceServerIndex(uint8_t index) { m_serverIndex = index; }
    /// Null for a download by URL.
    virtual CRemoteResource* getRemoteResource() const { return m_resource; }
    virtual void setRemoteResource(CRemoteResource* resource)
    {
        m_resource = resource;
        m_wanted = resource ? std::make_unique<CRemoteResource>(*resource) : nullptr;
    }

    /// The resource as it was when it was asked for. The server may offer another version by the time that it arrives.
    const CRemoteResource* getWantedResource() const { return m_wanted.get(); }

private:
    uint8_t m_serverIndex = 0;
    engine::Ref<CRemoteResource> m_resource;
    std::unique_ptr<CRemoteResource> m_wanted;
};
}
