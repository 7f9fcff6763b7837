/*
 * Holds the methods of NewFertilizeUI, a layer that offers a normal and a super fertilizer. The
 * bodies consist of the NOT_BUILT_YET marker, followed by null, false or an empty handler where a
 * result is due; onEnter and onExit then go on to Layer. The CCB methods are the ones through
 * which a layout file asks for handlers and members by name.
 */
#include "Game/MapObject/Plants/NewFertilizeUI.h"

#include "Engine/Platform/NotBuiltYet.h"

// Returns null without calling init, so callers must check the result.
NewFertilizeUI* NewFertilizeUI::create(AreaBaseStatusUI*)
{
    NOT_BUILT_YET;
    return nullptr;
}

NewFertilizeUI::NewFertilizeUI()
{
    NOT_BUILT_YET;
}

NewFertilizeUI::~NewFertilizeUI() = default;

// False means the layer isn't ready, and an object for which init failed must not be shown.
bool NewFertilizeUI::init(AreaBaseStatusUI*)
{
    NOT_BUILT_YET;
    return false;
}

void NewFertilizeUI::normalFertilizerClicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void NewFertilizeUI::superFertilizerClicked(engine::Object*)
{
    NOT_BUILT_YET;
}

// May be null, as may getSuperCountNode; check each on its own.
engine::Node* NewFertilizeUI::getNormalCountNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* NewFertilizeUI::getSuperCountNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

// The base call must stay for the layer to enter the scene properly; onExit has the matching one.
void NewFertilizeUI::onEnter()
{
    NOT_BUILT_YET;
    Layer::onEnter();
}

void NewFertilizeUI::onExit()
{
    NOT_BUILT_YET;
    Layer::onExit();
}

// The braces give a default-made handler, so no name from the layout is tied to a click method
// here.
engine::MenuHandler NewFertilizeUI::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler NewFertilizeUI::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// False for each name, which reports that no member was assigned.
bool NewFertilizeUI::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void NewFertilizeUI::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}
