#pragma once

#include "Game/Fishing/Panels/FishingGearCell.h"

namespace engine
{
class Sprite;
}
class CFishingHookSelectLayer;

/// One hook or float with its cost and buttons.
class CFishingHookSelectCell : public FishingGearCell
{
public:
    static CFishingHookSelectCell* create(StoreData* item, CFishingHookSelectLayer* panel);

    CFishingHookSelectCell();
    ~CFishingHookSelectCell() override;
    using FishingGearCell::init;
    bool init(StoreData* item, CFishingHookSelectLayer* panel);

    /// -1 without an item.
    int getHookId() const { return getItemId(); }
    /// Null until the picture is there.
    engine::Sprite* getHookIconSprite() const;

protected:
    void updateState(engine::Object* = nullptr) override;
    void showBoostButton(bool show);
    void menuCallback(engine::Object* sender);

private:
    void addCost();
    void changeHook();
    void boost();
    static void tellNetBoostLocked();

    engine::Weak<CFishingHookSelectLayer> m_panel;
};
