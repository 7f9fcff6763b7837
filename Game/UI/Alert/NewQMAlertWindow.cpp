#include "Game/UI/Alert/NewQMAlertWindow.h"

#include "Engine/Platform/NotBuiltYet.h"

NewQMAlertWindow* NewQMAlertWindow::create(const char*, const char*, QMAlertWindowDelegate*, AlertCharacter, bool, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool NewQMAlertWindow::init(const char*, const char*, QMAlertWindowDelegate*, AlertCharacter, bool, bool)
{
    NOT_BUILT_YET;
    return false;
}

void NewQMAlertWindow::initTitle(const char*)
{
    NOT_BUILT_YET;
}

void NewQMAlertWindow::initContent(const char*)
{
    NOT_BUILT_YET;
}

void NewQMAlertWindow::changeContentNode(engine::Node*)
{
    NOT_BUILT_YET;
}

void NewQMAlertWindow::changeContentNode(engine::Node*, const std::vector<int>&)
{
    NOT_BUILT_YET;
}

void NewQMAlertWindow::addIcon(engine::Node*, const char*)
{
    NOT_BUILT_YET;
}

void NewQMAlertWindow::onEnter()
{
    NOT_BUILT_YET;
}

void NewQMAlertWindow::onExit()
{
    NOT_BUILT_YET;
}

bool NewQMAlertWindow::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void NewQMAlertWindow::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void NewQMAlertWindow::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void NewQMAlertWindow::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}
