#include "Game/UI/Alert/QMAlertWindowWithIdentifying.h"

#include "Engine/Platform/NotBuiltYet.h"

void QMAlertWindowWithIdentifying::Show(int, const char*, QMAlertWindowDelegate*, const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

QMAlertWindowWithIdentifying* QMAlertWindowWithIdentifying::create(const char*, QMAlertWindowDelegate*, const char*,
                                                                   const char*, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

QMAlertWindowWithIdentifying::QMAlertWindowWithIdentifying()
{
    NOT_BUILT_YET;
}

QMAlertWindowWithIdentifying::~QMAlertWindowWithIdentifying() = default;

bool QMAlertWindowWithIdentifying::init(const char*, QMAlertWindowDelegate*, const char*, const char*, const char*)
{
    NOT_BUILT_YET;
    return false;
}

void QMAlertWindowWithIdentifying::setOkButtonEnabled(bool)
{
    NOT_BUILT_YET;
}

void QMAlertWindowWithIdentifying::onTextChanged(const char*)
{
    NOT_BUILT_YET;
}

void QMAlertWindowWithIdentifying::removeTextField()
{
    NOT_BUILT_YET;
}

engine::NineSliceSprite* QMAlertWindowWithIdentifying::getIMEBKG()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* QMAlertWindowWithIdentifying::getPanel() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void QMAlertWindowWithIdentifying::onEnter()
{
    NOT_BUILT_YET;
}

void QMAlertWindowWithIdentifying::onExit()
{
    NOT_BUILT_YET;
}

bool QMAlertWindowWithIdentifying::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void QMAlertWindowWithIdentifying::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

bool QMAlertWindowWithIdentifying::onTextFieldAttachWithIME(engine::TextField*)
{
    NOT_BUILT_YET;
    return false;
}

bool QMAlertWindowWithIdentifying::onTextFieldDetachWithIME(engine::TextField*)
{
    NOT_BUILT_YET;
    return false;
}

bool QMAlertWindowWithIdentifying::onTextFieldInsertText(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

bool QMAlertWindowWithIdentifying::onTextFieldDeleteBackward(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

void QMAlertWindowWithIdentifying::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void QMAlertWindowWithIdentifying::setMenuPriority(float)
{
    NOT_BUILT_YET;
}
