/*
 * Holds the actions of CActivityContext, such as starting an activity, claiming a payment reward
 * or opening the panel. They take either a pointer or an index with a kind, run NOT_BUILT_YET and
 * leave the context unchanged.
 */
#include "Game/Activity/CActivityContext.h"

#include "Engine/Platform/NotBuiltYet.h"

// The lookups of this class can give null, so a result passed straight on from getActivity may
// arrive here as null.
void CActivityContext::goActivity(Activity*)
{
    NOT_BUILT_YET;
}

void CActivityContext::startActivity(int, ActivityKind)
{
    NOT_BUILT_YET;
}

void CActivityContext::startWeekly(Activity*)
{
    NOT_BUILT_YET;
}

// Despite its name it returns nothing, so a caller learns of no reward from the call itself.
void CActivityContext::getPaymentReward(Activity*)
{
    NOT_BUILT_YET;
}

void CActivityContext::startFreeBonusEvent(int)
{
    NOT_BUILT_YET;
}

bool CActivityContext::showActivityUI(bool)
{
    NOT_BUILT_YET;
    return false;
}

void CActivityContext::guideToBunny()
{
    NOT_BUILT_YET;
}

void CActivityContext::trackCraft(const char*, bool)
{
    NOT_BUILT_YET;
}
