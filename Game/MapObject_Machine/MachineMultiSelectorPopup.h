/*
 * Describes a popup with a button for each product, opened by a MachineInput. It is a CBaseLayer
 * that also listens to a scroll view as its delegate, so input reaches it as button calls with a
 * sender, as touches and as scroll events. The private methods are for its own view and can't be
 * called by the input.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/UI/Panel/CBaseLayer.h"

// Used only as a pointer in this header, so the declaration is enough.
class MachineInput;

/// A simple popup with one button for each product of a machine.
class MachineMultiSelectorPopup : public CBaseLayer, public engine::ScrollViewDelegate, public engine::has_slots
{
public:
    /// The input that opens it lives longer.
    explicit MachineMultiSelectorPopup(MachineInput* input);
    ~MachineMultiSelectorPopup() override;

    // Public and with an Object parameter, in the form of a button callback, in contrast to
    // close() below.
    void closePopUp(engine::Object* sender);
    void inputSelected(engine::Object* sender);

    void close() override;
    // All three are C strings, in the order path, id, type. A mix-up would compile.
    void internetImageReady(const char* path, const char* id, const char* type) override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    // Moved and ended touches are swallowed on purpose: the empty bodies replace what the base
    // would do with them.
    void ccTouchMoved(engine::Touch*, engine::Event*) override {}
    void ccTouchEnded(engine::Touch*, engine::Event*) override {}
    // These three come from ScrollViewDelegate; a scroll view calls them only if the popup is set
    // as its delegate.
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewDidEndMoving(engine::ScrollView* view) override;
    void scrollViewDidEndDecelerating(engine::ScrollView* view) override;

private:
    void createView();
    void redrawInputs();
    void updateSelectedAttributes();
};
