#include "Game/UI/Panel/SlideWindow.h"

#include "Engine/Platform/NotBuiltYet.h"

SlideData* SlideData::create(engine::Node*, const char*, engine::AnimationManager*, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

SlideWindow* SlideWindow::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

SlideWindow* SlideWindow::create(engine::Array*, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

SlideWindow* SlideWindow::create(const std::vector<SlideData*>&)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* SlideWindow::loadSlides(const char*, const std::vector<const char*>&)
{
    NOT_BUILT_YET;
    return nullptr;
}

SlideWindow::SlideWindow()
{
    NOT_BUILT_YET;
}

SlideWindow::~SlideWindow() = default;

bool SlideWindow::init(bool)
{
    NOT_BUILT_YET;
    return false;
}

void SlideWindow::initData(engine::Array*)
{
    NOT_BUILT_YET;
}

void SlideWindow::dispPage(int)
{
    NOT_BUILT_YET;
}

engine::Node* SlideWindow::getPageByNum(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void SlideWindow::showConfirmBtn(const char*, const engine::Callback<>&, bool)
{
    NOT_BUILT_YET;
}

void SlideWindow::showCheckbox(const char*, engine::MenuHandler, bool, bool)
{
    NOT_BUILT_YET;
}

void SlideWindow::showOkButton(const engine::Callback<>&, const char*)
{
    NOT_BUILT_YET;
}

void SlideWindow::close()
{
    NOT_BUILT_YET;
}

void SlideWindow::onEnter()
{
    NOT_BUILT_YET;
}

void SlideWindow::onExit()
{
    NOT_BUILT_YET;
}

void SlideWindow::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void SlideWindow::pageViewFlipOver(CPageScrollView*)
{
    NOT_BUILT_YET;
}

void SlideWindow::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void SlideWindow::refreshLayer()
{
    NOT_BUILT_YET;
}

void SlideWindow::refreshBtns()
{
    NOT_BUILT_YET;
}

void SlideWindow::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void SlideWindow::onConfirmBtnPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

engine::Array* loadSlideFromCCBI(const char*, const std::vector<const char*>&)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* loadSingleSlideFromCCBI(const char*, int, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void showSlideWindow(SlideWindow*, bool)
{
    NOT_BUILT_YET;
}
