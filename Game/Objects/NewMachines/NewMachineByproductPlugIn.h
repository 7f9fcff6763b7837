#pragma once

#include "Game/Objects/NewMachines/NewMachineTrayPlugIn.h"

class StoreData;

/// Gathers up to three by-products of a machine, for the player to collect.
class NewMachineByproductPlugIn : public NewMachineTrayPlugIn
{
public:
    explicit NewMachineByproductPlugIn(AreaData* record);

    /// Ignored unless it is the plug-in's own machine.
    void updateOutput(int machineObjectId);

    void updatePlugInWithMachine(NewMachine* machine, bool attached) override;
    void objectAttached(AreaBase* base) override;
    void resume() override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;

private:
    void updateOutput();
    /// The newest one.
    void collectProduct();
    /// The player is told when not.
    bool hasRoomFor(const StoreData& item);
    void enableTray(bool enabled);
    void onMapStateChanged(int state) override;
    void onOutputClicked(engine::Object* sender);
};
