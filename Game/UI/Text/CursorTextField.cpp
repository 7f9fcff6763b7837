#include "Game/UI/Text/CursorTextField.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

CursorTextField* CursorTextField::textFieldWithPlaceHolder(const char*, const engine::Size&, const std::string&, float,
                                                           int, int, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

CursorTextField::CursorTextField()
{
    NOT_BUILT_YET;
}

CursorTextField::~CursorTextField() = default;

void CursorTextField::setText(const std::string&)
{
    NOT_BUILT_YET;
}

std::string CursorTextField::getInput() const
{
    NOT_BUILT_YET;
    return {};
}

void CursorTextField::openIME()
{
    NOT_BUILT_YET;
}

void CursorTextField::closeIME(float)
{
    NOT_BUILT_YET;
}

bool CursorTextField::isIMEShowing() const
{
    NOT_BUILT_YET;
    return false;
}

void CursorTextField::setisPassword(bool)
{
    NOT_BUILT_YET;
}

bool CursorTextField::getisPassword() const
{
    NOT_BUILT_YET;
    return false;
}

void CursorTextField::selectText()
{
    NOT_BUILT_YET;
}

void CursorTextField::unselectText()
{
    NOT_BUILT_YET;
}

void CursorTextField::setStringRestrainSize(const engine::Size&)
{
    NOT_BUILT_YET;
}

bool CursorTextField::getCutIfToolong() const
{
    NOT_BUILT_YET;
    return false;
}

void CursorTextField::setCutIfToolong(bool)
{
    NOT_BUILT_YET;
}

void CursorTextField::setTouchSize(const engine::Size&)
{
    NOT_BUILT_YET;
}

engine::Size CursorTextField::getTouchSize() const
{
    NOT_BUILT_YET;
    return {};
}

void CursorTextField::setMeasureParentSize(bool)
{
    NOT_BUILT_YET;
}

bool CursorTextField::isInTextField(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

engine::Rect CursorTextField::getRect() const
{
    NOT_BUILT_YET;
    return {};
}

void CursorTextField::setCursorColor(const engine::Color3B&)
{
    NOT_BUILT_YET;
}

void CursorTextField::showOrHideCursor(bool)
{
    NOT_BUILT_YET;
}

void CursorTextField::onEnter()
{
    NOT_BUILT_YET;
}

void CursorTextField::onExit()
{
    NOT_BUILT_YET;
}

bool CursorTextField::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CursorTextField::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool CursorTextField::couldInsertLen(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CursorTextField::onTextFieldAttachWithIME(engine::TextField*)
{
    NOT_BUILT_YET;
    return false;
}

bool CursorTextField::onTextFieldDetachWithIME(engine::TextField*)
{
    NOT_BUILT_YET;
    return false;
}

bool CursorTextField::onTextFieldInsertText(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CursorTextField::onTextFieldDeleteBackward(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

void CursorTextField::internalSetString(const std::string&)
{
    NOT_BUILT_YET;
}

void CursorTextField::updateCursorPos()
{
    NOT_BUILT_YET;
}

void CursorTextField::initCursorSprite(float)
{
    NOT_BUILT_YET;
}

void CursorTextField::setPositionX(engine::Sprite*, float)
{
    NOT_BUILT_YET;
}
