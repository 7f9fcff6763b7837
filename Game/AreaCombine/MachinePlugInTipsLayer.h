#pragma once

#include "Game/Common/BackKey/CPanel.h"

/// Explains a plug-in that was just put into a base.
class MachinePlugInTipsLayer : public Zentik::CPanel
{
public:
    static MachinePlugInTipsLayer* create(int itemId);

    explicit MachinePlugInTipsLayer(int itemId);
    ~MachinePlugInTipsLayer() override;

    bool init() override;
    void onEnter() override;
    void close() override;
    bool respondToBackBtn() override;
};
