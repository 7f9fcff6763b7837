#include "Game/UI/Alert/QMAlertWindow.h"

#include "Engine/Platform/NotBuiltYet.h"

QMAlertWindow* QMAlertWindow::Show(int, const char*, QMAlertWindowDelegate*, const char*, const char*, const char*,
                                   bool, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

QMAlertWindow::QMAlertWindow(const char*, QMAlertWindowDelegate*, const char*, const char*, const char*, bool, bool)
{
    NOT_BUILT_YET;
}

QMAlertWindow::QMAlertWindow(QMAlertWindowDelegate*)
{
    NOT_BUILT_YET;
}

QMAlertWindow::~QMAlertWindow() = default;

QMAlertWindow* QMAlertWindow::createDecWarehouseFullAlert(QMAlertWindowDelegate*, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

void QMAlertWindow::setDelegate(QMAlertWindowDelegate*)
{
    NOT_BUILT_YET;
}

void QMAlertWindow::setIsDelegateReleased(bool)
{
    NOT_BUILT_YET;
}

void QMAlertWindow::addExtraMsg(const char*, bool)
{
    NOT_BUILT_YET;
}

void QMAlertWindow::setCanCloseByTouchingEmptyArea(bool)
{
    NOT_BUILT_YET;
}

void QMAlertWindow::setButtonHigestTouchOrder(int)
{
    NOT_BUILT_YET;
}

engine::MenuItem* QMAlertWindow::getOkButton() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void QMAlertWindow::onEnter()
{
    NOT_BUILT_YET;
}

void QMAlertWindow::onExit()
{
    NOT_BUILT_YET;
}

bool QMAlertWindow::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void QMAlertWindow::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void QMAlertWindow::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool QMAlertWindow::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

bool QMAlertWindow::canRespondToBackBtnNow()
{
    NOT_BUILT_YET;
    return false;
}

QMAlertWindow::QMAlertWindow()
{
    NOT_BUILT_YET;
}

void QMAlertWindow::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void QMAlertWindow::clickedButtonAtAtIndex(int)
{
    NOT_BUILT_YET;
}
