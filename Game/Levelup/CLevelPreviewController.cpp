/*
 * Defines CLevelPreviewController's bookkeeping for previewed levels, their rewards, their
 * downloads and the HUD button, whose bodies run the NOT_BUILT_YET marker. Results are fixed and
 * agree with each other: nothing pending, no preview, no item and no resource ready. The methods
 * do not call each other, so adding a level or an item leaves later answers unchanged.
 */
#include "Game/Levelup/CLevelPreviewController.h"

#include "Engine/Platform/NotBuiltYet.h"

CLevelPreviewController::CLevelPreviewController()
{
    NOT_BUILT_YET;
}

CLevelPreviewController::~CLevelPreviewController() = default;

void CLevelPreviewController::clearRewardingLevelVec()
{
    NOT_BUILT_YET;
}

void CLevelPreviewController::addRewardingLevel(int)
{
    NOT_BUILT_YET;
}

void CLevelPreviewController::clearPreviewItemsMap()
{
    NOT_BUILT_YET;
}

// The item comes by const reference and no copy is kept, so the caller still owns it.
void CLevelPreviewController::addLevelPreviewItem(int, const CLevelPreviewItem&)
{
    NOT_BUILT_YET;
}

void CLevelPreviewController::checkIfShowPreview()
{
    NOT_BUILT_YET;
}

void CLevelPreviewController::clearPreviewInfo()
{
    NOT_BUILT_YET;
}

// The result is an int, not a bool, and is 0 here; testing it as a condition gives false.
int CLevelPreviewController::checkIsTherePendingReward()
{
    NOT_BUILT_YET;
    return 0;
}

int CLevelPreviewController::checkIsTherePreview()
{
    NOT_BUILT_YET;
    return 0;
}

bool CLevelPreviewController::checkIfPreviewDisplayedForLevel(int)
{
    NOT_BUILT_YET;
    return false;
}

// Null matches the 0 from checkIsTherePreview(); a caller must test the pointer before reading the
// item's fields.
CLevelPreviewItem* CLevelPreviewController::getPreviewItem()
{
    NOT_BUILT_YET;
    return nullptr;
}

int CLevelPreviewController::getCurrentlyPreviewedLevel() const
{
    NOT_BUILT_YET;
    return 0;
}

bool CLevelPreviewController::isCurrentPreviewOfRewardType()
{
    NOT_BUILT_YET;
    return false;
}

bool CLevelPreviewController::isCurrentPreviewRewarding()
{
    NOT_BUILT_YET;
    return false;
}

// Gives an empty string, not a null pointer, so its length can be tested directly.
std::string CLevelPreviewController::getCurrentPreviewContentImg()
{
    NOT_BUILT_YET;
    return {};
}

// False holds for each level, so code that waits for this before showing a preview does not go on.
bool CLevelPreviewController::isResourceReadyForLevel(int)
{
    NOT_BUILT_YET;
    return false;
}

void CLevelPreviewController::startDownloadPreviewPackage(int, bool)
{
    NOT_BUILT_YET;
}

void CLevelPreviewController::preLoadingForNextPreview(float)
{
    NOT_BUILT_YET;
}

// Success and failure arrive through separate methods, and neither reads the manager it is given.
void CLevelPreviewController::zipDownloadSuccess(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void CLevelPreviewController::zipDownloadFailure(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void CLevelPreviewController::getPreviewReward()
{
    NOT_BUILT_YET;
}

void CLevelPreviewController::requestGetPreviewReward()
{
    NOT_BUILT_YET;
}

void CLevelPreviewController::removeLevelFromRewardingVectorAfterGetReward()
{
    NOT_BUILT_YET;
}

void CLevelPreviewController::updateRewardingVectorAfterLevelup()
{
    NOT_BUILT_YET;
}

void CLevelPreviewController::updateLevelPreviewBtn()
{
    NOT_BUILT_YET;
}

void CLevelPreviewController::displayBtnOnHudLayer()
{
    NOT_BUILT_YET;
}

void CLevelPreviewController::removeBtnOnHudLayer()
{
    NOT_BUILT_YET;
}

void CLevelPreviewController::showLevelPreviewLayer()
{
    NOT_BUILT_YET;
}

void CLevelPreviewController::closeLevelPreviewLayer()
{
    NOT_BUILT_YET;
}
