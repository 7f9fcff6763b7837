#pragma once

#include "Game/Common/BackKey/CPanel.h"

class StoreData;

/// Explains a plug-in that was just put into a base.
class MachinePlugInTipsLayer : public Zentik::CPanel
{
public:
    /// Null for an unknown item.
    static MachinePlugInTipsLayer* create(int itemId);

    explicit MachinePlugInTipsLayer(int itemId);
    ~MachinePlugInTipsLayer() override;

    bool init() override;
    void onEnter() override;
    void close() override;
    bool respondToBackBtn() override;

private:
    void addContent(engine::Node* root, StoreData& item);
    void addButton(engine::Node* root);

    int m_itemId;
};
