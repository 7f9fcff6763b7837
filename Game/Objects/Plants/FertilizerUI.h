/*
 * Declares the map object for an item with a limited number of uses, whose counters stay in the
 * record given to the constructor while the object itself keeps just the label.
 */
#pragma once

#include "Game/Objects/AreaBase.h"

namespace engine
{
class Label;
}

/// A pack of fertilizer or a watering can that stands on the map.
class FertilizerUI : public AreaBase
{
public:
    explicit FertilizerUI(AreaData* record);
    ~FertilizerUI() override;

    void updateCountLabel();
    bool canConsume() const;
    void consumeItemByCount(int count);
    void showRespectiveTips();

    using AreaBase::isAreaBaseTouched;
    bool isAreaBaseTouched(const engine::Point& point) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    // Null when the picture could not be loaded.
    engine::Ref<engine::Label> m_pUsesLabel;
};
