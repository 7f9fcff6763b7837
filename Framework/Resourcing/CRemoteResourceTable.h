#pragma once

namespace Zentik
{
/// All downloadable resources by name, with their versions.
class CRemoteResourceTable
{
public:
    virtual ~CRemoteResourceTable() = default;
    virtual void dump() {}

    /// Writes down which versions are on the device.
    void saveLocalVersionInfo();
};
}
