/*
 * Declares a plug-in that hears of changes by two routes: public calls that carry a machine's
 * object id, and private callbacks for the map state and menu clicks. It resolves its own layout's
 * menu handlers, and derives from engine::has_slots beside its plug-in base.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Game/MapObject_NewMachine/NewMachinePlugIn.h"

/// Gives a machine more room for materials and products, and shows what lies there.
class NewMachineCapacityPlugIn : public NewMachinePlugIn, public engine::SelectorResolver, public engine::has_slots
{
public:
    explicit NewMachineCapacityPlugIn(AreaData* record);
    ~NewMachineCapacityPlugIn() override;

    // Ignored unless it is the plug-in's own machine.

    void updateInput(int machineObjectId);
    // Shares its name with a private overload that takes no argument. Outside the class only this
    // one can be called, so an id must be given.
    void updateOutput(int machineObjectId);

    void onEnter() override;
    void onExit() override;
    void updatePlugInWithMachine(NewMachine* machine, bool attached) override;
    void objectAttached(AreaBase* base) override;
    void objectDetached() override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    // Returns an empty handler for whatever name is asked: the class offers actions for menu
    // items, not for controls.
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }

private:
    // Does not filter by id, having none to compare. Dropping the argument from a call inside the
    // class picks this version silently.
    void updateInput();
    void updateOutput();
    void enableAllMenu(bool enabled);
    void onMapStateChanged(int state);
    void menuItemSelectedCallback(void* button);
    // Inputs are numbered from 0 to 2, one handler each. A fourth input would need its own handler
    // and its own case in the resolver.
    void onInput0Clicked(engine::Object* sender);
    void onInput1Clicked(engine::Object* sender);
    void onInput2Clicked(engine::Object* sender);
    void onOutputClicked(engine::Object* sender);
};
