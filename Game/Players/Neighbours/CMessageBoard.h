#pragma once

#include "Game/Objects/Building/ConstructableBuilding.h"

/// The message board on the farm. A tap opens its feature.
class CMessageBoard : public ConstructableBuilding
{
public:
    static CMessageBoard* create(AreaData* data);
    explicit CMessageBoard(AreaData* data);

    void onTappedInHome() override;
};
