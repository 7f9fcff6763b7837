#pragma once

#include "Engine/Scene/Layer.h"

class Ornament;

/// Shows a machine base growing to its new level. It takes all touches meanwhile.
class MachineBaseUpgradeLayer : public engine::Layer
{
public:
    static MachineBaseUpgradeLayer* create(Ornament* base);

    explicit MachineBaseUpgradeLayer(Ornament* base);
    ~MachineBaseUpgradeLayer() override;

    bool init() override;
    void onEnter() override;

private:
    void onCameraArrived();
    void showNewLevel(float);
    void finish(float);
    void closeLayer(float);

    engine::Ref<Ornament> m_base;
};
