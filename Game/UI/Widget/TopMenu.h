#pragma once

#include "Engine/Menu/Menu.h"

#include <initializer_list>

/// A menu that can get touches before everything else.
class TopMenu : public engine::Menu
{
public:
    static TopMenu* create();
    static TopMenu* createWithItem(engine::MenuItem* item);
    static TopMenu* createWithItems(std::initializer_list<engine::MenuItem*> items);
    static TopMenu* createWithArray(engine::Array* items);

    void setTopmost(int priority);
    void setNormalZOrder();
};
