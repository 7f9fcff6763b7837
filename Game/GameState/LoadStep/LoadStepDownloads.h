#pragma once

#include "Library/Debugging/CError.h"

class QMAlertWindowDelegate;

namespace Zentik
{
class CRemoteResource;
class CResourceDownloadCollection;
class CResourceWebRequest;
}

/// The kinds of load for which resources are downloaded. Scripts know the numbers.
enum LoadStepMode
{
    LoadStepMode_Normal = 0,
    LoadStepMode_Light = 1,
    LoadStepMode_Fishing = 2,
    LoadStepMode_Visit = 3,
    LoadStepMode_SecondFarm = 4
};

// What the load steps that download have in common.

namespace LoadStepDownloads
{
/// The error of a resource that the game can't do without.
Zentik::CError failure(Zentik::CRemoteResource* resource, Zentik::CResourceWebRequest* request);

/// Asks the player, once, before much is downloaded over a mobile network. False when there is no need to wait for the
/// answer: then the download may begin.
bool askOnMobileNetwork(LoadStepMode mode, Zentik::CResourceDownloadCollection& downloads,
                        QMAlertWindowDelegate* delegate);
}
