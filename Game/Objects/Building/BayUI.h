#pragma once

#include "Game/Objects/AreaBase.h"

/// The bay, which only says what is to come.
class BayUI : public AreaBase
{
public:
    explicit BayUI(AreaData* record);

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
};
