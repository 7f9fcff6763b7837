#pragma once

#include <string>

namespace Zentik
{
/// Supplies the identifier of a new installation.
class IUUIDService
{
public:
    virtual ~IUUIDService() = default;
    virtual void retrieveUUID(std::string& uuid) = 0;
};
}
