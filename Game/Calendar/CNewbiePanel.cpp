/*
 * Definitions for the panel of login rewards. Bodies run the NOT_BUILT_YET macro and then return
 * null or false where a result is due. CNewbieCell.h is included because building and destroying
 * the panel needs the complete cell type.
 */
#include "Game/Calendar/CNewbiePanel.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Calendar/CNewbieCell.h"

// The result can be null, so a caller has to test it before adding the panel to anything.
CNewbiePanel* CNewbiePanel::create(engine::Node*, engine::AnimationManager*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Kept out of the header like the destructor: should a constructor throw, the finished members are
// destroyed, and that needs the complete cell type.
CNewbiePanel::CNewbiePanel()
{
    NOT_BUILT_YET;
}

// Defaulted here instead of in the header because destroying m_cells deletes CNewbieCell objects
// through unique_ptr. In a file that sees just the forward declaration, that wouldn't compile.
CNewbiePanel::~CNewbiePanel() = default;

bool CNewbiePanel::init(engine::Node*, engine::AnimationManager*)
{
    NOT_BUILT_YET;
    return false;
}

void CNewbiePanel::onEnter()
{
    NOT_BUILT_YET;
}

void CNewbiePanel::onExit()
{
    NOT_BUILT_YET;
}

bool CNewbiePanel::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CNewbiePanel::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CNewbiePanel::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CNewbiePanel::refreshLoginButton()
{
    NOT_BUILT_YET;
}

// Null is the header's answer for having nothing to claim, so callers must expect it.
CNewbieCell* CNewbiePanel::getRewardCell()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CNewbiePanel::updateLoginDays(float)
{
    NOT_BUILT_YET;
}

void CNewbiePanel::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}
