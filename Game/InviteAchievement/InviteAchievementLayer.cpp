/*
 * Defines the invite page with its life cycle, layout binding, panel setup and search callbacks.
 * The methods with a result give back a null page, false or an empty handler, and the others
 * return nothing. No method here calls another.
 */
#include "Game/InviteAchievement/InviteAchievementLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Hands out null, so the result must be tested before it is added to a scene.
InviteAchievementLayer* InviteAchievementLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

InviteAchievementLayer::InviteAchievementLayer()
{
    NOT_BUILT_YET;
}

InviteAchievementLayer::~InviteAchievementLayer() = default;

bool InviteAchievementLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void InviteAchievementLayer::onEnter()
{
    NOT_BUILT_YET;
}

void InviteAchievementLayer::onExit()
{
    NOT_BUILT_YET;
}

void InviteAchievementLayer::close()
{
    NOT_BUILT_YET;
}

void InviteAchievementLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

// False tells the caller that no member took the node, whatever the name.
bool InviteAchievementLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

// The braces build a default MenuHandler, so each selector name gets the same empty result.
engine::MenuHandler InviteAchievementLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void InviteAchievementLayer::gotInviteeSearchResult(PlayerData*)
{
    NOT_BUILT_YET;
}

// Takes a bare flag, unlike gotInviteeSearchResult, which is given the player.
void InviteAchievementLayer::gotInviterSearchResult(bool)
{
    NOT_BUILT_YET;
}

void InviteAchievementLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void InviteAchievementLayer::initTitles()
{
    NOT_BUILT_YET;
}

void InviteAchievementLayer::initAddNeighborPanel()
{
    NOT_BUILT_YET;
}

void InviteAchievementLayer::initInviterPanel()
{
    NOT_BUILT_YET;
}

void InviteAchievementLayer::initInvitedScrollView()
{
    NOT_BUILT_YET;
}

void InviteAchievementLayer::initAchievementScrollView()
{
    NOT_BUILT_YET;
}

void InviteAchievementLayer::sendInviteeFarmId()
{
    NOT_BUILT_YET;
}

void InviteAchievementLayer::sendInviterFarmId()
{
    NOT_BUILT_YET;
}

void InviteAchievementLayer::removeInviterPanelAndInitSharePanel()
{
    NOT_BUILT_YET;
}
