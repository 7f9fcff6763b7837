/*
 * Shared helpers of the downloading steps: failure() returns a default CError, and
 * askOnMobileNetwork() returns false, the answer for not having to wait.
 */
#include "Game/GameState/LoadStep/LoadStepDownloads.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Debugging/CError.h"

namespace LoadStepDownloads
{
Zentik::CError failure(Zentik::CRemoteResource*, Zentik::CResourceWebRequest*)
{
    NOT_BUILT_YET;
    return Zentik::CError();
}

bool askOnMobileNetwork(LoadStepMode, Zentik::CResourceDownloadCollection&, QMAlertWindowDelegate*)
{
    NOT_BUILT_YET;
    return false;
}
}
