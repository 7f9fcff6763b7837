/*
 * Runs the panel above a busy object: its view, tools, progress, touch and pictures from the
 * network. The area object and the offered tool kind are members that the header's getters expose.
 * The enter and exit calls go on to CPanel. The speed-up part of the class, with its price and its
 * button, is in a separate source, so a method must not be defined in both.
 */
#include "Game/MapObject/Popups/AreaBaseStatusUI.h"

#include "Engine/Platform/NotBuiltYet.h"

// The tool kind starts as FertilizeKindNone, 0, and the two weak pointers start empty, all through
// the header. createView() is a separate call that must follow.
AreaBaseStatusUI::AreaBaseStatusUI(AreaBase*)
{
    NOT_BUILT_YET;
}

AreaBaseStatusUI::~AreaBaseStatusUI() = default;

void AreaBaseStatusUI::createView()
{
    NOT_BUILT_YET;
}

void AreaBaseStatusUI::organicalFertilize()
{
    NOT_BUILT_YET;
}

void AreaBaseStatusUI::superFertilize()
{
    NOT_BUILT_YET;
}

// The header gives the float a default of 0, so the panel can be refreshed with a bare
// updateStatusUI() too.
void AreaBaseStatusUI::updateStatusUI(float)
{
    NOT_BUILT_YET;
}

float AreaBaseStatusUI::getStatusUIHeight() const
{
    NOT_BUILT_YET;
    return 0;
}

int AreaBaseStatusUI::getRemainingProcessTimeInPercentage()
{
    NOT_BUILT_YET;
    return 0;
}

void AreaBaseStatusUI::openNextStatusUI()
{
    NOT_BUILT_YET;
}

void AreaBaseStatusUI::openFertilizerStore()
{
    NOT_BUILT_YET;
}

void AreaBaseStatusUI::onEnter()
{
    NOT_BUILT_YET;
    // Tells the base panel about the entry. The matching CPanel::onExit() is in onExit(), and the
    // two must stay paired.
    CPanel::onEnter();
}

void AreaBaseStatusUI::onExit()
{
    NOT_BUILT_YET;
    CPanel::onExit();
}

bool AreaBaseStatusUI::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void AreaBaseStatusUI::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void AreaBaseStatusUI::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool AreaBaseStatusUI::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void AreaBaseStatusUI::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

// May return null, and so may the collective variant below; test the node before adding it to a
// parent.
engine::Node* AreaBaseStatusUI::getProgressView()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* AreaBaseStatusUI::getProgressViewForCollective()
{
    NOT_BUILT_YET;
    return nullptr;
}

void AreaBaseStatusUI::initProgressViewNameLabel()
{
    NOT_BUILT_YET;
}

void AreaBaseStatusUI::updateTimeStroke()
{
    NOT_BUILT_YET;
}

void AreaBaseStatusUI::addCountToNewFertilizeUI()
{
    NOT_BUILT_YET;
}

void AreaBaseStatusUI::addCollectItemIcon()
{
    NOT_BUILT_YET;
}
