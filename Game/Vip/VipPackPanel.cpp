/*
 * Implements the creation, lifecycle and callbacks of VipPackPanel. create returns null, and init
 * and the three steps for points, packs and status return false, so a caller has to test the
 * result before using the panel. The methods do not call one another, and their arguments are
 * unread.
 */
#include "Game/Vip/VipPackPanel.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Vip/VipManager.h"

VipPackPanel* VipPackPanel::create(engine::Node*, engine::AnimationManager*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Defaulted in the source file, so its code is generated here. The bases are then destroyed in
// reverse order of declaration: has_slots, StorePanelLayerDelegate, CPanel.
VipPackPanel::~VipPackPanel() = default;

bool VipPackPanel::init(engine::Node*, engine::AnimationManager*)
{
    NOT_BUILT_YET;
    return false;
}

void VipPackPanel::onEnter()
{
    NOT_BUILT_YET;
}

void VipPackPanel::onExit()
{
    NOT_BUILT_YET;
}

void VipPackPanel::updatePointsPart()
{
    NOT_BUILT_YET;
}

void VipPackPanel::updatePackPart()
{
    NOT_BUILT_YET;
}

void VipPackPanel::updateStatusPart()
{
    NOT_BUILT_YET;
}

// The item id comes first and the count second, as the header names them. Both are ints, so the
// compiler accepts them swapped.
void VipPackPanel::onOkButton(int, int)
{
    NOT_BUILT_YET;
}

// The text arrives by reference and need only live as long as the call, so copy it if it is wanted
// later.
void VipPackPanel::onVipPackRequestDone(VipManager::VipRequestStatus, const std::string&)
{
    NOT_BUILT_YET;
}

bool VipPackPanel::initPointsPart()
{
    NOT_BUILT_YET;
    return false;
}

bool VipPackPanel::initPackPart()
{
    NOT_BUILT_YET;
    return false;
}

bool VipPackPanel::initVipStatusPart()
{
    NOT_BUILT_YET;
    return false;
}

void VipPackPanel::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void VipPackPanel::popPackQuestionTip()
{
    NOT_BUILT_YET;
}

void VipPackPanel::popPackNumSelectPanel()
{
    NOT_BUILT_YET;
}

void VipPackPanel::playClaimPointsAnim()
{
    NOT_BUILT_YET;
}

void VipPackPanel::claimPointsAnimDone(engine::Node*)
{
    NOT_BUILT_YET;
}

void VipPackPanel::playButtonDance(engine::Node*)
{
    NOT_BUILT_YET;
}

void VipPackPanel::stopButtonDance(engine::Node*)
{
    NOT_BUILT_YET;
}
