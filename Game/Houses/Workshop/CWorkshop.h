#pragma once

#include "Game/Objects/Building/ConstructableBuilding.h"

/// The workshop on the farm. Its panel and its production are the scripts'.
class CWorkshop : public ConstructableBuilding
{
public:
    static constexpr int itemId = 610000;

    /// Null when it cannot be initialised.
    static CWorkshop* create(AreaData* record);
    explicit CWorkshop(AreaData* record);

    void openUI() override;
    void runAnimation(const char* name) override;
    /// Opens the panel with this product. Whether the scripts took it.
    bool setSelcectProduct(int productId) const;
};
