#pragma once

#include "Game/Objects/Building/CSwitchToBuilding.h"

#include <string>

/// Leads from the workshop to the production house.
class CWorkshopToProductionHouse : public CSwitchToBuildingDel
{
public:
    /// The tip for a missing building.
    static CWorkshopToProductionHouse* create(const std::string& tip);

    std::string getNeedBuildingFirstTips(int alert) override;
    bool setSelcectProduct(int producer, int product) override;

private:
    std::string m_tip;
};
