/*
 * Builds menus from none, one or several items and switches their touch order. The create
 * functions all end in createWithArray, so a menu is set up in one place, and both order methods
 * are short forms of setHighestOrder.
 */
#include "Game/UI/Widget/TopMenu.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Script/ScriptClass.h"

TopMenu* TopMenu::create()
{
    // Null means a menu without items.
    return createWithArray(nullptr);
}

TopMenu* TopMenu::createWithItem(engine::MenuItem* item)
{
    return createWithItems({item});
}

TopMenu* TopMenu::createWithItems(std::initializer_list<engine::MenuItem*> items)
{
    engine::Array* const array = engine::Array::create();
    // The items keep the order of the list.
    for (engine::MenuItem* const item : items)
        array->addObject(item);
    return createWithArray(array);
}

TopMenu* TopMenu::createWithArray(engine::Array* items)
{
    auto* const menu = new TopMenu;
    return engine::autoreleased(menu, menu->initWithArray(items));
}

void TopMenu::setTopmost(int priority)
{
    // The priority matters only while the highest order is on; setNormalZOrder passes none.
    setHighestOrder(true, priority);
}

void TopMenu::setNormalZOrder()
{
    setHighestOrder(false);
}

// createWithItems is left out, as a script can pass an array to createWithArray.
static const auto binding = engine::ScriptClass<TopMenu, engine::Menu>("Game", "TopMenu")
                                .function("create", &TopMenu::create)
                                .function("createWithItem", &TopMenu::createWithItem)
                                .function("createWithArray", &TopMenu::createWithArray)
                                .method("setTopmost", &TopMenu::setTopmost)
                                .method("setNormalZOrder", &TopMenu::setNormalZOrder);
