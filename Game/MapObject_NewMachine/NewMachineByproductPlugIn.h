#pragma once

#include "Engine/Base/Signal.h"
#include "Game/MapObject_NewMachine/NewMachinePlugIn.h"

/// Gathers up to three by-products of a machine, for the player to collect.
class NewMachineByproductPlugIn : public NewMachinePlugIn, public engine::SelectorResolver, public engine::has_slots
{
public:
    explicit NewMachineByproductPlugIn(AreaData* record);
    ~NewMachineByproductPlugIn() override;

    /// Ignored unless it is the plug-in's own machine.
    void updateOutput(int machineObjectId);

    void onEnter() override;
    void onExit() override;
    void updatePlugInWithMachine(NewMachine* machine, bool attached) override;
    void objectAttached(AreaBase* base) override;
    void objectDetached() override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }

private:
    void updateOutput();
    /// The newest one.
    void collectProduct();
    void onMapStateChanged(int state);
    void menuItemSelectedCallback(void* button);
    void onOutputClicked(engine::Object* sender);
};
