#pragma once

#include "Game/Objects/CombinedBases/CPartSelectPanel.h"

/// Strip from which the player picks an item for the gallery: a base or one of its parts.
class CRegisterPartSelectPanel : public CPartSelectPanel
{
public:
    static CRegisterPartSelectPanel* create(CombineData* record);

    void close() override;

protected:
    std::vector<Entry> getEntries() override;
    void onPartSelected(IconNode* icon) override;
};
