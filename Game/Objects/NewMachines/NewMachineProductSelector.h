#pragma once

#include "Game/Objects/Machines/MachineProductSelector.h"

/// The product selector of a machine that the player can master: it shows the stars.
class NewMachineProductSelector : public MachineProductSelector
{
public:
    /// Owns the controller from now on, also when it answers null.
    static NewMachineProductSelector* create(IMachineProductSelectorController* controller);
    using MachineProductSelector::MachineProductSelector;

protected:
    static constexpr int stars = 3;

    void checkAndShowTutorial() override;
    bool addMachineName() override;
    bool addMachineMastery() override;
    bool initMenuItems() override;
    void addMachineMasteryOfLockInfo() override;
};
