#pragma once

#include "Game/Session/WebService/CWebService.h"

#include <string>
#include <vector>

/// Asks friends to help finish a warehouse.
class InviteFriendToFinishWarehouse : public CWebService
{
public:
    explicit InviteFriendToFinishWarehouse(const std::vector<std::string>& ids);
};
