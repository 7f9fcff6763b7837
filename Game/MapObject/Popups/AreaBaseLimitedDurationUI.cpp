/*
 * Shows the limited duration of an area object as a Layer of its own. The enter, exit and
 * visibility calls go on to Layer, and separate methods create, show, hide and update the time
 * panel. Creating the view is a step apart from the constructor.
 */
#include "Game/MapObject/Popups/AreaBaseLimitedDurationUI.h"

#include "Engine/Platform/NotBuiltYet.h"

AreaBaseLimitedDurationUI::AreaBaseLimitedDurationUI(AreaBase*)
{
    NOT_BUILT_YET;
}

AreaBaseLimitedDurationUI::~AreaBaseLimitedDurationUI() = default;

void AreaBaseLimitedDurationUI::createView()
{
    NOT_BUILT_YET;
}

void AreaBaseLimitedDurationUI::onEnter()
{
    NOT_BUILT_YET;
    // Layer has to see the entry as well; leaving this out would cut the base off from the scene
    // change.
    Layer::onEnter();
}

void AreaBaseLimitedDurationUI::onExit()
{
    NOT_BUILT_YET;
    Layer::onExit();
}

void AreaBaseLimitedDurationUI::setVisible(bool visible)
{
    NOT_BUILT_YET;
    // The base gets the same flag, so hiding this object with false hides the Layer too.
    Layer::setVisible(visible);
}

void AreaBaseLimitedDurationUI::showTimePanel()
{
    NOT_BUILT_YET;
}

// Takes a pointer to its own class besides the object it is called on, so the two may differ. The
// argument is not read here.
void AreaBaseLimitedDurationUI::hideTimePanel(AreaBaseLimitedDurationUI*)
{
    NOT_BUILT_YET;
}

void AreaBaseLimitedDurationUI::resetAreaBaseLimitedUI()
{
    NOT_BUILT_YET;
}

void AreaBaseLimitedDurationUI::updateStatusUI(float)
{
    NOT_BUILT_YET;
}

void AreaBaseLimitedDurationUI::updateTime()
{
    NOT_BUILT_YET;
}

void AreaBaseLimitedDurationUI::panelHided()
{
    NOT_BUILT_YET;
}

void AreaBaseLimitedDurationUI::createTimePanel()
{
    NOT_BUILT_YET;
}
