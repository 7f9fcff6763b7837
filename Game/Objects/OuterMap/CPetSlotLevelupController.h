#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Objects/OuterMap/PetLevelupController.h"

/// Levels up the pet slots in the common upgrade panel.
class CPetSlotLevelupController : public PetLevelupController, public engine::has_slots
{
public:
    static CPetSlotLevelupController* sharedInstance();
    CPetSlotLevelupController();

    /// Opens the upgrade panel when there is a next level.
    void tryLevelUp();

    void onLevelup() override;
    std::string getIconName() const override;
    std::string getName(bool asKey) const override;
    std::string getLevelupTitle() const override;
    std::string getLevelupSubtitle() const override;

protected:
    void onProductPurchased(int itemId, const std::string& productId);
};
