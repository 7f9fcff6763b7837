/*
 * Leaves the caller's string as it is, so an empty identifier stays empty.
 */
#pragma once

#include "Framework/Context/IUUIDService.h"

namespace Zentik
{
/// Supplies no identifier.
class CUUIDService : public IUUIDService
{
public:
    void retrieveUUID(std::string&) override {}
};
}
