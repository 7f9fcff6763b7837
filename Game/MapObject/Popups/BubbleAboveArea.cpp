/*
 * Handles the bubble shown above an area object: its making, background, icon, timing and removal.
 * Two families of overloads run through it. One takes plain ints and C strings and matches
 * createWithLuaHandler(), the other takes std::string and a MenuHandler. Showing and removing are
 * separate calls, and BubbleScheduler takes bubbles by pointer.
 */
#include "Game/MapObject/Popups/BubbleAboveArea.h"

#include "Engine/Platform/NotBuiltYet.h"

BubbleAboveArea::BubbleAboveArea()
{
    NOT_BUILT_YET;
}

BubbleAboveArea::~BubbleAboveArea() = default;

// Takes the same five arguments in the same order as the first init() below, so a change to one
// list belongs in the other. The result can be null.
BubbleAboveArea* BubbleAboveArea::createWithLuaHandler(const char*, engine::Node*, int, const char*, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool BubbleAboveArea::init(const char*, engine::Node*, int, const char*, bool)
{
    NOT_BUILT_YET;
    return false;
}

// The third argument tells the two versions apart: a MenuHandler here, an int in the other. The
// text arguments do not settle it, since a C string converts to std::string.
bool BubbleAboveArea::init(const std::string&, engine::Node*, const engine::MenuHandler&, const std::string&, bool)
{
    NOT_BUILT_YET;
    return false;
}

void BubbleAboveArea::setBubbleBG(const std::string&)
{
    NOT_BUILT_YET;
}

void BubbleAboveArea::setDelegate(BubbleAboveAreaDelegate*)
{
    NOT_BUILT_YET;
}

void BubbleAboveArea::showBubble(float)
{
    NOT_BUILT_YET;
}

void BubbleAboveArea::showBubbleSchedule(float, bool)
{
    NOT_BUILT_YET;
}

void BubbleAboveArea::enableBubbleFeature(bool)
{
    NOT_BUILT_YET;
}

void BubbleAboveArea::bubbleLogic()
{
    NOT_BUILT_YET;
}

void BubbleAboveArea::removeBubble()
{
    NOT_BUILT_YET;
}

// Overload with a node argument. removeBubble(nullptr) picks this one and not the version without
// arguments.
void BubbleAboveArea::removeBubble(engine::Node*)
{
    NOT_BUILT_YET;
}

void BubbleAboveArea::setItemIcon(engine::Node*)
{
    NOT_BUILT_YET;
}

void BubbleAboveArea::setIconImage(const char*, engine::Node*)
{
    NOT_BUILT_YET;
}

// Values run from 0 to 255, and a larger int wraps: 256 arrives as 0, not as the highest opacity.
void BubbleAboveArea::setOpacity(unsigned char)
{
    NOT_BUILT_YET;
}

void BubbleAboveArea::setDownLoadCallBack(bool)
{
    NOT_BUILT_YET;
}

void BubbleAboveArea::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void BubbleAboveArea::createBubble(int, engine::Node*, const std::string&)
{
    NOT_BUILT_YET;
}

// Same as the version above but for the first argument. Do not pass nullptr for the name: it would
// be used to build a std::string, which needs a real C string.
void BubbleAboveArea::createBubble(const std::string&, engine::Node*, const std::string&)
{
    NOT_BUILT_YET;
}

engine::Node* BubbleAboveArea::createBubbleBG(const std::string&, engine::Node*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void BubbleAboveArea::createItemIcon(int)
{
    NOT_BUILT_YET;
}

// Overload for a string. A literal 0 goes to the int version, because that is an exact match.
void BubbleAboveArea::createItemIcon(const std::string&)
{
    NOT_BUILT_YET;
}

void BubbleAboveArea::addItemIcon(engine::Node*, engine::Node*)
{
    NOT_BUILT_YET;
}

void BubbleAboveArea::runWaveAction()
{
    NOT_BUILT_YET;
}

void BubbleAboveArea::addBubbleSelector()
{
    NOT_BUILT_YET;
}

void BubbleAboveArea::addBubbleSelector(const engine::MenuHandler&)
{
    NOT_BUILT_YET;
}

// One of three forms: no argument, a MenuHandler or an int. The kind of handler the caller has
// decides which one runs.
void BubbleAboveArea::addBubbleSelector(int)
{
    NOT_BUILT_YET;
}
