#pragma once

#include "Game/Session/WebService/CWebService.h"

#include <string>
#include <vector>

/// Asks friends for an item.
class SendAllWishes : public CWebService
{
public:
    /// The type may be null.
    SendAllWishes(const std::vector<std::string>& ids, const char* giftId, const char* giftType, bool notify);
};
