/*
 * Covers the rating prompt from scheduling to the player's three answers: now, later or never.
 */
#include "Game/Rating/CRatingController.h"

#include "Engine/Platform/NotBuiltYet.h"

void CRatingController::initialize()
{
    NOT_BUILT_YET;
}

void CRatingController::scheduleRating()
{
    NOT_BUILT_YET;
}

void CRatingController::unscheduleRating()
{
    NOT_BUILT_YET;
}

bool CRatingController::canShowRating()
{
    NOT_BUILT_YET;
    // The result does not draw on hasRatedOnCurrentVersion(), which is false as well.
    return false;
}

void CRatingController::showRatingIfNeed()
{
    NOT_BUILT_YET;
}

void CRatingController::rateNow()
{
    NOT_BUILT_YET;
}

void CRatingController::rateLater()
{
    NOT_BUILT_YET;
}

void CRatingController::neverAskAgain()
{
    NOT_BUILT_YET;
}

bool CRatingController::hasRatedOnCurrentVersion()
{
    NOT_BUILT_YET;
    return false;
}
