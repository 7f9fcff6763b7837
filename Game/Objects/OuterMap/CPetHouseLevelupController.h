#pragma once

#include "Game/Objects/OuterMap/PetLevelupController.h"

/// Levels up the pet house in the common upgrade panel.
class CPetHouseLevelupController : public PetLevelupController
{
public:
    static CPetHouseLevelupController* sharedInstance();
    CPetHouseLevelupController();

    /// Opens the upgrade panel when there is a next level.
    void tryLevelUp();

    void onLevelup() override;
    std::string getIconName() const override;
    std::string getName(bool asKey) const override;
    std::string getLevelupTitle() const override;
};
