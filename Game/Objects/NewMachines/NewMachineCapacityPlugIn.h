#pragma once

#include "Game/Objects/NewMachines/NewMachineTrayPlugIn.h"

/// Gives a machine more room for materials and products, and shows what lies there.
class NewMachineCapacityPlugIn : public NewMachineTrayPlugIn
{
public:
    explicit NewMachineCapacityPlugIn(AreaData* record);
    ~NewMachineCapacityPlugIn() override;

    // Ignored unless it is the plug-in's own machine.

    void updateInput(int machineObjectId);
    void updateOutput(int machineObjectId);

    void updatePlugInWithMachine(NewMachine* machine, bool attached) override;
    void objectAttached(AreaBase* base) override;
    void objectDetached() override;
    void resume() override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;

private:
    bool isWorkingFor(int machineObjectId);
    void updateInput();
    void updateOutput();
    /// What lies beyond the places of the machine itself.
    std::vector<int> getExtra(const std::vector<int>& goods) const;
    std::vector<engine::MenuItemImage*> getButtons() const override;
    void enableAllMenu(bool enabled);
    void onMapStateChanged(int state) override;
    /// True when the tap is the machine's.
    bool acceptsTap();
    void onInputClicked(int input);
    void onInput0Clicked(engine::Object*) { onInputClicked(0); }
    void onInput1Clicked(engine::Object*) { onInputClicked(1); }
    void onInput2Clicked(engine::Object*) { onInputClicked(2); }
    void onOutputClicked(engine::Object* sender);

    engine::Ref<engine::Node> m_inputAreas[places];
    engine::Ref<engine::MenuItemImage> m_inputButtons[places];
    int m_increase; ///< places that it adds
};
