#pragma once

#include "Engine/Menu/Menu.h"

/// The buttons of an object on the farm. They answer only while nothing else goes on there.
class QMMenuForMapObject : public engine::Menu
{
public:
    static QMMenuForMapObject* create();

    void registerWithTouchDispatcher() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
};
