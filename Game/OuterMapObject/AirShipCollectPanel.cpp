/*
 * Defines the panel that lists what airships have brought and lets the player collect it. The
 * bodies other than the destructor go through NOT_BUILT_YET. Those with a result then return null,
 * false or an empty handler, so neither menu items nor controls get a callback from the lookups.
 */
#include "Game/OuterMapObject/AirShipCollectPanel.h"

#include "Engine/Platform/NotBuiltYet.h"

AirShipCollectPanel* AirShipCollectPanel::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

AirShipCollectPanel::~AirShipCollectPanel() = default;

bool AirShipCollectPanel::init()
{
    NOT_BUILT_YET;
    return false;
}

void AirShipCollectPanel::setDelegate(AirShipTrigger*)
{
    NOT_BUILT_YET;
}

// The list is borrowed by const reference: the panel can't change it, and a reference alone would
// not keep it alive after the call.
void AirShipCollectPanel::setDisplayShipData(const std::vector<shipData>&)
{
    NOT_BUILT_YET;
}

void AirShipCollectPanel::closePanel()
{
    NOT_BUILT_YET;
}

void AirShipCollectPanel::onEnter()
{
    NOT_BUILT_YET;
}

void AirShipCollectPanel::onExit()
{
    NOT_BUILT_YET;
}

// Returns false for each name, which in the CocosBuilder convention means that the node was not
// taken.
bool AirShipCollectPanel::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

engine::MenuHandler AirShipCollectPanel::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler AirShipCollectPanel::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void AirShipCollectPanel::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void AirShipCollectPanel::onButtonClicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void AirShipCollectPanel::addItemIcon(int, const std::string&)
{
    NOT_BUILT_YET;
}

// Takes three strings of one type, so the compiler can't tell when a caller mixes up their order.
void AirShipCollectPanel::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}
