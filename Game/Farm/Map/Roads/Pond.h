/*
 * Declares the map object for one pond piece, which adapts AreaBase's placing, touch and highlight
 * handling to the needs of shared drawing.
 */
#pragma once

#include "Game/Objects/AreaBase.h"

/// A pond piece. The ponds are drawn together, not by themselves.
class Pond : public AreaBase
{
public:
    explicit Pond(AreaData* record);

    using AreaBase::setPosition;
    // An override hides the base overloads of its name, so the using line above keeps them
    // callable.
    void setPosition(const engine::Point& position) override;
    void setVisible(bool visible) override;
    void onEnter() override;
    void onExit() override;
    using AreaBase::setObjectHighlight;
    void setObjectHighlight(bool highlight) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    int canUseMaterial(int itemId) override;
    void startLongPressSchedule(engine::Touch* touch) override;
};
