/*
 * Takes the settings, version checks and download results of the update gift. The setters store
 * nothing, so needUpdate keeps its initial false, whereas the updating flag does change through
 * its inline setter in the header.
 */
#include "Game/AppUpdate/CUpdateGiftController.h"

#include "Engine/Platform/NotBuiltYet.h"

void CUpdateGiftController::setEnable(bool)
{
    NOT_BUILT_YET;
}

void CUpdateGiftController::setNeedUpdate(bool)
{
    NOT_BUILT_YET;
}

// False for any version string, including an empty one.
bool CUpdateGiftController::isVersionMatch(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

bool CUpdateGiftController::checkVersion()
{
    NOT_BUILT_YET;
    return false;
}

void CUpdateGiftController::startShowButton()
{
    NOT_BUILT_YET;
}

std::string CUpdateGiftController::getCurrentPreviewContentImg()
{
    NOT_BUILT_YET;
    return {};
}

// Does not clear the updating flag; the same goes for the failure callback below.
void CUpdateGiftController::zipDownloadSuccess(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void CUpdateGiftController::zipDownloadFailure(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}
