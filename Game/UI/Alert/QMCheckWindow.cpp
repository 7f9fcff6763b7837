#include "Game/UI/Alert/QMCheckWindow.h"

#include "Engine/Platform/NotBuiltYet.h"

void QMCheckWindowLuaDelegate::clickedButtonAtIndex(int, QMCheckWindow*, bool)
{
    NOT_BUILT_YET;
}

QMCheckWindow* QMCheckWindow::Show(int, const char*, QMCheckWindowDelegate*, const char*, const char*, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

QMCheckWindow* QMCheckWindow::create(int, const char*, int, const char*, const char*, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

QMCheckWindow::QMCheckWindow(const char*, QMCheckWindowDelegate*, const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

QMCheckWindow::~QMCheckWindow() = default;

void QMCheckWindow::hideCheckUI()
{
    NOT_BUILT_YET;
}

engine::Label* QMCheckWindow::getMsgLabel() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void QMCheckWindow::close()
{
    NOT_BUILT_YET;
}

void QMCheckWindow::onEnter()
{
    NOT_BUILT_YET;
}

void QMCheckWindow::onExit()
{
    NOT_BUILT_YET;
}

bool QMCheckWindow::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void QMCheckWindow::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool QMCheckWindow::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void QMCheckWindow::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void QMCheckWindow::clickedButtonAtAtIndex(int)
{
    NOT_BUILT_YET;
}

void QMCheckWindow::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void QMCheckWindow::setUI()
{
    NOT_BUILT_YET;
}
