#include "Game/Common/Util/GameUtil.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::Label* menuItemAddFontAndSelected(const char*, const char*, int, engine::MenuItemSprite*, bool, bool, bool,
                                          MenuBtnStrokeScheme)
{
    NOT_BUILT_YET;
    return nullptr;
}

void menuItemSelected(engine::MenuItemSprite*)
{
    NOT_BUILT_YET;
}

engine::Label* nodeAddLabel(engine::Node*, const char*, const char*, int, const engine::Point&, float,
                            const engine::Color3B&, MenuBtnStrokeScheme)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Label* nodeAddLabel(engine::Node*, const char*, const char*, int, const engine::Point&, const engine::Size&,
                            const engine::Color3B&, MenuBtnStrokeScheme)
{
    NOT_BUILT_YET;
    return nullptr;
}

void GameUtil::setLabelStrokeWithColor(engine::Label*, MenuBtnStrokeScheme)
{
    NOT_BUILT_YET;
}

void GameUtil::menuItemSelectedCallback(void*)
{
    NOT_BUILT_YET;
}

void GameUtil::menuItemUnselectedCallback(void*)
{
    NOT_BUILT_YET;
}

engine::Label* GameUtil::addLabelToMenuItemImage(engine::MenuItemImage*, const char*, const char*, float, float, float,
                                                 MenuBtnStrokeScheme, bool, bool, const engine::Color3B&,
                                                 engine::HorizontalAlignment, engine::VerticalAlignment)
{
    NOT_BUILT_YET;
    return nullptr;
}

void GameUtil::menuItemSetGray(engine::MenuItemSprite*, bool)
{
    NOT_BUILT_YET;
}

void GameUtil::enabledMenu(engine::Menu*)
{
    NOT_BUILT_YET;
}

void GameUtil::disabledMenu(engine::Menu*)
{
    NOT_BUILT_YET;
}

engine::MenuItemToggle* GameUtil::addMenuToggleButton(engine::Menu*, const engine::MenuHandler&, bool, const char*,
                                                      const char*, int, const engine::Point&)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::MenuItemToggle* GameUtil::convertToToggle(engine::Menu*, const engine::MenuHandler&)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool GameUtil::nodeAddTwoLabel(engine::Node*, engine::Label*&, const Label_Config&, engine::Label*&,
                               const Label_Config&)
{
    NOT_BUILT_YET;
    return false;
}

engine::Sprite* GameUtil::createCharmPointIcon(int, engine::Node*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

int GameUtil::adjustLabelToNodeWidth(engine::Node*, engine::Label*, int)
{
    NOT_BUILT_YET;
    return 0;
}

int GameUtil::adjustLabelToNodeRect(engine::Node*, engine::Label*, int)
{
    NOT_BUILT_YET;
    return 0;
}

int GameUtil::batchAdjustLabelToNodeRect(engine::Array*, engine::Array*)
{
    NOT_BUILT_YET;
    return 0;
}

void GameUtil::setStringKeyRecursive(engine::Node*, bool)
{
    NOT_BUILT_YET;
}

engine::Label* GameUtil::getRecursiveLabelByTag(engine::Node*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}
