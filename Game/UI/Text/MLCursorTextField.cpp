#include "Game/UI/Text/MLCursorTextField.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

MLCursorTextField* MLCursorTextField::textFieldWithPlaceHolder(const char*, const std::string&, float,
                                                               const engine::Size&, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

MLCursorTextField::MLCursorTextField()
{
    NOT_BUILT_YET;
}

MLCursorTextField::~MLCursorTextField() = default;

void MLCursorTextField::setText(const std::string&)
{
    NOT_BUILT_YET;
}

std::string MLCursorTextField::getText()
{
    NOT_BUILT_YET;
    return {};
}

void MLCursorTextField::setMaxBytes(unsigned int)
{
    NOT_BUILT_YET;
}

void MLCursorTextField::addInsertTextScripteHandle(int)
{
    NOT_BUILT_YET;
}

int MLCursorTextField::getShowKeyBoardLuaHandle() const
{
    NOT_BUILT_YET;
    return 0;
}

void MLCursorTextField::setShowKeyBoardLuaHandle(int)
{
    NOT_BUILT_YET;
}

int MLCursorTextField::getHideKeyBoradLuaHandle() const
{
    NOT_BUILT_YET;
    return 0;
}

void MLCursorTextField::setHideKeyBoradLuaHandle(int)
{
    NOT_BUILT_YET;
}

void MLCursorTextField::openIME()
{
    NOT_BUILT_YET;
}

void MLCursorTextField::closeIME()
{
    NOT_BUILT_YET;
}

void MLCursorTextField::setCursorColor(const engine::Color3B&)
{
    NOT_BUILT_YET;
}

engine::Size MLCursorTextField::getTextDimension(const std::string&)
{
    NOT_BUILT_YET;
    return {};
}

engine::Size MLCursorTextField::getRestrictSize() const
{
    NOT_BUILT_YET;
    return {};
}

engine::Rect MLCursorTextField::getTextFieldRect() const
{
    NOT_BUILT_YET;
    return {};
}

bool MLCursorTextField::isInTextField(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void MLCursorTextField::updateCursorPos()
{
    NOT_BUILT_YET;
}

int MLCursorTextField::setCursorPos(float, float)
{
    NOT_BUILT_YET;
    return 0;
}

engine::Point MLCursorTextField::getCursorPos(int)
{
    NOT_BUILT_YET;
    return {};
}

void MLCursorTextField::onEnter()
{
    NOT_BUILT_YET;
}

void MLCursorTextField::onExit()
{
    NOT_BUILT_YET;
}

bool MLCursorTextField::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void MLCursorTextField::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void MLCursorTextField::insertText(const char*, int)
{
    NOT_BUILT_YET;
}

void MLCursorTextField::deleteBackward()
{
    NOT_BUILT_YET;
}

bool MLCursorTextField::onTextFieldAttachWithIME(engine::TextField*)
{
    NOT_BUILT_YET;
    return false;
}

bool MLCursorTextField::onTextFieldDetachWithIME(engine::TextField*)
{
    NOT_BUILT_YET;
    return false;
}

bool MLCursorTextField::onTextFieldInsertText(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

bool MLCursorTextField::onTextFieldDeleteBackward(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

void MLCursorTextField::keyboardWillShow(const engine::KeyboardInfo&)
{
    NOT_BUILT_YET;
}

void MLCursorTextField::keyboardWillHide(const engine::KeyboardInfo&)
{
    NOT_BUILT_YET;
}

void MLCursorTextField::keyboardDidHide(const engine::KeyboardInfo&)
{
    NOT_BUILT_YET;
}

void MLCursorTextField::initCursorSprite()
{
    NOT_BUILT_YET;
}

void MLCursorTextField::updateLineHeight()
{
    NOT_BUILT_YET;
}

void MLCursorTextField::layoutText(std::string&, const engine::Size&, const std::string&, float&)
{
    NOT_BUILT_YET;
}

void MLCursorTextField::callLuaHandle(int, float)
{
    NOT_BUILT_YET;
}
