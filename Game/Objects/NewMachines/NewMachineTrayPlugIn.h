/*
 * Base of machine plug-ins with up to three output areas and a button, which are filled in by name
 * from a layout. A derived class has to implement onMapStateChanged, which is connected between
 * onEnter and onExit, and can override getButtons to have further buttons pass their touches on.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Objects/NewMachines/NewMachinePlugIn.h"

#include <vector>

namespace engine
{
class MenuItemImage;
}
class MachineOutputEffect;

/// A plug-in that shows goods and has buttons on them.
class NewMachineTrayPlugIn : public NewMachinePlugIn, public engine::SelectorResolver, public engine::has_slots
{
public:
    void onEnter() override;
    void onExit() override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    // Control selectors named in a layout get an empty handler.
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }

protected:
    static constexpr size_t places = 3;

    explicit NewMachineTrayPlugIn(AreaData* record);
    ~NewMachineTrayPlugIn() override;

    virtual std::vector<engine::MenuItemImage*> getButtons() const;
    virtual void onMapStateChanged(int state) = 0;

    void clearTray();
    /// A frame at one of the places, if the layout has it.
    void showInTray(size_t place, const std::string& frame);

    // An entry stays null if the layout has no such area, so check it before use.
    engine::Ref<engine::Node> m_outputAreas[places];
    engine::Ref<engine::MenuItemImage> m_outputButton;

private:
    void letTouchesThrough(float);
    void menuItemSelectedCallback(void* button);
    void addOutputEffects();

    // Weak, as the parent of the area holds the effect as its child.
    engine::Weak<MachineOutputEffect> m_outputEffects[places];
};
