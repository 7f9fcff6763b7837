#pragma once

#include "Game/Objects/Upgrade/IncompleteLevelUpUICell.h"

class CTreeWarehouseLevelupUI;

/// One condition in the tree warehouse's upgrade panel.
class CTreeWarehouseLevelupCell : public IncompleteLevelUpUICell
{
public:
    /// Object and panel live longer.
    void createCell(const UpgradeCond& condition, AreaBase* object, CTreeWarehouseLevelupUI* panel);

    int getObtainedCountInt() override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
};
