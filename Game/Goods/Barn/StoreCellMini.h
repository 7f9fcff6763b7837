#pragma once

#include "Game/Goods/Barn/StoreCell.h"

namespace engine
{
class Label;
class Menu;
}

/// Small tile of the barn list that shows how many are chosen.
class StoreCellMini : public StoreCell
{
public:
    static StoreCellMini* create(StoreLayer* window);

    StoreCellMini();

    bool init() override;
    void setStoreData(ProduceData* goods) override;
    void setIconImage(const char* path) override;
    void addWaittingIcon() override;
    void removeWaittingIcon() override;
    /// Without those that are chosen.
    void updateCountLabel(int count) override;
    void updateSelect() override { updateStatus(); }
    void updateStatus();

    /// Chooses how many to sell, or none when the barn has fewer. `light` updates only the window's sell button.
    void setSelectNumAndUpdateStatue(int count, bool light);
    /// Sells at once.
    void sellNumAndUpdateStatue(int count);

    bool isTouched(const engine::Point& point) override;
    /// The cross of a chosen tile, which reaches over its edge.
    bool isCrossTouched(engine::Touch* touch) const;
    void onTouchBegin(const engine::Point& point);
    void onTouchEnd(const engine::Point& point);

protected:
    void onMenuCancelSelect(engine::Object* sender);

private:
    engine::Weak<engine::Menu> m_cancelMenu; ///< the cross alone
    engine::Weak<engine::Label> m_selectedLabel;
    engine::Weak<engine::Label> m_countLabel;
};
