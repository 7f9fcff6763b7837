#pragma once

#include "Game/AreaCombine/CPartSelectPanel.h"

namespace engine
{
class Node;
}
class CombineData;

/// Strip from which the player picks an item for the gallery.
class CRegisterPartSelectPanel : public CPartSelectPanel
{
public:
    static CRegisterPartSelectPanel* create(CombineData* record);

    void close() override;
    void addItemsView() override;
    void showDropDownTips() override;
    void onPartSelected(engine::Node* icon) override;
};
