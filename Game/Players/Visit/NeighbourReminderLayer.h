#pragma once

#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"

/// Explains visits when the player is on a neighbour's farm for the first time.
class NeighbourReminderLayer : public CBaseLayer, public engine::SelectorResolver
{
public:
    static NeighbourReminderLayer* create();
    bool init() override;

    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }

    void menuCallback(engine::Object* sender);
};
