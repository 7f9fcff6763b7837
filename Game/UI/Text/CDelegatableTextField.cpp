#include "Game/UI/Text/CDelegatableTextField.h"

#include "Engine/Platform/NotBuiltYet.h"

CLuaTextFieldDelegate* CLuaTextFieldDelegate::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CLuaTextFieldDelegate::onPreInsertText(CDelegatableTextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

void CLuaTextFieldDelegate::onTextChanged(CDelegatableTextField*, const char*, int)
{
    NOT_BUILT_YET;
}

void CLuaTextFieldDelegate::onIMEClosed(CDelegatableTextField*, bool, bool)
{
    NOT_BUILT_YET;
}

bool CLuaTextFieldDelegate::onAdjustTextField(CDelegatableTextField*, float, float, float)
{
    NOT_BUILT_YET;
    return false;
}

void CLuaTextFieldDelegate::onKeyboardHidden(CDelegatableTextField*)
{
    NOT_BUILT_YET;
}

void CLuaTextFieldDelegate::onKeyboardShowed(CDelegatableTextField*)
{
    NOT_BUILT_YET;
}

void CLuaTextFieldDelegate::onTextFieldMoveEnd(CDelegatableTextField*)
{
    NOT_BUILT_YET;
}

void CLuaTextFieldDelegate::onTouchShowKeyboard(CDelegatableTextField*)
{
    NOT_BUILT_YET;
}

CDelegatableTextField* CDelegatableTextField::textFieldWithPlaceHolder(const char*, const engine::Size&, int,
                                                                       const std::string&, float, int, bool, int, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

CDelegatableTextField::CDelegatableTextField()
{
    NOT_BUILT_YET;
}

CDelegatableTextField::~CDelegatableTextField() = default;

void CDelegatableTextField::setTextDelegate(CDelegatableTextFieldDelegate*)
{
    NOT_BUILT_YET;
}

CDelegatableTextFieldDelegate* CDelegatableTextField::getHandlerRegister() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CDelegatableTextField::setFirstResponder(CDelegatableTextField*)
{
    NOT_BUILT_YET;
}

void CDelegatableTextField::showKeyboard()
{
    NOT_BUILT_YET;
}

void CDelegatableTextField::markUnadjusted()
{
    NOT_BUILT_YET;
}

const std::string& CDelegatableTextField::getString() const
{
    NOT_BUILT_YET;
    static std::string none;
    return none;
}

engine::Sprite* CDelegatableTextField::getCursor() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CDelegatableTextField::setCursorPos(int)
{
    NOT_BUILT_YET;
}

void CDelegatableTextField::setCursorOriginPosX(int)
{
    NOT_BUILT_YET;
}

void CDelegatableTextField::setTouchShowKeyboard(bool)
{
    NOT_BUILT_YET;
}

void CDelegatableTextField::setDisableTouchWhileInput(bool)
{
    NOT_BUILT_YET;
}

void CDelegatableTextField::setAutoRestrainSize(bool)
{
    NOT_BUILT_YET;
}

void CDelegatableTextField::setTextAutoFit(bool)
{
    NOT_BUILT_YET;
}

void CDelegatableTextField::setEnableKeyboardStateCheck(bool)
{
    NOT_BUILT_YET;
}

void CDelegatableTextField::setAutoFitTouchSize(bool)
{
    NOT_BUILT_YET;
}

void CDelegatableTextField::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool CDelegatableTextField::onTextFieldAttachWithIME(engine::TextField*)
{
    NOT_BUILT_YET;
    return false;
}

bool CDelegatableTextField::onTextFieldDetachWithIME(engine::TextField*)
{
    NOT_BUILT_YET;
    return false;
}

bool CDelegatableTextField::onTextFieldInsertText(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CDelegatableTextField::onTextFieldDeleteBackward(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

void CDelegatableTextField::keyboardWillShow(const engine::KeyboardInfo&)
{
    NOT_BUILT_YET;
}

void CDelegatableTextField::keyboardDidShow(const engine::KeyboardInfo&)
{
    NOT_BUILT_YET;
}

void CDelegatableTextField::keyboardWillHide(const engine::KeyboardInfo&)
{
    NOT_BUILT_YET;
}

void CDelegatableTextField::keyboardDidHide(const engine::KeyboardInfo&)
{
    NOT_BUILT_YET;
}

void CDelegatableTextField::internalSetString(const std::string&)
{
    NOT_BUILT_YET;
}

void CDelegatableTextField::updateCursorPos()
{
    NOT_BUILT_YET;
}

void CDelegatableTextField::restrainOverSize(const std::string&)
{
    NOT_BUILT_YET;
}

void CDelegatableTextField::onTextAnimEnd()
{
    NOT_BUILT_YET;
}
