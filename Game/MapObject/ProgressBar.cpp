/*
 * Defines the members of ProgressBar, whose bodies hold the NOT_BUILT_YET marker alone apart from
 * the defaulted destructor, so no argument is read here.
 */
#include "Game/MapObject/ProgressBar.h"

#include "Engine/Platform/NotBuiltYet.h"

ProgressBar::ProgressBar(float, const std::string&)
{
    NOT_BUILT_YET;
}

ProgressBar::~ProgressBar() = default;

void ProgressBar::createView()
{
    NOT_BUILT_YET;
}

void ProgressBar::setTaskObject(TaskObject*)
{
    NOT_BUILT_YET;
}

void ProgressBar::startAnimation()
{
    NOT_BUILT_YET;
}

void ProgressBar::invalidate()
{
    NOT_BUILT_YET;
}

void ProgressBar::removeProgressBar()
{
    NOT_BUILT_YET;
}

void ProgressBar::updateProgressBar(float)
{
    NOT_BUILT_YET;
}
