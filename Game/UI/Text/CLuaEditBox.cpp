#include "Game/UI/Text/CLuaEditBox.h"

#include "Engine/Platform/NotBuiltYet.h"

void CLuaEditBoxDelegate::onKeyboardWillShow(engine::EditBox*, const engine::KeyboardInfo&)
{
    NOT_BUILT_YET;
}

void CLuaEditBoxDelegate::onKeyboardDidShow(engine::EditBox*, const engine::KeyboardInfo&)
{
    NOT_BUILT_YET;
}

void CLuaEditBoxDelegate::onKeyboardWillHide(engine::EditBox*, const engine::KeyboardInfo&)
{
    NOT_BUILT_YET;
}

void CLuaEditBoxDelegate::onKeyboardDidHide(engine::EditBox*, const engine::KeyboardInfo&)
{
    NOT_BUILT_YET;
}

bool CLuaEditBoxDelegate::onKeyboardFrameHeightChanged(engine::EditBox*, float, float, float)
{
    NOT_BUILT_YET;
    return false;
}

void CLuaEditBoxDelegate::editBoxEditingDidBegin(engine::EditBox*)
{
    NOT_BUILT_YET;
}

void CLuaEditBoxDelegate::editBoxEditingDidEnd(engine::EditBox*)
{
    NOT_BUILT_YET;
}

void CLuaEditBoxDelegate::adjustText(engine::EditBox*, std::string&)
{
    NOT_BUILT_YET;
}

void CLuaEditBoxDelegate::keyboardHeightChanged(int)
{
    NOT_BUILT_YET;
}

CLuaEditBox* CLuaEditBox::create(const engine::Size&, engine::NineSliceSprite*, engine::NineSliceSprite*,
                                 engine::NineSliceSprite*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CLuaEditBox::CLuaEditBox()
{
    NOT_BUILT_YET;
}

CLuaEditBox::~CLuaEditBox() = default;

bool CLuaEditBox::initWithSzAndBk(const engine::Size&, engine::NineSliceSprite*)
{
    NOT_BUILT_YET;
    return false;
}

void CLuaEditBox::touchAction(engine::Object*, unsigned int)
{
    NOT_BUILT_YET;
}

CLuaEditBoxDelegate* CLuaEditBox::getLuaDelegate()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CLuaEditBox::setShowClearBtn(int)
{
    NOT_BUILT_YET;
}

void CLuaEditBox::setOpacity(uint8_t)
{
    NOT_BUILT_YET;
}

void CLuaEditBox::keyboardWillShow(const engine::KeyboardInfo&)
{
    NOT_BUILT_YET;
}

void CLuaEditBox::keyboardDidShow(const engine::KeyboardInfo&)
{
    NOT_BUILT_YET;
}

void CLuaEditBox::keyboardWillHide(const engine::KeyboardInfo&)
{
    NOT_BUILT_YET;
}

void CLuaEditBox::keyboardDidHide(const engine::KeyboardInfo&)
{
    NOT_BUILT_YET;
}
