#pragma once

#include "Game/Objects/Upgrade/IncompleteLevelUpUI.h"

#include <cstdint>

/// The tree warehouse's upgrade panel, which also asks for collected products. Nothing can stand in for those.
class CTreeWarehouseLevelupUI : public IncompleteLevelUpUI
{
public:
    /// The object stands for the tree warehouse.
    explicit CTreeWarehouseLevelupUI(AreaBase* object);

    /// Of two server times, in UTC.
    static bool isSameDay(int64_t time, int64_t otherTime);

    using IncompleteLevelUpUI::init;
    bool init(AreaBase* object);
    void onMenuItemClose(engine::Object* sender) override;
    bool checkForCompleteBuilding(int itemId, int count, bool save) override;
    /// 0 when no products are asked for.
    void setProductNum(int required, int collected);

    void updateMenuItem() override;

private:
    int requiredProductNum = 0;
    int collectedProductNum = 0;
};
